import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { Switch } from '../../ui/controls/Switch';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getEditParams } from '../alertForm/fields.ts';
import type { AlertFormParams } from '../alertForm/types.ts';
import { type Alert, alertTypeMap } from '../alerts/types.ts';
import { getAlertAgeText, getAlertLabel, getPriceChangeText, getTargetSign } from './alertTexts.ts';
import { TargetPrice } from './TargetPrice.tsx';
import { useAlertSwitch } from './useAlertSwitch.ts';

interface Props {
  item: Alert;
  navigation: { navigate: (name: 'Modal_AlertStack', params: AlertFormParams) => void };
}

/** A tap opens the alert in its form; the switch turns it on and off. */
export function AlertRow({ item, navigation }: Props) {
  const { base, coin, exchange, persistent, triggerCondition } = item;
  const { foreground, text2, text3 } = useThemeColors();
  const locale = useLocale();
  const { tLegacy } = locale;
  const [isOn, toggle] = useAlertSwitch(item);
  const symbol = getCoinDisplaySymbol(coin);
  const isPriceChange = triggerCondition.type === alertTypeMap.PERCENT_PRICE_CHANGE;
  const frequency = tLegacy(persistent ? 'coinview_alerts_tab_alert_every_time' : 'coinview_alerts_tab_alert_one_time');
  return (
    <View style={styles.row}>
      <Touchable
        onPress={() => navigation.navigate('Modal_AlertStack', getEditParams(item, locale))}
        style={styles.texts}
      >
        <VLText textStyle="pBold" color={foreground} numberOfLines={isPriceChange ? 2 : 1}>
          {isPriceChange ? (
            getPriceChangeText(triggerCondition, locale)
          ) : (
            <>
              {`1 ${symbol} ${getTargetSign(triggerCondition.type)} `}
              <TargetPrice alert={item} />
            </>
          )}
        </VLText>
        <VLText textStyle="small" color={text2} numberOfLines={1}>
          {exchange?.name || tLegacy('coin_form_global_average')}
          <VLText color={text3}>{' • '}</VLText>
          {`${symbol}/${getCoinDisplaySymbol(base)}`}
        </VLText>
        <VLText textStyle="small" color={text2} numberOfLines={1}>
          {`${getAlertAgeText(item, locale)}${isPriceChange ? '' : ` (${frequency})`}`}
        </VLText>
      </Touchable>
      <Switch aria-label={getAlertLabel(item, locale)} value={isOn} onValueChange={toggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space[12], paddingHorizontal: edge.coin },
  texts: { flex: 1, gap: space[2], paddingVertical: space[12] },
});
