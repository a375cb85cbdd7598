import { FlatList, StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Exchanges } from '../../wallet/enums.ts';

interface Props {
  show: boolean;
  dismiss: () => void;
  /** Before the sheet closes. */
  onUpdate: (name: Exchanges) => void;
  onModalHide?: () => void;
}

/** The exchanges that receive a withdrawal, as the law wants them named. */
export function ExchangeSelectorModal({ show, dismiss, onUpdate, onModalHide }: Props) {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  return (
    <BottomModal maxHeight show={show} dismiss={dismiss} onModalHide={onModalHide} label={t('selectExchange')}>
      <SheetTitle>{t('selectExchange')}</SheetTitle>
      <FlatList
        data={Object.values(Exchanges)}
        keyExtractor={(name) => name}
        contentContainerStyle={styles.list}
        renderItem={({ item: name }) => (
          <Touchable
            onPress={() => {
              onUpdate(name);
              dismiss();
            }}
            style={styles.row}
          >
            <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
              {name}
            </VLText>
          </Touchable>
        )}
      />
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 80 },
  row: { height: 60, justifyContent: 'center', paddingHorizontal: edge.text },
});
