import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';

export interface BookTabProps {
  isPricingEnabled: boolean;
  /** The exchange in view publishes its orders. */
  orderBookEnabled: boolean;
}

interface Column {
  text: string;
  /** Of the row's width, beside the others. */
  flex?: number;
  align?: 'left' | 'center' | 'right';
}

interface Props extends BookTabProps {
  columns: Column[];
  isRefused: boolean;
  onRetry?: () => void;
  isWaiting: boolean;
  /** The answer has come, and there is nothing in it. */
  isEmpty: boolean;
  /** Of the older catalogue: what the exchange does not tell. */
  emptyTextKey: string;
  children: ReactNode;
}

/** Column titles over a list, and what stands there when there is no list to show. */
export function BookFrame({
  columns,
  isPricingEnabled,
  orderBookEnabled,
  isRefused,
  onRetry,
  isWaiting,
  isEmpty,
  emptyTextKey,
  children,
}: Props) {
  const { coinId, exchangeId } = use(CoinViewContext);
  const { text2 } = useThemeColors();
  const { appLanguage, tLegacy } = useLocale();
  const coin = useAppSelector((state) => selectCoinByIdThunk(state)({ coinId }));

  const drawBody = () => {
    if (!isPricingEnabled)
      return (
        <EmptyState
          inset={edge.coin}
          title={tLegacy('not_listed_on_exchange')}
          text={tLegacy('check_back_later_once_coin_listed', { coinSymbol: coin?.symbol ?? '' })}
        />
      );
    const isPublished = exchangeId && orderBookEnabled;
    if (isPublished && onRetry) return isWaiting ? null : <LoadFailed inset={edge.coin} onRetry={onRetry} />;
    if (isPublished && !isRefused && !isEmpty) return children;
    return isWaiting ? null : (
      <EmptyState inset={edge.coin} title={tLegacy('no_exchange_information')} text={tLegacy(emptyTextKey)} />
    );
  };

  return (
    <View style={styles.tab}>
      <View style={styles.head}>
        {columns.map(({ text, flex = 1, align }) => (
          <VLText
            key={text}
            textStyle="xs"
            color={text2}
            textAlign={align}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={{ flex }}
          >
            {text.toLocaleUpperCase(appLanguage)}
          </VLText>
        ))}
      </View>
      <Divider />
      <View style={styles.tab}>{drawBody()}</View>
      <LoadingOverlay animate={isWaiting && Boolean(exchangeId)} />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  head: { flexDirection: 'row', gap: space[8], paddingHorizontal: edge.coin, paddingVertical: space[12] },
});
