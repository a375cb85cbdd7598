import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { getJapanDepositInfo } from '../../wallet/rails/japan.ts';
import { selectJapanDepositInfo } from '../../wallet/wallets/selectors.ts';
import { InstructionRow } from '../parts/InstructionRow.tsx';
import { useLoad } from '../useLoad.ts';

/** Where yen go. Nobody has to be told: the exchange knows by the sender's name whose money it is. */
export function JapanDepositInfoPage() {
  const dispatch = useAppDispatch();
  const [styles] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const asset = useTovraCoinBySymbol('JPY')?.name ?? 'JPY';
  const info = useAppSelector(selectJapanDepositInfo);
  const { isLoading, hasFailed, retry } = useLoad((isPressed) =>
    dispatch(unaskedUnless(isPressed, getJapanDepositInfo())),
  );

  const rows: [label: string, value: string | undefined][] = info?.bank
    ? [
        ['Bank Name', info.bank],
        ['bankCode', info.bankCode],
        ['branchName', info.branchName],
        ['branchCode', info.branch],
        ['accountType', info.type],
        ['accountHolderName', environment.japanAccountHolder],
        ['Account Number', info.number],
        ['remitterName', `${info.lastName ?? ''} ${info.firstName ?? ''}`],
      ]
    : [];
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('depositAsset', { asset })}
      subtext={t('pleaseDepositToTheFollowingLocation')}
      button={{ onPress: mainNav.popToTop, children: t('finished') }}
    >
      <View style={styles.rows}>
        {rows.map(([label, value]) => (
          <InstructionRow key={label} label={t(label)} value={value} />
        ))}
        {!rows.length && <LoadingIndicator loading={isLoading} />}
        {!rows.length && hasFailed && <LoadFailed inset={0} onRetry={retry} />}
      </View>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({ rows: { minHeight: 60, gap: small ? space[12] : space[16], marginHorizontal: small ? 32 : 40 } });
