import { use } from 'react';
import { type EdgeInsets, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** What the phone keeps for itself at each edge; nothing where nobody measures, as in tests. */
export const useInsets = () => use(SafeAreaInsetsContext) ?? none;
