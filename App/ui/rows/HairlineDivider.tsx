/*
 * Draws a line as the bottom border of an empty view, with 1 point free below it; without
 * lineColor the platform's default border colour applies.
 */
import { View } from 'react-native';
import { VLHairlineWidth } from '../theme/screen.ts';

export interface DividerProps {
  /** Else it leaves 20 free on both sides. */
  fullWidth?: boolean;
  lineColor?: string;
}

export function HairlineDivider({ fullWidth = true, lineColor }: DividerProps) {
  return (
    <View
      style={{
        marginHorizontal: fullWidth ? 0 : 20,
        marginBottom: 1,
        borderBottomWidth: VLHairlineWidth,
        borderBottomColor: lineColor,
      }}
    />
  );
}
