import { quietly } from '../../core/requests/exchange.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { generateFiatACHWithdrawDeeplink } from '../../shell/open/linkFormats.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { circleAchWithdrawalTovra } from '../../wallet/rails/ach.ts';
import { withdrawToJapanBankAccount } from '../../wallet/rails/japan.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { useMailedCode } from '../addresses/useMailedCode.ts';
import type { Proof, Submission } from '../proof.ts';
import { closeSendAmount } from '../send/leaveSendRoad.ts';
import { usePayOut } from '../usePayOut.ts';
import { isToJapan, useWithdrawFiatForm, useWithdrawFiatStackNavigation } from './form.ts';

/** Mails the link that pays to the American bank, with its code. For Japan it names no account, and pays nobody. */
export function useSendFiatWithdrawCodeEmail(showBanner: boolean) {
  const [form] = useWithdrawFiatForm();
  const { achAccountId, assetSymbol, size } = form;
  return useMailedCode(
    () => generateFiatACHWithdrawDeeplink(isToJapan(form) ? '' : achAccountId, assetSymbol, size),
    showBanner,
  );
}

/** Sends the request that the amount makes; without one nothing is sent. Its end shows in place of all pages. */
function useSubmission(createRequest: (proof: Proof, size: number) => RequestAction | undefined): Submission {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [{ assetSymbol, size }, change] = useWithdrawFiatForm();
  const { finish } = useWithdrawFiatStackNavigation();
  const [payOut, isSending] = usePayOut();

  const submit = async (proof: Proof) => {
    const request = proof.code && size > 0 ? createRequest(proof, size) : undefined;
    if (!request) return { outcome: 'unsent' } as const;
    const settled = await payOut(request, { coin: assetSymbol, size });
    if (settled.outcome === 'accepted') {
      showVLSuccessBanner(t('withdrawInitiated'));
      change({ authCode: '', password: '' });
      finish('WithdrawFiatConfirmation');
      closeSendAmount();
      dispatch(quietly(getBalances()));
    }
    return settled;
  };
  return [submit, isSending];
}

function useSubmitFiatACHWithdrawal(): Submission {
  const [{ achAccountId, assetSymbol }] = useWithdrawFiatForm();
  return useSubmission(({ code, password }, size) =>
    achAccountId ? circleAchWithdrawalTovra(String(achAccountId), assetSymbol, code, size, password) : undefined,
  );
}

function useSubmitFiatJapanWithdrawal(): Submission {
  const [{ assetSymbol, jpAccountId }] = useWithdrawFiatForm();
  return useSubmission(({ code, password }, size) =>
    jpAccountId && assetSymbol === 'JPY'
      ? withdrawToJapanBankAccount({ accountId: jpAccountId, code, password, size })
      : undefined,
  );
}

/** Whichever of the two the stack is about. */
export function useFiatSubmission(): Submission {
  const [form] = useWithdrawFiatForm();
  const toAmerica = useSubmitFiatACHWithdrawal();
  const toJapan = useSubmitFiatJapanWithdrawal();
  return isToJapan(form) ? toJapan : toAmerica;
}
