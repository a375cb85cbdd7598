// These texts are what dashboards and campaigns are built on: never change one.

export const VLEvent = {
  ALERTS_FORM_BUTTON_TAPPED: 'Alerts Form Button Tapped',
  BOTTOM_MODAL_VIEW: 'Bottom Modal View',
  CHART_MARKER_DRAGGED: 'Chart Marker Dragged',
  COINVIEW_ACTION_BUTTON_IMPRESSION: 'Coin View Action Button Impression',
  COINVIEW_ACTION_BUTTON_TAP: 'Coin View Action Button Tapped',
  CONN_TAPPED: 'Select New Connection',
  CONNECTION_CREATED: 'Connection Created',
  CONNECTION_EDITED: 'Connection Edited',
  CONNECTION_DELETED: 'Connection Deleted',
  EXCHANGE_CONN_TAP: 'Exchange Connection Tapped',
  EXPANDER_TAPPED: 'Expander Tapped',
  HOW_TO_TAPPED: 'How to Guide Tapped',
  IOS_WIDGET_TAPPED: 'iOS Widget Tapped',
  READ_MORE_TAPPED: 'Read More Tapped',
  INFO_TAPPED: 'Info Icon Tapped',
  QR_TAPPED: 'QR Icon Tapped',
  COPY_PORTFOLIO: 'Copy Portfolio',
  CONFIRM_IMPORT: 'Confirm Import Only',
  CONFIRM_IMPORT_REMOVE: 'Confirm Import and Remove TX',
  INVALID_CREDS: 'Invalid Credentials',
  IMPORT_OPTION_TOGGLED: 'Import Option Toggled',
  QR_SCANNED: 'QR Scanned',
  EXIT_TAPPED: 'Exit Tapped',
  SUPPORT_TAPPED: 'Support Tapped',
  SIGN_IN_REGISTER_TAPPED: 'Sign In Register Tapped',
  LOGGED_IN: 'Logged In',
  SHOW_PASS_TAPPED: 'Show Password Tapped',
  FORGOT_PASS_TAPPED: 'Forgot Password Tapped',
  RESEND_EMAIL_TAPPED: 'Resend Email Tapped',
  REQUEST_DELETE_ACCOUNT: 'Request Account Deletion Tapped',
  ACCOUNT_DELETED: 'Account Deleted',
  LOG_OUT_TAPPED: 'Log Out Tapped',
  SKIP_EMAIL_TAPPED: 'Skip Email Tapped',
  USER_REGISTERED: 'User Registered',
  ADVANCED_IMPORT_OPTIONS: 'Advanced Import Options Tapped',
  AFFILIATE_LINK_TAPPED: 'Affiliate Link Tapped',
  OPEN_ACCOUNT_TAPPED: 'Open Account Tapped',
  ORDER_TYPE_SELECTED: 'Order Type Selected',
  ORDER_TYPES_MENU: 'Order Types Menu Tapped',
  PLAID_LINK_EVENT: 'Plaid Link Event',
  PERCENT_QUANTITY_TAPPED: 'Percentage Quantity Tapped',
  PRICE_FEES_DISCLAIMER: 'Prices and Fees Disclaimer Tapped',
  QUANTITY_CURRENCY_TOGGLED: 'Quantity Currency Toggled',
  PORTFOLIO_AD_IMPRESSION: 'Portfolio Ad Impression',
  PORTFOLIO_AD_CLICKED: 'Portfolio Ad Clicked',
  PORTFOLIO_AD_ENDED_MODAL_IMPRESSION: 'Portfolio Ad Ended Modal Impression',
  PORTFOLIO_AD_MENU_TAPPED: 'Portfolio Ad Menu Tapped',
  PORTFOLIO_AD_REMOVED: 'Portfolio Ad Removed',
  PORTFOLIO_AD_WATCH_BUTTON_TAPPED: 'Watch Button Tapped',
  PORTFOLIO_AD_WATCH_BUTTON_UNTAPPED: 'Watch Button Untapped',
  PORTFOLIO_AD_ENDED_MODAL: 'Ad Ended Modal',
  PORTFOLIO_AD_REMOVE_CONFIRMATION_MODAL_IMPRESSION: 'Portfolio Ad Remove Confirmation Modal Impression',
  PUSH_NOTIF_SOFT_PROMPT: 'Push Notification Soft Prompt',
  PUSH_NOTIF_SYSTEM_PROMPT: 'Push Notification System Prompt',
  REWARD_CLAIMED: 'Reward Claimed',
  SEARCH_BAR_TAPPED: 'Search Bar Tapped',
  SIGNAL_EDIT_ATTEMPTED: 'Signal Edit Attempted',
  SIGNAL_EDIT_SUCCESSFUL: 'Signal Edited',
  SIGNAL_POST_ATTEMPTED: 'Signal Post Attempted',
  SIGNAL_POST_SUCCESSFUL: 'Signal Posted',
  SYNC_TAPPED: 'Sync Tapped',
  VIEW_PRICES_TAPPED: 'View Prices Tapped',
  WITHDRAW_TAPPED: 'Withdraw Tapped',
} as const;
/**
 * The union of the texts above, under the same name as the constant. It depends on `as const`:
 * without it the values would widen to `string` and any text would be accepted.
 */
