import { Children, isValidElement, type ReactNode } from 'react';
import { G } from 'react-native-svg';
import { ChartContext, type ChartValues } from './context.ts';

/** Of everything that can stand in a chart. */
export interface ChartChildProps {
  /** Over the series; others lie under it. */
  aboveChart?: boolean;
}

interface Props<Item> extends ChartValues<Item> {
  opacity?: number;
  /** The series itself. */
  drawing: ReactNode;
  children?: ReactNode;
}

const isAbove = (child: ReactNode) => isValidElement<ChartChildProps>(child) && child.props.aboveChart === true;

/** The frame of every chart: its series between what its children put under and over it. */
export function Chart<Item>({ opacity = 1, drawing, children, ...values }: Props<Item>) {
  const parts = Children.toArray(children);
  return (
    <ChartContext value={values as unknown as ChartValues}>
      {parts.filter((part) => !isAbove(part))}
      {opacity > 0 && <G opacity={opacity}>{drawing}</G>}
      {parts.filter(isAbove)}
    </ChartContext>
  );
}
