import type { FailurePayload } from '../core/requests/types.ts';

/** The server has said no. After any other failure nobody knows what it has done. */
export const isRefusal = (failure: FailurePayload): boolean =>
  'status' in failure && !!failure.status && failure.status < 500;
