import type { AppUpdate } from '../../device/updates';

/** A phone gets its updates from the update service. */
export const offerUpdate: ((update: AppUpdate | null) => void) | undefined = undefined;
