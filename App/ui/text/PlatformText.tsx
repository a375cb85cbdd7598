import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useLocale } from '../locale/context.ts';

/**
 * A phone's own `textTransform` knows nothing of languages: Turkish "iptal" would become "IPTAL". A browser follows the
 * `lang` of the page. Korean lines break between words.
 */
export function PlatformText({ style, children, ...rest }: ComponentProps<typeof Text>) {
  const { appLanguage } = useLocale();
  const isCapitals = typeof children === 'string' && StyleSheet.flatten(style)?.textTransform === 'uppercase';
  if (!isCapitals)
    return (
      <Text lineBreakStrategyIOS="hangul-word" style={style} {...rest}>
        {children}
      </Text>
    );
  return (
    // Screen readers spell out what stands in capitals.
    <Text lineBreakStrategyIOS="hangul-word" aria-label={children} {...rest} style={[style, { textTransform: 'none' }]}>
      {children.toLocaleUpperCase(appLanguage)}
    </Text>
  );
}
