import type { Settled } from '../core/requests/outcome.ts';

/** What the user has just entered: the form of a flow learns of it with the next drawing only. */
export interface Proof {
  code: string;
  /** Of those who protect withdrawals with one. */
  password?: string;
}

/** [sends what the form describes, and tells how that ended; whether it is being sent]. */
export type Submission = [submit: (proof: Proof) => Promise<Settled<unknown>>, isSubmitting: boolean];
