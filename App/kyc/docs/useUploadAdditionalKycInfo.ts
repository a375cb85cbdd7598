import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';
import { quietly, unasked } from '../../core/requests/exchange.ts';
import { settle } from '../../core/requests/outcome.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import {
  selectTovraUser,
  selectTovraUserKycDocStatuses,
  selectTovraUserKycFields,
} from '../../core/tovraUser/selectors.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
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
): [next: () => void, judgement: Judgement, isSubmitting: boolean, stored: ReturnType<typeof usePersonalLoad>] {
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

  const createReads = () => [getUserKycFields(), getKycDocsStatus()];
  const stored = usePersonalLoad(createReads);

  const goOn = useAsyncCallbackWithLock(async () => {
    const missing = findMissingPiece(judgement);
    if (missing) return navigate(missing);
    const info = toAdditionalInfo(form, known);
    if (!info) return finish('AdditionalKycFailed');
    setIsSubmitting(true);
    const { outcome, result } = await settle(dispatch, submitAdditionalKyc(info), () => async () => {
      const held = await dispatch(quietly(getUserKycFields()));
      return held.error ? held : !toAdditionalInfo(form, { ...known, fields: held.payload.result ?? {} });
    });
    setIsSubmitting(false);
    if (outcome === 'accepted') {
      finish('AdditionalKycComplete');
      for (const read of createReads()) void dispatch(unasked<RequestAction>(read));
    } else if (outcome === 'refused') finish('AdditionalKycFailed');
    // Nobody has refused it: the same button sends it again.
    else if (result?.error) showFailure(result);
  });
  // Pages change the form and go on in one press: only the next drawing knows what they wrote.
  const goOnDrawn = useEffectEvent(goOn);
  useEffect(() => {
    if (presses) void goOnDrawn();
  }, [presses]);
  return [() => setPresses((count) => count + 1), judgement, isSubmitting, stored];
}
