/*
 * Provides the sheet for changing the source of a deposit and the rows that go into it.
 * SourceSheet scrolls whatever children it gets and keeps the button for adding an account below
 * the list, outside the scrolling part. SourceOption holds no state: the caller says what is
 * selected or disabled and acts on the press. Neither a row nor the button closes the sheet by
 * itself, so a callback that should do so has to call for it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { IconWithCircle } from '../../ui/controls/IconWithCircle.tsx';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  iconName: GlyphName;
  /**
   * Shares one line with the mask and the note, as in 'Checking ***1234' followed by the note, so
   * a long name can cut off what comes after it.
   */
  name: string | undefined;
  /** The end of the number. */
  mask?: string;
  /** Why it cannot pay now. */
  note?: string;
  /**
   * Adds the checkmark and also tells screen readers.
   */
  isSelected?: boolean;
  /**
   * Dims the row and blocks the press. A note alone does neither, so a source that cannot pay
   * needs both.
   */
  disabled?: boolean;
  onPress: () => void;
}

/** A linked bank or card in a sheet. */
export function SourceOption({ iconName, name, mask, note, isSelected = false, disabled = false, onPress }: Props) {
  const { foreground, text2, up } = useThemeColors();
  return (
    <Touchable
      aria-selected={isSelected}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && styles.off]}
    >
      <IconWithCircle name={iconName} size={24} diameter={40} />
      <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.text}>
        {name}
        {mask ? ` ***${mask}` : ''}
        {note && <VLText textStyle="p" color={text2}>{` ${note}`}</VLText>}
      </VLText>
      {isSelected && <Icon flush="right" name="Checkmark" size={24} color={up} />}
    </Touchable>
  );
}

interface SheetProps {
  visible: boolean;
  dismiss: () => void;
  /** Links another one. */
  onAdd: () => void;
  /**
   * Usually SourceOption rows; they scroll once they no longer fit.
   */
  children: ReactNode;
}

/** The sheet around the options. */
export function SourceSheet({ visible, dismiss, onAdd, children }: SheetProps) {
  const { t } = useLocale();
  return (
    <BottomModal show={visible} dismiss={dismiss} label={t('changeSource')}>
      <SheetTitle>{t('changeSource')}</SheetTitle>
      <ScrollView alwaysBounceVertical={false} style={styles.list}>
        {children}
      </ScrollView>
      <View style={styles.add}>
        <GhostButton onPress={onAdd}>{t('bankAccounts.addAccount')}</GhostButton>
      </View>
    </BottomModal>
  );
}

/**
 * A ScrollView grows into free height by default; flexGrow 0 keeps a short list as high as its
 * rows, with the button right below. In a row, flex 1 gives the text the width that the icon and
 * the checkmark leave.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  add: { flexDirection: 'row', marginHorizontal: edge.text, marginVertical: space[16] },
  row: {
    minHeight: isSmall() ? 56 : heights.rowForm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.text,
  },
  text: { flex: 1 },
  off: { opacity: 0.5 },
});
