import { createContext } from 'react';
import type { ScreenshotOptions } from './takeScreenshot.ts';

/** What the screen in front wants said about a picture of it. */
export const ScreenShotContext = createContext<{ options?: ScreenshotOptions }>({});
