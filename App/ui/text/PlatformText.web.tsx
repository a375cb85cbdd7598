import { type ComponentProps, type Ref, useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';

type Props = ComponentProps<typeof Text>;
type Handle = Props['ref'];
type TextNode = Handle extends Ref<infer Node> | undefined ? Node : never;

/** Where letters stand closer, the last one ends beyond its box. A browser cuts it there, a phone does not. */
const wholeLetters = { minWidth: 0, overflow: 'clip', overflowClipMargin: '1px' } as unknown as TextStyle;

/** What the phones' text can do and a browser's cannot: shrink to fit, and leave out its middle. */
export function PlatformText({ adjustsFontSizeToFit, minimumFontScale, ellipsizeMode, ...props }: Props) {
  const rest = props.numberOfLines === 1 ? { ...props, style: [wholeLetters, props.style] } : props;
  if (adjustsFontSizeToFit) return <FittedText minimumFontScale={minimumFontScale} {...rest} />;
  if (ellipsizeMode === 'middle' && typeof rest.children === 'string') return <MiddleCutText {...rest} />;
  return <Text {...rest} />;
}

/** By the element around a text, what adjusts the text when there is more or less room. */
const watched = new Map<Element, Set<() => void>>();
/** One for all texts: after the news of each observer the browser would lay out the whole page again. */
const observer =
  typeof ResizeObserver === 'undefined'
    ? undefined
    : new ResizeObserver((changes) => {
        for (const { target } of changes) for (const adjust of watched.get(target) ?? []) adjust();
      });

function watch(element: Element, adjust: () => void) {
  const known = watched.get(element) ?? new Set();
  watched.set(element, known.add(adjust));
  observer?.observe(element);
  return () => {
    known.delete(adjust);
    if (known.size) return;
    watched.delete(element);
    observer?.unobserve(element);
  };
}

/** Runs after every drawing, and when the room around the text changes. */
function useFitting(outer: Handle, adjust: (node: HTMLElement) => void) {
  const node = useRef<HTMLElement>(null);
  const latest = useRef(adjust);
  useLayoutEffect(() => {
    latest.current = adjust;
    if (node.current) adjust(node.current);
  });
  useEffect(() => {
    const element = node.current;
    const around = element?.parentElement;
    if (!around) return;
    // The first news only tells of the room that the text has just been fitted into.
    let room = around.clientWidth;
    return watch(around, () => {
      if (around.clientWidth === room) return;
      room = around.clientWidth;
      latest.current(element);
    });
  }, []);
  return (text: TextNode | null) => {
    node.current = text as unknown as HTMLElement | null;
    if (typeof outer === 'function') outer(text);
    else if (outer) outer.current = text;
  };
}

const toFit = new Map<HTMLElement, { size: number; smallest: number; lines: number }>();

/** Of its text, also where that is cut. `scrollWidth` is rounded, and half a point too much already costs letters. */
function widthOf(element: HTMLElement) {
  const text = document.createRange();
  text.selectNodeContents(element);
  return text.getBoundingClientRect().width;
}

/** Before the next picture. One after another, each text would make the browser lay out the whole page again. */
function fitTogether() {
  let texts = [...toFit].map(([element, fit]) => ({ element, ...fit }));
  toFit.clear();
  while (texts.length) {
    for (const { element, size } of texts) element.style.fontSize = `${size}px`;
    // Letters do not shrink quite as their size does: the first guess can be a little too large.
    texts = texts.flatMap(({ element, size, smallest, lines }) => {
      if (lines > 1) {
        if (element.scrollHeight <= element.clientHeight + 1 || size <= smallest) return [];
        return { element, size: Math.max(smallest, size - 1), smallest, lines };
      }
      const { width } = element.getBoundingClientRect();
      const needed = widthOf(element);
      if (needed <= width || size <= smallest) return [];
      return { element, size: Math.max(smallest, (size * (width - 0.5)) / needed), smallest, lines };
    });
  }
}

function FittedText({ ref: outer, minimumFontScale = 0.5, numberOfLines = 1, style, ...rest }: Props) {
  const size = StyleSheet.flatten(style)?.fontSize ?? 14;
  const ref = useFitting(outer, (element) => {
    if (!toFit.size) queueMicrotask(fitTogether);
    toFit.set(element, { size, smallest: size * minimumFontScale, lines: numberOfLines });
  });
  return <Text ref={ref} {...rest} numberOfLines={numberOfLines} style={style} />;
}

function MiddleCutText({ ref: outer, children, ...rest }: Props) {
  const text = [...String(children)];
  const ref = useFitting(outer, (element) => {
    const show = (kept: number) => {
      const start = Math.ceil(kept / 2);
      element.textContent =
        kept >= text.length
          ? text.join('')
          : `${text.slice(0, start).join('')}…${text.slice(text.length - (kept - start)).join('')}`;
      return widthOf(element) <= element.getBoundingClientRect().width;
    };
    if (show(text.length)) return;
    let [fits, tooLong] = [0, text.length];
    while (tooLong - fits > 1) {
      const kept = (fits + tooLong) >> 1;
      if (show(kept)) fits = kept;
      else tooLong = kept;
    }
    show(fits);
  });
  return (
    <Text ref={ref} aria-label={text.join('')} {...rest} numberOfLines={1}>
      {children}
    </Text>
  );
}
