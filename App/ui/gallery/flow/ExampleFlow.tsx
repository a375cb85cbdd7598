/*
 * Joins ready pages into one flow that shares a form. The small components here adapt each ready
 * page by giving it the flow's goForward, while the amount and review pages handle their own
 * steps. The form starts with the size from the opening parameters, or an empty string, and an
 * empty address.
 */
import { useRoute } from '@react-navigation/native';
import { createFormStackSequence, type FormStackScreens } from '../../form/createFormStackSequence.tsx';
import { AddressFormPage } from '../../pages/AddressFormPage.tsx';
import { ConfirmationPage } from '../../pages/ConfirmationPage.tsx';
import { EnterAuthCode } from '../../pages/EnterAuthCode.tsx';
import { NameAndDoBFormPage } from '../../pages/NameAndDoBFormPage.tsx';
import { AmountPage } from './AmountPage.tsx';
import { type ExampleFlowPages, useExampleFlowNavigation } from './navigation.ts';
import { ReviewPage } from './ReviewPage.tsx';

/**
 * The hook is called inside the JSX but still on each render of this component, so the rules of
 * hooks hold.
 */
const NamePage = () => <NameAndDoBFormPage onNext={useExampleFlowNavigation().goForward} />;

/**
 * nestedKey matches the empty address object that the flow's form starts with; the two names must
 * change together.
 */
const AddressPage = () => (
  <AddressFormPage nestedKey="address" heading="homeAddress" onNext={useExampleFlowNavigation().goForward} />
);

/**
 * onSubmit only answers whether the code is '123456'. Moving on is left to onSubmitSuccess.
 */
const CodePage = () => (
  <EnterAuthCode
    onSubmit={async (code) => code === '123456'}
    onSubmitSuccess={useExampleFlowNavigation().goForward}
    twoFactorTypeOverride="totp"
  />
);

/**
 * Reads the size from the route's parameters, not from the form, so whatever opens this page must
 * pass it. The cast is needed because useRoute alone doesn't know this route's type. A size of
 * '12.5' gives "12.5 is on its way".
 */
function DonePage() {
  const { size } = useRoute().params as ExampleFlowPages['Done'];
  return <ConfirmationPage text={`${size} is on its way`} />;
}

/** What a flow that moves money is made of. Nothing leaves the phone. */
export const ExampleFlow = createFormStackSequence(
  'ExampleFlow',
  {
    Amount: AmountPage,
    Name: NamePage,
    Address: AddressPage,
    Code: CodePage,
    Review: ReviewPage,
    Done: DonePage,
  } satisfies FormStackScreens<ExampleFlowPages>,
  ({ size = '' }) => ({ size, address: {} }),
);