export type VLEvent = (typeof VLEvent)[keyof typeof VLEvent];

/**
 * The same texts as bare names, for callers that import a single event. The list is kept by hand
 * and is shorter than `VLEvent`: `BOTTOM_MODAL_VIEW`, `PLAID_LINK_EVENT` and `REWARD_CLAIMED`,
 * among others, are reached through the object alone. A name added here shares the module's scope
 * with the page names below, so it must differ from them.
 */
export const {
  ALERTS_FORM_BUTTON_TAPPED,
  CHART_MARKER_DRAGGED,
  COINVIEW_ACTION_BUTTON_IMPRESSION,
  COINVIEW_ACTION_BUTTON_TAP,
  CONN_TAPPED,
  CONNECTION_CREATED,
  CONNECTION_EDITED,
  CONNECTION_DELETED,
  EXCHANGE_CONN_TAP,
  EXPANDER_TAPPED,
  HOW_TO_TAPPED,
  IOS_WIDGET_TAPPED,
  READ_MORE_TAPPED,
  INFO_TAPPED,
  QR_TAPPED,
  COPY_PORTFOLIO,
  CONFIRM_IMPORT,
  CONFIRM_IMPORT_REMOVE,
  INVALID_CREDS,
  IMPORT_OPTION_TOGGLED,
  QR_SCANNED,
  EXIT_TAPPED,
  SUPPORT_TAPPED,
  SIGN_IN_REGISTER_TAPPED,
  LOGGED_IN,
  SHOW_PASS_TAPPED,
  FORGOT_PASS_TAPPED,
  RESEND_EMAIL_TAPPED,
  REQUEST_DELETE_ACCOUNT,
  ACCOUNT_DELETED,
  LOG_OUT_TAPPED,
  SKIP_EMAIL_TAPPED,
  USER_REGISTERED,
  ADVANCED_IMPORT_OPTIONS,
  AFFILIATE_LINK_TAPPED,
  OPEN_ACCOUNT_TAPPED,
  ORDER_TYPE_SELECTED,
  ORDER_TYPES_MENU,
  PERCENT_QUANTITY_TAPPED,
  PRICE_FEES_DISCLAIMER,
  QUANTITY_CURRENCY_TOGGLED,
  PORTFOLIO_AD_IMPRESSION,
  PORTFOLIO_AD_CLICKED,
  PORTFOLIO_AD_ENDED_MODAL_IMPRESSION,
  PORTFOLIO_AD_MENU_TAPPED,
  PORTFOLIO_AD_REMOVED,
  PORTFOLIO_AD_WATCH_BUTTON_TAPPED,
  PORTFOLIO_AD_WATCH_BUTTON_UNTAPPED,
  PORTFOLIO_AD_ENDED_MODAL,
  PORTFOLIO_AD_REMOVE_CONFIRMATION_MODAL_IMPRESSION,
  SIGNAL_EDIT_ATTEMPTED,
  SIGNAL_EDIT_SUCCESSFUL,
  SIGNAL_POST_ATTEMPTED,
  SIGNAL_POST_SUCCESSFUL,
  SYNC_TAPPED,
  VIEW_PRICES_TAPPED,
} = VLEvent;

