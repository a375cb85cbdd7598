import { askForCode } from '../../account/signIn/actions.ts';
import { findStepOfMethod } from '../../account/signIn/nextStep.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { toggleOverrideNFTVersionCheck } from '../../core/appSettings/actions.ts';
import { confirmEmailAddress } from '../../core/auth/actions.ts';
import { parseJwt } from '../../core/data.ts';
import { environment } from '../../core/environment.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { updatePromoCode } from '../../core/promo/actions.ts';
import { quietly, withoutBanner } from '../../core/requests/exchange.ts';
import { withFailureMeta } from '../../core/requests/failureMeta.ts';
import { findOut, getOutcome, lookFirst, type Watch } from '../../core/requests/outcome.ts';
import type { Dispatch, GetState, RequestAction } from '../../core/requests/types.ts';
import {
  approveDevice,
  generateTotpSeed,
  getLoginStatus,
  loginWithTovraMFA,
  takeUpTovraToken,
} from '../../core/tovraUser/actions.ts';
import { KYCApplicationStatus, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import {
  selectIsUserTradingEnabled,
  selectParsedTovraAccessToken,
  selectSsoToken,
  selectSupportAuthenticated,
  selectTovraAccessToken,
  selectTovraMfa,
  selectTovraRegion,
  selectTovraUser,
  selectTovraUserSwipeStatus,
  selectTovraUserWithdrawalPasswordEnabled,
} from '../../core/tovraUser/selectors.ts';
import type { LoginStatus, TovraTokenClaims } from '../../core/tovraUser/types.ts';
import { watchLoginStatus } from '../../core/tovraUser/watchLoginStatus.ts';
import { decode } from '../../core/webLinks.ts';
import { watchConfirmation } from '../../deposit/watchConfirmation.ts';
import { openUrl } from '../../device/links';
import { loadNft } from '../../nft/loadNft.ts';
import { getSupportOnlyToken, updatePostSupportAuthIntent } from '../../settings/support/actions.ts';
import { selectPostSupportAuthIntent, selectWaitsForSupportLink } from '../../settings/support/selectors.ts';
import { showVLBanner, showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { circleAchWithdrawalTovra, confirmCircleDeposit } from '../../wallet/rails/ach.ts';
import { fiatWireWithdrawTovra } from '../../wallet/rails/wires.ts';
import {
  addWithdrawalAddressTovra,
  enableWhitelistingTovra,
  getBalances,
  getWhitelistedAddresses,
  whitelistCard,
  withdrawCryptoTovra,
} from '../../wallet/wallets/actions.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';
import { isSameAddress, watchAddressBook } from '../../withdraw/addresses/watchAddressBook.ts';
import { getSubject, type Leaving, watchLeaving } from '../../withdraw/doubt.ts';
import { sendRoad } from '../../withdraw/send/leaveSendRoad.ts';
import { type WireStackName, wireStacks } from '../../withdraw/wire/stacks.ts';
import { readWireInstructions, type WireInstructions } from '../../withdraw/wireInstructions.ts';
import { appEvents } from '../open/events.ts';
import type { Pairs } from '../open/linkRewrite.ts';
import { isRouteOpen, mainNav, mainNavRef } from '../open/mainNav.ts';
import { openLink } from '../open/openLink.ts';
import { type OutcomeSubject, showOutcomeUnknown } from '../open/outcomeUnknown.ts';
import type { RootRouteName, RootRoutes, RouteArguments } from '../open/routes.ts';
import { isAtHome } from '../open/useIsAtHome.ts';
import { resetNavigationwithoutRoute } from '../open/withoutRoute.ts';
import { dispatchActionWithRetryOnNetworkFail } from './dispatchActionWithRetryOnNetworkFail.ts';
import { isOwnLink } from './isOwnLink.ts';
import { codesAtWork, countWrongCode, selectMayProveByLink } from './mailedCodes.ts';
import { referralDeepLinkGetStateFromPath } from './referralLink.ts';
import { whenNavigatorReady } from './whenNavigatorReady.ts';

export interface LinkContext {
  /** Decoded once. No leading "/" behind a scheme, one behind a web site. */
  path: string;
  query: Pairs;
  /** Read once, before anything that this link does. */
  isSignedIn: boolean;
  dispatch: Dispatch;
  getState: GetState;
}

/** Nothing: the next action has its turn. "stop": the link leads nowhere. A path: it leads there instead. */
type Outcome = 'stop' | { path: string } | undefined;

interface PathAction {
  test: (context: LinkContext) => boolean;
  run: (context: LinkContext) => Outcome | Promise<void>;
}

const t = (key: string) => LocaleManager.singleton.t(key);
const hasPassword = ({ getState }: LinkContext) => selectTovraUserWithdrawalPasswordEnabled(getState());
const send = <Answer>({ dispatch }: LinkContext, action: RequestAction<Answer>) =>
  dispatchActionWithRetryOnNetworkFail(dispatch, action);

const drop = (name?: RootRouteName) => whenNavigatorReady(() => resetNavigationwithoutRoute(name));

const wireFlows = Object.keys(wireStacks) as WireStackName[];
/** Anybody can write a link, and some pages have no way out on purpose: it closes only what our mails name there. */
const among = (flows: RootRouteName[], name?: string) => flows.find((flow) => flow === name);

/** Sends what a mailed link asks for, and finds out how it ended. The user hears of a refusal once it is believed. */
async function carryOut(dispatch: Dispatch, action: RequestAction, watch: Watch) {
  const ask = await lookFirst(watch);
  let isLost = false;
  const { outcome, result } = await findOut(dispatch, withFailureMeta(action, withoutBanner), ask, {
    send: (request) =>
      dispatchActionWithRetryOnNetworkFail(dispatch, request as RequestAction, () => {
        isLost = true;
      }),
    // The mailed code counts once, so a second try is refused when the first came through.
    hear: (answer) => (isLost && answer.error ? 'unknown' : getOutcome(answer)),
  });
  if (result) countWrongCode(result);
  if (outcome === 'refused' && result?.error) showFailure(result);
  return outcome;
}

/** Closes the flows that waited for the mail, unless the exchange refused. True when it has done what was asked. */
async function decide(
  { dispatch, query }: LinkContext,
  action: RequestAction,
  subject: OutcomeSubject,
  flows: readonly RootRouteName[],
  watch: Watch,
) {
  const { code = '' } = query;
  // Tapped again because nothing seemed to happen. The exchange would say "Invalid code" of money that leaves.
  if (codesAtWork.has(code)) return false;
  codesAtWork.add(code);
  const outcome = await carryOut(dispatch, action, watch).finally(() => codesAtWork.delete(code));
  if (outcome === 'refused' || outcome === 'unsent') return false;
  for (const flow of flows) drop(flow);
  if (outcome === 'unknown') dispatch(showOutcomeUnknown(subject));
  return outcome === 'accepted';
}

/** The pages that asked for the amount close with the flow: they would offer the same payment again. */
async function payOut(context: LinkContext, action: RequestAction, leaving: Leaving, flow?: RootRouteName) {
  const flows = [...(flow ? [flow] : []), ...sendRoad];
  const watch = () => context.dispatch(watchLeaving(leaving));
  const isAccepted = await decide(context, action, getSubject(leaving), flows, watch);
  if (isAccepted) {
    showVLSuccessBanner(t('withdrawInitiated'));
    // An app that the link has started may have read them before.
    context.dispatch(getBalances());
  }
  return isAccepted;
}

const go = <Name extends RootRouteName>(...to: RouteArguments<RootRoutes, Name>) =>
  whenNavigatorReady(() => mainNav.navigate<Name>(...to));
/** Where the user is: at the tabs, whichever that may be, or on one page. */
const getPlace = () => (isAtHome() ? 'Home' : mainNavRef.getCurrentRoute()?.key);
const numberOrNone = (text?: string) => Number(text) || undefined;
const isAmount = (text: string) => Number(text) > 0 && Number.isFinite(Number(text));

/** An instance that waits for the mail makes room for one that knows what the mail says. */
const reopen = <Name extends RootRouteName>(...to: RouteArguments<RootRoutes, Name>) =>
  whenNavigatorReady(() => {
    resetNavigationwithoutRoute(to[0]);
    mainNav.navigate<Name>(...to);
  });

function readJson<T extends object>(text: string): T | undefined {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' && value !== null ? value : undefined;
  } catch {
    return undefined;
  }
}

const starts =
  (...beginnings: string[]) =>
  ({ path }: LinkContext) =>
    beginnings.some((beginning) => path.startsWith(beginning));
const equals =
  (...paths: string[]) =>
  ({ path }: LinkContext) =>
    paths.includes(path);
/** What a mailed link proves itself with. Without it there is nothing to send. */
const mailed = (proof: 'code' | 'token', test: PathAction['test']) => (context: LinkContext) =>
  test(context) && !!context.query[proof];
/** For what is confirmed with a code of the second factor, and could be typed as well. */
const confirmed = (beginning: string): PathAction['test'] => {
  const test = mailed('code', starts(beginning));
  return (context) => test(context) && selectMayProveByLink(context.getState());
};

const addAddress: PathAction = {
  test: confirmed('add_address'),
  run: async (context) => {
    const { address: text = '', addressName = '', coin = '', code = '', tag, wallet = '' } = context.query;
    const wire = among(wireFlows, context.query.remove);
    // The address of a wire is a record.
    const address = (text.startsWith('{') && readJson<Record<string, unknown>>(text)) || text;
    if (hasPassword(context)) {
      const params = { assetSymbol: coin, address, addressName, tag, wallet, deeplinkCode: code };
      // The wire that waits for the mail would offer to save the same account again.
      drop(wire);
      return reopen('AddWithdrawalAddressStack', params);
    }
    const request = addWithdrawalAddressTovra({ address, code, coin, name: addressName, tag, wallet });
    const flows = ['AddWithdrawalAddressStack', ...(wire ? [wire] : [])] as const;
    const isMadeOf = (entry: SavedAddress) =>
      entry.coin === coin && entry.name === addressName && isSameAddress(entry.address, address);
    const watch = () => context.dispatch(watchAddressBook(isMadeOf));
    if (!(await decide(context, request, { kind: 'change' }, flows, watch))) return;
    showVLSuccessBanner(t('addressAddedSuccessfullyLower'));
    context.dispatch(getWhitelistedAddresses());
  },
};

const enableWhitelist: PathAction = {
  test: confirmed('enable_whitelist'),
  run: async (context) => {
    const { code = '' } = context.query;
    if (hasPassword(context))
      return reopen('EnableWhitelistingStack', { screen: 'EnableWhitelistEnterPassword', params: { authCode: code } });
    const request = enableWhitelistingTovra(code);
    const isOn = ({ user }: LoginStatus) => !!user?.requireWhitelistedWithdrawals;
    const watch = () => context.dispatch(watchLoginStatus((now, before) => isOn(now) && !isOn(before)));
    if (!(await decide(context, request, { kind: 'change' }, ['EnableWhitelistingStack'], watch))) return;
    context.dispatch(getLoginStatus());
    context.dispatch(getWhitelistedAddresses());
  },
};

const addCard: PathAction = {
  test: confirmed('add_card'),
  run: async (context) => {
    const { code = '' } = context.query;
    if (hasPassword(context))
      return reopen('AddWithdrawalAddressStack', { deeplinkCode: code, cardWhitelistCallback: true });
    // The page that waits for the mail lies over those of the card.
    const flows = ['AddWithdrawalAddressStack', 'RoverIvorazed'] as const;
    // Any new entry is the card's.
    const watch = () => context.dispatch(watchAddressBook(() => true));
    if (await decide(context, whitelistCard(code), { kind: 'change' }, flows, watch))
      context.dispatch(getWhitelistedAddresses());
  },
};

const login: PathAction = {
  test: mailed('code', starts('login')),
  run: async (context) => {
    const { code = '', remove, attribution } = context.query;
    const answer = await send(context, loginWithTovraMFA({ code }));
    if (answer.error) return;
    drop(among(['LoginStack'], remove));
    // With Google or Apple a sign-up may turn out to be a sign-in, and waits for the same mail.
    drop('RegistrationStack');
    if (attribution === 'referral') openUrl(`${environment.tovraScheme}://referral`);
  },
};

const dropOnRegister: PathAction = {
  test: (context) => starts('register')(context) && !!context.query.remove,
  run: ({ query }) => {
    drop(among(['LoginStack'], query.remove));
    return undefined;
  },
};

/** The page where a pay link or an own one fills in whom to pay. */
export const isWithdrawal = ({ path }: LinkContext) => /wallet\/[^/]+\/withdraw/.test(path);

const needsLogin: PathAction = {
  test: (context) => !context.isSignedIn && (starts('cards', '/cards')(context) || isWithdrawal(context)),
  run: () => {
    showVLBanner({ iconName: 'Error', message: t('deepLinkLoginWarning') });
    return 'stop';
  },
};

const referral: PathAction = {
  test: starts('referral'),
  run: ({ dispatch, getState, query }) => {
    referralDeepLinkGetStateFromPath({ dispatch, getState, code: query.code });
    return 'stop';
  },
};

const promo: PathAction = {
  test: starts('promo'),
  run: ({ dispatch, getState, query: { code = '' } }) => {
    AnalyticsLegacy.logTovraEvent('promoLinkOpen', { code });
    if (selectIsUserTradingEnabled(getState())) return undefined;
    showVLBanner({ message: t('promo.pleaseRegisterOrLoginToContinueRedeemingThisPromotion') });
    dispatch(updatePromoCode(code));
    return 'stop';
  },
};

const verifyEmail: PathAction = {
  test: mailed('token', starts('verify_email')),
  run: async (context) => {
    const { token = '', remove, deeplink } = context.query;
    if ((await send(context, confirmEmailAddress({ token }))).error) return;
    showVLSuccessBanner(t('verifiedEmail'));
    drop(among(['NewEmailStack'], remove));
    const next = deeplink && decode(deeplink);
    // Anybody can write a link with a "deeplink" of their own.
    if (next && isOwnLink(next)) openLink(next);
  },
};

const withdrawCrypto: PathAction = {
  test: confirmed('withdraw_crypto'),
  run: async (context) => {
    const { address = '', coin = '', code = '', size = '0', tag, nftId, method, addressName, ...rest } = context.query;
    const savedAddressId = numberOrNone(rest.savedAddressId);
    const isToBeSaved = rest.saveAddress === 'true' && !savedAddressId && !nftId;
    const name = isToBeSaved ? { saveAddress: true, addressName } : {};
    const isComplete = nftId ? address : (address || savedAddressId) && isAmount(size);
    if (!isComplete) return;
    if (hasPassword(context)) {
      const params = { assetSymbol: coin, destinationAddress: address, method, nftId, size, tag, savedAddressId };
      return reopen('WithdrawCryptoStack', { ...params, ...name, extAuth: code });
    }
    const request = nftId
      ? withdrawCryptoTovra({ address, coin, code, nftId, method })
      : withdrawCryptoTovra({ address, coin, code, method, savedAddressId, size, tag, ...name });
    const isSent = await payOut(context, request, { coin, size: Number(size), nftId }, 'WithdrawCryptoStack');
    if (isSent && isToBeSaved) context.dispatch(getWhitelistedAddresses());
    // Its own page may be open, and would offer what has gone.
    if (isSent && nftId) void context.dispatch(loadNft(nftId));
  },
};

const withdrawAch: PathAction = {
  test: confirmed('withdraw_fiat_ach'),
  run: async (context) => {
    const { achAccountId, coin = '', code = '', size = '0' } = context.query;
    if (!achAccountId || !isAmount(size)) return;
    if (hasPassword(context)) {
      // As a number: a text would be read again as if typed, and "1.234" is a thousand in some regions.
      const params = { achAccountId, assetSymbol: coin, size: Number(size), deeplinkAuth: code };
      return reopen('Modal_WithdrawFiatStack', params);
    }
    const request = circleAchWithdrawalTovra(achAccountId, coin, code, Number(size));
    await payOut(context, request, { coin, size: Number(size) }, 'Modal_WithdrawFiatStack');
  },
};

const withdrawWire: PathAction = {
  test: confirmed('withdraw_fiat_wire'),
  run: async (context) => {
    const { coin = '', code = '', size = '0', instructions = '{}', remove } = context.query;
    const savedAddressId = numberOrNone(context.query.savedAddressId);
    const address = savedAddressId ? undefined : readJson<WireInstructions>(instructions);
    const hasDestination = savedAddressId || Object.keys(address ?? {}).length > 0;
    if (!hasDestination || !isAmount(size)) return;
    if (hasPassword(context)) {
      const { transferType, form } = readWireInstructions(address ?? {});
      return reopen('WireWithdrawEnterPassword', {
        authCode: code,
        assetSymbol: coin,
        transferType,
        formDataParam: { size: Number(size), ...(savedAddressId ? { savedAddressId } : form) },
      });
    }
    const to = savedAddressId ? { savedAddressId } : { address };
    const request = fiatWireWithdrawTovra({ coin, size: Number(size), code, ...to });
    await payOut(context, request, { coin, size: Number(size) }, among(wireFlows, remove));
  },
};

const changeMfa: PathAction = {
  test: confirmed('change_mfa'),
  run: async (context) => {
    const { code } = context.query;
    const result = await send(context, generateTotpSeed());
    if (result.error) {
      // Silence says nothing about the link: it may be tapped again.
      if (getOutcome(result) === 'refused') showVLErrorBanner({ message: t('emailVerificationLinkExpired') });
      return;
    }
    showVLSuccessBanner(t('emailAddressVerified'));
    const { secret, result: older } = (result.payload ?? {}) as { secret?: string; result?: string };
    // The way back leads through the pages above.
    go('Modal_SettingsStack', {
      screen: 'SecurityStack',
      initial: false,
      params: { screen: 'EnableAuthenticator', initial: false, params: { code, secret: secret ?? older } },
    });
  },
};

const confirmDeposit: PathAction = {
  test: mailed('code', equals('confirm_deposit', 'deposit-confirmation', '/deposit-confirmation')),
  run: async (context) => {
    const request = confirmCircleDeposit(context.query.code ?? '');
    // Linked banks and cards pay in dollars.
    const subject = { kind: 'deposit', coin: 'USD' } as const;
    const flows = ['CreditDebitCardDepositStack', 'DepositFiatACHStack'] as const;
    if (!(await decide(context, request, subject, flows, watchConfirmation(context, subject.coin)))) return;
    openUrl(`${environment.tovraScheme}://confirm_deposit_success`);
  },
};

/** Where either does not say whose it is, nobody can tell. */
function areOfTwoPeople(...tokens: [string | null | undefined, string | null | undefined]) {
  const [one, other] = tokens.map((token) => parseJwt<TovraTokenClaims>(token)?.mid);
  return !!one && !!other && String(one) !== String(other);
}

const approveNewDevice: PathAction = {
  test: mailed('code', equals('approve_device')),
  run: (context) => {
    const approve = async () => {
      const result = await send(context, approveDevice(context.query.code ?? ''));
      if (result.error) return;
      const { dispatch, getState } = context;
      const token = (result.payload as { result?: { token?: string } } | undefined)?.result?.token;
      const held = selectTovraAccessToken(getState());
      // Anybody can send the link of a sign-in of his own. This phone goes on waiting for the right one.
      if (areOfTwoPeople(token, held ?? selectSsoToken(getState()))) return;
      // A session that needed no approval keeps its token: the link may have been meant for another phone.
      const waits = held ? selectParsedTovraAccessToken(getState())?.requiresEmailLink : selectSsoToken(getState());
      if (token && waits) await dispatch(takeUpTovraToken(token));
      // A sign-up with Google or Apple waits for the same mail.
      drop('RegistrationStack');
      if (parseJwt(token)?.mfa) return drop('LoginStack');
      const step = findStepOfMethod(selectTovraMfa(getState()));
      await dispatch(askForCode(step));
      go('LoginStack', { screen: step.page, params: {} });
    };
    approve();
    return 'stop';
  },
};

const cardNeedsApproval: PathAction = {
  test: (context) => starts('tovra/card')(context) && !selectTovraUserSwipeStatus(context.getState())?.approved,
  run: () => ({ path: 'invest' }),
};

const dropOnReset: PathAction = {
  test: (context) => starts('reset_password')(context) && !!context.query.remove,
  run: ({ query }) => {
    if (!isRouteOpen('ForceRotatePasswordStack')) drop(among(['LoginStack'], query.remove));
    return undefined;
  },
};

const nftOverride: PathAction = {
  test: starts('nft_override'),
  run: ({ dispatch }) => {
    dispatch(toggleOverrideNFTVersionCheck());
    return undefined;
  },
};

const kyc: PathAction = {
  test: starts('kyc'),
  run: async ({ dispatch, getState }) => {
    if (!selectIsUserTradingEnabled(getState()))
      return showVLBanner({ message: t('account.pleaseLoginAgainToFinishVerification') });
    const place = getPlace();
    // A notification tells that something has happened, and the phone may not have heard what.
    await dispatch(quietly(getLoginStatus()));
    const application = selectTovraUser(getState())?.kycApplicationStatus;
    const isAmerican = selectTovraRegion(getState()) === TOVRA_REGIONS.TOVRA_US;
    if (application === KYCApplicationStatus.SUBMITTED) dispatch(showGlobalDialog('verificationInProgress'));
    else if (application === KYCApplicationStatus.ACTION_NEEDED) dispatch(showGlobalDialog('kycActionNeeded'));
    // Whoever has begun a withdrawal meanwhile is not torn out of it.
    else if (getPlace() === place) go(isAmerican ? 'Modal_KycStack' : 'Modal_IntlKycStack');
  },
};

/** The tab that answers is still loading when the link has started the app: it is asked until it hears. */
let offering: ReturnType<typeof setTimeout>;
const offerDeposit = (attempts = 50) => {
  clearTimeout(offering);
  offering = setTimeout(() => {
    if (!appEvents.emit('showDepositFundsModal') && attempts > 1) offerDeposit(attempts - 1);
  }, 200);
};

const fundAccount: PathAction = {
  test: starts('invest/fundAccount'),
  run: () => {
    offerDeposit();
    return { path: 'invest' };
  },
};

/** The bank has sent the user back. Nothing beneath the result shall lead to the payment once more. */
const openBankingResult: PathAction = {
  test: starts('nuvei-'),
  run: () => {
    // An app that the link has started has only the result: that must stay. Large amounts come from the other flow.
    if (isRouteOpen('Modal_NuveiDepositStack'))
      for (const flow of ['PaySafeRealTimeDepositStack', 'Modal_NuveiDepositStack'] as const) drop(flow);
    return undefined;
  },
};

const development: PathAction = {
  test: (context) => environment.isDevelopment && equals('development')(context),
  run: () => {
    go('Modal_SettingsStack', { screen: 'Development', initial: false });
    return 'stop';
  },
};

/** Above all for who cannot sign in any more: the desk shows its answers to whoever has proven an address. */
const deskNeedsAddress: PathAction = {
  test: (context) => starts('support/tickets/')(context) && !selectSupportAuthenticated(context.getState()),
  run: ({ dispatch }) => {
    dispatch(updatePostSupportAuthIntent({ type: 'READ' }));
    go('SupportAuthenticationStack');
    return 'stop';
  },
};

const support: PathAction = {
  test: starts('support', '/support'),
  run: async (context) => {
    const { path, query, getState } = context;
    const code = /^\/?support-codes/.test(path) ? query.code : query.authCode;
    // A stranger's link would have the next ticket, photos of documents included, written under his address.
    if (!code || !selectWaitsForSupportLink(getState())) return;
    const intent = selectPostSupportAuthIntent(getState());
    if ((await send(context, getSupportOnlyToken({ code }))).error) return;
    drop('SupportAuthenticationStack');
    if (intent?.type === 'CREATE') {
      const { type, ...params } = intent;
      go('NewSupportTicketStack', params);
    } else if (intent?.type === 'READ') go('Modal_SettingsStack', { screen: 'SupportTickets' });
  },
};

/** Every action whose test holds runs, in this order. */
export const pathActions: PathAction[] = [
  addAddress,
  enableWhitelist,
  addCard,
  login,
  dropOnRegister,
  needsLogin,
  referral,
  promo,
  verifyEmail,
  withdrawCrypto,
  withdrawAch,
  withdrawWire,
  changeMfa,
  confirmDeposit,
  approveNewDevice,
  cardNeedsApproval,
  dropOnReset,
  nftOverride,
  kyc,
  fundAccount,
  openBankingResult,
  development,
  deskNeedsAddress,
  support,
];
