import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { getExchangeUrl } from '../../core/requests/exchange.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { CircleErrors } from '../../wallet/circleErrors.ts';
import { depositWithCircleCard } from '../../wallet/rails/cards.ts';
import { type CardDepositForm, useCardDepositNavigation } from './pages.ts';
import { useCardLock } from './useCardLock.ts';

// Where the card's issuer sends the user back to. Nobody reads these pages: the app closes them.
export const use3dsSuccessUrl = () => `${getExchangeUrl(useAppSelector(selectTovraRegion))}/success`;
export const use3dsFailureUrl = () => `${getExchangeUrl(useAppSelector(selectTovraRegion))}/failure`;

/** Charges the card, and leads on. What comes back is the page on which its issuer wants to ask the user first. */
export function useSubmitCircleCardDeposit(): [submit: () => Promise<string | undefined>, loading: boolean] {
  const { t, parseLocalizedNumber } = useLocale();
  const [{ assetSymbol, cardId, cvv, size, check }, , replace] = useForm<CardDepositForm>();
  const { finish, navigate } = useCardDepositNavigation();
  const lock = useCardLock();
  const { run, isRunning } = useStayingTask();
  const { send, isSending } = useDecisiveRequest();
  const verify3ds = useRemoteConfigValue('card3dsEnabled') === true;
  const verificationSuccessUrl3ds = use3dsSuccessUrl();
  const verificationFailureUrl3ds = use3dsFailureUrl();

  const submit = async () => {
    const amount = parseLocalizedNumber(size);
    // People approve in their bank's app and close the page that still waits: the same payment goes on there.
    if (check?.cardId === cardId && check.amount === amount) return check.url;
    const locked = await run(() => lock({ cvv }));
    if (!locked) return undefined;
    const { result } = await send(
      depositWithCircleCard({
        id: cardId,
        coin: assetSymbol,
        size: amount,
        ...locked,
        verify3ds,
        verificationFailureUrl3ds,
        verificationSuccessUrl3ds,
      }),
      { subject: { kind: 'deposit', coin: assetSymbol } },
    );
    if (!result || result.error) return undefined;

    const { status, errorCode = '', redirectUrl3ds: url } = result.payload.result;
    if (url && verify3ds) {
      replace({ check: { url, cardId, amount } });
      return url;
    }
    if (status === 'failed') {
      showVLErrorBanner({ message: t(CircleErrors[errorCode] ?? 'cards.failedToInitiateDeposit') });
      if (errorCode !== 'card_cvv_invalid') return undefined;
      replace({ cvv: '' });
      navigate('CardSecurityCode');
    } else if (status === 'needsConfirmation') finish('CardDepositConfirmNeeded');
    else finish('CardDepositConfirmation', { processing: status === 'processing' });
    return undefined;
  };
  return [submit, isRunning || isSending];
}
