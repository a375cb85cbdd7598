import { verticalScaleExponentialShrink } from '../../ui/theme/screen.ts';

/** Of the chart in the coin view, and of what stands in its place. */
export const chartHeight = verticalScaleExponentialShrink(272, 100);
