import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { WalletMethod } from '../../wallet/enums.ts';
import { getBlockchainName, getNetworkType } from './networks.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  methods: readonly WalletMethod[];
  /** Before the sheet closes. */
  onUpdateMethod: (method: WalletMethod) => void;
}

/** The networks by which a coin can travel. */
export function WalletMethodsModal({ visible, dismiss, methods, onUpdateMethod }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <BottomModal show={visible} dismiss={dismiss} label={t('selectNetwork')}>
      <SheetTitle>{t('selectNetwork')}</SheetTitle>
      {methods.map((method) => (
        <Touchable
          key={method}
          onPress={() => {
            onUpdateMethod(method);
            dismiss();
          }}
          style={styles.row}
        >
          <View style={styles.texts}>
            <VLText textStyle="pBold" color={foreground}>
              {getNetworkType(method)}
            </VLText>
            <VLText textStyle="small" color={text2}>
              {getBlockchainName(method)}
            </VLText>
          </View>
        </Touchable>
      ))}
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  row: { height: 64, justifyContent: 'center', paddingHorizontal: edge.text },
  texts: { gap: space[2] },
});
