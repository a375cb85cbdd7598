/*
 * Checks which source ThemedImage picks for a name under each of the two themes, by comparing the
 * addresses of the rendered images and not the pictures themselves.
 */
import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { expect, it } from 'vitest';
import { ThemedImage } from './ThemedImage.tsx';

/**
 * Renders the picture under one theme and gives back its source, or null without one. The search
 * stays within its own container, so an earlier render cannot be found by mistake.
 */
const sourceOf = (name: string, theme: string) => {
  // A fixed state with nothing but the theme is enough, as the component selects nothing else.
  const store = createStore(() => ({ settings: { theme } }));
  const { container } = render(
    <Provider store={store}>
      <ThemedImage name={name} style={{ width: 22, height: 22 }} />
    </Provider>,
  );
  return container.querySelector('img')?.getAttribute('src') ?? null;
};

// The last name ends in a letter outside 0 to 9 and A to Z, for which there is no placeholder.
it.each([
  ['PlaceholderCoinLogoB', 'a picture for each theme'],
  ['Twitter', 'one picture for both themes'],
  ['PlaceholderCoinLogoÄ', 'an empty box'],
])('%s: %s', (name, expected) => {
  const [night, light] = [sourceOf(name, 'night'), sourceOf(name, 'light')];
  // Emptiness is tested first: two missing sources are equal as well and would otherwise pass for
  // one shared picture.
  const found =
    !night && !light ? 'an empty box' : night === light ? 'one picture for both themes' : 'a picture for each theme';
  expect(found).toBe(expected);
});
