import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectUserBirthYear } from '../core/tovraUser/selectors.ts';
import { useForm } from '../ui/form/useForm.ts';
import { getUserKycFields } from './actions.ts';

interface Fields {
  dateOfBirth?: Date;
  signedAttestation?: boolean;
}

/**
 * People born before 1971 are often told by fraudsters what to type: they say first that nobody instructs them. So does
 * everybody of unknown age. `knownYear` is the server's, 0 without one.
 */
export const needsAttestation = (knownYear: number, { dateOfBirth, signedAttestation }: Fields) =>
  !signedAttestation && (knownYear || dateOfBirth?.getFullYear() || 0) < 1971;

export function useShouldShowAttestationForm() {
  const dispatch = useAppDispatch();
  const [form] = useForm<Fields>();
  const knownYear = useAppSelector(selectUserBirthYear);
  useEffect(() => {
    dispatch(getUserKycFields());
  }, [dispatch]);
  return needsAttestation(knownYear, form);
}
