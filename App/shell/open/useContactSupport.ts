import { useAppDispatch, useAppStore } from '../../core/store/hooks.ts';
import { selectSupportAuthenticated } from '../../core/tovraUser/selectors.ts';
import { updatePostSupportAuthIntent } from '../../settings/support/actions.ts';
import type { TovraSupportCategory } from '../../settings/support/types.ts';
import { mainNav } from './mainNav.ts';

interface Details {
  category?: keyof typeof TovraSupportCategory;
  errorInfo?: string;
}

/** Starts a support request that is already filled in. Who is signed out proves an e-mail address first. */
export function useContactSupport(title: string, { category, errorInfo }: Details = {}) {
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  return () => {
    const request = { title, ...(category && { category }), ...(errorInfo && { errorInfo }) };
    if (selectSupportAuthenticated(getState())) return mainNav.navigate('NewSupportTicketStack', request);
    dispatch(updatePostSupportAuthIntent({ type: 'CREATE', ...request }));
    mainNav.navigate('SupportAuthenticationStack');
  };
}
