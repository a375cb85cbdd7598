import { useAppDispatch } from '../../../core/store/hooks.ts';
import { useLocale } from '../../../ui/locale/context.ts';
import { useStayingTask } from '../../../ui/utils/useStayingTask.ts';
import { createSupportTicket } from '../actions.ts';
import { useNewSupportTicketForm, useNewTicketNavigation } from './pages.ts';

/** Sends the ticket, and leaves its page only when the desk has it. */
export function useSubmitSupportTicket() {
  const dispatch = useAppDispatch();
  const { parseLocalizedNumber } = useLocale();
  const { finish } = useNewTicketNavigation();
  const [{ size, ...form }] = useNewSupportTicketForm();
  const { isRunning, run } = useStayingTask();
  const submit = async () => {
    const answer = await run(() =>
      dispatch(createSupportTicket({ ...form, size: size ? parseLocalizedNumber(size) : undefined })),
    );
    if (answer && !answer.error) finish('NewSupportTicketConfirmation');
  };
  return [submit, isRunning] as const;
}
