/*
 * Shows what a buyer should know about NFTs and goes on only when the user presses Continue. That
 * press stores the onboarding key, closes the dialog and then calls `onContinue`. The close button
 * merely dismisses it, so nothing is recorded as read. The caller holds the visibility and decides
 * whether to show it at all.
 */
import { StyleSheet, View } from 'react-native';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { HeaderButton } from '../../ui/headers/HeaderButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { asDialog } from '../../ui/modals/asDialog.ts';
import { DialogWindow } from '../../ui/modals/DialogWindow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

/**
 * Translation keys, not texts. They also serve as React keys in the list, so each may occur only
 * once.
 */
const points = ['nft.disclaimerNoIntrinsicValue', 'nft.disclaimerMightBeIlliquid', 'nft.disclaimerNoRefunds'];

interface Props {
  visible: boolean;
  dismiss: () => void;
  /** After it was read: it never shows again on this phone. */
  onContinue: () => void;
}

/** What whoever buys an NFT should know before. It covers the view that it stands in. */
export function NftDisclaimerModal({ visible, dismiss, onContinue }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  // Stands below the hooks, because React needs them called in the same order at every render,
  // visible or not.
  if (!visible) return null;
  // The order matters: the dialog is closed before `onContinue` runs, so whatever that opens does
  // not start beneath it.
  const go = () => {
    dispatch(setOnboardingKey('dismissedNftDisclaimer', true));
    dismiss();
    onContinue();
  };
  return (
    <DialogWindow>
      <View {...asDialog} aria-label={t('nft.buyingNFTs')} style={styles.page}>
        <View style={styles.close}>
          <HeaderButton side="right" name="Cancel" label={tLegacy('close')} onPress={dismiss} />
        </View>
        <View style={styles.texts}>
          <VLText role="heading" textStyle="H3" color={foreground}>
            {t('nft.buyingNFTs')}
          </VLText>
          <VLText textStyle="p" color={text2}>
            {t('nft.disclaimerText')}
          </VLText>
          {points.map((key) => (
            <View key={key} style={styles.point}>
              <VLText textStyle="p" color={foreground}>
                •
              </VLText>
              <VLText textStyle="p" color={foreground} style={styles.text}>
                {t(key)}
              </VLText>
            </View>
          ))}
        </View>
        <View style={styles.button}>
          <Button onPress={go}>{t('continue')}</Button>
        </View>
      </View>
    </DialogWindow>
  );
}

/**
 * The page fills its parent to the edges, so the insets are added as padding to keep the texts and
 * buttons clear of the system bars. The button is 52 high on a small screen and 64 otherwise.
 */
const createStyles = (colors: ThemeColors, small: boolean, insets: { top: number; bottom: number }) =>
  StyleSheet.create({
    page: {
      ...StyleSheet.absoluteFill,
      zIndex: 5,
      paddingTop: insets.top,
      paddingBottom: insets.bottom,
      backgroundColor: colors.background,
    },
    close: { alignItems: 'flex-end', marginVertical: 18, marginHorizontal: 25 },
    texts: { flex: 1, gap: space[16], marginTop: space[16], marginHorizontal: edge.text },
    point: { flexDirection: 'row', gap: space[8] },
    text: { flex: 1 },
    button: { height: small ? 52 : 64, marginHorizontal: edge.box, marginVertical: space[16] },
  });
