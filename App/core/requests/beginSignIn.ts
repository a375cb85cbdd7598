import { types as authTypes } from '../auth/types.ts';
import { signIns } from '../sessions/signIns.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { asDescriptor, isRequestAction } from './executor.ts';
import { type AppMiddleware, type RequestAction, RSAA } from './types.ts';

/** The second factor completes what a sign-in has begun. */
const completions: ReadonlySet<string> = new Set([
  authTypes.AUTH_LOGIN_WITH_TFA_SUCCESS,
  tovraUserTypes.LOGIN_WITH_TOVRA_MFA_SUCCESS,
]);

/** How many sign-ins have begun since the app was started. */
let count = 0;

/**
 * Somebody begins to sign in, or up. The last one counts, on both servers: an answer that comes after its page was closed
 * must not take the phone from whoever has signed in since. A request that is sent without this begins a sign-in of its
 * own.
 */
export function beginSignIn() {
  const own = ++count;
  return {
    isLast: () => own === count,
    /** The request as a part of this sign-in. Once another has begun, it is not sent any more. */
    include: <Answer>(request: RequestAction<Answer>): RequestAction<Answer> => ({
      ...request,
      [RSAA]: { ...request[RSAA], signIn: own },
    }),
  };
}

/**
 * For a sign-in that first asks a vendor who the user is: tells afterwards whether nobody else has begun one meanwhile. Who
 * only looks at the vendor's page, and closes it, ends no other sign-in.
 */
export function watchSignIns(): () => boolean {
  const before = count;
  return () => count === before;
}

export type SignIn = ReturnType<typeof beginSignIn>;

/** Whether another sign-in has begun since that of this request. */
export const isGivenUp = ({ [RSAA]: { signIn } }: RequestAction): boolean => signIn !== undefined && signIn !== count;

/** Before anything holds the request back: who has pressed first has begun first. */
export const signInMiddleware: AppMiddleware = () => (next) => (action) => {
  if (isRequestAction(action)) {
    const record = action[RSAA];
    const { type } = asDescriptor(record.types[1]);
    if (signIns.has(type)) record.signIn ??= ++count;
    else if (completions.has(type)) record.signIn ??= count;
  }
  return next(action);
};
