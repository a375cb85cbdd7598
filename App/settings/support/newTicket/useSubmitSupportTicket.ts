import { quietly } from '../../../core/requests/exchange.ts';
import { compare } from '../../../core/requests/outcome.ts';
import type { FailureAction, Thunk } from '../../../core/requests/types.ts';
import { useAppDispatch } from '../../../core/store/hooks.ts';
import { useLocale } from '../../../ui/locale/context.ts';
import { useReadAhead } from '../../../ui/utils/useReadAhead.ts';
import { useStayingTask } from '../../../ui/utils/useStayingTask.ts';
import { createSupportTicket, getSupportTickets } from '../actions.ts';
import { deliver, isSameText } from '../deliver.ts';
import type { SupportTicket } from '../types.ts';
import { useNewSupportTicketForm, useNewTicketNavigation } from './pages.ts';

const readTickets = (): Thunk<Promise<SupportTicket[] | FailureAction>> => async (dispatch) => {
  const answer = await dispatch(quietly(getSupportTickets()));
  return answer.error ? answer : (answer.payload.result ?? []);
};

/** Sends the ticket, and leaves its page only when the desk has it. */
export function useSubmitSupportTicket() {
  const dispatch = useAppDispatch();
  const { parseLocalizedNumber } = useLocale();
  const { finish } = useNewTicketNavigation();
  const [{ lost, ...form }, update] = useNewSupportTicketForm();
  const { isRunning, run } = useStayingTask();
  const readBefore = useReadAhead(readTickets);
  const submit = async () => {
    const { size, title } = form;
    const read = () => dispatch(readTickets());
    const result = await run(() =>
      dispatch(
        deliver({
          content: JSON.stringify(form),
          create: () => createSupportTicket({ ...form, size: size ? parseLocalizedNumber(size) : undefined }),
          watch: compare(
            read,
            (now, before) => now.some((one) => isSameText(one.title, title) && !before.some(({ id }) => id === one.id)),
            // What was lost may have come since, and have the same title.
            lost ? read : readBefore,
          ),
          lost,
        }),
      ),
    );
    if (result === true) finish('NewSupportTicketConfirmation');
    else if (result) update({ lost: result });
  };
  return [submit, isRunning] as const;
}
