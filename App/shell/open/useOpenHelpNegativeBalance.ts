import { useHelpCenterUrl } from '../../core/region/gates.ts';
import { useOpenUrlInAppBrowser } from './browser.ts';

/** Gives what opens the article that says how a balance falls below zero. */
export const useOpenHelpNegativeBalance = () => useOpenUrlInAppBrowser(useHelpCenterUrl());
