/*
 * Opens the app's banners, prompts and sheets from a row of buttons. Two kinds of control are
 * shown: banners and the prompt overlay are started by a function call and need no state here,
 * while the sheets and modals stay in the tree and follow a visibility flag. Those flags all come
 * from the single state `shown`, which a button sets and `close` clears. Picked values live beside
 * it, so they outlast the sheet that changed them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { showVLBanner, showVLErrorBanner, showVLSuccessBanner } from '../banners/banner.ts';
import { CompactButton } from '../buttons/CompactButton.tsx';
import { BottomModal } from '../modals/BottomModal.tsx';
import { DatePickerSheet } from '../modals/DatePickerSheet';
import { FadeBottomSheet } from '../modals/FadeBottomSheet.tsx';
import { PromptModal } from '../modals/PromptModal.tsx';
import { showPrompt } from '../modals/prompt.ts';
import { SettingsModalChevronRow } from '../modals/SettingsModalChevronRow.tsx';
import { SettingsModalToggleRow } from '../modals/SettingsModalToggleRow.tsx';
import { SheetIconRow } from '../modals/SheetIconRow.tsx';
import { WarningModal } from '../modals/WarningModal.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { Portal } from '../utils/Portal.tsx';
import { Line, Section } from './Section.tsx';

/**
 * Names the one sheet or modal that is open; undefined means none. A single name instead of five
 * flags rules out two being asked for at once. A new entry needs a button that sets it and a
 * component that compares with it.
 */
type Shown = 'sheet' | 'fade' | 'date' | 'warning' | 'prompt';

export function DialogSections() {
  const { background } = useThemeColors();
  const [shown, setShown] = useState<Shown>();
  // Undefined until a day is picked, and the button then reads "Date". Afterwards it shows the
  // picked day, which is also handed back to the picker as its value when it opens again.
  const [date, setDate] = useState<Date>();
  // Held here and not inside the sheet, so the switch keeps its position when the sheet closes.
  // Toggling it does not call `close`, unlike pressing the rows above it.
  const [isOn, setOn] = useState(true);
  // Serves every sheet and modal, both for dismissing and for the rows and buttons that end it. It
  // needs no name, since at most one is open, and calling it again when none is open changes
  // nothing.
  const close = () => setShown(undefined);
  return (
    <Section title="Banners, prompts and sheets">
      <Line>
        <CompactButton onPress={() => showVLSuccessBanner('Coin added')}>Success banner</CompactButton>
        <CompactButton onPress={() => showVLErrorBanner({})}>Error banner</CompactButton>
        <CompactButton onPress={() => showVLBanner({ message: 'Just a word' })}>Plain banner</CompactButton>
        <CompactButton
          onPress={() =>
            showPrompt({
              title: 'Delete this portfolio?',
              message: ['All of its transactions go with it.', 'This cannot be undone.'],
              buttons: [{ text: 'Keep' }, { text: 'Delete', style: 'fill' }],
              options: { icon: 'sync' },
            })
          }
        >
          Prompt overlay
        </CompactButton>
        <CompactButton onPress={() => setShown('prompt')}>Prompt modal</CompactButton>
        <CompactButton onPress={() => setShown('warning')}>Warning</CompactButton>
        <CompactButton onPress={() => setShown('sheet')}>Bottom sheet</CompactButton>
        <CompactButton onPress={() => setShown('fade')}>Older sheet</CompactButton>
        <CompactButton onPress={() => setShown('date')}>{date?.toDateString() ?? 'Date'}</CompactButton>
      </Line>
      <BottomModal show={shown === 'sheet'} dismiss={close} label="Sheet">
        <SettingsModalChevronRow iconName="AccSettings" text="Portfolio settings" showBadge onPress={close} />
        <SettingsModalChevronRow iconName="graph" text="Historical Graph" onPress={close} />
        <SettingsModalToggleRow iconName="Hide" text="Hide balances" value={isOn} onValueChange={setOn} />
      </BottomModal>
      <FadeBottomSheet label="Share" backgroundColor={background} isVisible={shown === 'fade'} closeModal={close}>
        <View style={styles.rows}>
          <SheetIconRow icon="shareiOS" title="Share" subText="With a picture" onPress={close} />
          <SheetIconRow icon="link" title="Copy link" showBottomBorder={false} onPress={close} />
        </View>
      </FadeBottomSheet>
      <DatePickerSheet visible={shown === 'date'} value={date} onChange={setDate} dismiss={close} />
      <WarningModal
        visible={shown === 'warning'}
        showWarningImage
        title="Check the address"
        text="Coins that are sent to a wrong address cannot be brought back."
        onRequestClose={close}
      />
      <Portal>
        <PromptModal
          visible={shown === 'prompt'}
          titleText="Never miss a price"
          subText="Allow notifications, and we tell you when a coin reaches your price."
          buttonText="Allow"
          onButtonPress={close}
          textOptionText="Not now"
          onTextOptionPress={close}
        />
      </Portal>
    </Section>
  );
}

/**
 * `stretch` gives the rows the full width of the sheet even where its content is otherwise
 * centred; the padding then sets them in by 24 on both sides.
 */
const styles = StyleSheet.create({ rows: { alignSelf: 'stretch', paddingHorizontal: 24, paddingTop: 12 } });
