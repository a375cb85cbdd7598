/*
 * Shows the network chosen for a transfer as a button and opens a modal with the available
 * methods. The choice goes straight from the modal to the parent through onUpdateMethod, and the
 * label changes when the new method comes back as a prop. The only state held here is whether the
 * modal is open.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import type { WalletMethod } from '../../wallet/enums.ts';
import { getNetworkType } from '../crypto/networks.ts';
import { WalletMethodsModal } from '../crypto/WalletMethodsModal.tsx';

interface Props {
  /**
   * May be undefined or any string, unlike the entries of methods; getNetworkType turns it into
   * the label.
   */
  method: string | undefined;
  methods: readonly WalletMethod[];
  onUpdateMethod: (method: WalletMethod) => void;
}

/** Tells by which network coins travel, and offers the others. */
export function NetworkButton({ method, methods, onUpdateMethod }: Props) {
  const { foreground, text2, ui1 } = useThemeColors();
  const { t } = useLocale();
  const [isOpen, open, close] = useModalState();
  return (
    <View style={styles.field}>
      <VLText textStyle="small" color={text2} style={styles.label}>
        {t('selectNetwork')}
      </VLText>
      <Touchable onPress={open} style={[styles.button, { borderColor: ui1 }]}>
        <VLText textStyle="p" color={text2}>
          {`${t('via').toUpperCase()} `}
          <VLText textStyle="pBold" color={foreground}>
            {getNetworkType(method)}
          </VLText>
        </VLText>
        <Icon flush="right" name="arrow_down" size={16} color={text2} />
      </Touchable>
      <WalletMethodsModal visible={isOpen} dismiss={close} methods={methods} onUpdateMethod={onUpdateMethod} />
    </View>
  );
}

/**
 * The label and the button's text both start 42 from the outer edge. The field's margin already
 * accounts for edge.box, so the label adds the rest, and the button subtracts one more for its
 * border. If edge.box were 20, the label would add 22, and the button 1 of border and 21 of
 * padding. Changing the border width means changing that padding as well.
 */
const styles = StyleSheet.create({
  field: { gap: space[8], marginHorizontal: edge.box },
  // On the texts in the fields.
  label: { marginHorizontal: 42 - edge.box },
  button: {
    minHeight: heights.button,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 42 - edge.box - 1,
    paddingRight: space[16],
    borderWidth: 1,
    borderRadius: radius.button,
  },
});
