import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { i18n } from '../../ui/locale/LocaleManager.ts';
import { type PromptRequest, showPrompt } from '../../ui/modals/prompt.ts';
import { getSyncFailureCause } from './syncFailure.ts';

const tell = (title: string, message: string, options?: PromptRequest['options']) =>
  showPrompt({ title, message, buttons: [{ text: i18n.t('buttons_ok'), style: 'fill' }], options });

export const askForPortfolio = () => tell(i18n.t('select_portfolio'), i18n.t('portfolio_required_to_add_txs'));

export const explainReconciling = () => tell(i18n.t('reconcile_balances'), i18n.t('reconcile_explanation_read_more'));

interface Import {
  exchangeName: string;
  /** -1 for no limit. */
  transactionPastDaysMax: number;
  removesExisting: boolean;
}

export function confirmImport({ removesExisting, ...values }: Import, onContinue: () => void) {
  const text = `exchange_connection_details_form_${removesExisting ? 'remove_existing' : 'import_past'}_prompt_`;
  const event = removesExisting ? VLEvent.CONFIRM_IMPORT_REMOVE : VLEvent.CONFIRM_IMPORT;
  const log = (Tapped: string) => AnalyticsLegacy.logEvent(event, { Exchange: values.exchangeName, Tapped });
  const limit = values.transactionPastDaysMax === -1 ? '' : '_days_max';
  showPrompt({
    title: i18n.t(`${text}title`),
    message: [i18n.t(`${text}message1${limit}`, values), i18n.t(`${text}message2`)],
    buttons: [
      { text: i18n.t('buttons_cancel'), style: 'outline', onPress: () => log('Cancel') },
      {
        text: i18n.t('buttons_continue'),
        style: 'fill',
        onPress: () => {
          log('Continue');
          onContinue();
        },
      },
    ],
  });
}

/** The import changes the portfolio; a copy keeps it as it was. */
export function offerCopy(exchangeName: string, onAnswer: (wantsCopy: boolean) => void) {
  const answer = (wantsCopy: boolean) => () => {
    onAnswer(wantsCopy);
    AnalyticsLegacy.logEvent(VLEvent.COPY_PORTFOLIO, {
      Exchange: exchangeName,
      Tapped: wantsCopy ? 'Yes' : 'No Thanks',
    });
  };
  showPrompt({
    title: i18n.t('exchange_connection_details_form_duplicate_prompt_title'),
    message: i18n.t('exchange_connection_details_form_duplicate_prompt_message'),
    buttons: [
      { text: i18n.t('buttons_no_thanks'), style: 'outline', onPress: answer(false) },
      { text: i18n.t('buttons_yes'), style: 'fill', onPress: answer(true) },
    ],
  });
}

export const confirmRemoval = (onConfirm: () => void) =>
  showPrompt({
    title: i18n.t('exchange_connection_delete_prompt'),
    message: i18n.t('exchange_connection_delete_prompt_message'),
    buttons: [
      { text: i18n.t('buttons_cancel'), style: 'outline' },
      { text: i18n.t('delete'), style: 'fill', onPress: onConfirm },
    ],
  });

/** Two connections of one exchange would bring the same transactions twice. */
export const confirmReplacement = (onConfirm: () => void, onCancel?: () => void) =>
  showPrompt({
    title: i18n.t('existing_connection_found'),
    message: i18n.t('connection_already_synced_to_portfolio'),
    buttons: [
      { text: i18n.t('buttons_cancel'), style: 'outline', onPress: onCancel },
      { text: i18n.t('buttons_continue'), style: 'fill', onPress: onConfirm },
    ],
  });

const needsTrading = 'API key must have trading enabled';

/** Says why nothing was connected. `names` are of the connections, where they are not in view. */
export function explainFailure(failure: FailureAction, exchange: string, iconColor: string, names?: string) {
  const explain: typeof tell = (title, ...more) => tell(names ? `${names}: ${title}` : title, ...more);
  const icon = { icon: 'error', iconColor } as const;
  const { payload } = failure;
  if (payload.name === 'ApiError' && payload.status === 400) {
    if (payload.message === needsTrading || payload.response?.message === needsTrading) {
      explain(`${i18n.t('trade_permissions')}!`, i18n.t('update_connection_to_trade_permissions', { exchange }));
    } else {
      explain(i18n.t('read_only_keys'), i18n.t('check_exchange_key_settings'), icon);
    }
    return;
  }
  switch (getSyncFailureCause(failure)) {
    case 'connection':
      return explain(i18n.t('connection_dropped'), i18n.t('explore_check_internet'), icon);
    case 'server':
      return explain(i18n.t('sync_error'), i18n.t('online_status_something_went_wrong'), icon);
    case 'keys':
      explain(i18n.t('invalid_credentials'), i18n.t('please_enter_keys_again'), icon);
      AnalyticsLegacy.logEvent(VLEvent.INVALID_CREDS, { Exchange: exchange });
  }
}
