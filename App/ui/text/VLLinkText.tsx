/*
 * Cuts a text into plain and link segments when `url` is set, and nests each link as a pressable
 * text inside the outer one, so the whole still wraps as one paragraph.
 */
import { Fragment } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { findLinks } from './links.ts';
import { VLText } from './VLText.tsx';

interface Props {
  children: string;
  /** Finds web addresses. */
  url?: boolean;
  /**
   * Given to the links as well, where the link colour comes after it and wins.
   */
  style?: StyleProp<TextStyle>;
}

/** A text whose web addresses open in the app's browser. */
export function VLLinkText({ children, url = false, style }: Props) {
  // Both hooks run before the `url` test, since React needs the same hooks in the same order at
  // every drawing.
  const [styles] = useThemedStyles(createStyles);
  const open = useOpenInAppBrowserCallback();
  if (!url) return <VLText style={style}>{children}</VLText>;
  return (
    <VLText style={style}>
      {findLinks(children).map(({ text, address }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the segments of one text keep their order.
        <Fragment key={index}>
          {address ? (
            <VLText role="link" onPress={() => open(address)} style={[style, styles.linkText]}>
              {text}
            </VLText>
          ) : (
            text
          )}
        </Fragment>
      ))}
    </VLText>
  );
}

export const createStyles = (colors: ThemeColors) => StyleSheet.create({ linkText: { color: colors.color5 } });
