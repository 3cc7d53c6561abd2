import { useEffect, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { asRecord } from "../lib/records";
import { mainSitePath, normalizeRoutePath } from "./app-links";
import { searchOf } from "./current-search";
import { entryKey, onReturnToEntry } from "./entry-key";
import { signInPath } from "./paths";

/**
 * What a page keeps in its entry of the browser history. No link can set it, so it may name any page to
 * return to and an action to finish there.
 */
export type EntryState = {
  /** What `useHistoryState` keeps, by name. */
  kept?: Record<string, unknown>;
  /** The entry in which the page's forms were filled in, by `entryKey`; unless given, this one. */
  typedAt?: string;
  /** How far the page was scrolled when its reader went to sign in. */
  top?: number;
  /** The button that was pressed before signing in. The page finishes its action now. */
  pendingAction?: PendingAction;
  /** On the sign-in pages: where one goes on afterwards. */
  wayBack?: WayBack;
};

export type WayBack = { to: string; state?: EntryState };

export type PendingAction =
  | { action: "add to cart"; productId: string; quantity: number; variantId?: string | undefined }
  | { action: "save"; productId: string }
  /** Of the item from Japan that the page shows. */
  | { action: "watch price" }
  /** Into the account, as a chat's link shows it. */
  | { action: "keep order" };

/** The present entry, as the router keeps it. */
const entryState = (): EntryState => asRecord(asRecord(history.state).usr);

const changeEntry = (change: EntryState): void =>
  history.replaceState({ ...history.state, usr: { ...entryState(), ...change } }, "");

/**
 * State that survives going back, a reload and signing in. `read` makes it from the kept value, which is
 * undefined at first.
 */
export function useHistoryState<T>(
  name: string,
  read: (kept: unknown) => T,
): [value: T, set: (next: T) => void] {
  const { state, key } = useLocation();
  const [value, setValue] = useState(() => read(asRecord(asRecord(state).kept)[name]));
  useEffect(() => {
    const keep = () => changeEntry({ kept: { ...entryState().kept, [name]: value } });
    // A section's link opens an entry of its own.
    keep();
    return onReturnToEntry(key, keep);
  }, [key, name, value]);
  return [value, setValue];
}

/** The action to finish after signing in. It is returned once. */
export function usePendingAction(): PendingAction | null {
  const { state } = useLocation();
  const pendingAction = (asRecord(state) as EntryState).pendingAction ?? null;
  useEffect(() => {
    if (pendingAction) changeEntry({ pendingAction: undefined });
  }, [pendingAction]);
  return pendingAction;
}

type SignInRequest = {
  /** Where one goes on afterwards, unless here. */
  to?: string | undefined;
  pendingAction?: PendingAction;
  /** The sign-in page's address, where it isn't the usual one. */
  at?: string;
};

/**
 * "Sign in, then go on with this": at `to`, else on the page that has turned its visitor away to this
 * one, else back on this page as it is now.
 */
export function useSignIn(): (request?: SignInRequest) => void {
  const navigate = useNavigate();
  const location = useLocation();
  const { key, pathname } = location;

  return (request = {}) => {
    const { wayBack, typedAt = entryKey(key) } = entryState();
    const here = mainSitePath(pathname + searchOf(location));
    const { to = wayBack?.to ?? here, pendingAction, at = signInPath(to) } = request;
    const isHere = normalizeRoutePath(to) === normalizeRoutePath(pathname);
    const hasSection = to.includes("#");
    const state: EntryState = {
      ...(isHere && { ...entryState(), typedAt }),
      ...(isHere && !hasSection && { top: Math.round(window.scrollY) }),
      ...(pendingAction && { pendingAction }),
    };
    navigate(at, {
      state: { wayBack: { to, state } } satisfies EntryState,
      // Whoever has signed in doesn't go back to a refusal.
      replace: wayBack !== undefined,
    });
  };
}
