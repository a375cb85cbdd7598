import { mainNav } from '../../shell/open/mainNav.ts';
import { resetNavigationwithoutRoute } from '../../shell/open/withoutRoute.ts';

/** The pages that ask what is to leave, and how much. */
export const sendRoad = ['SendAmount', 'SendFundsSelection'] as const;

/**
 * Once money has left, the pages that asked for the amount go: the way back from the result would offer the same payment
 * again.
 */
export const closeSendAmount = () => {
  for (const page of sendRoad) resetNavigationwithoutRoute(page);
};

/** Nobody knows whether it has left: what tells lies over the home screen, and nothing is there to send it again. */
export const leaveSendRoad = () => mainNav.popToTop();
