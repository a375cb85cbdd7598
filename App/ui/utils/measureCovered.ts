import type { ViewInstance } from 'react-native';

/**
 * How much of a view's lower end lies behind a keyboard that begins at `keyboardTop`. Some phones make the window
 * smaller for it, and then that is nothing; others lay it over the window.
 */
export function measureCovered(
  view: ViewInstance | null,
  keyboardTop: number | undefined,
  tell: (covered: number) => void,
) {
  if (keyboardTop === undefined) tell(0);
  else view?.measureInWindow((_x, y, _width, height) => tell(Math.max(0, y + height - keyboardTop)));
}
