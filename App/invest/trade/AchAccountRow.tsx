/*
 * Shows a bank account by its institution's name, or by the record's own name when there is none,
 * with the mask after three asterisks. Without a mask there is no subtitle text.
 */
import { Icon } from '../../ui/icons/Icon.tsx';
import { FramedRow } from '../../ui/rows/FramedRow.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { CircleAchAccountRecord } from '../../wallet/wallets/records.ts';

/** A linked bank account that can pay. */
export function AchAccountRow({ account: { data, name } }: { account: CircleAchAccountRecord }) {
  const { text3 } = useThemeColors();
  return (
    <FramedRow
      picture={<Icon name="Bank" size={24} color={text3} />}
      title={data?.institutionName ?? name}
      subtitle={data?.mask && `***${data.mask}`}
    />
  );
}
