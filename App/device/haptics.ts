import * as Haptics from 'expo-haptics';

const ignore = () => undefined;

export const lightTap = () => void Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light).catch(ignore);
/** The tick of a picker that moves on by one. */
export const selectionTick = () => void Haptics.selectionAsync().catch(ignore);
export const success = () => void Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success).catch(ignore);
export const failure = () => void Haptics.notificationAsync(Haptics.NotificationFeedbackType.Error).catch(ignore);
