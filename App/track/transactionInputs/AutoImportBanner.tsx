import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectSupportedExchangeIds, selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  exchangeId: string;
  /** Closes the modal that the banner stands in. */
  dismiss: () => void;
  navigation: {
    push: (route: string, params?: object) => void;
    navigate: (route: string, params?: object) => void;
  };
}

/** Invites to let an exchange connection enter the transactions. */
export function AutoImportBanner({ exchangeId, dismiss, navigation }: Props) {
  const { foreground2, gradientFill01 } = useThemeColors();
  const { tLegacy } = useLocale();
  const isSupported = useAppSelector(selectSupportedExchangeIds).includes(exchangeId);
  const name = useAppSelector(selectThunkGetExchangeById)(exchangeId)?.name;
  const open = () =>
    isSupported
      ? navigation.push('Connection Details', { exchangeId, onSubmit: dismiss })
      : navigation.navigate('Exchange Connection Home');
  return (
    <Touchable onPress={open}>
      <LinearGradient colors={gradientFill01} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={styles.band}>
        <VLText textStyle="xsBold" color={foreground2} numberOfLines={1}>
          {tLegacy('auto_import_my_transactions', { exchange: isSupported && name ? ` ${name}` : '' })}
        </VLText>
        <Icon name="arrowright--nopadding" size={13} color={foreground2} style={styles.arrow} />
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  band: { height: 36, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 60 },
  arrow: { position: 'absolute', right: 40 },
});
