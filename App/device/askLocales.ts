export { getLocales as askLocales } from 'expo-localization';
