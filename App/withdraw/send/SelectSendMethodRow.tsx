import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsTovraJp } from '../../core/tovraUser/selectors.ts';
import { loadJapanAccounts } from '../../deposit/options/accountLoaders.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';
import { FiatWithdrawalType } from '../enums.ts';
import { isWire, type SendDestination } from './destinations.ts';

interface Props {
  destination: SendDestination | undefined;
  onPress: () => void;
}

/** Where the amount goes. Japanese users without a bank account are led to add one, once it is known that they have none. */
export function SelectSendMethodRow({ destination, onPress }: Props) {
  const { t, tLegacy } = useLocale();
  const { foreground, text2, text3, ui1 } = useThemeColors();
  const coin = useTovraCoinBySymbol(destination?.assetSymbol);
  const hasNone = useAppSelector((state) => selectIsTovraJp(state) && !selectJapanBankAccounts(state).length);
  const { isLoading, hasFailed, retry } = usePersonalLoad(() => [loadJapanAccounts()]);
  const lacksAccount = hasNone && !isLoading && !hasFailed;
  if (!destination && hasFailed)
    return (
      <Touchable onPress={retry} style={[styles.row, { borderColor: ui1 }]}>
        <VLText textStyle="p" color={text2} numberOfLines={1} style={styles.label}>
          {tLegacy('migration_title_error')}
        </VLText>
        <VLText textStyle="pBold" color={foreground}>
          {t('retry')}
        </VLText>
      </Touchable>
    );
  if (!destination && !lacksAccount)
    return (
      <View style={[styles.row, { borderColor: ui1 }]}>
        <ActivityIndicator color={text2} />
      </View>
    );

  const isCoin = destination?.methodType === FiatWithdrawalType.CRYPTO;
  const mask = !lacksAccount && destination?.selectedBankMask;
  const label = isWire(destination) ? t(destination?.method ?? '') : destination?.method;
  return (
    <Touchable
      onPress={() => (lacksAccount ? mainNav.navigate('JapanBankAccountsStack') : onPress())}
      style={[styles.row, { borderColor: ui1 }]}
    >
      {!lacksAccount &&
        (isCoin ? (
          <ExchangeCoinImage coin={coin} />
        ) : (
          <Icon name={destination?.icon as GlyphName} size={24} color={text2} />
        ))}
      <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.label}>
        {lacksAccount ? t('account.addBankAccount') : label}
      </VLText>
      {mask ? (
        <VLText textStyle="small" color={text2}>
          {`****${mask}`}
        </VLText>
      ) : null}
      <Icon flush="right" name="Next" size={24} color={text3} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: isSmall() ? 52 : 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    marginHorizontal: edge.box,
    marginBottom: space[8],
    paddingHorizontal: space[16],
    borderWidth: 1,
    borderRadius: radius.card,
  },
  label: { flex: 1 },
});
