/*
 * Shows the account's part of the settings: buttons to sign in or register for a user who is
 * signed out, and the account's rows for one who is signed in. Region gates decide whether the
 * rows for cards and rewards appear, and `selectLimitsDoor` decides where the limits row leads.
 * The profile opens through the settings navigation, the other pages through `mainNav`. One tap
 * also changes the store: opening the account limits sets an onboarding key.
 */
import { View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useCardsEnabledJurisdiction, useRewardsEnabled } from '../../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectIsUserTradingEnabled, selectTovraRegion, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { useReferralEntrypoint } from '../../rewards/referral/entrypoints.ts';
import { useShowReferralInput } from '../../rewards/referral/useShowReferralInput.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useSettingsNavigation } from '../../shell/open/settingsPages.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { SignInButtons } from '../../ui/buttons/SignInButtons.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectIsIdentityActionNeeded, selectIsUnverified, selectLimitsDoor } from './limitsDoor.ts';
import { useIsSignedIn } from './useIsSignedIn.ts';

/** What belongs to the user's account, or the ways to one. */
export function AccountSettingsOptions() {
  // Returning early is allowed here because no hook follows. The rows are a component of their
  // own, so their hooks run only while the user is signed in.
  if (useIsSignedIn()) return <AccountRows />;
  return (
    <View style={{ marginHorizontal: edge.text, marginVertical: space[16] }}>
      <SignInButtons
        onSignIn={() => mainNav.navigate('LoginStack')}
        onRegister={() => mainNav.navigate('RegistrationStack')}
      />
    </View>
  );
}

function AccountRows() {
  const { t } = useLocale();
  const { foreground } = useThemeColors();
  const dispatch = useAppDispatch();
  const { navigate } = useSettingsNavigation();
  // `||` and not `??`: an empty email of the first user also falls back to that of the second.
  const email = useAppSelector((state) => selectTovraUser(state)?.email || selectAuthenticatedUser(state)?.email);
  // Names the page behind the limits row, and may be empty. The next two values are read apart
  // from it: one adds the line about verifying, the other the badge, so either can show without
  // the other.
  const limitsDoor = useAppSelector(selectLimitsDoor);
  const isUnverified = useAppSelector(selectIsUnverified);
  const isActionNeeded = useAppSelector(selectIsIdentityActionNeeded);
  // Changes only the wording, banks and cards or cards alone; whether the row is there depends on
  // `hasCards`.
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const isTrading = useAppSelector(selectIsUserTradingEnabled);
  const hasCards = useCardsEnabledJurisdiction();
  const hasRewards = useRewardsEnabled();
  const mayEnterCode = useShowReferralInput();
  const enterCode = useReferralEntrypoint();
  // The gate wraps this callback. Even when it runs, the page opens only if trading is enabled:
  // otherwise it gives false and goes nowhere.
  const openLinkedAccounts = useInvestGate(() => isTrading && mainNav.navigate('Linked Accounts'));

  const openLimits = () => {
    // Without a door the row is still drawn, but a tap on it does nothing.
    if (!limitsDoor) return;
    // Set before leaving, and only for this door: a tap that leads to another page leaves the key
    // as it was.
    if (limitsDoor === 'Account Limits') dispatch(enableOnboardingKey('dismissedKYCActionNeededBadge'));
    mainNav.navigate(limitsDoor);
  };
  return (
    <>
      {mayEnterCode && (
        <View style={{ flexDirection: 'row', marginHorizontal: edge.text, marginVertical: space[16] }}>
          <GhostButton textStyle={{ color: foreground }} onPress={enterCode}>
            {t('rewards.enterReferralCode')}
          </GhostButton>
        </View>
      )}
      <SettingsRow
        border={false}
        iconDescriptor="Profile"
        text={t('profile.profile')}
        subText={email}
        onPress={() => navigate('Profile Settings')}
      />
      <SettingsRow
        border={false}
        iconDescriptor="Limits"
        showBadge={isActionNeeded}
        text={t('accountLimits')}
        subText={isUnverified ? t('account.verifyYourIdentity') : undefined}
        subtextStyle={[textStyles.smallBold, { color: foreground }]}
        onPress={openLimits}
      />
      {hasCards && (
        <SettingsRow
          border={false}
          iconDescriptor="BankAcc"
          text={t(isAmerican ? 'bankAccounts.linkedBanksAndCards' : 'bankAccounts.linkedCards')}
          onPress={openLinkedAccounts}
        />
      )}
      {hasRewards && (
        <SettingsRow
          border={false}
          iconDescriptor="Rewards"
          text={t('rewards.rewards')}
          onPress={() => mainNav.navigate('Rewards')}
        />
      )}
    </>
  );
}
