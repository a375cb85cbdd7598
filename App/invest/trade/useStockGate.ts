import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useNavToStockVerification } from '../../account/useNavToStockVerification.ts';
import { useForm } from '../../ui/form/useForm.ts';
import type { TradeForm } from './form.ts';
import { useStockVerification, useTradedStock } from './keyInformation.ts';

/**
 * Leads a European who trades a tokenized stock to the verification that he lacks, once for each choice: whoever closes it
 * comes back to the trade, and to the coin that he had before.
 */
export function useStockGate() {
  const [{ assetSymbol, quoteSymbol, previousQuoteSymbol }, , replace] = useForm<TradeForm>();
  const stock = useTradedStock(assetSymbol, quoteSymbol)?.id;
  const closed = useStockVerification() === 'needed' ? stock : undefined;
  const isInFront = useIsFocused();
  const verify = useNavToStockVerification();
  const led = useRef<string>(undefined);

  useEffect(() => {
    if (!closed) led.current = undefined;
    if (!closed || !isInFront || led.current === closed) return;
    led.current = closed;
    verify();
    replace({ quoteSymbol: previousQuoteSymbol });
  });
}
