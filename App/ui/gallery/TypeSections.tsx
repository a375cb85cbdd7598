/*
 * Draws the theme's colours, the text styles and the icons by walking the tables that define them,
 * so a new entry shows up without a change here. A few hand-written samples follow the text styles
 * for cases a plain list wouldn't show: figures of equal width, shrinking, shortening in the
 * middle, a link and an error.
 */
import { StyleSheet, View } from 'react-native';
import { type GlyphName, glyphs } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { AutoScaleText } from '../text/AutoScaleText.tsx';
import { type TextStyleName, tabular, textStyles } from '../text/textStyles.ts';
import { VLErrorText } from '../text/VLErrorText.tsx';
import { VLLinkText } from '../text/VLLinkText.tsx';
import { VLText } from '../text/VLText.tsx';
import { radius } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { Line, Section } from './Section.tsx';

export function TypeSections() {
  // Used in two ways: as the data for the colour samples and as the paint for the labels and
  // icons. The samples therefore change with the theme as well.
  const colors = useThemeColors();
  // Keeps only the values written as hex strings. Anything else in the theme object, such as an
  // rgba() string or a value that isn't a string, gets no sample. The filter doesn't narrow the
  // type, which is why the value is cast where it is painted.
  const named = Object.entries(colors).filter(([, value]) => typeof value === 'string' && value.startsWith('#'));
  // Object.keys returns plain strings, so its results are cast back to the names that the text and
  // icon props accept. Settings is drawn at five sizes to compare one glyph across them, while the
  // full list below passes no size and shows the default. The two narrow boxes are there to run
  // out of room: the first text scales down, the second loses its middle and keeps both ends
  // readable.
  return (
    <>
      <Section title="Colours">
        <Line>
          {named.map(([name, value]) => (
            <View key={name} style={styles.colour}>
              <View style={[styles.sample, { backgroundColor: value as string, borderColor: colors.ui1 }]} />
              <VLText textStyle="xs" color={colors.text2} numberOfLines={1}>
                {name}
              </VLText>
            </View>
          ))}
        </Line>
      </Section>
      <Section title="Type">
        {(Object.keys(textStyles) as TextStyleName[]).map((name) => (
          <VLText key={name} textStyle={name} color={colors.foreground} numberOfLines={1}>
            {name} $67,412
          </VLText>
        ))}
        <VLText textStyle="pBold" color={colors.foreground} style={tabular}>
          111.11 and 999.99: figures of one width
        </VLText>
        <View style={styles.narrow}>
          <AutoScaleText textStyle="pBold" color={colors.foreground}>
            ₿0.05165461 shrinks to fit
          </AutoScaleText>
        </View>
        <View style={styles.narrow}>
          <VLText textStyle="p" color={colors.foreground} numberOfLines={1} ellipsizeMode="middle">
            bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq
          </VLText>
        </View>
        <VLLinkText url style={[textStyles.p, { color: colors.text2 }]}>
          A text with a link to https://example.com/page, and more after it.
        </VLLinkText>
        <VLErrorText error="Please choose a pair" />
      </Section>
      <Section title="Icons">
        <Line>
          {[10, 16, 24, 30, 33].map((size) => (
            <Icon key={size} name="Settings" size={size} color={colors.foreground} />
          ))}
        </Line>
        <Line>
          {(Object.keys(glyphs) as GlyphName[]).map((name) => (
            <View key={name} style={styles.glyph}>
              <Icon name={name} color={colors.foreground} />
              <VLText textStyle="xs" color={colors.text3} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.6}>
                {name}
              </VLText>
            </View>
          ))}
        </Line>
      </Section>
    </>
  );
}

/**
 * Fixed widths keep the samples in columns when the line wraps, whatever the length of a name.
 * Labels are held to one line; under an icon they may also shrink to 0.6 of their size before
 * being cut. The border on a colour sample keeps it visible when its colour matches the page.
 */
const styles = StyleSheet.create({
  colour: { width: 76, gap: 4 },
  sample: { height: 32, borderWidth: 1, borderRadius: radius.chip },
  glyph: { width: 60, alignItems: 'center', gap: 4 },
  narrow: { width: 160 },
});
