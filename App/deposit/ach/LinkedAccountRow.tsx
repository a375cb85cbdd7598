import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { IconWithCircle } from '../../ui/controls/IconWithCircle.tsx';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { CircleAchAccountRecord, CircleCardRecord } from '../../wallet/wallets/records.ts';

interface RowProps {
  iconName: GlyphName;
  title: string;
  /** Stands out behind the title. */
  state?: { text: string; isWrong: boolean };
  /** What the user must do, or has failed to do. */
  task?: { text: string; isWrong?: boolean };
  onPress: () => void;
}

function LinkedRow({ iconName, title, state, task, onPress }: RowProps) {
  const { color8, down, foreground } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <IconWithCircle name={iconName} size={24} diameter={40} />
      <View style={styles.texts}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
          {title}
          {state && <VLText color={state.isWrong ? down : foreground}>{` (${state.text})`}</VLText>}
        </VLText>
        {task && (
          <VLText textStyle="smallBold" color={task.isWrong ? down : color8}>
            {task.text}
          </VLText>
        )}
      </View>
    </Touchable>
  );
}

/** What a linked bank account lacks, the most urgent first: the key of its text. */
export function findAchTask(account: CircleAchAccountRecord): string | undefined {
  if (account.needsPlaidUpdate) return 'bankAccounts.updateRequired';
  if (account.needsBillingInfo) return 'bankAccounts.billingInfoRequired';
  return account.needsPlaidManualVerification ? 'bankAccounts.depositVerificationRequired' : undefined;
}

interface AchRowProps {
  account: CircleAchAccountRecord;
  setAccountId: (id: string) => void;
}

export function CircleAchItem({ account, setAccountId }: AchRowProps) {
  const { t } = useLocale();
  const { id, data, name, identity, status } = account;
  const task = findAchTask(account);
  const isNamed = !!data?.institutionName && !!data.mask;
  const isPlain = isNamed || !status || status === 'approved' || status === 'needsAction';
  return (
    <LinkedRow
      iconName="Bank"
      title={isNamed ? `${data.institutionName} ****${data.mask}` : name || identity?.name || ''}
      state={isPlain ? undefined : { text: status, isWrong: status === 'rejected' }}
      task={task ? { text: t(task) } : undefined}
      onPress={() => setAccountId(id)}
    />
  );
}

interface CardRowProps {
  card: CircleCardRecord;
  setCardId: (id: string) => void;
}

export function CircleCardItem({ card, setCardId }: CardRowProps) {
  const { t } = useLocale();
  const { id, name, data, status, depositVerificationStatus: verification } = card;
  const hasFailed = verification === 'submissionFailed' || verification === 'failed';
  const isAwaited = verification === 'awaitingVerification';
  return (
    <LinkedRow
      iconName="Card"
      title={`${name} ***${data?.mask ?? ''}`}
      task={
        status === 'needsDepositVerification' && (hasFailed || isAwaited)
          ? { text: t(hasFailed ? 'account.verificationFailed' : 'account.verificationRequired'), isWrong: hasFailed }
          : undefined
      }
      onPress={() => setCardId(id)}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: isSmall() ? 60 : heights.rowForm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.text,
  },
  texts: { flex: 1, gap: space[2] },
});
