/*
 * Shows the referral code of the registration form, either as plain text or as something that can
 * be edited. Both components read the same form field, so a code typed here is the one that is
 * sent with the new account. Whether editing is offered comes from useShowReferralInput; where it
 * is not, the editable component falls back to the plain line, and that shows nothing without a
 * code.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useShowReferralInput } from '../../rewards/referral/useShowReferralInput.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { usePlatforms } from '../platform/usePlatforms.ts';
import type { RegistrationForm } from './pages.ts';

/** The code that came with a link, for who cannot change it any more. */
export function ReferralLine() {
  const { t } = useLocale();
  const [styles, { text2 }] = useThemedStyles(createStyles);
  const [code] = useForm<string>('referralCode');
  if (!code) return null;
  return (
    <VLText textStyle="p" color={text2} style={styles.text}>
      {`${t('rewards.referralCode')}: ${code}`}
    </VLText>
  );
}

/** Offers to enter a code, or to change the one that is known. */
export function ReferralCode({ isInFocus = false }: { isInFocus?: boolean }) {
  const { t } = useLocale();
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const isOffered = useShowReferralInput();
  const [{ referralCode, region }, , replace] = useForm<RegistrationForm & Record<string, unknown>>();
  // The prop gives just the first value: a later change of it neither opens nor closes the field.
  // Once open, it stays open until the component goes away.
  const [isOpen, setIsOpen] = useState(isInFocus);
  const platform = usePlatforms()[region].name;
  // Stands below the hooks on purpose. React needs the same hooks in the same order at each
  // render, and isOffered may change between two of them.
  if (!isOffered) return <ReferralLine />;
  if (!isOpen)
    return (
      <Touchable onPress={() => setIsOpen(true)} style={styles.link}>
        <VLText textStyle="pBold" color={foreground}>
          {referralCode ? t('account.referralCodeIs', { code: referralCode }) : t('rewards.enterReferralCode')}
        </VLText>
      </Touchable>
    );
  return (
    <>
      <WellInput
        variant={WellVariants.SingleField}
        autoFocus={isInFocus}
        autoCapitalize="none"
        keyboardType="ascii-capable"
        placeholder={t('form.placeholder.referralCode')}
        value={referralCode}
        onChangeText={(text) => {
          // Blanks around a pasted code are dropped: ' ada ' becomes 'ada'. With a blank inside,
          // as in 'a da', the change is ignored and the field keeps its last value.
          const code = text.trim();
          if (!/\s/.test(code)) replace({ referralCode: code });
        }}
      />
      <VLText textStyle="small" color={text2} style={styles.note}>
        {t('rewards.onlyCodesWarning', { region: platform })}
      </VLText>
    </>
  );
}

/**
 * One sheet for both components. The negative top margin draws the note closer to the field above
 * it.
 */
const createStyles = (_colors: ThemeColors, small: boolean) => {
  const edge = small ? 32 : 40;
  return StyleSheet.create({
    text: { marginHorizontal: edge },
    link: { alignSelf: 'flex-start', marginHorizontal: edge },
    note: { marginTop: -space[4], marginHorizontal: 42 },
  });
};