/**
 * The spelling is mixed, words with spaces beside `redeemPromo` and `promoLinkOpen`, and has to
 * stay so. Sent through `logTovraEvent`, "KYC Application Submitted" reaches Firebase as
 * "KYC_Application_Submitted", while Amplitude and Braze get it with its spaces.
 */
export const TovraEvent = {
  IDENTITY_VERIFICATION_STARTED: 'Identity Verification Started',
  IDENTITY_VERIFICATION_SUBMITTED: 'Identity Verification Submitted',
  KYC_APPLICATION_SUBMITTED: 'KYC Application Submitted',
  PHONE_VERIFICATION_REQUESTED: 'Phone Verification Requested',
  PHONE_VERIFICATION_SUBMITTED: 'Phone Verification Submitted',
  REDEEM_PROMO: 'redeemPromo',
  PROMO_LINK_OPEN: 'promoLinkOpen',
} as const;
/**
 * Accepts one of the texts above, not the key that names it: "redeemPromo" fits, "REDEEM_PROMO"
 * doesn't.
 */
export type TovraEvent = (typeof TovraEvent)[keyof typeof TovraEvent];

/**
 * Written in lower case with "_" because `appsFlyerClient.logEvent` hands names to Firebase
 * without cleaning them; a space or a hyphen here would go out as it is. A first deposit or trade
 * is sent under its own name instead of the general one, not beside it: three deposits that follow
 * each other give one `first_deposit_fiat` and two `deposit_fiat`, so a total has to add both.
 */
export const AttributionEvent = {
  DEPOSIT_FIAT: 'deposit_fiat',
  ENABLE_TRADING: 'enable_trading',
  FIRST_DEPOSIT_FIAT: 'first_deposit_fiat',
  FIRST_TRADE: 'first_trade',
  KYC1_COMPLETE: 'kyc1_complete',
  KYC2_COMPLETE: 'kyc2_complete',
  REGISTER: 'register',
  TRADE: 'trade',
} as const;
/**
 * Keeps the milestones and handlers of the middleware to these texts, so a misspelt event fails to
 * compile.
 */
export type AttributionEvent = (typeof AttributionEvent)[keyof typeof AttributionEvent];

// Page names: what `logPageView` is given, and the `Source` of later events.
export const HOME_PAGE_KEY = 'WalletTab';
/**
 * A page name travels as a value, in `Screen` and `Source`, and values aren't cleaned for
 * Firebase: "Signal Feed" keeps its space there, while an event name would lose it.
 */
export const SIGNAL_PAGE_KEY = 'Signal Feed';
export const SINGLE_SIGNAL_VIEW_KEY = 'Single Signal View';
export const NEWS_PAGE_KEY = 'News';
export const MARKETS_PAGE_KEY = 'Markets';
/**
 * This text and the next have no spaces, unlike most of their neighbours. They are separate pages
 * to the services, though one text begins with the other, so a filter by prefix would catch both.
 */
export const COIN_SEARCH_MODAL_KEY = 'CoinSearchModal';
export const COIN_SEARCH_MODAL_EXCHANGE_KEY = 'CoinSearchModalExchange';
export const INVEST_COIN_SCREEN = 'Invest Coin Screen';
export const NEWS_ARTICLE = 'News Article';
export const USER_ACCOUNTS_HOME = 'User Accounts Home';
export const REGISTRATION_CREATE_USERNAME = 'Registration Create Username';
export const REGISTRATION_CREATE_PASSWORD = 'Registration Create Password';
export const REGISTRATION_ACCOUNT_CREATED = 'Registration Account Created';
export const REGISTRATION_ADD_EMAIL = 'Registration Add Email';
export const SIGN_IN_HOME = 'Sign In Home';
export const SIGN_IN_2FA = 'Sign In 2FA';
/**
 * A page, not to be confused with the event "Forgot Password Tapped", which records the press.
 */
