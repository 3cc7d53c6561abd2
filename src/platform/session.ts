import { onAuthStateChanged, type User } from "firebase/auth";
import { useEffect, useState } from "react";
import { auth } from "./handles";

/**
 * Calls back with the signed-in user, or null, now and at every change. Returns a function that
 * unsubscribes.
 */
export const subscribeAuthState = (listener: (user: User | null) => void): (() => void) =>
  onAuthStateChanged(auth, listener);

/**
 * Maximum waiting time. The platform confirms a returning user over the network, which may be
 * slow.
 */
const PATIENCE_MS = 200;

let isKnown = false;

/**
 * Waits briefly until the signed-in user is known. A change of user while React hydrates a page
 * in steps would make it start again and render everything at once.
 */
export const waitForSession = (): Promise<unknown> =>
  Promise.race([
    auth.authStateReady().then(() => {
      isKnown = true;
    }),
    new Promise((resolve) => setTimeout(resolve, PATIENCE_MS)),
  ]);

/** The signed-in user; `loading` until the platform has determined it. */
export function useAuthUser(): { user: User | null; loading: boolean } {
  const [state, setState] = useState(() => ({
    user: auth.currentUser,
    loading: !auth.currentUser && !isKnown,
  }));
  useEffect(
    () =>
      subscribeAuthState((user) => {
        setState((last) => (last.loading || last.user !== user ? { user, loading: false } : last));
      }),
    [],
  );
  return state;
}
