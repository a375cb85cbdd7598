import { useEffect, useEffectEvent } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { generateTotpSeed } from '../../core/tovraUser/actions.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';

/** The key of the new authenticator, empty while there is none, and what asks for it. It ends with the flow. */
export function useNewSeed() {
  const dispatch = useAppDispatch();
  const [seed = '', , setSeed] = useForm<string | undefined>('seed');
  const askForSeed = useAsyncCallbackWithLock(async () => {
    const answer = await dispatch(generateTotpSeed());
    if (!answer.error) setSeed(answer.payload.result);
  });
  const askOnce = useEffectEvent(() => {
    if (!seed) void askForSeed();
  });
  useEffect(() => askOnce(), []);
  return [seed, askForSeed] as const;
}
