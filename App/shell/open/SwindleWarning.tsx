/*
 * Holds the user at a warning until a statement is ticked and confirmed. The tick lives here,
 * while the caller owns `visible` and has to hide the card in `onAgree`, since nothing here does.
 * OK without a tick reports nothing to the caller and only marks the box.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalContainer } from '../../ui/modals/PromptModalContainer.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CardButton } from './CardButton.tsx';
import { CheckBoxRow } from './CheckBoxRow.tsx';

interface Props {
  visible: boolean;
  /** What the user states. */
  title: string;
  onAgree: () => void;
}

/** Warns of swindlers who have others link what pays. It closes only for who agrees. */
export function SwindleWarning({ visible, title, onAgree }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const [isChecked, setIsChecked] = useState(false);
  // Set by the first OK without a tick and never reset. The error also needs the box to be empty,
  // so it goes when the user ticks and returns when they untick.
  const [isMissing, setIsMissing] = useState(false);
  return (
    <PromptModalContainer label={title} visible={visible}>
      <VLText role="heading" textStyle="pBold" color={foreground} textAlign="center" style={styles.title}>
        {title}
      </VLText>
      <VLText textStyle="p" color={text2} textAlign="center">
        {t('account.ifSomeoneIsInstructingYouToDepositWithPromisesOfFreeMoney')}
      </VLText>
      <CheckBoxRow
        text={t('account.iAgree')}
        checked={isChecked}
        onChange={setIsChecked}
        error={isMissing && !isChecked}
      />
      <CardButton onPress={() => (isChecked ? onAgree() : setIsMissing(true))}>{t('form.ok')}</CardButton>
    </PromptModalContainer>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 16 } });
