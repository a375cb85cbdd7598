import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Whether the phone can ask for a rating inside the app. */
export const canReviewInApp = (): Promise<boolean> => isAvailableAsync().catch(() => false);

/** The phone decides whether it really asks. */
export const reviewInApp = (): Promise<void> => requestReview().catch(() => undefined);
