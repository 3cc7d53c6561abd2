/*
 * Follows the sign-in state and passes each signed-in user to connectExtension, turning the
 * outcome into a state for the page. Two paths lead to a handoff: the auth listener, and the
 * sign-in button when the same user signs in again. The ref they share keeps them from sending
 * twice and lets a late answer be recognised as outdated.
 */
import { signOut, type User } from "firebase/auth";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { continueWithGoogle } from "../../../account/sign-in";
import { useBusy } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { auth } from "../../../platform/handles";
import { subscribeAuthState } from "../../../platform/session";
import { canReachExtension } from "../../../platform/staff-extension";
import { connectExtension, NOT_STAFF } from "./connect-extension";

type ExtensionHandoffState =
  "loading" | "signed-out" | "connecting" | "done" | "no-extension" | "error";

/** Connects the extension, once for each sign-in. */
export function useExtensionHandoff() {
  const [state, setState] = useState<ExtensionHandoffState>("loading");
  const [message, setMessage] = useState<Sentence>("");
  const [email, setEmail] = useState("");
  const { busy, run } = useBusy();
  /** The connection that is running or has succeeded. */
  const current = useRef<object | null>(null);

  async function handOff(user: User) {
    // Set below before the first await, so a second call during a connection or after a success
    // stops here.
    if (current.current) return;
    if (!canReachExtension()) return setState("no-extension");
    // A fresh object identifies this run. After a sign-out and a new sign-in the ref holds another
    // one, and the old answer is dropped.
    const handoff = {};
    current.current = handoff;
    setState("connecting");
    setEmail(user.email ?? "");
    const result = await connectExtension(user);
    // The user may have signed out meanwhile.
    if (current.current !== handoff) return;
    if (result.ok) return setState("done");
    // Frees the way for another attempt by the same user; after a success the ref stays set.
    current.current = null;
    setMessage(result.reason);
    setState(result.code === NOT_STAFF ? "signed-out" : "error");
  }

  const follow = useEffectEvent((user: User | null) => {
    if (user) return handOff(user);
    current.current = null;
    setState("signed-out");
  });
  useEffect(() => subscribeAuthState((user) => void follow(user)), []);

  const signIn = () =>
    run(async () => {
      setMessage("");
      // Read before Google opens, because the sign-in replaces currentUser.
      const before = auth.currentUser?.uid;
      const result = await continueWithGoogle();
      if (!result.ok) return setMessage(result.reason || "Sign-in failed.");
      const user = auth.currentUser;
      // The platform reports only changes of user, so connect the same user here.
      if (user && user.uid === before) await handOff(user);
    });

  return {
    state,
    message,
    email,
    busy,
    signIn,
    async changeAccount() {
      // Cleared first, so that a connection still running can't report its result. After signOut
      // there is no user, so whoever signs in next counts as a change and reaches the listener.
      current.current = null;
      await signOut(auth);
      await signIn();
    },
    tryAgain() {
      setMessage("");
      setState("signed-out");
    },
  };
}
