import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { selectMissingInvestStep } from '../../account/readiness.ts';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToStockVerification } from '../../account/useNavToStockVerification.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { getCoins } from './amounts.ts';
import { changeCoins, type TradeForm } from './form.ts';
import { useNavToKeyInformationDocument, useStockVerification, useTradedStock } from './keyInformation.ts';

/**
 * Leads whoever trades a tokenized stock to what comes before it, once for each choice: whoever closes it comes back to
 * the trade, and to the coin that he had before. Selling stays possible then. What is given asks before a purchase, and is
 * true when that has to wait.
 */
export function useStockGate(): () => boolean {
  const [form, , replace] = useForm<TradeForm>();
  const { assetSymbol, quoteSymbol, previousQuoteSymbol } = form;
  const stock = useTradedStock(assetSymbol, quoteSymbol)?.id;
  const bought = useTradedStock(getCoins(form).toCoin, undefined)?.id;

  const step = useAppSelector((state) =>
    bought && selectTovraUser(state) ? selectMissingInvestStep(state, bought) : null,
  );
  const lacksVerification = useStockVerification() === 'needed' && !!stock;
  const [isUnread, read] = useNavToKeyInformationDocument(bought, 'back');
  const missing = step ?? (lacksVerification ? 'stockVerification' : isUnread ? 'document' : undefined);

  const takeStep = useInvestGate(() => undefined, undefined, undefined, bought);
  const verify = useNavToStockVerification();
  const lead = step ? takeStep : lacksVerification ? verify : read;

  const isInFront = useIsFocused();
  const led = useRef<string>(undefined);
  useEffect(() => {
    const reason = missing && `${stock} ${missing}`;
    if (!reason) led.current = undefined;
    if (!reason || !isInFront || led.current === reason) return;
    led.current = reason;
    lead();
    if (missing !== 'document') replace(changeCoins(form, { quoteSymbol: previousQuoteSymbol }));
  });

  return () => {
    if (!bought || !missing) return false;
    lead();
    return true;
  };
}
