/*
 * Shows that no address is saved for a coin, and adds an explanation when whitelisting is on and
 * the list is not part of a wire flow.
 */
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserWhitelistEnabled } from '../../core/tovraUser/selectors.ts';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useLocale } from '../../ui/locale/context.ts';

interface Props {
  coinName: string;
  /** Set for wires, whose page tells about approved addresses by itself. */
  wireFlowAssetSymbol?: string;
}

export function SavedAddressListEmptyState({ coinName, wireFlowAssetSymbol }: Props) {
  const { t } = useLocale();
  // Both conditions must hold for the subtext: with whitelisting on and wireFlowAssetSymbol set to
  // USD, only the title appears.
  const isWhitelisting = useAppSelector(selectTovraUserWhitelistEnabled);
  return (
    <EmptyState
      title={t('withdrawalAddresses.noAddressWhitelisted', { coin: coinName })}
      text={isWhitelisting && !wireFlowAssetSymbol ? t('withdrawalAddresses.noAddressWhitelistedSubtext') : undefined}
    />
  );
}
