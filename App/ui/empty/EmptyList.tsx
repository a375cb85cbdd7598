import type { ReactNode } from 'react';
import type { usePersonalLoad } from '../utils/usePersonalLoad.ts';
import { LoadFailed } from './LoadFailed.tsx';

interface Props extends Pick<ReturnType<typeof usePersonalLoad>, 'isLoading' | 'hasFailed' | 'retry'> {
  /** The outlines of what may come. */
  skeleton: ReactNode;
  /** What the list says when there is nothing in it. */
  children: ReactNode;
  inset?: number;
}

/** In place of a list without entries: nobody is told that there are none before it is known. */
export const EmptyList = ({ isLoading, hasFailed, retry, skeleton, children, inset }: Props) =>
  isLoading ? skeleton : hasFailed ? <LoadFailed onRetry={retry} inset={inset} /> : children;
