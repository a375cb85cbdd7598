/*
 * Asks for an amount, keeps it in the flow's shared form under 'size', and goes forward only when
 * it is above 0. A press on Next with no such amount brings up the error instead, so nothing is
 * marked wrong before the first try.
 */
import { useState } from 'react';
import { useForm } from '../../form/useForm.ts';
import { WellInput } from '../../inputs/WellInput.tsx';
import { useLocale } from '../../locale/context.ts';
import { FormError, FormPage } from '../../pages/FormPage.tsx';
import { useExampleFlowNavigation } from './navigation.ts';

const amountMissing = 'Enter an amount above 0';

export function AmountPage() {
  const { normalizeOSKeyboardDecimalInput, parseLocalizedNumber } = useLocale();
  const { goForward } = useExampleFlowNavigation();
  const [size, setSize] = useForm<string>('size');
  // Never set back while the page is mounted. After a failed press the error follows the text: it
  // goes when 5 is typed and returns when that becomes 0.
  const [wasTried, setWasTried] = useState(false);
  // Written as a negation so that NaN counts as missing too, since NaN > 0 is false; a test for <=
  // 0 would let it through.
  const isMissing = !(parseLocalizedNumber(size) > 0);
  return (
    <FormPage
      heading="How much?"
      button={{ children: 'Next', onPress: () => (isMissing ? setWasTried(true) : goForward()) }}
    >
      <WellInput
        autoFocus
        keyboardType="decimal-pad"
        placeholder="Amount"
        value={size}
        onChangeText={(text) => setSize(normalizeOSKeyboardDecimalInput(text))}
        highlightBorder={wasTried && isMissing}
      />
      <FormError visible={wasTried && isMissing}>{amountMissing}</FormError>
    </FormPage>
  );
}
