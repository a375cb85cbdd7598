import { useRef } from 'react';
import { quietly } from '../../../core/requests/exchange.ts';
import { compare, isFailure } from '../../../core/requests/outcome.ts';
import type { Thunk } from '../../../core/requests/types.ts';
import { useAppDispatch } from '../../../core/store/hooks.ts';
import type { FileRecord } from '../../../device/files.ts';
import { getSupportTicketMessages, sendSupportTicketMessage } from '../actions.ts';
import { deliver, isSameText, type LostLetter } from '../deliver.ts';
import type { SupportMessageRecord } from '../types.ts';

/** A ticket's messages: `load` fetches them, and `reply` adds one. True once the desk has it. */
export function useConversation(id: number | string) {
  const dispatch = useAppDispatch();
  const read = async (request = quietly(getSupportTicketMessages(id)), send = dispatch) => {
    const answer = await send(request);
    return answer.error ? answer : (answer.payload.result.messages ?? []);
  };
  /** As the desk told them last: a reply that gets lost is not among them. */
  const latest = useRef<ReturnType<typeof read>>(undefined);
  const load: Thunk<Promise<{ error: boolean }>> = async (send) => {
    latest.current = read(getSupportTicketMessages(id), send);
    return { error: isFailure(await latest.current) };
  };
  const readBefore = async () => {
    const known = await latest.current;
    return !known || isFailure(known) ? read() : known;
  };

  const lost = useRef<LostLetter>(undefined);
  const reply = async (letter: { message: string; supportFile?: FileRecord }) => {
    const isThis = ({ authorIsCustomer, message, uploadedFileName }: SupportMessageRecord) =>
      authorIsCustomer &&
      isSameText(message, letter.message) &&
      (uploadedFileName ?? '') === (letter.supportFile?.name ?? '');
    const result = await dispatch(
      deliver({
        content: JSON.stringify({ id, ...letter }),
        create: () => sendSupportTicketMessage({ id, ...letter }),
        watch: compare(
          read,
          (now, before) => now.some((one) => isThis(one) && !before.some((other) => other.id === one.id)),
          readBefore,
        ),
        lost: lost.current,
      }),
    );
    lost.current = typeof result === 'object' ? result : undefined;
    if (result === true) await dispatch(load);
    return result === true;
  };
  return { load, reply };
}
