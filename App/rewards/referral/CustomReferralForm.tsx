import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserCustomReferralCode } from '../../core/tovraUser/selectors.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { getCustomReferralCodes } from './actions.ts';
import { changeCustomCode } from './changeCustomCode.ts';
import { findCodeProblem } from './customCode.ts';

/** The user chooses the code that friends enter. */
export function CustomReferralForm() {
  const { down, text2, theme } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const leave = useLeaveScreen();
  const current = useAppSelector(selectTovraUserCustomReferralCode);
  const [typed, setTyped] = useState('');
  const code = typed.trim();
  const [isSubmitted, setIsSubmitted] = useState(false);
  const [isRefused, setIsRefused] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  useEffect(() => void dispatch(getCustomReferralCodes()), [dispatch]);

  const problem = isSubmitted ? findCodeProblem(code, isRefused) : undefined;
  const submit = useAsyncCallbackWithLock(async () => {
    setIsSubmitted(true);
    if (findCodeProblem(code, isRefused)) return;
    if (code === current) return leave();
    setIsLoading(true);
    const outcome = await dispatch(changeCustomCode(code));
    setIsLoading(false);
    if (outcome === 'accepted') leave();
    else setIsRefused(outcome === 'refused');
  });
  return (
    <DismissContext value={leave}>
      <FormPage
        header={{ showBackArrow: false }}
        heading={t('rewards.enterNewCustomCode')}
        button={{ disabled: !code, loading: isLoading, onPress: () => void submit(), children: t('form.create') }}
      >
        <WellInput
          autoFocus
          variant={WellVariants.SingleField}
          placeholder={t('rewards.yourCustomReferralCode')}
          value={typed}
          onChangeText={(text) => {
            setTyped(text);
            setIsRefused(false);
          }}
          editable={!isLoading}
          maxLength={12}
          autoCapitalize="none"
          // Without suggestions: they would put in a word of their own.
          keyboardType={Platform.OS === 'ios' ? 'ascii-capable' : 'visible-password'}
          returnKeyType="next"
          onSubmitEditing={() => void submit()}
          highlightBorder={!!problem}
        />
        <VLText
          role={problem ? 'alert' : undefined}
          textStyle={problem && theme === light ? 'smallBold' : 'small'}
          color={problem ? down : text2}
          style={{ marginHorizontal: 42 }}
        >
          {t(problem ?? 'rewards.customCodeRequirements')}
        </VLText>
      </FormPage>
    </DismissContext>
  );
}
