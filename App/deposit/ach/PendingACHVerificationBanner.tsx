import { StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { CircleAchAccountRecord } from '../../wallet/wallets/records.ts';
import { selectCircleAchAccountsList } from '../../wallet/wallets/selectors.ts';
import { useVerifyPlaidDeposits } from './usePlaidUpdate.ts';

/** Reminds of a bank account that waits for the amounts of two test payments. */
export function PendingACHVerificationBanner() {
  const accounts = useAppSelector(selectCircleAchAccountsList);
  const pending = accounts.find((account) => account.needsPlaidManualVerification);
  return pending ? <Banner account={pending} /> : null;
}

function Banner({ account }: { account: CircleAchAccountRecord }) {
  const { color8, foreground, rules } = useThemeColors();
  const { t } = useLocale();
  const verify = useVerifyPlaidDeposits(account.id, true);
  return (
    <Touchable onPress={verify} style={[styles.card, { backgroundColor: rules }]}>
      <Icon name="error_Android" size={24} color={color8} />
      <VLText textStyle="small" color={foreground} style={styles.text}>
        {t('ach.yourAccountIsWaitingForManualApproval')}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    marginHorizontal: edge.exchange,
    marginTop: space[16],
    padding: space[16],
    borderRadius: radius.chip,
  },
  text: { flex: 1 },
});
