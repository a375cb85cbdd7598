/*
 * Tells a user that the funds do not suffice and leads to a way of getting more. For US dollars
 * that is the deposit, behind the gate of `useInvestGate`; for any other currency it is a quick
 * trade with that symbol as the asset to buy.
 */
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToDeposit } from '../../account/useNavToDeposit.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { SIDES } from '../../invest/enums.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { TovraWithdrawSupportedFiats } from '../../wallet/enums.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  /** Of which there is not enough. */
  currency: string;
}

/** For who cannot pay: dollars can be deposited, coins bought. */
export function FundsPrompt({ visible, dismiss, currency }: Props) {
  const { t } = useLocale();
  const isOwnCurrency = useAppSelector(selectUserDefaultFiat) === currency;
  const deposit = useInvestGate(useNavToDeposit());
  const help = () => {
    // Closes the prompt first, so that it does not stay open over the screen that follows.
    dismiss();
    if (currency === TovraWithdrawSupportedFiats.USD) deposit();
    else mainNav.navigate('Modal_QuickTradeStack', { assetSymbol: currency, side: SIDES.BUY });
  };
  return (
    <PromptModal
      visible={visible}
      titleText={t('insufficientFunds')}
      subText={t('nft.makeADeposit')}
      buttonText={t(isOwnCurrency ? 'depositAsset' : 'trading.buyAsset', { asset: currency })}
      onButtonPress={help}
      textOptionText={t('form.notNow')}
      onTextOptionPress={dismiss}
    />
  );
}
