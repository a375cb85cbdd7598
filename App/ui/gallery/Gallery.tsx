/*
 * Shows one page of samples at a time under a row of name buttons, drawn in either of two themes.
 * The chosen name and theme are local state: the name picks a component out of a fixed table, and
 * the theme goes to ThemeOverride, which wraps the header and the samples alike. Both choices
 * start afresh when the screen is mounted again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CompactButton } from '../buttons/CompactButton.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { edge, space } from '../theme/space.ts';
import { ButtonSections } from './ButtonSections.tsx';
import { ControlSections } from './ControlSections.tsx';
import { DialogSections } from './DialogSections.tsx';
import { InputSections } from './InputSections.tsx';
import { PageSections } from './PageSections.tsx';
import { PictureSections } from './PictureSections.tsx';
import { RowSections } from './RowSections.tsx';
import { ThemeOverride } from './ThemeOverride.tsx';
import { TypeSections } from './TypeSections.tsx';

/**
 * Key order is button order, and each key is also the label on its button. A new page needs only
 * an entry here, since the name type and the list of buttons both follow from this object.
 */
const pages = {
  Type: TypeSections,
  Buttons: ButtonSections,
  Rows: RowSections,
  Controls: ControlSections,
  Dialogs: DialogSections,
  Inputs: InputSections,
  Pages: PageSections,
  Pictures: PictureSections,
};
type PageName = keyof typeof pages;
/**
 * Object.keys is typed as string[], so the cast brings back the union of names. It holds because
 * nothing adds keys to the object later.
 */
const names = Object.keys(pages) as PageName[];

/** Every part of the kit in all its states. Development builds only. */
export function Gallery() {
  // The header button is labelled with the theme a press leads to, not the one on show: at the
  // start the theme is 'night' and the button reads Light.
  const [theme, setTheme] = useState<'night' | 'light'>('night');
  const [name, setName] = useState<PageName>('Type');
  // The capital letter matters, as JSX takes a lower-case tag for a built-in element. Another name
  // gives another component type, so React unmounts the old page and its state goes with it: text
  // typed under Inputs is gone after a visit to Rows.
  const Page = pages[name];
  return (
    <ThemeOverride theme={theme}>
      <SafeAreaScreen setInsets={{ top: true }}>
        <ScreenHeader
          title="Gallery"
          rightComponent={
            <View style={styles.theme}>
              <CompactButton onPress={() => setTheme(theme === 'night' ? 'light' : 'night')}>
                {theme === 'night' ? 'Light' : 'Night'}
              </CompactButton>
            </View>
          }
        />
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.tabs}
          contentContainerStyle={styles.names}
        >
          {names.map((each) => (
            <CompactButton
              key={each}
              aria-selected={each === name}
              onPress={() => setName(each)}
              style={each === name && styles.selected}
            >
              {each}
            </CompactButton>
          ))}
        </ScrollView>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <Page />
        </ScrollView>
      </SafeAreaScreen>
    </ThemeOverride>
  );
}

/**
 * A ScrollView grows and shrinks by default, so tabs turns both off; otherwise the row of names
 * would share the column's free height with the page below it.
 */
const styles = StyleSheet.create({
  theme: { marginRight: edge.text },
  tabs: { flexGrow: 0, flexShrink: 0 },
  names: { gap: space[8], paddingHorizontal: edge.box, paddingVertical: space[8] },
  selected: { borderWidth: 2 },
  content: { paddingBottom: 88 },
});
