import * as SplashScreen from 'expo-splash-screen';

const ignore = () => undefined;

/** Call it while the code loads: otherwise the picture goes with the first frame. */
export const keepSplash = () => void SplashScreen.preventAutoHideAsync().catch(ignore);
export const hideSplash = () => void SplashScreen.hideAsync().catch(ignore);
