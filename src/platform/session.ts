import { onAuthStateChanged, type User } from "firebase/auth";
import { useEffect, useState } from "react";
import { auth } from "./handles";

/** Calls back with the signed-in user, or null, now and at every change; answers the way to stop. */
export const subscribeAuthState = (listener: (user: User | null) => void): (() => void) =>
  onAuthStateChanged(auth, listener);

/** The signed-in user; `loading` until the platform knows whether there is one. */
export function useAuthUser(): { user: User | null; loading: boolean } {
  const [state, setState] = useState({ user: auth.currentUser, loading: !auth.currentUser });
  useEffect(() => subscribeAuthState((user) => setState({ user, loading: false })), []);
  return state;
}
