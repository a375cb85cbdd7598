/*
 * Holds the state of the form that creates or edits an exchange connection, and turns its buttons
 * into prompts, store actions and navigation. Typed text, scanned codes and picked portfolios all
 * end up in one draft, which starts from the values the connection had when the form opened. A
 * submit passes the prompts, then the debounced send, then submitConnection; only an attempt
 * without a failure announces new links, reloads the portfolios and leaves the form.
 */
import { useEffect, useState } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getExchangeIntegrationDetails } from '../../markets/exchanges/actions.ts';
import { selectIntegrationByExchangeIdThunk, selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { appEvents } from '../../shell/open/events.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { removeExchangeIntegration } from '../connections/actions.ts';
import {
  selectConnectionsByPortfolioThunk,
  selectIntegrationByIdThunk,
  selectIntIdsOfAllExchangeIntegrations,
} from '../connections/selectors.ts';
import type { Credentials } from '../connections/types.ts';
import { getPortfolios } from '../portfolios/actions.ts';
import { selectSelectedPortfolioId } from '../portfolios/selectors.ts';
import { generateIntId } from './generateIntId.ts';
import { askForPortfolio, confirmImport, confirmRemoval, explainFailure, offerCopy } from './prompts.ts';
import { fillFromQr, readQrText } from './qrText.ts';
import { submitConnection, trackTradingEnabledExchanges } from './submitConnection.ts';
import type { ConnectionDetailsParams, PickedPortfolios, PortfolioLink } from './types.ts';
import { useConnectionNavigation } from './useConnectionNavigation.ts';

/**
 * All four go out with every sync, but once a connection is stored the reducer keeps the first
 * values of importPastTransactions and removeExistingTransactions.
 */
export interface ImportChoices {
  reconcileBalances: boolean;
  syncTransfers: boolean;
  importPastTransactions: boolean;
  removeExistingTransactions: boolean;
}

interface Draft extends ImportChoices {
  /** What was typed or scanned, by parameter key. */
  typed: Credentials;
  /** Absent until it is typed: then the exchange's name. */
  connectionName?: string;
  portfolioIds: string[];
  replaced: PortfolioLink[];
}

/** What the connection form holds, and what its buttons do. */
export function useConnectionForm({ exchangeId, isEdit, integration, onSubmit }: ConnectionDetailsParams) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const navigation = useConnectionNavigation();
  const { down } = useThemeColors();
  const details = useAppSelector(selectIntegrationByExchangeIdThunk)(exchangeId);
  const exchangeName = details?.exchange.name ?? '';
  const hasDetails = details !== undefined;
  useEffect(() => {
    // They come when the app starts, unless it started without a connection.
    if (!hasDetails) void dispatch(getExchangeIntegrationDetails());
  }, [hasDetails, dispatch]);
  // Without details the parameter list is empty, and every() on an empty list is true. That is why
  // canSubmit asks for hasDetails as well.
  const { credentialParameters = [], transactionPastDaysMax = -1 } = details?.exchangeIntegration ?? {};

  /** The connection as it was when the form opened. */
  const [edited] = useState(() =>
    isEdit ? selectIntegrationByIdThunk(getState())({ connectionId: integration?.id }) : undefined,
  );
  // One id for as long as the form is open: a second attempt goes on with what the first has stored.
  const [connectionId] = useState(
    () => edited?.id ?? generateIntId(31, selectIntIdsOfAllExchangeIntegrations(getState())),
  );
  const [draft, setDraft] = useState<Draft>(() => {
    const portfolioId = selectSelectedPortfolioId(getState());
    // A new connection starts with the selected portfolio, unless that one already has a
    // connection to this exchange. Then the list starts empty and the user has to pick.
    const isTaken = selectConnectionsByPortfolioThunk(getState())({ portfolioId }).some(
      (connection) => connection.exchangeId === exchangeId,
    );
    return {
      typed: {},
      connectionName: edited?.name,
      portfolioIds: edited?.portfolioIds ?? (isTaken || !portfolioId ? [] : [portfolioId]),
      replaced: [],
      reconcileBalances: edited?.reconcileBalances ?? true,
      syncTransfers: edited?.syncTransfers ?? true,
      importPastTransactions: edited?.importPastTransactions ?? true,
      removeExistingTransactions: edited?.removeExistingTransactions ?? false,
    };
  });
  // Merges into the draft as it is at that moment, so two changes in a row to different fields
  // both survive.
  const change = (changes: Partial<Draft>) => setDraft((held) => ({ ...held, ...changes }));
  const [isSending, setIsSending] = useState(false);

  // The exchange's name fills in for undefined alone: a name that was cleared to '' stays ''. What
  // is left over in choices is just the four ImportChoices fields.
  const { typed, connectionName = exchangeName, portfolioIds, replaced, ...choices } = draft;
  const log = (event: string, properties?: object) =>
    AnalyticsLegacy.logEvent(event, { Exchange: exchangeName, ...properties });

  /** A field that was left alone keeps the stored key. */
  const canSubmit =
    hasDetails &&
    credentialParameters.every(({ key, required }) => !required || typed[key] || (edited && typed[key] === undefined));

  const submitForm = useDebouncedCallback(async (duplicatePortfolioBeforeSync: boolean) => {
    // Comes before setIsSending, so that the form is not left in its sending state when there is
    // nothing to sync into.
    if (portfolioIds.length === 0) return askForPortfolio();
    setIsSending(true);
    log(edited ? VLEvent.CONNECTION_EDITED : VLEvent.CONNECTION_CREATED, {
      'Reconcile Balances': choices.reconcileBalances,
      'Import Deposits Withdraws': choices.syncTransfers,
      'Import Past Transactions': choices.importPastTransactions,
      'Remove Existing Transactions': choices.removeExistingTransactions,
      Trading: 'false',
    });
    // Typed keys are laid over the stored ones: stored { A: '1', B: '2' } with typed { B: '3' }
    // sends { A: '1', B: '3' }.
    const failure = await dispatch(
      submitConnection({
        connection: {
          connectionId,
          connectionName,
          credentials: { ...edited?.credentials, ...typed },
          duplicatePortfolioBeforeSync,
          exchangeId,
          ...choices,
        },
        portfolioIds,
        replaced,
      }),
    );
    // Runs after a failure too, since other portfolios may have synced before one of them failed.
    dispatch(trackTradingEnabledExchanges());
    setIsSending(false);
    if (failure) {
      return explainFailure(failure, selectThunkGetExchangeById(getState())(exchangeId)?.name ?? exchangeName, down);
    }
    // Announces only links that the connection did not have when the form opened: with ['p']
    // before and ['p', 'q'] now, the event goes out for 'q' alone.
    for (const portfolioId of portfolioIds) {
      if (!edited?.portfolioIds.includes(portfolioId)) appEvents.emit('newExchangeConnection', { portfolioId });
    }
    void dispatch(getPortfolios());
    // Whoever has left in the meantime stays where they are.
    if (!navigation.isFocused()) return;
    if (onSubmit) onSubmit();
    else navigation.goBack();
  });

  // An edit is sent without prompts. A new connection first has its import confirmed, if past
  // transactions are wanted, and then gets the offer of a copy, which takes submitForm itself as
  // its callback. With no portfolio chosen there is nothing to copy, and submitForm(false) ends in
  // askForPortfolio.
  const submit = () => {
    if (edited) return submitForm(false);
    const goOn = () => (portfolioIds.length > 0 ? offerCopy(exchangeName, submitForm) : submitForm(false));
    const { importPastTransactions, removeExistingTransactions } = choices;
    if (!importPastTransactions) return goOn();
    confirmImport({ exchangeName, transactionPastDaysMax, removesExisting: removeExistingTransactions }, goOn);
  };

  const remove = () =>
    confirmRemoval(() => {
      dispatch(removeExchangeIntegration({ connectionId }));
      AnalyticsLegacy.logEvent(VLEvent.CONNECTION_DELETED);
      // Has to follow the removal, so that the exchanges are collected without this connection.
      dispatch(trackTradingEnabledExchanges());
      navigation.popTo('Exchange Connection Home');
    });

  const readQr = (text: string | undefined) => {
    log(text ? VLEvent.QR_SCANNED : VLEvent.EXIT_TAPPED);
    // change replaces typed as a whole, so fillFromQr is given the present values and returns them
    // together with the scanned ones.
    if (text) change({ typed: fillFromQr(credentialParameters, typed, readQrText(details?.exchange.slug, text)) });
  };

  const pickPortfolios = useDebouncedCallback(() =>
    navigation.push('Select Portfolio to Connect', {
      connectionId: selectIntegrationByIdThunk(getState())({ connectionId })?.id,
      enabledPortfolios: portfolioIds,
      exchangeId,
      // The chosen portfolios replace the earlier choice, while links to drop add up over several
      // visits. A link whose portfolio is no longer chosen does no harm: submitConnection drops a
      // link only where this connection has synced.
      onChange: ({ disabledConnections, enabledPortfolios }: PickedPortfolios) =>
        change({ portfolioIds: enabledPortfolios, replaced: [...replaced, ...disabledConnections] }),
    }),
  );

  return {
    details,
    exchangeName,
    edited,
    typed,
    connectionName,
    portfolioIds,
    choices,
    change,
    canSubmit,
    isSending,
    log,
    submit,
    remove,
    readQr,
    pickPortfolios,
  };
}
