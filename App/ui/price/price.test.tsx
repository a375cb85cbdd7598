/*
 * Checks the text and colour that the price components end up with in a DOM. Each case goes
 * through draw, which renders inside a store of its own and hands back the text content and the
 * computed colour of the first element. The table covers text alone; the later groups compare
 * colours too, with rgb turning a hex value into the computed form.
 */
import { render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { describe, expect, it } from 'vitest';
import { VLText } from '../text/VLText.tsx';
import { nightColors } from '../theme/palettes.ts';
import { Balance } from './Balance.tsx';
import { Delta } from './Delta.tsx';
import { DenominatedPrice } from './DenominatedPrice.tsx';
import { OldPrice } from './OldPrice.tsx';
import { Percentage } from './Percentage.tsx';
import { Price } from './Price.tsx';
import { PriceDelta } from './PriceDelta.tsx';
import { Quantity } from './Quantity.tsx';
import { TovraPrice } from './TovraPrice.tsx';

/**
 * What makes a coin the exchange's is the presence of canDeposit, even when it is false. Such a
 * coin is named by its id, a tracker coin by its symbol.
 */
const exchangeUSD = { id: 'USD', fiat: true, currencySign: '$', canDeposit: false };
const exchangeBTC = { id: 'BTC', fiat: false, canDeposit: true };
const trackerBTC = { id: '1', symbol: 'BTC', currencySign: '₿' };
const trackerUSD = { id: '2', symbol: 'USD', fiat: true, currencySign: '$' };

const exchange = {
  appSettings: { investTabDenomination: 1 },
  tovraCoins: { tovraCoinsMapBySymbol: {} },
  tovraPrices: { pricesInUSD: {} },
};

/**
 * Builds a fresh store for each drawing, whose state is fixed: the percent form and the night
 * theme unless settings say otherwise.
 */
function draw(element: ReactNode, settings: object = {}) {
  const store = createStore(() => ({
    ...exchange,
    settings: { theme: 'night', priceDeltaType: 'percent', ...settings },
  }));
  const { container } = render(<Provider store={store}>{element}</Provider>);
  return { text: container.textContent, color: getComputedStyle(container.firstElementChild as Element).color };
}

/**
 * Takes a hash and six digits: #123456 gives 12, 34 and 56, so rgba(18, 52, 86, 1.00), spelled
 * exactly like the computed colour for a strict comparison.
 */
const rgb = (hex: string) => {
  const [red, green, blue] = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16));
  return `rgba(${red}, ${green}, ${blue}, 1.00)`;
};

// The text is both the expectation and the test's name. A BTC without allowCryptoCurrencySigns
// shows its symbol, and exchangeBTC does so even with it, as it has no sign. For 0.1 + 0.2 against
// 0.3 the difference is about 5.6e-17, which subtract turns into 0, hence the dash.
it.each<[string, () => ReactNode]>([
  ['$12.50', () => <Price coin={exchangeUSD}>{12.5}</Price>],
  ['-$12.50', () => <Price coin={exchangeUSD}>{-12.5}</Price>],
  ['$0', () => <Price coin={exchangeUSD}>{0}</Price>],
  ['—', () => <Price coin={exchangeUSD}>{Number.NaN}</Price>],
  ['1.5MM BTC', () => <Price coin={trackerBTC}>{1_500_000}</Price>],
  [
    '₿2',
    () => (
      <Price coin={trackerBTC} allowCryptoCurrencySigns>
        {2}
      </Price>
    ),
  ],
  [
    '2 BTC',
    () => (
      <Price coin={exchangeBTC} allowCryptoCurrencySigns>
        {2}
      </Price>
    ),
  ],
  [
    '2.00 USD',
    () => (
      <Price coin={exchangeUSD} alwaysPreferSymbol>
        {2}
      </Price>
    ),
  ],
  ['-0.5 BTC', () => <Quantity coin={exchangeBTC}>{-0.5}</Quantity>],
  ['$25.00', () => <TovraPrice quoteAsset={exchangeUSD} price={25} />],
  ['2.5 BTC', () => <TovraPrice quoteAsset={exchangeBTC} price={2.5} />],
  ['$0', () => <OldPrice price={0} displayCoin={trackerUSD} />],
  ['—', () => <OldPrice displayCoin={trackerUSD} />],
  ['-$5.00', () => <OldPrice price={-5} displayCoin={trackerUSD} />],
  ['-5.00%', () => <OldPrice price={-0.05} displayAsPercentage />],
  ['0.250', () => <OldPrice price={0.25} displayCoin={trackerUSD} showCurrencySign={false} showLeadingGrayZero />],
  ['1.5e-9', () => <OldPrice price={1.5e-9} displayCoin={trackerBTC} showCurrencySign={false} showLeadingGrayZero />],
  ['+$1.20', () => <PriceDelta textStyle="p" price={11.2} previousPrice={10} displayCoin={trackerUSD} />],
  ['—', () => <PriceDelta textStyle="p" price={10} previousPrice={10} displayCoin={trackerUSD} />],
  ['—', () => <PriceDelta textStyle="p" price={0.1 + 0.2} previousPrice={0.3} displayCoin={trackerUSD} />],
])('%s', (text, create) => {
  expect(draw(create()).text).toBe(text);
});

