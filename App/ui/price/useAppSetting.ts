import { changeAppSettings } from '../../core/appSettings/actions.ts';
import { selectAppSettings } from '../../core/appSettings/selectors.ts';
import { type State, stateSliceCycleLimits } from '../../core/appSettings/types.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';

/** [value, set, toggle]. Toggling turns a flag over and steps a number that has a limit; it leaves the rest alone. */
export function useAppSetting<Name extends keyof State>(name: Name) {
  const dispatch = useAppDispatch();
  const value: State[Name] | undefined = useAppSelector((state) => selectAppSettings(state)?.[name]);
  const set = (next: State[Name]) => {
    dispatch(changeAppSettings({ [name]: next }));
  };
  const toggle = () => {
    const limit = stateSliceCycleLimits[name];
    if (typeof value === 'boolean') set(!value as State[Name]);
    else if (typeof value === 'number' && limit) set(((value + 1) % limit) as State[Name]);
  };
  return [value, set, toggle] as const;
}
