import { useEffect, useRef, useState } from 'react';
import { checkAvailability } from '../../core/auth/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';

/**
 * Whether a user name or an e-mail address is free, asked once the typing pauses. `completed` is false from the start of
 * a check until its answer; `available` is the last answer.
 */
export function useCheckAvailability(value: string, field: 'username' | 'email', enabled = true) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState({ completed: false, available: true });
  const newest = useRef(0);
  const check = useDebouncedCallback(
    async () => {
      if (!enabled) return;
      newest.current += 1;
      const own = newest.current;
      setState(({ available }) => ({ completed: false, available }));
      const answer = await dispatch(checkAvailability({ [field]: value }));
      // Answers may overtake each other.
      if (own === newest.current && !answer.error) setState({ completed: true, available: !!answer.payload[field] });
    },
    300,
    { trailing: true },
  );
  // Each change starts the pause anew.
  useEffect(() => void check(), [check, value, field, enabled]);
  return state;
}
