import { type ReactNode, useState } from 'react';
import { FormProvider } from '../ui/form/FormProvider.tsx';
import type { FormValues } from '../ui/form/values.ts';
import { NavigatorWrapper } from '../ui/screens/NavigatorWrapper.tsx';
import { useClosesWithPerson } from '../ui/utils/useClosesWithPerson.ts';
import { KycErrorModal } from './KycErrorModal.tsx';
import { KycErrorProvider } from './kycError.ts';

/** Around the pages of an identity stack: one form for all, and one place for what the server has against it. */
export function KycStackFrame({ initialState, children }: { initialState: FormValues; children: ReactNode }) {
  const error = useState<string | null>(null);
  // Registration leads here, too, and its own page is everybody's.
  useClosesWithPerson('exchange');
  return (
    <FormProvider initialState={initialState}>
      <KycErrorProvider value={error}>
        <NavigatorWrapper>{children}</NavigatorWrapper>
        <KycErrorModal />
      </KycErrorProvider>
    </FormProvider>
  );
}
