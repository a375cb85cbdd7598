/*
 * Offers two ways to pass on an invitation: as text with the link in it, or as a picture of the
 * screen that `screen` points to. Both handlers hand over the same translated message, wait for
 * the share call to end, and then close the sheet through `dismiss`.
 */
import type { ComponentRef, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { shareText } from '../../device/share.ts';
import { takeScreenshot } from '../../settings/share/takeScreenshot.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetIconRow } from '../../ui/modals/SheetIconRow.tsx';
import { edge, space } from '../../ui/theme/space.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  link: string;
  /** What a screenshot shows. */
  screen: RefObject<ComponentRef<typeof View> | null>;
}

/** Sends the invitation as a link or as a picture. */
export function ReferralShareModal({ visible, dismiss, link, screen }: Props) {
  const { t } = useLocale();
  const message = t('rewards.tradeBitcoinDogeAndOthersOnVLUseMyReferralCode', { link });
  // `dismiss` waits for `shareText` to resolve; if that rejects, the sheet stays open.
  const shareLink = async () => {
    await shareText({ title: 'via @tovra_app', message });
    dismiss();
  };
  // `screen.current` is read at the press, since the ref is still null during the first render.
  const sharePicture = async () => {
    await takeScreenshot(screen.current, { message });
    dismiss();
  };
  return (
    <BottomModal show={visible} dismiss={dismiss} label={t('rewards.inviteFriends')}>
      <View style={styles.rows}>
        <SheetIconRow icon="link" title={t('rewards.shareMyReferralLink')} onPress={shareLink} />
        <SheetIconRow icon="screenshot" title={t('shareScreenshot')} showBottomBorder={false} onPress={sharePicture} />
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({ rows: { paddingHorizontal: edge.text, paddingBottom: space[16] } });
