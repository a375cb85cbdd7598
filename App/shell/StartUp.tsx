/*
 * Runs the start-up hook from a component that draws nothing.
 */
import { useStartUp } from './useStartUp.ts';

export function StartUp() {
  useStartUp();
  return null;
}
