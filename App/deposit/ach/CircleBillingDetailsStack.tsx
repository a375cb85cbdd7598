import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUserKycFields } from '../../core/tovraUser/selectors.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { deleteCircleACHAccount } from '../../wallet/rails/ach.ts';
import { selectCircleAchAccountByIdThunk } from '../../wallet/wallets/selectors.ts';
import { CircleACHBillingAddress, CircleACHBillingDetails, CircleACHBillingName } from './BillingPages.tsx';
import type { BillingForm, BillingPages, KnownBilling } from './billing.ts';

const Stack = createFormStackSequence(
  'CircleBillingDetailsStack',
  { CircleACHBillingDetails, CircleACHBillingName, CircleACHBillingAddress } satisfies FormStackScreens<BillingPages>,
  ({ id, onDeposit = false }, known: KnownBilling): BillingForm => ({ ...known, id, onDeposit }),
);

/** Where the processor knows nothing of the holder, the identity check does. */
function startBillingForm(state: RootState, id: string): KnownBilling {
  const empty = { name: '', addressLine1: '', addressLine2: '', city: '', postalCode: '', state: '' };
  const country = selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_US ? 'USA' : '';
  if (selectCircleAchAccountByIdThunk(state)(id)?.candidateBillingInfoNames?.length)
    return { ...empty, countryCode: country };
  const { fullLegalName = '', jurisdiction = '', jurisdictionState = '' } = selectTovraUserKycFields(state);
  return { ...empty, name: fullLegalName, countryCode: jurisdiction, state: jurisdictionState };
}

/** Whose bank account it is. Whoever leaves early loses the account, unless it was to pay for a deposit. */
export function CircleBillingDetailsStack() {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const { id, onDeposit = false } = useRoute().params as RootRoutes['CircleBillingDetailsStack'];
  const [known] = useState(() => startBillingForm(getState(), id));
  const leave = useLeaveScreen();
  const [isAsking, ask, stopAsking] = useModalState();
  return (
    <DismissContext value={(atOnce) => (atOnce ? leave() : ask())}>
      <Stack isPart additionalFormInitialStateContext={{ ...known }} />
      <PromptModal
        visible={isAsking}
        titleText={t('areYouSureYouWantToLeave')}
        subText={t(onDeposit ? 'circleBillingDetails.dismissEarlyDeposit' : 'circleBillingDetails.dismissEarly')}
        buttonText={t('yesImSure')}
        onButtonPress={() => {
          stopAsking();
          if (!onDeposit) dispatch(deleteCircleACHAccount(id));
          leave();
        }}
        textOptionText={t('noLetsKeepGoing')}
        onTextOptionPress={stopAsking}
      />
    </DismissContext>
  );
}
