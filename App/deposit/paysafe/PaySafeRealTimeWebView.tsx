import { VendorPage } from '../../ui/pages/VendorPage.tsx';
import { useDisableDismiss } from '../../ui/utils/useDisableDismiss.ts';

interface Props {
  url: string;
  onSuccessUrl: string;
  onFailUrl: string;
  onUserSuccess: () => void;
  onUserFail: () => void;
}

/** Drawn before the portal, which hears of the phone's back button first and goes back in itself. */
function StayHere() {
  useDisableDismiss();
  return null;
}

/** Where the user pays. It is over on one of two pages of the exchange. */
export function PaySafeRealTimeWebView({ url, onSuccessUrl, onFailUrl, onUserSuccess, onUserFail }: Props) {
  const ends: [start: string, tell: () => void][] = [
    [onSuccessUrl, onUserSuccess],
    [onFailUrl, onUserFail],
  ];
  return (
    <>
      <StayHere />
      <VendorPage
        url={url}
        findEnd={(address) => ends.find(([start]) => address.startsWith(start))}
        onEnd={([, tell]) => tell()}
      />
    </>
  );
}
