import { useAppSelector } from '../core/store/hooks.ts';
import { selectTovraMfa } from '../core/tovraUser/selectors.ts';

/** The exchange user's second factor; null while he has none. */
export const useMFAType = () => useAppSelector(selectTovraMfa);
