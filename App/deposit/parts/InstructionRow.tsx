import { View } from 'react-native';
import { CopyContainer } from '../../ui/controls/CopyContainer.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  label: string;
  value: string | undefined;
}

/** One of the texts that a bank asks for. A tap copies it; without a value there is nothing to fill in. */
export function InstructionRow({ label, value }: Props) {
  const { text2 } = useThemeColors();
  if (!value) return null;
  return (
    <View style={{ gap: space[4] }}>
      <VLText textStyle="small" color={text2}>
        {label}
      </VLText>
      <CopyContainer>{value}</CopyContainer>
    </View>
  );
}
