/*
 * Reads the background colour through both hooks and both class component wrappers, under one
 * store, before and after the theme setting changes. One more wrapped component gets its palette
 * from the parent and must not follow the setting.
 */
import { act, render, screen } from '@testing-library/react';
import { Component } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { expect, test } from 'vitest';
import { changeAppTheme } from '../../core/settings/actions.ts';
import { rootReducer } from '../../core/store/rootReducer.ts';
import type { ThemeColors } from './palettes.ts';
import { lightColors, nightColors } from './palettes.ts';
import { ThemedStyleSheet } from './ThemedStyleSheet.ts';
import { useThemeColors } from './useThemeColors.ts';
import { useThemedStyles } from './useThemedStyles.ts';
import { type ThemeProps, withThemeColors } from './withThemeColors.tsx';
import { withThemedStyleSheet } from './withThemedStyleSheet.tsx';

/**
 * Takes the colours alone, so it suits both `useThemedStyles`, which passes more arguments, and
 * `ThemedStyleSheet`.
 */
const createStyles = (colors: ThemeColors) => ({ ground: { backgroundColor: colors.background } });
const Hook = () => <Text testID="hook">{useThemeColors().background}</Text>;
const Styles = () => <Text testID="styles">{useThemedStyles(createStyles)[0].ground.backgroundColor}</Text>;
const Wrapped = withThemeColors(
  class extends Component<ThemeProps & { testID: string }> {
    render = () => <Text testID={this.props.testID}>{this.props.colors.background}</Text>;
  },
);
/**
 * Both sheets exist before the first drawing; a change of theme only picks the other one.
 */
const Sheet = withThemedStyleSheet(ThemedStyleSheet(createStyles))(({ styleSheet }) => (
  <Text testID="sheet">{styleSheet.ground.backgroundColor}</Text>
));

test('every way to the palette follows the setting at once; a palette from the parent stays', () => {
  const store = legacy_createStore(rootReducer);
  render(
    <Provider store={store}>
      <Hook />
      <Styles />
      <Wrapped testID="wrapped" />
      <Sheet />
      <Wrapped testID="own" colors={lightColors} />
    </Provider>,
  );
  // A function, so that each call reads the page anew.
  const seen = () => ['hook', 'styles', 'wrapped', 'sheet', 'own'].map((id) => screen.getByTestId(id).textContent);
  const [dark, bright] = [nightColors.background, lightColors.background];
  // No setting has been dispatched yet, and the four that follow it are night.
  expect(seen()).toEqual([dark, dark, dark, dark, bright]);
  // `act` finishes the redraws that the dispatch causes before the next line reads the page.
  act(() => void store.dispatch(changeAppTheme('light') as never));
  expect(seen()).toEqual([bright, bright, bright, bright, bright]);
});
