import { CircledHourGlass } from '../../images/CircledHourGlass.tsx';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { useLeaveDeposit } from '../useLeaveDeposit.ts';
import { NuveiBankCountrySelectorView, NuveiBankSelectorFormView } from './BankPages.tsx';
import { NuveiAmountFormView } from './NuveiAmountFormView.tsx';
import type { NuveiDepositForm, NuveiPages } from './pages.ts';
import { NuveiIbanFormView, NuveiTermsView } from './TermsPages.tsx';

// Opened by the links with which a bank sends the user back.

const NuveiSuccessView = () => (
  <ConfirmationPage textTranslationKey="success" subtextTranslationKey="nuvei.success" onDone={useLeaveDeposit()} />
);
const NuveiPendingView = () => (
  <ConfirmationPage
    svg={<CircledHourGlass />}
    textTranslationKey="pending"
    subtextTranslationKey="nuvei.pending"
    onDone={useLeaveDeposit()}
  />
);
const NuveiFailedView = () => (
  <ConfirmationPage svg={<ErrorIcon />} textTranslationKey="failed" subtextTranslationKey="nuvei.failed" />
);

/** Euros and pounds from the user's own bank, on its own pages. */
export const Modal_NuveiDepositStack = createFormStackSequence(
  'Modal_NuveiDepositStack',
  {
    NuveiAmountForm: NuveiAmountFormView,
    NuveiBankCountrySelectorView,
    NuveiBankSelectorForm: NuveiBankSelectorFormView,
    NuveiIbanForm: NuveiIbanFormView,
    NuveiTerms: NuveiTermsView,
    NuveiSuccess: NuveiSuccessView,
    NuveiPending: NuveiPendingView,
    NuveiFailed: NuveiFailedView,
  } satisfies FormStackScreens<NuveiPages>,
  ({ assetSymbol = '', size: given = '' }): { [Field in keyof NuveiDepositForm]: NuveiDepositForm[Field] } => {
    const { normalizeOSKeyboardDecimalInput, parseLocalizedNumber } = LocaleManager.singleton;
    const size = given && normalizeOSKeyboardDecimalInput(given, 2);
    return {
      assetSymbol,
      size,
      amount: parseLocalizedNumber(size),
      country: '',
      sessionToken: '',
      billingAddress: null,
      bank: null,
      iban: null,
    };
  },
);
