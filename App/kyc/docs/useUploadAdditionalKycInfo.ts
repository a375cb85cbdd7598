import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { hasNoAnswer } from '../../core/requests/outcome.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import {
  selectTovraUser,
  selectTovraUserKycDocStatuses,
  selectTovraUserKycFields,
} from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getKycDocsStatus, getUserKycFields, submitAdditionalKyc } from '../actions.ts';
import type { IntlKycFormState } from '../intl/pages.ts';
import { useKycStack } from '../stack.ts';
import {
  type AdditionalKycPages,
  findMissingPiece,
  type Judgement,
  judgeAdditional,
  toAdditionalInfo,
} from './additional.ts';

/** Leads to the next missing piece, and sends what was given once none is. */
export function useUploadAdditionalKycInfo(
  needsProofOfAddress = false,
): [next: () => void, judgement: Judgement, isSubmitting: boolean] {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigation<NativeStackNavigationProp<AdditionalKycPages>>();
  const { finish } = useKycStack<AdditionalKycPages>();
  const [form] = useForm<IntlKycFormState>();
  const displayName = useAppSelector((state) => selectTovraUser(state)?.displayName);
  const fields = useAppSelector(selectTovraUserKycFields);
  const docs = useAppSelector(selectTovraUserKycDocStatuses);
  const known = { displayName, fields, docs };
  const judgement = judgeAdditional(form, known, needsProofOfAddress);
  const [isSubmitting, setIsSubmitting] = useState(false);
  const [presses, setPresses] = useState(0);

  const refresh = useEffectEvent(() => {
    dispatch(getUserKycFields());
    dispatch(getKycDocsStatus());
  });
  useEffect(() => refresh(), []);

  const goOn = useAsyncCallbackWithLock(async () => {
    const missing = findMissingPiece(judgement);
    if (missing) return navigate(missing);
    const info = toAdditionalInfo(form, known);
    if (!info) return finish('AdditionalKycFailed');
    setIsSubmitting(true);
    const result = await dispatch(submitAdditionalKyc(info));
    // What speaks against it may be the lost answer of an earlier try: the exchange holds all by now.
    const held = result.error ? await dispatch(getUserKycFields()) : undefined;
    const isHeld = held && !held.error && !toAdditionalInfo(form, { ...known, fields: held.payload.result ?? {} });
    setIsSubmitting(false);
    if (!result.error || isHeld) {
      finish('AdditionalKycComplete');
      refresh();
      // Without an answer nobody has refused it: the same button sends it again.
    } else if (!hasNoAnswer(result.payload)) finish('AdditionalKycFailed');
  });
  // Pages change the form and go on in one press: only the next drawing knows what they wrote.
  const goOnDrawn = useEffectEvent(goOn);
  useEffect(() => {
    if (presses) void goOnDrawn();
  }, [presses]);
  return [() => setPresses((count) => count + 1), judgement, isSubmitting];
}
