/*
 * Subscribes a component to one onboarding field, with the value typed by its key.
 */
import { useAppSelector } from '../store/hooks.ts';
import type { OnboardingKey, State } from './types.ts';

export const useOnboardingValue = <Key extends OnboardingKey>(key: Key): State[Key] =>
  useAppSelector((state) => state.onboarding[key]);
