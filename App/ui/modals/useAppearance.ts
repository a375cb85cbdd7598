import { useEffect, useRef, useState } from 'react';
import { ReduceMotion, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '../theme/motion.ts';

/** Keeps what leaves the screen until it is gone. `progress` runs from 0 (away) to 1 (there). */
export function useAppearance(isWanted: boolean, onHidden?: () => void) {
  const [isPresent, setPresent] = useState(isWanted);
  if (isWanted && !isPresent) setPresent(true);
  const progress = useSharedValue(0);
  const latest = useRef({ isWanted, onHidden });
  useEffect(() => {
    latest.current = { isWanted, onHidden };
  });

  useEffect(() => {
    if (!isPresent) return;
    const finish = () => {
      if (!latest.current.isWanted) setPresent(false);
    };
    // With reduced motion the caller fades in place of moving; the fade itself stays.
    const config = { duration: motion.move, easing: motion.ease, reduceMotion: ReduceMotion.Never };
    progress.set(
      withTiming(isWanted ? 1 : 0, config, (finished) => {
        'worklet';
        if (finished && !isWanted) scheduleOnRN(finish);
      }),
    );
  }, [isWanted, isPresent, progress]);

  // A browser gives the focus back to where it was in the step after this one: who wants it elsewhere comes later.
  const wasPresent = useRef(isPresent);
  useEffect(() => {
    if (wasPresent.current && !isPresent) setTimeout(() => latest.current.onHidden?.(), 20);
    wasPresent.current = isPresent;
  }, [isPresent]);

  return { isPresent, progress };
}
