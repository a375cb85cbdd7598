/*
 * Checks how HistoryLine writes out amounts: sign, currency mark, grouping and very small numbers.
 * Each case passes a coin and a size as route parameters and looks for the exact text on the
 * screen.
 */
import { useRoute } from '@react-navigation/native';
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import { HistoryLine } from './HistoryLine.tsx';

/**
 * The route parameters are spread last, so they fill in coin and size beside the fixed label and
 * time.
 */
const Line = () => <HistoryLine label="" time="2024-03-10" {...useRoute().params} />;
const yen = { id: 'JPY', canDeposit: true, fiat: true, currencySign: '¥' };

test.each([
  [yen, -123_456.78, '-¥123,456.78'],
  [{ id: 'BTC', canDeposit: true }, 1.234_567_89, '1.23456789 BTC'],
  [{ id: 'DOGE', canDeposit: true }, -1_234_567.5, '-1,234,567.5 DOGE'],
  [{ id: 'SHIB', canDeposit: true }, 0.000_000_001_5, '1.5e-9 SHIB'],
])('what came or went of %o is written out: %d', async (coin, size, text) => {
  await showScreen(startApp(), 'Line', { Line }, { coin, size });
  expect(screen.getByText(text)).toBeTruthy();
});
