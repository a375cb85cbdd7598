import { createContext, use } from 'react';
import { useMFAType } from '../../account/useMFAType.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import type { WireWithdrawForm } from '../wireInstructions.ts';
import { type WirePage, type WireStack, type WireStackName, wireStacks } from './stacks.ts';
import { findNextWirePage } from './way.ts';

type Params = NonNullable<RootRoutes[WireStackName]>;

/** `coin` where the route names it. No `assetSymbol`: the list of saved accounts would prefer it to the stack's coin. */
type Form = WireWithdrawForm & { coin?: string };

export const startWireForm = (stack: WireStack, { assetSymbol, size = '', toWhitelist = false }: Params) => ({
  beneficiaryName: '',
  beneficiaryAccount: '',
  identifierCode: '',
  furtherCreditAccountName: '',
  furtherCreditAccountNumber: '',
  reference: '',
  wireInfoName: '',
  ...stack.fields,
  size: stack.asksAmount ? '' : LocaleManager.singleton.parseLocalizedNumber(size),
  toWhitelist,
  ...(!stack.coin && { coin: assetSymbol }),
});

/** [the form, what changes fields of it]. */
export function useWireForm() {
  const [form, , replace] = useForm<Form & Record<string, unknown>>();
  return [form as Form, replace as (changes: Partial<Form>) => void] as const;
}

export const WireStackContext = createContext<WireStackName>('IntlUSDWireWithdrawStack');

/** What this page's wire is about, and the way on. */
export function useWireFlow() {
  const name = use(WireStackContext);
  const stack: WireStack = wireStacks[name];
  const [form] = useWireForm();
  const isSaving = !!form.toWhitelist;
  const mfa = useMFAType();
  const { navigate } = useFormStackNavigation();
  return {
    name,
    stack,
    coin: stack.coin ?? form.coin ?? '',
    /** Of what is being done: saving an account or paying. */
    transferType: (isSaving && stack.savedAs) || stack.transferType,
    isSaving,
    goOn: (from: WirePage) => navigate(findNextWirePage(stack, from, { isSaving, mfa })),
  };
}

/** What a page calls once it has all it asks for. */
export function useNext(page: WirePage) {
  const { goOn } = useWireFlow();
  return () => goOn(page);
}
