import { Easing } from 'react-native-reanimated';

// Apart from the other measures: every start needs those, but nothing of the first screen moves.

/** Milliseconds, and the one curve of everything that moves. */
export const motion = { press: 90, fast: 160, move: 240, ease: Easing.bezier(0.2, 0, 0, 1) } as const;
