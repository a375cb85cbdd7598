import { showAlert } from '../../device/alert';
import { getMailApps } from '../../device/mailApps.ts';
import { useLocale } from '../locale/context.ts';

/** Opens the phone's mail app, or lets the user choose among several. Without one nothing happens. */
export function useOpenEmailApp() {
  const { t } = useLocale();
  return () => {
    const [first, ...others] = getMailApps();
    if (!first) return;
    if (!others.length) return void first.open();
    const choices = [first, ...others].map(({ label, open }) => ({ text: label, onPress: () => void open() }));
    showAlert('', undefined, [...choices, { text: t('form.cancel.button'), style: 'cancel' }]);
  };
}
