/*
 * Shows one alert as a row with its condition, its market and a switch. The condition's type picks
 * the wording: a percentage change gets a ready-made text, other types get "above" or "below" with
 * the target price. The switch works through `useAlertSwitch`, while deletion is left to the
 * parent's `onDelete`. Swipes and presses share one timestamp, so that a swipe doesn't also open
 * the form.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { Switch } from '../../ui/controls/Switch';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getEditParams } from '../alertForm/fields.ts';
import type { AlertFormParams } from '../alertForm/types.ts';
import { type Alert, alertTypeMap } from '../alerts/types.ts';
import { getAlertLabel, getPriceChangeText } from '../alertsTab/alertTexts.ts';
import { TargetPrice } from '../alertsTab/TargetPrice.tsx';
import { useAlertSwitch } from '../alertsTab/useAlertSwitch.ts';

interface Props {
  item: Alert;
  /**
   * Just the one route this row needs, so its parameters are checked against the alert form's.
   */
  navigation: { navigate: (name: 'Modal_AlertStack', params: AlertFormParams) => void };
  /**
   * Called straight from the button's press; the row itself asks for no confirmation.
   */
  onDelete: () => void;
}

/** A tap opens the alert in its form, a swipe to the left uncovers the button that deletes it. */
export function QuickAlertRow({ item, navigation, onDelete }: Props) {
  const { base, coin, exchange, triggerCondition } = item;
  const { down, foreground, foreground2, rules, text2, text3 } = useThemeColors();
  const locale = useLocale();
  const { tLegacy } = locale;
  const [isOn, toggle] = useAlertSwitch(item);
  const isPriceChange = triggerCondition.type === alertTypeMap.PERCENT_PRICE_CHANGE;
  // A type that is neither this nor a percentage change reads as "below".
  const isAbove = triggerCondition.type === alertTypeMap.TARGET_GREATER_THAN;

  // A browser takes the end of a swipe for a press.
  const swipedAt = useRef(0);
  // Runs as the row starts to settle open or closed, since a swipe in either direction can end in
  // a false press.
  const noteSwipe = () => {
    swipedAt.current = Date.now();
  };
  const edit = () => {
    // A press within 100 ms of a swipe is dropped: a swipe noted at 1,000 ignores a press at 1,060
    // and accepts one at 1,101. The initial 0 lies so far back that a press before any swipe
    // passes.
    if (Date.now() - swipedAt.current > 100) navigation.navigate('Modal_AlertStack', getEditParams(item, locale));
  };

  const remove = (
    <Touchable onPress={onDelete} style={[styles.remove, { backgroundColor: down }]}>
      <VLText textStyle="pBold" color={foreground2}>
        {tLegacy('alert_form_delete')}
      </VLText>
    </Touchable>
  );
  return (
    <Swipeable
      overshootRight={false}
      onSwipeableWillOpen={noteSwipe}
      onSwipeableWillClose={noteSwipe}
      renderRightActions={() => remove}
      containerStyle={styles.container}
    >
      <View style={[styles.row, { backgroundColor: rules }]}>
        <Touchable onPress={edit} style={styles.texts}>
          <VLText textStyle="pBold" color={foreground} numberOfLines={isPriceChange ? 2 : 1}>
            {isPriceChange ? (
              getPriceChangeText(triggerCondition, locale)
            ) : (
              <>
                {`${tLegacy(isAbove ? 'alert_form_above' : 'alert_form_below')} `}
                <TargetPrice alert={item} />
              </>
            )}
          </VLText>
          <VLText textStyle="small" color={text2} numberOfLines={1}>
            {exchange?.name || tLegacy('coin_form_global_average')}
            <VLText color={text3}>{' - '}</VLText>
            {`${getCoinDisplaySymbol(coin)}/${getCoinDisplaySymbol(base)}`}
          </VLText>
        </Touchable>
        <Switch aria-label={getAlertLabel(item, locale)} value={isOn} onValueChange={toggle} />
      </View>
    </Swipeable>
  );
}

/**
 * The vertical padding sits on the texts, not on the row, so the area that takes the tap reaches
 * over the row's padding too. `flex: 1` gives that area the width the switch leaves.
 */
const styles = StyleSheet.create({
  container: { borderRadius: radius.card },
  remove: { width: 96, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space[12], paddingHorizontal: edge.coin },
  texts: { flex: 1, gap: space[2], paddingVertical: space[12] },
});
