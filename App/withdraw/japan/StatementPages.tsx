import { quietly } from '../../core/requests/exchange.ts';
import { compare, settle } from '../../core/requests/outcome.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { useGetJapanAccounts } from '../../deposit/options/accountLoaders.ts';
import { createForm } from '../../device/files.ts';
import { CameraPermissionPromptModal } from '../../shell/open/CameraPermissionPromptModal.tsx';
import { mainNav } from '../../shell/open/mainNav.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ChoicePage } from '../../ui/pages/ChoicePage.tsx';
import { PhotoCheck, PhotoPage } from '../../ui/pages/PhotoPages.tsx';
import { KYCRow } from '../../ui/rows/KYCRow.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { createJapanBankAccount, getJapanBankAccounts } from '../../wallet/rails/japan.ts';
import { selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';
import { FiatWithdrawalType } from '../enums.ts';
import { useJapanBankAccountsNavigation, useJapanBankForm } from './form.ts';

const field = 'japanBankAccountProof';

export function BankStatementUploadPage() {
  const { t } = useLocale();
  const { goForward } = useJapanBankAccountsNavigation();
  const [isAsking, ask, stopAsking] = useModalState();
  return (
    <ChoicePage
      heading={t('uploadABankStatement')}
      subtext={t('pleaseSubmitABankStatementForProof')}
      overlay={<CameraPermissionPromptModal visible={isAsking} dismiss={stopAsking} onComplete={goForward} />}
    >
      <KYCRow iconDescriptor="Bank" text={t('bankStatement')} onPress={ask} />
    </ChoicePage>
  );
}

export const BankStatementPhoto = () => (
  <PhotoPage
    field={field}
    photoName="bankStatement"
    textTranslationKey="placeTheDocumentWithinFrame"
    onTaken={useJapanBankAccountsNavigation().goForward}
  />
);

export function BankStatementPhotoCheck() {
  const { dispatch, getState } = useAppStore();
  const [form] = useJapanBankForm();
  const loadAccounts = useGetJapanAccounts();
  const { isRunning, run } = useStayingTask();

  const submit = async () => {
    const settled = await run(async () => {
      const { accountNumber, bankCode, bankBranch, bankName, japanBankAccountProof } = form;
      const fields = { accountNumber, bankCode, bankBranch, bankName, japanBankAccountProof };
      const read = async () => {
        const answer = await dispatch(quietly(getJapanBankAccounts()));
        return answer.error ? answer : selectJapanBankAccounts(getState());
      };
      const watch = compare(read, (now, before) => {
        const known = new Set(before.map(({ id }) => id));
        return now.some((one) => one.accountNumber === accountNumber && !known.has(one.id));
      });
      const result = await settle(dispatch, createJapanBankAccount(createForm(fields)), watch);
      // The next page names the account.
      if (result.outcome === 'accepted') await loadAccounts();
      // It can be sent again: the exchange takes each account once.
      if (result.outcome === 'unknown' && result.result?.error) showFailure(result.result);
      return result;
    });
    // In place of this flow: the way back would lead to a second submission.
    if (settled?.outcome === 'accepted')
      mainNav.popTo('Modal_WithdrawFiatStack', {
        assetSymbol: 'JPY',
        withdrawalType: FiatWithdrawalType.JAPAN_TRANSFER,
      });
  };
  return (
    <PhotoCheck field={field} buttonTextTranslationKey="submit" loading={isRunning} onNext={() => void submit()} />
  );
}
