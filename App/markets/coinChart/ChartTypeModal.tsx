/*
 * Shows a dialog with two cards, candlestick and line, until its dismissal is found in the
 * settings. Picking a card stores the type, logs the choice and then dismisses; closing in another
 * way just dismisses and leaves the stored type alone. The card sizes are worked out from the
 * window width when the module loads.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { changeCoinChartType, dismissDialog } from '../../core/settings/actions.ts';
import { selectDismissedDialogs } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { ThemedIllustration } from '../../images/ThemedIllustration.tsx';
import { OverridableButton } from '../../ui/buttons/OverridableButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ModalWindow } from '../../ui/modals/ModalWindow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { nightColors } from '../../ui/theme/palettes.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { chartTypeMap } from '../candles/constants.ts';
import { chartTypeName } from './chartEvent.ts';
import { CHART_MODAL_DIALOG_KEY } from './dialogs.ts';

interface Props {
  visible?: boolean;
}

/**
 * The literal types from "as const" let choose accept just these two chart types.
 */
const choices = [
  { type: chartTypeMap.CANDLE, picture: 'CandlestickChart', text: 'candlestick' },
  { type: chartTypeMap.CHART, picture: 'LineChart', text: 'line' },
] as const;

/** Asks once how the user likes charts drawn. */
export function ChartTypeModal({ visible = true }: Props) {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const isDismissed = useAppSelector((state) => Boolean(selectDismissedDialogs(state)?.[CHART_MODAL_DIALOG_KEY]));
  // The hooks stand above this return, so their order stays the same once the dialog has been
  // dismissed.
  if (isDismissed) return null;

  const dismiss = () => void dispatch(dismissDialog(CHART_MODAL_DIALOG_KEY));
  // Old is logged as the fixed text 'None', not as the type held in the settings.
  const choose = (type: (typeof choices)[number]['type']) => {
    dispatch(changeCoinChartType(type));
    AnalyticsLegacy.logEvent('Coin Chart Type Toggled', { Old: 'None', New: chartTypeName(type) });
    dismiss();
  };

  // The full-size close button comes first among its siblings, so the cards lie over it: a tap on
  // a card chooses, a tap on the bare backdrop closes. Within a card the visible button likewise
  // lies over the pressable area, and both call choose with the same type.
  return (
    <ModalWindow visible={visible} animationType="fade" onRequestClose={dismiss}>
      <View role="dialog" aria-modal aria-label={tLegacy('choose_chart_type')} style={styles.backdrop}>
        <Pressable role="button" aria-label={tLegacy('close')} onPress={dismiss} style={StyleSheet.absoluteFill} />
        <VLText role="heading" textStyle="H5" color="white" textAlign="center" style={styles.title}>
          {tLegacy('choose_chart_type')}
        </VLText>
        <View style={styles.cards}>
          {choices.map(({ type, picture, text }) => (
            <View key={type} style={styles.card}>
              <ThemedIllustration name={picture} width={pictureWidth} height={pictureWidth} />
              {/* All of the card can be pressed; to a screen reader it is one button. */}
              <Pressable aria-hidden tabIndex={-1} onPress={() => choose(type)} style={StyleSheet.absoluteFill} />
              <OverridableButton
                colorsOverride={nightColors}
                height={42}
                width={({ width }) => width / 2.6}
                textStyle="pBold"
                onPress={() => choose(type)}
                style={styles.button}
              >
                {tLegacy(text)}
              </OverridableButton>
            </View>
          ))}
        </View>
      </View>
    </ModalWindow>
  );
}

/**
 * For a window 390 wide, a picture gets (390 - 26 - 10) / 2 - 2 = 175, the last 2 being the card's
 * left and right borders. The card is then 30 + 113.75 + 12 + 42 + 20 = 217.75 high. A change to
 * side or gap therefore alters the height too.
 */
const side = 13;
const gap = 10;
/** All that a card is wide inside its border. */
const pictureWidth = (windowDimensions.width - 2 * side - gap) / 2 - 2;

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.92)' },
  // Narrow enough for two lines of like length.
  title: { alignSelf: 'center', maxWidth: '69%', marginBottom: 25 },
  cards: { flexDirection: 'row', gap, marginHorizontal: side },
  card: {
    flex: 1,
    alignItems: 'center',
    // The drawings end two thirds down their pictures, and the button stands below them.
    height: 30 + 0.65 * pictureWidth + 12 + 42 + 20,
    paddingTop: 30,
    backgroundColor: 'black',
    borderWidth: 1,
    borderColor: '#626262',
    borderRadius: 10,
    overflow: 'hidden',
  },
  button: { position: 'absolute', bottom: 20, maxWidth: '90%' },
});
