/*
 * Wraps `WellInput` as a password field with a button to show the text, and lists below it what
 * the password still needs. The caller holds the password; only whether it is hidden is state of
 * this component. Each render examines the password afresh, and the result colours both the border
 * and the requirement lines.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import { Touchable } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { light } from '../theme/palettes.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { examinePassword } from './password.ts';
import { WellVariants } from './useWellVariantStyles.ts';
import { WellInput, type WellInputProps } from './WellInput.tsx';

interface Props extends WellInputProps {
  /** The phone offers to make one up. */
  newPassword?: boolean;
  /** The user has tried to go on: from then on, what is missing is shown as wrong. */
  nextPressed?: boolean;
  password: string;
  setPassword: (password: string) => void;
  /**
   * Hides the two lines only: the border still turns on a password that fails once `nextPressed`
   * is set.
   */
  showRequirements?: boolean;
}

/**
 * `rest` is spread last on the field, so a caller's prop wins over the ones set here.
 * `placeholder` is taken out first; left in `rest`, an explicit `undefined` would wipe out the
 * translated fallback.
 */
export function PasswordInput({
  newPassword = false,
  nextPressed = false,
  password,
  setPassword,
  showRequirements = true,
  placeholder,
  ...rest
}: Props) {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const [isHidden, setIsHidden] = useState(true);
  // Follows the toggle: true just while the password can be read on the screen.
  useHiddenScreen(!isHidden);
  // `isValid` steers the border, the two flags one line each, so a user sees which half is
  // missing.
  const [isValid, { hasMinLength, hasOneDigitAndOneChar }] = examinePassword(password);
  return (
    <>
      <WellInput
        variant={WellVariants.SingleField}
        autoCapitalize="none"
        autoComplete={newPassword ? 'new-password' : 'current-password'}
        passwordRules="required: lower; required: digit; minlength: 8;"
        textContentType={newPassword ? 'newPassword' : 'password'}
        secureTextEntry={isHidden}
        value={password}
        onChangeText={setPassword}
        placeholder={placeholder ?? t('form.placeholder.password')}
        highlightBorder={nextPressed && !isValid}
        rightComponent={
          <Touchable
            aria-label={isHidden ? t('showPassword') : t('hidePassword')}
            hitSlop={10}
            onPress={() => setIsHidden(!isHidden)}
            style={styles.toggle}
          >
            <Icon name={isHidden ? 'Show' : 'Hide'} size={24} color={text2} />
          </Touchable>
        }
        {...rest}
      />
      {showRequirements && (
        <View style={styles.requirements}>
          <Requirement isMet={hasMinLength} isMissed={nextPressed}>
            {t('form.passwordRequirements.minimum8Characters')}
          </Requirement>
          <Requirement isMet={hasOneDigitAndOneChar} isMissed={nextPressed}>
            {t('form.passwordRequirements.charRequirements')}
          </Requirement>
        </View>
      )}
    </>
  );
}

function Requirement({ isMet, isMissed, children }: { isMet: boolean; isMissed: boolean; children: string }) {
  const { up, down, text2, theme } = useThemeColors();
  // Being met comes first. An unmet line is `text2` until the user tries to go on, then `down`; a
  // met one is `up` either way. In the light theme a wrong line is also bold.
  const isWrong = isMissed && !isMet;
  return (
    <VLText textStyle={isWrong && theme === light ? 'xsBold' : 'xs'} color={isMet ? up : isWrong ? down : text2}>
      {children}
      {isMet && ' '}
      {isMet && <Icon name="Checkmark" size={10} color={up} />}
    </VLText>
  );
}

const styles = StyleSheet.create({
  toggle: { marginRight: 20 },
  // To the right there is room for the mark behind the longer one, on the narrowest phones too.
  requirements: { marginLeft: 42, marginRight: 24, marginVertical: 12, gap: 4 },
});
