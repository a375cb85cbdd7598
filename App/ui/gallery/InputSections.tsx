/*
 * Draws price figures with fixed numbers, then the inputs, some of them bound to state held here
 * and others given no value. The state of the password, the code and the amount starts filled, so
 * those parts show an entry under way at once. The amount is shared by a line of text and the
 * keypad: the keypad hands back a new string, which is stored, drawn above it and passed in again
 * as its value.
 */
import { useState } from 'react';
import { NumberKeypad } from '../inputs/NumberKeypad.tsx';
import { PasswordInput } from '../inputs/PasswordInput.tsx';
import { PhoneNumberInput } from '../inputs/PhoneNumberInput.tsx';
import { SearchBar } from '../inputs/SearchBar.tsx';
import { SlideToSubmit } from '../inputs/SlideToSubmit.tsx';
import { VerificationInput } from '../inputs/VerificationInput.tsx';
import { WellButton } from '../inputs/WellButton.tsx';
import { WellInput } from '../inputs/WellInput.tsx';
import { Delta } from '../price/Delta.tsx';
import { Percentage } from '../price/Percentage.tsx';
import { Price } from '../price/Price.tsx';
import { Quantity } from '../price/Quantity.tsx';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { Line, Section } from './Section.tsx';

/**
 * The two coins differ in fiat as well as in sign, so the figures below cover ordinary money and a
 * cryptocurrency with the same parts.
 */
const dollar = { id: 'usd', symbol: 'USD', currencySign: '$', fiat: true };
const bitcoin = { id: 'btc', symbol: 'BTC', currencySign: '₿', fiat: false };
/**
 * The third argument of setTimeout is handed to the callback, so the promise resolves with false,
 * not undefined, after 1000 ms. It never rejects.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 1000, false));

export function InputSections() {
  const { foreground } = useThemeColors();
  // Only the first-name box is bound to this. The boxes for the last name and for waiting get
  // neither value nor handler, so text typed there doesn't reach this component.
  const [text, setText] = useState('');
  const [password, setPassword] = useState('abc');
  // Three digits for a field of length six, which shows it half filled.
  const [code, setCode] = useState('123');
  // Kept as a string because a number can't hold a half-typed entry: "12." would lose its point.
  // When the string is empty, the line above the keypad falls back to '0', while the keypad itself
  // still gets the empty string.
  const [amount, setAmount] = useState('12.5');
  // Without as const, textStyle would widen to string and no longer fit a prop that takes only
  // style names. The object is built on each render because its colour comes from the theme hook.
  const figure = { textStyle: 'pBold', color: foreground } as const;
  // The fourth figure has no children, which shows Price without a number. In Delta the direction
  // is passed apart from the figures, so the two must be kept in step by hand: 1 goes with 0.0184
  // and 1218.1, -1 with -0.0127 and -1.96.
  return (
    <>
      <Section title="Figures">
        <Line>
          <Price {...figure} coin={dollar}>
            {67412.38}
          </Price>
          <Price {...figure} coin={bitcoin} allowCryptoCurrencySigns>
            {0.05165461}
          </Price>
          <Quantity {...figure} coin={bitcoin}>
            {19715000}
          </Quantity>
          <Price {...figure} coin={dollar} />
          <Delta direction={1} textStyle="small">
            <Percentage>{0.0184}</Percentage>
            <Price coin={dollar}>{1218.1}</Price>
          </Delta>
          <Delta direction={-1} textStyle="small">
            <Percentage>{-0.0127}</Percentage>
            <Price coin={dollar}>{-1.96}</Price>
          </Delta>
        </Line>
      </Section>
      <Section title="Inputs">
        <SearchBar placeholder="Search over 10,000 coins" showCancel />
        <WellInput placeholder="First name" value={text} onChangeText={setText} />
        <WellInput placeholder="Last name" highlightBorder />
        <WellInput placeholder="Waiting" loading />
        <WellButton placeholder="Country" onPress={() => {}} />
        <WellButton placeholder="Country" value="Switzerland" onPress={() => {}} />
        <PasswordInput placeholder="Password" nextPressed password={password} setPassword={setPassword} />
        <PhoneNumberInput countryCode="CHE" placeholder="Phone number" />
        <VerificationInput length={6} value={code} onChangeText={setCode} />
        <VLText textStyle="H3" color={foreground} textAlign="center">
          {amount || '0'}
        </VLText>
        <NumberKeypad value={amount} onChangeText={setAmount} />
        <SlideToSubmit onSubmit={wait} />
        <SlideToSubmit onSubmit={wait} variant="secondary" disabled />
      </Section>
    </>
  );
}
