import { type ComponentProps, useEffect, useRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { announce } from '../../device/screenReader.ts';
import { useLocale } from '../locale/context.ts';
import { textOf } from './textOf.ts';

/**
 * A phone's own `textTransform` knows nothing of languages: Turkish "iptal" would become "IPTAL". A browser follows the
 * `lang` of the page. Korean lines break between words.
 */
export function PlatformText({ style, children, 'aria-live': live, ...rest }: ComponentProps<typeof Text>) {
  const { appLanguage } = useLocale();
  const isCapitals = typeof children === 'string' && StyleSheet.flatten(style)?.textTransform === 'uppercase';
  const isAlert = rest.role === 'alert';
  return (
    <>
      {isCapitals ? (
        // Screen readers spell out what stands in capitals.
        <Text
          lineBreakStrategyIOS="hangul-word"
          aria-label={children}
          {...rest}
          style={[style, { textTransform: 'none' }]}
        >
          {children.toLocaleUpperCase(appLanguage)}
        </Text>
      ) : (
        <Text lineBreakStrategyIOS="hangul-word" style={style} {...rest}>
          {children}
        </Text>
      )}
      {(isAlert || live === 'polite') && <Spoken isNew={isAlert} text={textOf(children)} />}
    </>
  );
}

/** A browser says by itself what appears in an alert, and what changes in a live text. Phones have to be told. */
function Spoken({ text, isNew }: { text: string; isNew: boolean }) {
  const said = useRef(isNew ? '' : text);
  useEffect(() => {
    if (text && text !== said.current) announce(text);
    said.current = text;
  }, [text]);
  return null;
}
