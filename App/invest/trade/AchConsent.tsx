/*
 * Writes the authorization text for the bank account chosen in the trade form. It follows the
 * form: another account, currency or amount gives a new text.
 */
import { StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAchAuthorization } from '../../wallet/rails/useAchAuthorization.ts';
import { selectCircleAchAccountByIdThunk } from '../../wallet/wallets/selectors.ts';
import type { TradeForm } from './form.ts';

/** What somebody agrees to whose bank account pays for a plan. */
export function AchConsent() {
  const { text2 } = useThemeColors();
  const [{ quoteSymbol, recurringSourceId, amount }] = useForm<TradeForm>();
  // The form holds just the account's id. The record may not be found, so the holder's name is
  // read with optional steps and can reach useAchAuthorization as undefined.
  const account = useAppSelector((state) => selectCircleAchAccountByIdThunk(state)(recurringSourceId));
  return (
    <VLText textStyle="xs" color={text2} style={styles.text}>
      {useAchAuthorization(account?.billingInfo?.name, quoteSymbol, amount)}
    </VLText>
  );
}

const styles = StyleSheet.create({ text: { marginHorizontal: edge.text, marginVertical: space[16] } });
