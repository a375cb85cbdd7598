import { Dimensions } from 'react-native';
import { heights } from '../../ui/theme/space.ts';

/** Lower screens have room for little above a keyboard. */
export const PHONE_MEETS_HEIGHT_REQS = Dimensions.get('screen').height >= 667;

/** Of the bar above the keyboard. */
export const accessoryHeight = PHONE_MEETS_HEIGHT_REQS ? heights.accessory : 50;
