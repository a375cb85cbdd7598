import { isSmall } from '../../ui/theme/screen.ts';
import { heights, space } from '../../ui/theme/space.ts';

export const bottomBarHeight = space[24] + heights.button + (isSmall() ? 24 : 36);
