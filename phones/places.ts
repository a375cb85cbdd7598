// Where a walk leads. What it names is there: the sandbox's ids, and whatever `prepare` adds to them.

import type { RootState } from '../App/core/store/rootReducer.ts';
import type { RootRouteName, RootRoutes } from '../App/shell/open/routes.ts';
import type { SettingsPages } from '../App/shell/open/settingsPages.ts';
import { MODE_TYPES } from '../App/track/transactionForm/types.ts';
import { FiatWireWithdraws } from '../App/wallet/enums.ts';
import type { Running } from '../sandbox/app.ts';
import type { AccountState } from '../sandbox/people.ts';
import type { Piece } from '../sandbox/records.ts';
import { signIn } from '../sandbox/testing.ts';

const card = { id: 81, name: 'Visa', status: 'needsDepositVerification', data: { mask: '4444', type: 'VISA' } };
const bank = { id: 71, name: 'First Harbor Bank', status: 'approved', data: { mask: '6789' } };
const accounts = { '/api/cards': [card], '/api/ach/accounts': [bank] };

/** Whom the app is signed in for, and what their account is: behind the same name each of them meets other pages. */
export const people: Record<string, AccountState | undefined> = {
  /** International, verified, with portfolios and a long history. */
  mara: { data: accounts },
  /** American, with a code by e-mail. */
  juno: { data: accounts },
  /** Japanese, with a code by SMS. */
  kai: { user: { isTovraJp: true }, balances: { JPY: 90_000, BTC: 0.1, SOL: 20 } },
  /** European, with an authenticator, on a device that has to be approved. */
  lin: { user: { isTovraEu: true }, withdrawalPassword: 'Secret-1' },
  /** New on the exchange: nothing verified, nothing in the wallet. */
  nora: {},
  /** Has portfolios, and no account on the exchange. */
  otto: undefined,
};

/** Gives somebody one of everything that has a page of its own. Who has no account looks at what is Mara's. */
export async function prepare(sandbox: Running, person: string) {
  const { db } = sandbox;
  const account = people[person];
  const owner = account ? person : 'mara';
  sandbox.setAccount(`${owner}@example.com`, account ?? {});
  const ask = await signIn(sandbox, owner);
  const plan = { coin: 'USD', convertToCoin: 'BTC', size: 25, period: 604_800, name: 'BTC-604800-wallet-1' };
  const { id: planId } = (await ask('POST /api/ach/recurring_plans', plan)).result;
  const { instructions } = (await ask('GET /api/wallet/USD/v2/fiat_deposit_instructions')).result;
  const question = { title: 'A question', message: 'When will it arrive?', category: 'Deposits' };
  const { id: ticketId } = (await ask('POST /api/support/tickets', question)).result;

  // They are made when somebody first asks.
  await ask('GET /api/nft/nfts');
  const foxes = db.all('piece').filter(({ collection }) => collection === 'Paper Foxes');
  const take = (changes: Partial<Piece>) => {
    const piece = { ...foxes.pop(), offer: undefined, auction: undefined, ...changes } as Piece;
    return db.put('piece', piece.ownerId ?? '', piece).id;
  };
  const auction = { end: sandbox.now() + 86_400_000, initial: 1, reserve: 2 };
  const nfts = {
    own: take({ ownerId: owner, redeemable: true }),
    forSale: take({ ownerId: 'rita', offer: 2 }),
    atAuction: take({ ownerId: 'rita', auction }),
  };
  const [portfolio] = db.all('portfolio', 'profile-mara');
  const [signal] = db.all('signal');
  if (!portfolio || !signal) throw new Error('The sandbox has lost its portfolios or signals');
  return { planId, ticketId, nfts, portfolioId: portfolio.id, signalId: signal.id, instructions, url: sandbox.url };
}

type Prepared = Awaited<ReturnType<typeof prepare>>;
/** A route that cannot do without parameters does not compile until it has them here. */
type Needed<Routes> = {
  [Name in keyof Routes as undefined extends Routes[Name] ? never : Name]: Routes[Name];
} & { [Name in keyof Routes]?: Routes[Name] };

