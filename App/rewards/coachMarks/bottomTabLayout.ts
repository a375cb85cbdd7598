import { createContext, use } from 'react';
import type { LayoutRectangle } from 'react-native';

/** Where the bar of the Home tabs stands; nothing outside them, and until it is measured. */
export const BottomTabLayoutProvider = createContext<LayoutRectangle | undefined>(undefined);

export const useBottomTabLayout = () => use(BottomTabLayoutProvider);
