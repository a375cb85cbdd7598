import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useCopy } from '../../ui/utils/useCopy.ts';
import { WarningCard } from '../parts/WarningCard.tsx';

interface Props {
  memo: string;
  shortMemo: string;
  showShortMemo: boolean;
  setShowShortMemo: (isShown: boolean) => void;
  extraText?: string;
}

/** By which text the exchange knows whose money it is. Without it, the money belongs to nobody. */
export function InstructionCard({ memo, shortMemo, showShortMemo, setShowShortMemo, extraText }: Props) {
  const { t } = useLocale();
  const { foreground, text3 } = useThemeColors();
  const code = showShortMemo ? shortMemo : memo;
  const [copy, isCopied] = useCopy(code);
  return (
    <WarningCard
      texts={[
        memo && (
          <VLText key="memo" role="button" textStyle="smallBold" color={isCopied ? text3 : foreground} onPress={copy}>
            {t('wireTransfers.wireTransferMemoWarning', { code })}
          </VLText>
        ),
        memo && shortMemo && (
          <VLText
            key="short"
            role="button"
            textStyle="small"
            color={foreground}
            onPress={() => setShowShortMemo(!showShortMemo)}
          >
            {`${t(`wireTransfers.if${showShortMemo ? 'YouDoNotNeed' : 'YouNeed'}ShortMemo`)} `}
            <VLText textStyle="smallBold">{t('wireTransfers.clickHere')}</VLText>
          </VLText>
        ),
        extraText && t(extraText),
      ].filter(Boolean)}
    />
  );
}