describe('a change', () => {
  // Delta gets both forms of one change and the priceDeltaType setting picks between them, so -3.2
  // reads -3.20% or -$3.20. Percentage takes a fraction, hence the division by 100.
  const change = (value: number) => (
    <Delta direction={value} color="#123456">
      <Percentage>{value / 100}</Percentage>
      <Price coin={exchangeUSD}>{value}</Price>
    </Delta>
  );

  it('has one sign, and the colour of its direction, in the form that the user chose', () => {
    expect(draw(change(-3.2))).toEqual({ text: '-3.20%', color: rgb(nightColors.down) });
    expect(draw(change(-3.2), { priceDeltaType: 'price' })).toEqual({ text: '-$3.20', color: rgb(nightColors.down) });
    expect(draw(change(3.2))).toEqual({ text: '+3.20%', color: rgb(nightColors.up) });
    expect(draw(change(0)).color).toBe(rgb('#123456'));
  });

  it('that reads 0.00% has neither', () => {
    // The change is -0.00005, or -0.005%, which is drawn as 0.00%. Only the percent form loses its
    // colour for that; as an amount it is still a fall.
    const tiny = { textStyle: 'p', price: 0.99995, previousPrice: 1 } as const;
    expect(draw(<PriceDelta {...tiny} priceDeltaType="percent" />)).toEqual({
      text: '0.00%',
      color: rgb(nightColors.foreground),
    });
    expect(draw(<PriceDelta {...tiny} />).color).toBe(rgb(nightColors.down));
    expect(draw(change(-0.005))).toEqual({ text: '0.00%', color: rgb('#123456') });
    expect(draw(change(-0.01)).text).toBe('-0.01%');
  });

  it('without a figure has neither', () => {
    expect(draw(change(Number.NaN))).toEqual({ text: '—', color: rgb('#123456') });
    // From nothing to something.
    expect(draw(change(Number.POSITIVE_INFINITY))).toEqual({ text: '—', color: rgb('#123456') });
    // The fraction is 100 / 0, so Infinity: no percentage can be drawn, but the amount of 100 is
    // real and Infinity still counts as up.
    const fromNothing = { textStyle: 'p', price: 100, previousPrice: 0, displayCoin: trackerUSD } as const;
    expect(draw(<PriceDelta {...fromNothing} priceDeltaType="percent" />)).toEqual({
      text: '—',
      color: rgb(nightColors.foreground),
    });
    expect(draw(<PriceDelta {...fromNothing} />)).toEqual({ text: '+$100.00', color: rgb(nightColors.up) });
    // The direction says up, but a hidden amount is expected to take neither a sign nor a colour
    // from it.
    const hidden = (
      <Delta direction={5} color="#123456">
        <Balance>
          <Price coin={exchangeUSD}>{5}</Price>
        </Balance>
      </Delta>
    );
    expect(draw(hidden, { hideBalancesMode: true })).toEqual({ text: '—', color: rgb('#123456') });
    const withoutRate = (
      <Delta direction={5} color="#123456">
        <Balance>
          <DenominatedPrice>{5}</DenominatedPrice>
        </Balance>
      </Delta>
    );
    expect(draw(withoutRate)).toEqual({ text: '—', color: rgb('#123456') });
  });

  it('keeps the colour of the fraction when the amount goes the other way', () => {
    // 9 less 10 is -1 for the text, while the given 0.05 alone decides the colour.
    const element = <PriceDelta textStyle="p" price={9} previousPrice={10} percentChange={0.05} />;
    expect(draw(element)).toEqual({ text: '-1', color: rgb(nightColors.up) });
  });
});

it('no change can be no text at all', () => {
  // PriceDelta returns null for a change of 0, and the text around it gives draw an element to
  // measure.
  expect(draw(<VLText>{<PriceDelta textStyle="p" price={10} previousPrice={10} hideIfInvalid />}</VLText>).text).toBe(
    '',
  );
});

it('a balance gives way to its label while balances are hidden', () => {
  const label = 'Hidden';
  const balance = (
    <Balance>
      <Price coin={exchangeUSD}>{5}</Price>
      <VLText>{label}</VLText>
    </Balance>
  );
  expect(draw(balance, { hideBalancesMode: false }).text).toBe('$5.00');
  expect(draw(balance, { hideBalancesMode: true }).text).toBe('Hidden');
});
