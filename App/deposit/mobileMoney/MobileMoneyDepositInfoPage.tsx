import { StyleSheet, View } from 'react-native';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { NumberedList } from '../../ui/text/NumberedList.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { getMobileMoneyDepositInfo } from '../../wallet/rails/mobileMoney.ts';
import { useLoad } from '../useLoad.ts';
import { fiat } from './pages.ts';

/** What the user does on his phone now. */
export function MobileMoneyDepositInfoPage() {
  const dispatch = useAppDispatch();
  const [styles] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const asset = useTovraCoinBySymbol(fiat)?.name ?? fiat;
  const { answer, isLoading, hasFailed, retry } = useLoad((isPressed) =>
    dispatch(unaskedUnless(isPressed, getMobileMoneyDepositInfo())),
  );
  const { carrier_instructions: steps = [], implied_carrier: carrierInfo } = answer?.result ?? {};
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('depositAsset', { asset })}
      subtext={
        carrierInfo
          ? t('pleaseFollowTheInstructionsBelowToPayVia', { carrierInfo }).trim()
          : t('pleaseFollowTheInstructionsBelowToPayViaPhone')
      }
      button={{ onPress: mainNav.popToTop, children: t('finished') }}
    >
      {steps.length > 0 && (
        <View style={styles.card}>
          <NumberedList bullet="•" items={steps.map((step) => t(step))} />
        </View>
      )}
      {isLoading && (
        <View style={styles.waiting}>
          <LoadingIndicator loading />
        </View>
      )}
      {hasFailed && (
        <View style={styles.failure}>
          <LoadFailed inset={0} onRetry={retry} />
        </View>
      )}
    </FormPage>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    card: {
      marginHorizontal: edge.box,
      padding: space[24],
      borderRadius: radius.card,
      backgroundColor: colors.rules,
    },
    waiting: { height: 60 },
    failure: { marginHorizontal: small ? 32 : 40 },
  });
