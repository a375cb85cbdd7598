import type { PathConfigMap } from '@react-navigation/native';
import { environment } from '../../core/environment.ts';
import type { RootRoutes } from './routes.ts';

/**
 * Only null and undefined turn into an empty text: 0 is written as "0" and false as "false".
 */
type Value = string | number | boolean | null | undefined;

/**
 * Text in which every inserted value is encoded: none can bring pairs of its own, and send more than the user has looked
 * over. An absent value leaves its pair empty, and whoever reads the link takes it as absent.
 */
const encoded = (texts: TemplateStringsArray, ...values: Value[]) =>
  String.raw({ raw: texts }, ...values.map((value) => encodeURIComponent(value ?? '')));
/**
 * Encodes nothing itself, so a path has to arrive with its values encoded and with its leading
 * slash.
 */
const mailed = (path: string) => `${environment.dotComUrl}${path}`;

// Links that the servers mail. They put the one-time code in the place of "@code@".

export const generateVerifyEmaildeeplink = (routeToRemove: string) =>
  mailed(encoded`/user/confirm-email?token=@code@&remove=${routeToRemove}`);

/**
 * The inner link is encoded as one value. From a referral it ends in %3Fattribution%3Dreferral, so
 * its own question mark and equals sign cannot be read as part of the outer link.
 */
export const generateVerifyEmailDeeplinkFromInvest = (routeToRemove: string, fromReferral?: boolean) => {
  const next = `${environment.tovraScheme}://register/trading${fromReferral ? '?attribution=referral' : ''}`;
  return generateVerifyEmaildeeplink(routeToRemove) + encoded`&deeplink=${next}`;
};

export const INVEST_NO_KYC_VERIFY_EMAIL_DEEPLINK = mailed('/user/confirm-email?remove=NewEmailStack&token=@code@');

export const generateResetPasswordDeeplink = (email: string) =>
  mailed(encoded`/user/password-reset?token=@code@&remove=LoginStack&username=${email}&vl=true`);

/**
 * Without an attribution the whole pair is left out, not sent empty.
 */
export const generateLoginMFADeeplink = (routeToRemove: string, attribution?: string) =>
  mailed(encoded`/user/login?code=@code@&remove=${routeToRemove}`) +
  (attribution ? encoded`&attribution=${attribution}` : '');

export interface CryptoWithdrawLink {
  address: string;
  coin: string;
  size?: number;
  tag?: string;
  method?: string;
  nftId?: string | number;
  savedAddressId?: number | string;
  saveAddress?: boolean;
  addressName?: string;
}

export function generateCryptoWithdrawDeeplink({
  address,
  coin,
  size,
  tag,
  method,
  nftId,
  savedAddressId,
  saveAddress,
  addressName,
}: CryptoWithdrawLink) {
  const start = mailed(encoded`/trading/withdraw_crypto?address=${address}&code=@code@&coin=${coin}`);
  // An NFT is sent whole: size, tag and the fields for saving the address are dropped even if
  // given.
  if (nftId) return start + encoded`&nftId=${nftId}&method=${method}`;
  return [
    start,
    encoded`&size=${size}`,
    tag && encoded`&tag=${tag}`,
    encoded`&savedAddressId=${savedAddressId}&saveAddress=${saveAddress}&addressName=${addressName}`,
    method && encoded`&method=${method}`,
  ]
    .filter(Boolean)
    .join('');
}

export const generateFiatACHWithdrawDeeplink = (achAccountId: string | number, coin: string, size: number) =>
  mailed(encoded`/trading/withdraw_fiat_ach?achAccountId=${achAccountId}&code=@code@&coin=${coin}&size=${size}`);

export interface WireWithdrawLink {
  coin: string;
  size: number;
  /** Unless the money goes to a saved address. */
  instructions?: object;
  savedAddressId?: number | string;
  routeToRemove: string;
}

export function generateFiatWireWithdrawDeeplink({
  coin,
  size,
  instructions,
  savedAddressId,
  routeToRemove,
}: WireWithdrawLink) {
  // A saved address wins over instructions when both are given. Instructions travel as encoded
  // JSON: {"a":1} becomes %7B%22a%22%3A1%7D.
  const to = savedAddressId
    ? encoded`&savedAddressId=${savedAddressId}`
    : encoded`&instructions=${JSON.stringify(instructions)}`;
  const start = mailed(encoded`/trading/withdraw_fiat_wire?coin=${coin}&size=${size}`);
  return start + to + encoded`&remove=${routeToRemove}&code=@code@`;
}

