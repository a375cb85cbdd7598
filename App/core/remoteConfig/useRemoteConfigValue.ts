import { useAppSelector } from '../store/hooks.ts';
import type { RemoteConfigKey } from './reducer.ts';
import { selectRemoteConfigValues } from './selectors.ts';

/** "true" and "false" come as booleans, every other text as it is. */
export function useRemoteConfigValue(key: RemoteConfigKey): string | boolean | undefined {
  const value: string | undefined = useAppSelector((state) => selectRemoteConfigValues(state)[key]);
  if (value === 'true') return true;
  return value === 'false' ? false : value;
}
