import { View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { SectionTitle } from '../coinView/SectionTitle.tsx';
import { HairlineTable } from '../figures/HairlineTable.tsx';
import { HairlineTableHeader } from '../figures/HairlineTableHeader.tsx';
import { HairlineTableRow } from '../figures/HairlineTableRow.tsx';
import { HairlineTableRowItem } from '../figures/HairlineTableRowItem.tsx';
import type { MessariCoinProfile } from './types.ts';

function Fact({ textKey, value }: { textKey: string; value?: string }) {
  const { foreground } = useThemeColors();
  return (
    <HairlineTableRowItem>
      <HairlineTableHeader textKey={textKey} />
      <VLText textStyle="pBold" color={foreground}>
        {value || PRICE_FALLBACK_SYMBOL}
      </VLText>
    </HairlineTableRowItem>
  );
}

export function CoinProfileOrganization({ profile }: { profile: MessariCoinProfile }) {
  const { tLegacy } = useLocale();
  const { organizations, consensus_algorithm: consensus, token_details: token } = profile;
  return (
    <View>
      <SectionTitle title={tLegacy('organization')} />
      <HairlineTable>
        <HairlineTableRow>
          <Fact textKey="incorporated_in" value={organizations?.[0]?.jurisdiction} />
          <Fact textKey="consensus_method" value={consensus} />
        </HairlineTableRow>
        <HairlineTableRow>
          <Fact textKey="token_type" value={token?.type} />
          <Fact textKey="token_usage" value={token?.usage} />
        </HairlineTableRow>
      </HairlineTable>
    </View>
  );
}