const selection = {
  title: 'Choose',
  dataSelector: () => ['One', 'Two'],
  getItemText: (item: string) => item,
  getIsItemSelected: (item: string) => item === 'One',
  keyExtractor: (item: string) => item,
  onSelect: () => undefined,
};
const wire = {
  authCode: '123456',
  assetSymbol: 'USD',
  transferType: FiatWireWithdraws.WIRE,
  formDataParam: { size: '20', beneficiaryName: 'Mara', beneficiaryAccount: '123456789' },
};

/** What each route is told. `state` is the app's own, for what only it knows by name. */
export const routeParams = (
  { planId, nfts, portfolioId, signalId, instructions, url }: Prepared,
  state: RootState,
): Needed<{ [Name in RootRouteName]: RootRoutes[Name] }> => ({
  VLWebView: { url: `${url}/media/page/terms` },
  'Full Screen Chart': { coinId: 'btc', baseCoinId: 'usd' },
  'Portfolio Details': { portfolioId },
  Modal_PortfolioSettingsStack: { isEdit: true, portfolioId },
  Modal_AddTransactionStack: { coinId: 'btc', mode: MODE_TYPES.CREATE },
  'Portfolio Selector': selection,
  SelectionSheet: selection,
  Modal_WatchPairStack: { coinId: 'btc' },
  CoinView: { coinId: 'btc' },
  Modal_AlertStack: { coinId: 'btc', mode: MODE_TYPES.CREATE },
  'Single Signal View': { signalId },
  'News Article': { newsItem: { id: '1', title: 'News', url: `${url}/media/page/news/1` } },
  WalletDetails: { assetSymbol: 'BTC' },
  'Invest Coin Screen': { marketName: 'BTC/USD' },
  TransactionShare: {
    assetSymbol: 'BTC',
    id:
      Object.entries(state.tovraWallets.transactionsBySymbol.BTC ?? {}).find(
        ([, { type }]) => type === 'convert',
      )?.[0] ?? '',
  },
  Modal_RecurringBuysStack: { assetSymbol: 'BTC' },
  RecurringPlanDetails: { itemId: planId, periodString: 'Weekly' },
  KeyInformationDocument: { assetSymbol: 'HOOD' },
  CircleBillingDetailsStack: { id: String(bank.id) },
  Modal_DepositCryptoStack: { assetSymbol: 'BTC' },
  Modal_DepositWireStack: {
    assetSymbol: 'USD',
    methodName: 'Wire transfer',
    wireInstructionsByFiatMethod: instructions['Wire transfer'] ?? {},
  },
  PayPalStack: { assetSymbol: 'USD' },
  VerifyCard: { id: String(card.id) },
  IntlFiatWireWithdrawStack: { assetSymbol: 'CHF' },
  Modal_WithdrawFiatStack: { assetSymbol: 'USD' },
  SaveWireWithdrawEnterPassword: wire,
  WireWithdrawEnterPassword: wire,
  SendAmount: { assetSymbol: 'BTC' },
  AddWithdrawalAddressStack: { assetSymbol: 'BTC' },
  WithdrawCryptoStack: { assetSymbol: 'BTC' },
  AuctionCanceledConfirmation: { id: nfts.own },
  NftIssuerStack: { screen: 'NftIssuer', params: { issuer: 'Ida Marlow' } },
  NFTPackStack: { collection: 'Glass Beetles', nftPackId: 'beetles' },
  BuyNFTStack: { id: nfts.forSale },
  NFTPlaceBidStack: { id: nfts.atAuction },
  NFTRedeemStack: { id: nfts.own },
  NFTSellAuctionStack: { id: nfts.own },
  NFTSellFixedPriceStack: { id: nfts.own },
  SaleCanceledConfirmation: { id: nfts.own },
});

const photo = { name: 'photo.jpg', type: 'image/jpeg', uri: 'file:///cache/photo.jpg' };
const film = { name: 'film.mov', type: 'video/quicktime', uri: 'file:///cache/film.mov' };

/** The same for the pages of the settings. */
export const settingsParams = ({ ticketId: id }: Prepared): Needed<SettingsPages> => ({
  SupportTicketMessages: { id },
  SupportTicketReply: { id },
  SupportTicketReplyDoc: { id },
  SupportTicketReplyDocCheck: { id, file: photo },
  SupportTicketReplyVideo: { id },
  SupportTicketReplyVideoCheck: { id, file: film },
});
