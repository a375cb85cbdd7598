/*
 * A Divider with fullWidth turned off, for reuse between sheet rows.
 */
import { Divider } from '../../ui/rows/Divider.tsx';

export const SheetRowDivider = () => <Divider fullWidth={false} />;
