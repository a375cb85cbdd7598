import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { createDepositWireStyles } from './styles.ts';

/** What a field asks for, and what is wrong with it. */
export function TaxHint({ isWrong, children }: { isWrong: boolean; children: string }) {
  const [styles, { theme }] = useThemedStyles(createDepositWireStyles);
  return (
    <VLText
      textStyle={isWrong && theme === light ? 'smallBold' : 'small'}
      role={isWrong ? 'alert' : undefined}
      style={isWrong ? styles.errorText : styles.taxIdtext}
    >
      {children}
    </VLText>
  );
}
