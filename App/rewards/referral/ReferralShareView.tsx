/*
 * Shows the user's own referral code on a branded page, with a box to copy the link and a button
 * that opens the share sheet. The code comes from the store and the link from `useInviteLink`, and
 * both follow the store when the fetch on mount brings a custom code. The copy box and the sheet
 * receive the same `link`, so a copied and a shared invitation agree. The sheet also receives the
 * ref of this screen, for its screenshot.
 */
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useTovraJurisdiction } from '../../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUserCustomReferralCode } from '../../core/tovraUser/selectors.ts';
import { TovraIcon } from '../../images/TovraIcon.tsx';
import { TovraUSIcon } from '../../images/TovraUSIcon.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getCustomReferralCodes } from './actions.ts';
import { ReferralBackground } from './ReferralBackground.tsx';
import { ReferralCopyContainer } from './ReferralCopyContainer.tsx';
import { ReferralShareModal } from './ReferralShareModal.tsx';
import { useInviteLink } from './referralLink.ts';
import { selectOwnReferralCode } from './selectors.ts';

/** The invitation that the user sends to friends. */
export function ReferralShareView() {
  const { foreground, rules, text2 } = useThemeColors();
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  // Decides the emblem, the brand name and the region named in the instructions, so these three
  // agree.
  const isUS = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  // Outside the US this value doubles as the translation key of the brand name.
  const jurisdiction = useTovraJurisdiction();
  const code = useAppSelector(selectOwnReferralCode);
  // May change while the page is open: it is a deep link built from the code until the attribution
  // service has answered for that code.
  const link = useInviteLink();
  const hasCustomCode = !!useAppSelector(selectTovraUserCustomReferralCode);
  // Read on the first render alone. With a custom code in the store the box starts without the
  // loading state, while the list is still fetched anew; without one it waits, as the answer may
  // replace the code on show.
  const [isLoading, setIsLoading] = useState(!hasCustomCode);
  const [isSharing, share, endSharing] = useModalState();
  // Filled by the outer screen view. `collapsable={false}` there keeps Android from flattening
  // that native view away, which would leave the screenshot nothing to capture.
  const screen = useRef<ComponentRef<typeof View>>(null);
  // The capital letter matters: JSX takes a lower-case tag for a built-in element, not for a
  // variable.
  const Emblem = isUS ? TovraUSIcon : TovraIcon;
  useEffect(() => {
    // A failed request resolves too, with `error` set, so loading ends either way and the code
    // given by the exchange stays on show.
    dispatch(getCustomReferralCodes()).then(() => setIsLoading(false));
  }, [dispatch]);
  return (
    <DismissContext value={useLeaveScreen()}>
      <SafeAreaScreen ref={screen} collapsable={false}>
        <ReferralBackground />
        <ScreenHeader showBackArrow={false} showDismiss />
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
          <View style={styles.head}>
            <View style={styles.brand}>
              <Emblem width={33} height={28} />
              <VLText textStyle="H6" color={foreground}>
                {t(isUS ? 'tovraUs' : jurisdiction)}
              </VLText>
            </View>
            <VLText role="heading" textStyle="H3" color={foreground} textAlign="center">
              {t('rewards.earnFreeCryptoWithMe')}
            </VLText>
          </View>
          <View style={[styles.card, { backgroundColor: rules }]}>
            <VLText textStyle="p" color={text2} style={styles.steps}>
              {t('rewards.shareInstructionsWithRegion', { area: isUS ? 'Tovra US' : 'Tovra International' })}
            </VLText>
            <ReferralCopyContainer displayedValue={code} value={link} loading={isLoading} />
          </View>
          <Touchable onPress={share} style={styles.share}>
            <Icon
              name={Platform.OS === 'android' ? 'shareAndroid' : 'shareiOS'}
              size={isSmall() ? 14 : 16}
              color={foreground}
            />
            <VLText textStyle="pBold" color={foreground}>
              {tLegacy('share')}
            </VLText>
          </Touchable>
        </ScrollView>
        <ReferralShareModal visible={isSharing} dismiss={endSharing} link={link} screen={screen} />
      </SafeAreaScreen>
    </DismissContext>
  );
}

/**
 * `flexGrow` lets short content fill the height of the scroll view, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: space[24], paddingBottom: space[16] },
  head: { alignItems: 'center', gap: space[12], marginTop: space[16] },
  brand: { flexDirection: 'row', alignItems: 'center', gap: space[8] },
  card: { gap: space[24], marginHorizontal: edge.box, padding: space[16], borderRadius: radius.card },
  steps: { lineHeight: 26 },
  share: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: space[8], padding: space[12] },
});
