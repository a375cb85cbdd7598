/*
 * Draws a row with the icon, name and masked number of a funding source, and a slot for more below
 * them. Whether onPress is given decides how it behaves: with it the row is a button with an arrow
 * at its end, without it the touchable is disabled and has no role.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { IconWithCircle } from '../../ui/controls/IconWithCircle.tsx';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  iconName?: GlyphName;
  /**
   * With 'Checking' and the mask '1234' the row reads 'Checking ***1234'. While the name is empty,
   * a label tells screen readers to select another source.
   */
  name?: string;
  /** The end of the number. */
  mask?: string;
  /**
   * Placed straight into a View, so text has to come inside a text component.
   */
  subtext?: ReactNode;
  /** Leads to another source. */
  onPress?: () => void;
}

/** Where the money of a deposit comes from. */
export function FundingSourceRow({ iconName = 'Bank', name = '', mask = '', subtext, onPress }: Props) {
  const { foreground, text3 } = useThemeColors();
  const { t } = useLocale();
  return (
    <Touchable
      role={onPress ? 'button' : 'none'}
      aria-label={name ? undefined : t('recurring.selectAnotherSource')}
      disabled={!onPress}
      onPress={onPress}
      style={styles.row}
    >
      <IconWithCircle name={iconName} size={24} diameter={40} />
      <View style={styles.texts}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
          {mask ? `${name} ***${mask}` : name}
        </VLText>
        {subtext}
      </View>
      {onPress && <Icon flush="right" name="Next" size={isSmall() ? 18 : 24} color={text3} />}
    </Touchable>
  );
}

/**
 * The height is fixed when the module loads, while the arrow's size is worked out at each render.
 */
const styles = StyleSheet.create({
  row: {
    height: isSmall() ? 60 : 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.text,
  },
  texts: { flex: 1, gap: space[2] },
});
