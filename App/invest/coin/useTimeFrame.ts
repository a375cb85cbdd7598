import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { setTimeFrame } from '../markets/actions.ts';
import { selectTimeFrame } from '../markets/selectors.ts';
import { TimeFrameMetaDataMap, type TimeFrames } from '../markets/types.ts';

/** [of all market charts, set it, what to ask for and how to label it] */
export function useTimeFrame() {
  const dispatch = useAppDispatch();
  const timeFrame = useAppSelector(selectTimeFrame);
  const set = (next: TimeFrames) => dispatch(setTimeFrame(next));
  return [timeFrame, set, TimeFrameMetaDataMap[timeFrame]] as const;
}