export interface AddAddressLink {
  /** A coin's address, or the record of a wire. */
  address: string | object;
  addressName: string;
  coin: string;
  tag?: string;
  wallet?: string;
  /** Given for wires alone. */
  routeToRemove?: string;
}

export function generateAddWithdrawalAddressDeeplink({
  address,
  addressName,
  coin,
  tag,
  wallet,
  routeToRemove,
}: AddAddressLink) {
  const to = typeof address === 'string' ? address : JSON.stringify(address);
  const start = encoded`/trading/add_address?address=${to}&addressName=${addressName}&code=@code@&coin=${coin}`;
  // With a route to remove, a tag is not written even if given.
  const rest = routeToRemove ? encoded`&remove=${routeToRemove}` : tag ? encoded`&tag=${tag}` : '';
  return mailed(start) + rest + (wallet ? encoded`&wallet=${wallet}` : '');
}

export const generateEnableWhitelistDeeplink = () => mailed('/trading/enable_whitelist?code=@code@');
export const generateWhitelistCardDeeplink = () => mailed('/trading/add_card?code=@code@');
export const RequestNewAuthenticatorDeepLink = mailed('/user/change_mfa?code=@code@');
export const NewSupportTicketUnauthed = mailed(
  '/support/verification?authCode=@code@&remove=SupportAuthenticationStack',
);
export const DepositConfirmationDeeplink = mailed('/user/confirm_deposit?code=@code@');
export const ApproveDeviceDeeplink = mailed('/user/approve_device?code=@code@');

/** Shared by the user, not mailed. */
export const generateReferralDeepLink = (code: string) => mailed(encoded`/user/referral?code=${code}`);

/**
 * The order matters: it makes InvestTab 0, WalletTab 1 and More 2 in `tabNames`. Another order
 * would make a remembered index mean another tab.
 */
export const tabPaths = { InvestTab: 'invest', WalletTab: 'walletPage', More: 'more' } as const;
/** Home tabs by the index that the app remembers. */
export const tabNames = Object.keys(tabPaths);

/** A screen inside a stack of its own, on a path that does not go through the stack's. */
const inside = (screens: Record<string, string>) => ({ screens });

/**
 * Paths of nested screens are joined to their parent's, unless marked `exact`: a support ticket is
 * found at support/tickets/:id, without settings in front. A parameter ending in "?" may be
 * missing, so plain "coin" also opens CoinView.
 */
const pathConfigMap = {
  Home: { path: '', screens: tabPaths },
  'Account Limits': 'settings/limits',
  AllRewardsStack: 'rewards',
  VerarovoRirozEdazEvora: inside({ ActivateCardCVV: 'cards/activate' }),
  CoinView: 'coin/:coinId?',
  DepositConfirmationSuccess: 'confirm_deposit_success',
  EnableTradingStack: 'register/trading',
  'Invest Coin Screen': 'invest/market',
  Modal_AddCoinStack: 'add_coin',
  LoginStack: inside({ 'Sign In Home': 'register/signin' }),
  NewEmailStack: 'update_email',
  NftIssuerStack: inside({ NftIssuer: 'nft/issuer/:issuer?' }),
  NftStack: inside({ NftDetails: 'nfts/nfts/:nftId?', NftCollection: 'nfts/collection/:collection?/:issuer?' }),
  NFTPackStack: 'nfts/pack/:collection?/:nftPackId?',
  RegistrationStack: 'register',
  ResetPasswordStack: 'reset_password',
  WithdrawalPasswordStack: inside({ WithdrawalPasswordResetPage: 'reset-withdrawal-password/:reset_token?' }),
  RewardsStack: inside({ ReferralCodeForm: 'referral' }),
  Modal_SettingsStack: {
    path: 'settings',
    screens: { SupportTicketMessages: { path: 'support/tickets/:id', exact: true } },
  },
  NewSupportTicketStack: 'support/new',
  PromoCodeEntry: 'promo',
  'Single Signal View': 'signal',
  RoverIvorazed: 'tovra/card',
  Roriv_AvadaZuzov: 'cards/terms',
  WalletDetails: 'wallet/:assetSymbol?',
  WithdrawCryptoStack: 'wallet/:assetSymbol/withdraw',
  Modal_NuveiDepositStack: inside({
    NuveiSuccess: 'nuvei-success',
    NuveiPending: 'nuvei-pending',
    NuveiFailed: 'nuvei-failed',
  }),
} as PathConfigMap<RootRoutes>;

/**
 * Puts Home beneath a screen opened from a link, so that going back has somewhere to lead.
 */
export const linkingConfig = { initialRouteName: 'Home' as const, screens: pathConfigMap };
