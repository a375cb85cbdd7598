import { useNavigation } from '@react-navigation/native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useGenericPaymentRailsPress } from '../../account/useGenericPaymentRailsPress.ts';
import type { KYCLevel } from '../../core/tovraUser/enums.ts';
import type { mainNav } from '../../shell/open/mainNav.ts';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { OptionRow } from '../../ui/rows/OptionRow.tsx';

export interface GenericPaymentRailsOptionRowProps {
  /** Closes the sheet around the row, if there is one. */
  dismiss: () => void;
  /** False for rows whose action closes the sheet itself, or must leave it open. */
  dismissOnPress?: boolean;
  icon: GlyphName;
  /** What the user has to be verified for; the second level unless given. */
  kycLevel?: KYCLevel;
  onPress: () => void;
  optionText: string;
  optionSubText?: string;
  /** Over the identity check, should one be missing: on the international platform and on that of the United States. */
  intlKycTitle?: string;
  usKycTitle?: string;
  style?: StyleProp<ViewStyle>;
}

/** A way to move money in or out. Whoever is not verified enough for it is led to the identity check. */
export function GenericPaymentRailsOptionRow({
  dismiss,
  dismissOnPress = true,
  icon,
  onPress,
  optionText,
  optionSubText,
  style,
  ...gate
}: GenericPaymentRailsOptionRowProps) {
  const press = useGenericPaymentRailsPress(
    () => {
      onPress();
      if (dismissOnPress) dismiss();
    },
    { ...gate, onDetour: dismiss, navigation: useNavigation<Pick<typeof mainNav, 'navigate'>>() },
  );
  return <OptionRow icon={icon} text={optionText} subText={optionSubText} onPress={press} style={style} />;
}
