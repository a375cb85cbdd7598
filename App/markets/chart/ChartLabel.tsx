import { Text, type TextProps } from 'react-native-svg';

interface Props extends TextProps {
  children: string;
}

/** Text with an outline: of one text with both, the outline would cover the letters. */
export function ChartLabel({ stroke, strokeWidth, children, ...rest }: Props) {
  return (
    <>
      {stroke && (
        <Text {...rest} aria-hidden fill="none" stroke={stroke} strokeWidth={strokeWidth} strokeLinejoin="round">
          {children}
        </Text>
      )}
      <Text {...rest}>{children}</Text>
    </>
  );
}

/** Letters of the app's face take about so much of their size: enough to know what would be cut off or covered. */
export const roughWidth = (text: string, fontSize: unknown = 10) => text.length * 0.6 * Number(fontSize);
/** With the space between it and its neighbours. */
export const labelRoom = (text: string, fontSize?: unknown) => roughWidth(text, fontSize) + 8;

const longDate = new Date(2026, 8, 28, 20).getTime();
/** How many labels of times fit side by side. */
export const countFitting = (width: number, labelOf: (time: number) => string, fontSize?: unknown) =>
  width / labelRoom(labelOf(longDate), fontSize);
