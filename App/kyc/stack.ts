import { createContext, use } from 'react';
import type { TovraUserRecord } from '../core/tovraUser/types.ts';
import type { RouteArguments } from '../shell/open/routes.ts';

type Open = (name: string, params?: object) => void;

interface KycStack {
  open: Open;
  finish: Open;
  hasFinished: boolean;
  /** A vendor has looked at the user's documents, and said yes. */
  isVerified: boolean;
  setVerified: () => void;
  /** As they were when they first applied for level 2. What was so before says nothing about that application. */
  getApplicant: () => TovraUserRecord;
}

/** Filled by `KycStackLayout`. */
export const KycStackContext = createContext<KycStack | undefined>(undefined);

/**
 * The identity stack around a page, also around one in a stack within. For what follows an accepted application: it leads
 * on wherever in the stack the user is by then, and nowhere once the stack has closed.
 */
export function useKycStack<Pages extends object>() {
  const stack = use(KycStackContext);
  return {
    open: <Name extends keyof Pages & string>(...[name, params]: RouteArguments<Pages, Name>) =>
      stack?.open(name, params as object | undefined),
    /** Leaves that page alone in the stack: nobody goes back to what has been sent. */
    finish: <Name extends keyof Pages & string>(...[name, params]: RouteArguments<Pages, Name>) =>
      stack?.finish(name, params as object | undefined),
    /** The page that was left alone shows no back arrow: it would close the whole flow, and not ask like the cross. */
    hasFinished: !!stack?.hasFinished,
  };
}
