import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { SwindleWarning } from '../../shell/open/SwindleWarning.tsx';
import { useLocale } from '../../ui/locale/context.ts';

/** Before a card is linked. */
export function LinkCardDisclaimerModal({ visible, dismiss }: { visible: boolean; dismiss: () => void }) {
  const { t } = useLocale();
  const region = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US ? 'US' : '';
  return (
    <SwindleWarning
      visible={visible}
      title={t(`account.iAmLinkingMyCardBecauseIWantToTradeCryptoTovra${region}`)}
      onAgree={dismiss}
    />
  );
}
