import { createFormStackSequence } from '../../ui/form/createFormStackSequence.tsx';
import { startWireForm, WireStackContext } from './flow.ts';
import { type WireStack, type WireStackName, wireStacks } from './stacks.ts';
import { wirePages } from './WirePages.tsx';
import { findFirstWirePage } from './way.ts';

function createWireStack(name: WireStackName) {
  const stack: WireStack = wireStacks[name];
  const Sequence = createFormStackSequence(
    name,
    Object.fromEntries(Object.entries(stack.pages).map(([route, page]) => [route, wirePages[page]])),
    (params) => startWireForm(stack, params),
    (params) => findFirstWirePage(stack, params),
  );
  return () => (
    <WireStackContext value={name}>
      <Sequence />
    </WireStackContext>
  );
}

export const DomesticUSDWireTransferStack = createWireStack('DomesticUSDWireTransferStack');
export const IntlUSDWireWithdrawStack = createWireStack('IntlUSDWireWithdrawStack');
export const IntlFiatWireWithdrawStack = createWireStack('IntlFiatWireWithdrawStack');
export const IntlGBPWireWithdrawStack = createWireStack('IntlGBPWireWithdrawStack');
export const IntlEURWireWithdrawStack = createWireStack('IntlEURWireWithdrawStack');
export const DomesticBRLWireWithdrawStack = createWireStack('DomesticBRLWireWithdrawStack');
export const IntlBRLWireWithdrawStack = createWireStack('IntlBRLWireWithdrawStack');
export const DomesticAUDWireWithdrawStack = createWireStack('DomesticAUDWireWithdrawStack');
export const IntlAUDWireWithdrawStack = createWireStack('IntlAUDWireWithdrawStack');
export const DomesticARSWireWithdrawStack = createWireStack('DomesticARSWireWithdrawStack');
