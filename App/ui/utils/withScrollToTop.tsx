import { useScrollToTop } from '@react-navigation/native';
import { type ComponentType, type RefObject, useRef } from 'react';

// biome-ignore lint/suspicious/noExplicitAny: lists of every kind; the screen knows its own.
type List = any;

/** Gives a list screen `scrollRef`; a press on its own tab then scrolls the list to the top. */
export function withScrollToTop<Props extends { scrollRef: RefObject<List> }>(Screen: ComponentType<Props>) {
  return function WithScrollToTop(props: Omit<Props, 'scrollRef'>) {
    const scrollRef = useRef<List>(null);
    useScrollToTop(scrollRef);
    const all = { ...props, scrollRef } as unknown as Props;
    return <Screen {...all} />;
  };
}
