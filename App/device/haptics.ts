import * as Haptics from 'expo-haptics';

const ignore = () => undefined;

export const lightTap = () => void Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light).catch(ignore);
export const success = () => void Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success).catch(ignore);
export const failure = () => void Haptics.notificationAsync(Haptics.NotificationFeedbackType.Error).catch(ignore);
