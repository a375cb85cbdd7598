import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import {
  selectIsTovraJp,
  selectIsUserTovraAuthenticated,
  selectIsUserTovraDefaultTenant,
} from '../../core/tovraUser/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useInviteFriendsEntrypoint, useReferralEntrypoint } from '../referral/entrypoints.ts';
import { useShowReferralInput } from '../referral/useShowReferralInput.ts';
import { CoinStrip } from './CoinStrip.tsx';
import { Panel, PanelButtons, PanelLink } from './Panel.tsx';

/** Friends who trade earn the user something. */
export function ReferralCard() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const isDefaultTenant = useAppSelector(selectIsUserTovraDefaultTenant);
  const isJapanese = useAppSelector(selectIsTovraJp);
  const hasCode = useAppSelector(selectIsUserTovraAuthenticated);
  const mayEnterCode = useShowReferralInput();
  const invite = useInviteFriendsEntrypoint();
  const enterCode = useReferralEntrypoint();
  const texts = isDefaultTenant
    ? { title: t('referral.earnWhenYourFriendsTrade') }
    : {
        title: t('rewards.collectCryptoPoints'),
        text: t('rewards.pontsAreRewardedAsFriendsSignUpWithYourCodeAndTrade'),
      };
  return (
    <Panel {...texts}>
      {!isJapanese && <CoinStrip />}
      <PanelButtons>
        <Button size={ButtonSize.medium} onPress={invite}>
          {t('rewards.inviteFriends')}
        </Button>
      </PanelButtons>
      {mayEnterCode && (
        <PanelButtons>
          <Button size={ButtonSize.medium} variant={ButtonVariant.flat} onPress={enterCode}>
            {t('rewards.enterReferralCode')}
          </Button>
        </PanelButtons>
      )}
      {/* Without an account on the exchange there is no code yet: the way to both is the same. */}
      <PanelLink onPress={hasCode ? () => dispatch(showGlobalDialog('customReferralCodeDialog')) : invite}>
        {t('rewards.customizeReferralCode')}
      </PanelLink>
    </Panel>
  );
}
