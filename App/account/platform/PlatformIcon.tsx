/*
 * Draws the mark for a region, its width derived at 36 to 31: a height of 31 gives 36.
 */
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { TovraIcon } from '../../images/TovraIcon.tsx';
import { TovraUSIcon } from '../../images/TovraUSIcon.tsx';

export function PlatformIcon({ region, height }: { region: TOVRA_REGIONS; height: number }) {
  const Mark = region === TOVRA_REGIONS.TOVRA_US ? TovraUSIcon : TovraIcon;
  return <Mark height={height} width={(height * 36) / 31} />;
}
