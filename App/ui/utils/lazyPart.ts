import { type ComponentType, lazy } from 'react';
import { asyncTimeout } from '../../core/data.ts';

const PAUSE = 2000;

/**
 * A component whose code is loaded when it is first drawn. In a browser that comes over the network: without one it is
 * asked for until it is there, where React would end the whole app.
 */
export const lazyPart = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazy(async () => {
    for (;;) {
      try {
        return { default: await load() };
      } catch (error) {
        if (!(error instanceof Error) || error.name !== 'AsyncRequireError') throw error;
        await asyncTimeout(PAUSE);
      }
    }
  });
