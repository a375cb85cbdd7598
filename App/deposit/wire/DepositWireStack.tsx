import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { type Announce, createAnnouncer } from '../newDeposits.ts';
import { DepositWireBankingInstructions } from './DepositWireBankingInstructions.tsx';
import { startForm } from './form.ts';
import {
  DepositWireTransferProofPhoto,
  DepositWireTransferProofPhotoCheck,
  DepositWireTransferProofRequest,
} from './ProofPages.tsx';
import type { DepositWirePages } from './pages.ts';
import { DepositWireBankingJustAmountForm, DepositWireTransferInstructions } from './StartPages.tsx';

const Stack = createFormStackSequence(
  'Modal_DepositWireStack',
  {
    DepositWireTransferInstructions,
    DepositWireBankingJustAmountForm,
    DepositWireBankingInstructions,
    DepositWireTransferProofRequest,
    DepositWireTransferProofPhoto,
    DepositWireTransferProofPhotoCheck,
  } satisfies FormStackScreens<DepositWirePages>,
  (params, { announce }: { announce: Announce }) => ({ ...startForm(params, announce) }),
);

/** Tells how to send a wire, and the exchange that one is on its way. */
export function DepositWireStack() {
  const store = useAppStore();
  const { params } = useRoute<RouteProp<RootRoutes, 'Modal_DepositWireStack'>>();
  const [announce] = useState(() => createAnnouncer(store, params.assetSymbol));
  return <Stack additionalFormInitialStateContext={{ announce }} />;
}
