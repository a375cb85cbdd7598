/*
 * Shows the swindle warning before a bank is linked, until the user has agreed once. Agreement is
 * kept among the onboarding values, apart from the flag that raises the dialog.
 */
import { hideGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { selectGlobalDialogsVisibilityMap } from '../../core/globalDialogs/selectors.ts';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { SwindleWarning } from '../open/SwindleWarning.tsx';

/** Before a bank account is linked. */
export function LinkAccountDisclaimerModal({ visible }: { visible: boolean }) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  // Read here as well as by the parent, so the flag must be up whatever the caller passes as
  // visible.
  const isWanted = useAppSelector((state) => selectGlobalDialogsVisibilityMap(state).linkedAccountDialog);
  const hasAgreed = useOnboardingValue('dismissedBankLinkedAccount');
  // Becomes the end of the translation key, which closes in 'TovraUS' for the US region and in
  // 'Tovra' for any other or none. Both keys must exist in the texts.
  const region = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US ? 'US' : '';
  return (
    <SwindleWarning
      visible={visible && isWanted && !hasAgreed}
      title={t(`account.iAmLinkingMyAccountBecauseIWantToTradeCryptoTovra${region}`)}
      onAgree={() => {
        // Storing the agreement keeps later raisings silent; lowering the flag ends this one.
        // Without the second step the flag would stay raised in the store with nothing to show for
        // it.
        dispatch(setOnboardingKey('dismissedBankLinkedAccount', true));
        dispatch(hideGlobalDialog('linkedAccountDialog'));
      }}
    />
  );
}
