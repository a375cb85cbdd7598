import { AlertDialog } from './AlertDialog.web.tsx';
import type { AlertHostProps } from './AlertHost.tsx';
import { useCurrentAlert } from './alert.web.ts';

/** Mount it once, beside everything else. */
export function AlertHost(props: AlertHostProps) {
  const alert = useCurrentAlert();
  return alert && <AlertDialog alert={alert} {...props} />;
}
