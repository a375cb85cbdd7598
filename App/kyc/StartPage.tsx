/*
 * Opens a flow with a title, a bulleted list of what to have ready and one button. It holds no
 * state; the caller supplies the texts, already translated, and decides where the button leads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../ui/locale/context.ts';
import { FormPage } from '../ui/pages/FormPage.tsx';
import { VLText } from '../ui/text/VLText.tsx';
import type { ThemeColors } from '../ui/theme/palettes.ts';
import { space } from '../ui/theme/space.ts';
import { useThemedStyles } from '../ui/theme/useThemedStyles.ts';

interface Props {
  /**
   * Shown as it is, whereas the subtext and the button are translated here.
   */
  title: string;
  /** What the user needs at hand. */
  needed: string[];
  onNext: () => void;
  children?: ReactNode;
}

/**
 * First page of a flow, hence no back arrow. The items serve as React keys, so two equal strings
 * in `needed` would clash. Each bullet is hidden from screen readers, which get the list through
 * its roles and read only the item's text.
 */
export function StartPage({ title, needed, onNext, children }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={title}
      subtext={t('wellNeedYour')}
      button={{ children: t('letsGo').trim(), onPress: onNext }}
    >
      <View role="list" style={styles.list}>
        {needed.map((item) => (
          <View key={item} role="listitem" style={styles.item}>
            <VLText aria-hidden textStyle="H6" color={colors.foreground}>
              •
            </VLText>
            <VLText textStyle="H6" color={colors.foreground} style={styles.text}>
              {item}
            </VLText>
          </View>
        ))}
      </View>
      {children}
    </FormPage>
  );
}

/**
 * The side margins are 32 on small screens and 40 elsewhere, the same as in the rows of `KYCRow`.
 * `flex: 1` lets a long item wrap beside its bullet rather than run past the edge.
 */
const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    list: { gap: space[12], marginHorizontal: small ? 32 : 40 },
    item: { flexDirection: 'row', gap: space[12] },
    text: { flex: 1 },
  });
