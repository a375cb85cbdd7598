/*
 * Lays a dialog over its parent, with a title, an explanation, a button and a disclaimer, until
 * the store says that it was dismissed. It keeps no state of its own: the button dispatches the
 * `dismissedSignalPrompt` key, and the prompt goes away once the selector gives something truthy.
 */
import { StyleSheet, View } from 'react-native';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { selectDismissedSignalPrompt } from '../../core/onboarding/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { asDialog } from '../../ui/modals/asDialog.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

/** Covers its parent and tells what signals are, until the user has said "OK" once. */
export function SignalOnboardingPrompt() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [styles, { color3, foreground2 }] = useThemedStyles(createStyles);
  // Stands below the other hooks, as React needs the same hooks in the same order on each render;
  // the selector in the condition is a hook too.
  if (useAppSelector(selectDismissedSignalPrompt)) return null;
  return (
    <View {...asDialog} aria-label="Tovra Signal" style={styles.cover}>
      <View style={styles.box}>
        <VLText role="heading" textStyle="H4" color={foreground2} textAlign="center">
          Tovra Signal
        </VLText>
        <VLText textStyle="p" color={foreground2} textAlign="center">
          {t('directUpdatesFromCoreTeam')}
        </VLText>
        <View style={styles.button}>
          <Button
            variant="white"
            size="med"
            textColor={color3}
            onPress={() => dispatch(enableOnboardingKey('dismissedSignalPrompt'))}
          >
            {t('form.ok')}
          </Button>
        </View>
        <VLText textStyle="xs" color={foreground2} textAlign="center">
          {t('signalDisclaimer')}
        </VLText>
      </View>
    </View>
  );
}

/**
 * The cover takes its size from the parent and dims it: `CC` appended to the background is an
 * alpha of 204 out of 255, so 80%. This needs colours written as `#rrggbb`; a named colour, or one
 * with an alpha already, would give no valid colour.
 */
const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    cover: {
      ...StyleSheet.absoluteFill,
      zIndex: 5,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: `${colors.background}CC`,
    },
    box: {
      width: '90%',
      maxWidth: 480,
      maxHeight: '90%',
      gap: space[16],
      padding: space[32],
      borderRadius: radius.card,
      backgroundColor: colors.color3,
    },
    button: { marginVertical: space[8] },
  });
