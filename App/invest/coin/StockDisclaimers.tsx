/*
 * Shows the small print below the chart for two kinds of stock product, each as paragraphs
 * followed by links to documents. Both take their addresses from stockDocuments, and a link
 * without one is dropped while the paragraphs stay. Which of the two appears is decided by the
 * caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { stockDocuments } from '../stockDocuments.ts';

/** A contract on a company that is not listed yet. */
export function PreIPOContractDisclaimer({ assetSymbol }: { assetSymbol: string }) {
  const { t } = useLocale();
  // Serves the link's title alone. Until the coin is known, or if it has no name, the symbol takes
  // its place, so the link can be used straight away.
  const coin = useTovraCoinBySymbol(assetSymbol);
  return (
    <View style={styles.block}>
      <Paragraph>{t('preIPOContract.correctedHOOD')}</Paragraph>
      <Paragraph>{t('learnMoreAbout')}</Paragraph>
      <DocumentLink url={stockDocuments.productTerms}>
        {t('preIPOContract.assetContracts', { asset: coin?.name ?? assetSymbol })}
      </DocumentLink>
      <DocumentLink url={stockDocuments.helpArticle}>{t('tokenizedEquities.Tovra')}</DocumentLink>
    </View>
  );
}

/**
 * Needs no asset, unlike the contract above: its texts are given no coin to name.
 */
export function TokenizedStockDisclaimer() {
  const { t } = useLocale();
  return (
    <View style={styles.block}>
      <Paragraph>{t('tokenizedEquities.learnMoreAboutTovraTokenizedStockProducts')}</Paragraph>
      <DocumentLink url={stockDocuments.helpArticle}>{t('tokenizedEquities.Tovra')}</DocumentLink>
      <DocumentLink url={stockDocuments.productTerms}>
        {t('tokenizedEquities.termsForThisTokenizedProduct')}
      </DocumentLink>
      <DocumentLink url={stockDocuments.termsOfService}>{t('termsOfService')}</DocumentLink>
    </View>
  );
}

/**
 * Takes a plain string, so links have to stand beside a paragraph and not within it.
 */
function Paragraph({ children }: { children: string }) {
  const { text2 } = useThemeColors();
  return (
    <VLText textStyle="small" color={text2}>
      {children}
    </VLText>
  );
}

/** Nothing where the build knows no address. */
function DocumentLink({ url, children }: { url: string; children: ReactNode }) {
  const { foreground } = useThemeColors();
  // Called before the address is checked, because hooks must run in the same order on each render.
  // With an empty address the function is made but can't be pressed.
  const open = useOpenUrlInAppBrowser(url);
  // Returning null leaves no gap behind, as the block spaces only the children that are drawn.
  if (!url) return null;
  return (
    <Touchable role="link" onPress={open} style={styles.link}>
      <VLText textStyle="smallBold" color={foreground}>
        {children}
      </VLText>
    </Touchable>
  );
}

/**
 * Without alignSelf a link would stretch across the block, and a press beside its words would open
 * the document.
 */
const styles = StyleSheet.create({
  block: { gap: space[12], marginHorizontal: edge.text, marginBottom: edge.text },
  link: { alignSelf: 'flex-start' },
});
