/*
 * Renders its text as a bold link that opens `url` in the in-app browser.
 */
import { StyleSheet } from 'react-native';
import { useOpenUrlInAppBrowser } from '../shell/open/browser.ts';
import { Touchable } from '../ui/buttons/Touchable.tsx';
import { VLText } from '../ui/text/VLText.tsx';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';

interface Props {
  url: string;
  children: string;
}

/** Opens a document or an article, in the app. */
export function PageLink({ url, children }: Props) {
  const { foreground } = useThemeColors();
  const open = useOpenUrlInAppBrowser(url);
  return (
    <Touchable role="link" onPress={open} style={styles.link}>
      <VLText textStyle="pBold" color={foreground}>
        {children}
      </VLText>
    </Touchable>
  );
}

/**
 * Keeps the touchable as wide as its text instead of stretching it across the page.
 */
const styles = StyleSheet.create({ link: { alignSelf: 'flex-start' } });
