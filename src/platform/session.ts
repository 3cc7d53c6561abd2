import { onAuthStateChanged, type User } from "firebase/auth";
import { useEffect, useState } from "react";
import { auth } from "./handles";

/** Calls back with the signed-in user, or null, now and at every change; answers the way to stop. */
export const subscribeAuthState = (listener: (user: User | null) => void): (() => void) =>
  onAuthStateChanged(auth, listener);

/** So long may it take: the platform itself confirms whoever was signed in. */
const PATIENCE_MS = 200;

let isKnown = false;

/**
 * Waits a moment until it is known who is signed in. Were that to change while React is drawing a
 * page in small steps, it would begin again and draw all of it in one piece.
 */
export const waitForSession = (): Promise<unknown> =>
  Promise.race([
    auth.authStateReady().then(() => {
      isKnown = true;
    }),
    new Promise((resolve) => setTimeout(resolve, PATIENCE_MS)),
  ]);

/** The signed-in user; `loading` until the platform knows whether there is one. */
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