export const FORGOT_PASSWORD = 'Forgot Password';
export const PASSWORD_EMAIL = 'Password Email';
export const ACCOUNT_SETTINGS = 'Account Settings';
export const CHANGE_USERNAME = 'Change Username';
export const CHANGE_EMAIL = 'Change Email';
export const CONFIRM_EMAIL = 'Confirm Email';
export const CHANGE_PASSWORD_CURRENT = 'Change Password Current';
export const CHANGE_PASSWORD_NEW = 'Change Password New';
export const ADD_CONNECTION = 'Add Connection';
export const CONNECTION_DETAILS = 'Connection Details';
export const SELECT_PORTFOLIO_TO_CONNECT = 'Select Portfolio to Connect';
export const EXCHANGE_CONNECTION_HOME = 'Exchange Connection Home';
export const SELECT_TRADING_EXCHANGE = 'Select Trading Exchange';
export const SELECT_TRADING_PAIR = 'Select Trading Pair';
export const TRADING_CONNECT_OPEN_EXCHANGE = 'Trading Connect or Open Exchange';
/**
 * A limit order has separate pages for price and quantity, a market order a single one for its
 * entry; each kind has its own prepage name for the preview.
 */
export const TRADING_ENTER_LIMIT_PRICE = 'Trading Enter Limit Price';
export const TRADING_ENTER_LIMIT_QUANTITY = 'Trading Enter Limit Quantity';
export const TRADING_ENTER_MARKET_ORDER = 'Trading Enter Market Order';
export const TRADING_HOME = 'Trading Home';
export const TRADING_PREVIEW_LIMIT_ORDER = 'Trading Preview Limit Order';
export const TRADING_PREVIEW_MARKET_ORDER = 'Trading Preview Market Order';
export const TRADING_ORDER_SENT = 'Trading Order Sent';
export const PORTFOLIO_AD_MENU = 'Portfolio Ad Menu';
export const START_TRADE_COIN_SELECTOR = 'Start Trade Coin Selector';
export const ORDERS_COIN_SELECTOR = 'Orders Coin Selector';
export const ORDERS_EXCHANGE_SELECTOR = 'Orders Exchange Selector';
export const ORDERS_HISTORY = 'Orders History';
export const ORDERS_DETAILS = 'Orders Details';
/**
 * The "/" survives as a value in `Source`. Used as an event's name it would be replaced, giving
 * "Coin_View_Profit_Loss_Tab" in Firebase.
 */
export const PROFIT_LOSS = 'Coin View Profit/Loss Tab';
export const COIN_ALERTS = 'Coin View Alerts Tab';
export const COIN_PROFILE = 'Coin View Profile Tab';
/**
 * Has no "Tab" at its end, unlike the texts around it, so a search for that word misses this page.
 */
export const COIN_VIEW_SIGNAL = 'Coin View Signal';
export const COIN_ORDER_BOOK = 'Coin View Orderbook Tab';
export const COIN_TRADE_HISTORY = 'Coin View Trade History Tab';
export const COIN_NEWS = 'Coin News';
export const FULL_SCREEN_CHART = 'Full Screen Chart';
export const INVEST_HOME = 'Invest Home';

/** User property that tells whether a tracker user is signed in. Its values are texts, never flags. */
export const SIGNED_IN_PROP = 'Signed In';
/**
 * The key is computed, so the property is called "Signed In", not "SIGNED_IN_PROP".
 * `firebaseUserValue` would pass a boolean on unchanged, which is why the value is already a text.
 * As a text "false" counts as true in a condition, so compare it with "false" instead of testing
 * it directly.
 */
export const DEFAULT_USER_PROPS = { [SIGNED_IN_PROP]: 'false' };
