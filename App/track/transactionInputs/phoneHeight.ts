import { Dimensions } from 'react-native';

/** Lower screens have room for little above a keyboard. */
export const PHONE_MEETS_HEIGHT_REQS = Dimensions.get('screen').height >= 667;
