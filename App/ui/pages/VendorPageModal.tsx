import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { ModalWindow } from '../modals/ModalWindow.tsx';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { DismissContext } from '../utils/DismissContext.ts';
import { VendorPage, type VendorPageProps } from './VendorPage.tsx';

interface Props<End> extends Omit<VendorPageProps<End>, 'url'> {
  /** Open while there is one. */
  url: string | null | undefined;
  title: string;
  dismiss: () => void;
  /** Closing rests, such as while a payment is under way. */
  isHeld?: boolean;
}

/** A vendor's page over the whole screen. */
export function VendorPageModal<End>({ url, title, dismiss, isHeld = false, ...page }: Props<End>) {
  const close = () => {
    if (!isHeld) dismiss();
  };
  return (
    <ModalWindow transparent={false} visible={!!url} animationType="slide" onRequestClose={close}>
      <DismissContext value={close}>
        <SafeAreaScreen>
          <ScreenHeader title={title} showBackArrow={false} showDismiss />
          {url && <VendorPage {...page} url={url} />}
        </SafeAreaScreen>
      </DismissContext>
    </ModalWindow>
  );
}
