import { useEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';
import { usePaging } from '../../ui/utils/usePaging.ts';
import type { Window } from '../actions.ts';

const SIZE = 30;

interface Answer {
  error?: boolean;
  /** How many entries came. */
  count: number;
}

/** Whose list it is: that of a session, or of a creator in it. The next one's waits anew. */
type Owner = number | string;

interface Options {
  owner?: Owner;
  /** What is searched for and chosen: when it changes, the list begins anew. */
  query: string;
  /** Nothing of the list is shown, not even what is known from an earlier visit. */
  isEmpty: boolean;
  /** Pressed, pulled or scrolled for, or by itself. */
  load: (window: Window, isPressed: boolean) => Promise<Answer>;
  /** Each answer takes the place of the list: then the window grows, instead of moving on. */
  grows?: boolean;
  /** How far down the list begins anew for another query: at its top, unless told. */
  getStart?: () => number;
}

/**
 * A list that the server cuts into windows. It asks for one at a time; what is typed or chosen meanwhile is asked next. So
 * no late answer lands under another query. An empty window is the end.
 */
export function useWindows<Row>({ owner, query, isEmpty, load, grows = false, getStart = () => 0 }: Options) {
  const list = useRef<FlatList<Row>>(null);
  const latest = useRef({ owner, query, isEmpty, load, grows, getStart });
  useEffect(() => {
    latest.current = { owner, query, isEmpty, load, grows, getStart };
  });
  const place = useRef({
    end: 0,
    isOver: false,
    isStale: false,
    isPressed: false,
    /** Null until the list begins. */
    owner: null as Owner | null | undefined,
  });
  const running = useRef<Promise<Answer | undefined>>(undefined);
  /** How the latest window ended, for whom it was, and of what. */
  const [ended, setEnded] = useState<{ owner?: Owner; query: string; hasFailed: boolean }>();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const ask = async (isFirst: boolean) => {
    const now = place.current;
    let answer: Answer;
    let begins = isFirst;
    do {
      now.isStale = false;
      if (begins) Object.assign(now, { end: 0, isOver: false });
      const { load: loadWindow, grows: isGrowing } = latest.current;
      const window = { startInclusive: isGrowing ? 0 : now.end, endExclusive: now.end + SIZE };
      answer = await loadWindow(window, now.isPressed);
      if (!answer.error) {
        now.isOver = answer.count <= (isGrowing ? now.end : 0);
        now.end += SIZE;
      }
      begins = true;
    } while (now.isStale);
    running.current = undefined;
    setEnded({ owner: latest.current.owner, query: latest.current.query, hasFailed: !!answer.error });
    return answer;
  };
  const begin = (isPressed = true) => {
    place.current.isPressed = isPressed;
    // What is on its way again is no longer called failed. Entries stay until others come.
    if (latest.current.isEmpty) setEnded((held) => (held?.hasFailed ? undefined : held));
    if (running.current) place.current.isStale = true;
    else running.current = ask(true);
    return running.current;
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only another query begins anew.
  useEffect(() => {
    // The first of the next entries would lie out of sight.
    list.current?.scrollToOffset({ offset: latest.current.getStart(), animated: false });
    // Another query for the same owner was typed or chosen, maybe while the first answer was on its way.
    const isChosen = place.current.owner === owner;
    place.current.owner = owner;
    void begin(isChosen);
  }, [owner, query]);

  const paging = usePaging(() => {
    if (running.current || place.current.isOver || !place.current.end) return undefined;
    place.current.isPressed = true;
    running.current = ask(false);
    return running.current.then((answer) => answer ?? {});
  });
  const refresh = async () => {
    setIsRefreshing(true);
    await begin();
    setIsRefreshing(false);
  };
  const reload = (isPressed = false) => running.current ?? begin(isPressed);
  const isFirst = !ended || ended.owner !== owner;
  return {
    /** Nothing has been told of the list yet. */
    isFirst,
    /** That nothing was found says nothing of another query. */
    isLoading: isFirst || (isEmpty && ended.query !== query),
    hasFailed: !!ended?.hasFailed,
    retry: () => {
      setEnded(undefined);
      void reload(true);
    },
    isRefreshing,
    refresh,
    reload,
    paging,
    /** For the list itself. */
    list,
  };
}
