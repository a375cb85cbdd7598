import { useLegalPages } from '../../account/registration/useLegalPages.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import type { TradePrompt } from './useTrade.ts';

interface Props {
  prompt: TradePrompt | undefined;
  close: () => void;
  /** Asks for a new price. */
  refresh: () => void;
}

/** Why an order was refused, where the user can do something about it. */
export function TradePrompts({ prompt, close, refresh }: Props) {
  const { t } = useLocale();
  const region = useAppSelector(selectTovraRegion);
  const openTerms = useOpenUrlInAppBrowser(useLegalPages(region).terms);
  const askAgain = () => {
    close();
    refresh();
  };
  return (
    <>
      <PromptModal
        visible={prompt === 'expired'}
        titleText={t('quoteExpired')}
        subText={t('pleaseTryAgain')}
        buttonText={t('form.ok')}
        onButtonPress={askAgain}
      />
      <PromptModal
        visible={prompt === 'unsupported'}
        titleText={t('trading.tradingNotSupportedTitle')}
        subText={t(
          region === TOVRA_REGIONS.TOVRA_US ? 'trading.tradingNotSupportedUS' : 'trading.tradingNotSupportedIntl',
        )}
        buttonText={t('form.ok')}
        onButtonPress={close}
        textOptionText={t('termsOfService')}
        onTextOptionPress={openTerms}
      />
    </>
  );
}
