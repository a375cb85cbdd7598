import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../buttons/Touchable.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useDismiss } from '../utils/DismissContext.ts';
import { FormPage } from './FormPage.tsx';

type AddressId = string | number;

export interface SavedAddressListProps {
  selectedId?: AddressId | null;
  setSelectedId: (id: AddressId) => void;
  /** Marks the list while nothing is selected. */
  error: boolean;
  wireFlowAssetSymbol: string;
  enterAddressManually: () => void;
}

interface Props extends Pick<SavedAddressListProps, 'selectedId' | 'setSelectedId' | 'enterAddressManually'> {
  assetSymbol: string;
  onNext: () => void;
  SavedAddressList: ComponentType<SavedAddressListProps>;
}

/** Where a wire withdrawal starts: one of the saved addresses. */
export function WireSelect({ assetSymbol, onNext, SavedAddressList, ...list }: Props) {
  const { t } = useLocale();
  const colors = useThemeColors();
  const dismiss = useDismiss();
  const whitelistsAddresses = useAppSelector(selectTovraUserWhitelistEnabled);
  const [hasError, setHasError] = useState(false);
  const hasSelected = list.selectedId !== undefined && list.selectedId !== null && list.selectedId !== '';
  return (
    <FormPage
      header={{ title: t('sendTo') }}
      button={{ onPress: () => (hasSelected ? onNext() : setHasError(true)), children: t('form.next') }}
    >
      <SavedAddressList {...list} error={hasError} wireFlowAssetSymbol={assetSymbol} />
      {whitelistsAddresses && (
        <View style={styles.note}>
          <VLText textStyle="p" color={hasError ? colors.down : colors.text2}>
            {t('withdrawalAddresses.noAddressWhitelistedSubtext')}
          </VLText>
          <Touchable
            hitSlop={12}
            onPress={() => {
              dismiss?.();
              mainNav.navigate('WithdrawalAddressesStack');
            }}
          >
            <VLText textStyle="pBold" color={colors.foreground}>
              {t('withdrawalAddresses.manageAddresses')}
            </VLText>
          </Touchable>
        </View>
      )}
    </FormPage>
  );
}

const styles = StyleSheet.create({ note: { gap: space[8], marginHorizontal: edge.text } });
