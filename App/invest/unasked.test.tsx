import { waitFor } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { bannerEvent } from '../ui/banners/banner.ts';
import { WalletDetails } from '../wallet/asset/WalletDetails.tsx';
import { InvestCoinScreen } from './coin/InvestCoinScreen.tsx';
import { getCoinsAndStonks } from './coins/actions.ts';
import { getMarketSummaries } from './markets/actions.ts';
import { Modal_RecurringBuysStack } from './recurring/Modal_RecurringBuysStack.tsx';
import { Modal_QuickTradeStack } from './trade/Modal_QuickTradeStack.tsx';

const pages = {
  WalletDetails,
  'Invest Coin Screen': InvestCoinScreen,
  Modal_QuickTradeStack,
  Modal_RecurringBuysStack,
};

test.each(Object.keys(pages))(
  '%s opens without a banner while nothing answers: it says itself what is missing',
  async (name) => {
    const app = await startWithSandbox({ person: 'juno' });
    await Promise.all([app.dispatch(getCoinsAndStonks()), app.dispatch(getMarketSummaries())]);
    const banners: string[] = [];
    onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
    app.sandbox.faults.push({ match: '', kind: 'fail' });
    app.actions.length = 0;
    await showScreen(app, name, pages, { assetSymbol: 'BTC', marketName: 'BTC/USD' });
    const count = (end: string) => app.actions.filter(({ type }) => type.endsWith(end)).length;
    await waitFor(() => expect(count('_FAILURE')).toBeGreaterThan(0));
    await waitFor(() => expect(count('_FAILURE')).toBe(count('_REQUEST')));
    expect(banners).toEqual([]);
  },
);
