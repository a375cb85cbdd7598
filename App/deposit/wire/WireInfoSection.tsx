import { useState } from 'react';
import { View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { createDepositWireStyles } from '../../withdraw/wire/styles.ts';
import { InstructionRow } from '../parts/InstructionRow.tsx';
import type { WireDetail } from './types.ts';

interface Props {
  title: string;
  detailRows: WireDetail[];
  /** Titles of the sections that few banks ask for: they start folded. */
  collapse: string[];
}

/** What the user types at his bank, by the bank that it is about. */
export function WireInfoSection({ title, detailRows, collapse }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createDepositWireStyles);
  const { t } = useLocale();
  const [isOpened, setIsOpened] = useState(false);
  const heading = (
    <VLText role="heading" textStyle="H6" color={foreground}>
      {title}
    </VLText>
  );
  if (collapse.includes(title) && !isOpened)
    return (
      <Touchable onPress={() => setIsOpened(true)} style={[styles.section, styles.foldedSection]}>
        <View style={styles.foldedTitle}>
          {heading}
          <VLText textStyle="small" color={text2}>
            {t('wireTransfers.thisSectionIsOnlyNecessaryInLimitedCases')}
          </VLText>
        </View>
        <Icon name="arrow_down" size={20} color={text2} />
      </Touchable>
    );
  return (
    <View style={styles.section}>
      {heading}
      {detailRows.map(({ name, value }) => (
        <InstructionRow key={name} label={name} value={value} />
      ))}
    </View>
  );
}
