/*
 * Shows the share screen for one conversion that is filed under either of its two coins, and
 * checks that the words and the percentage do not depend on which coin the screen was opened from.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import type { WalletTransaction } from '../../wallet/wallets/records.ts';
import { TransactionShare } from './TransactionShare.tsx';

const coinOf = (id: string, name: string) => ({ id, name, canDeposit: true, logoDarkUrl: '', logoLightUrl: '' });

test.each(['SOL', 'BTC'])(
  'of solana that became bitcoin, %s tells the same: bitcoin has doubled',
  async (assetSymbol) => {
    // Sold at 0.002 BTC for a SOL. At 100 and 100,000 dollars a SOL is now worth 0.001 BTC, a fall
    // of half, which counts as +50% for the seller.
    const data = { id: 1, baseCurrency: 'SOL', quoteCurrency: 'BTC', side: 'sell', size: 10, price: 0.002 };
    const convert_1 = { type: 'convert', time: '2024-03-10T00:00:00', data } as WalletTransaction;
    const app = startApp(undefined, {
      tovraWallets: { transactionsBySymbol: { [assetSymbol]: { convert_1 } } },
      tovraPrices: { pricesInUSD: { SOL: 100, BTC: 100_000 } },
      tovraCoins: { tovraCoinsMapBySymbol: { SOL: coinOf('SOL', 'Solana'), BTC: coinOf('BTC', 'Bitcoin') } },
    });
    await showScreen(app, 'TransactionShare', { TransactionShare }, { assetSymbol, id: 'convert_1' });
    expect(screen.getByText('on my Solana sell')).toBeTruthy();
    expect(document.body.textContent).toContain('+50.00%');
  },
);
