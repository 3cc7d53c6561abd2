import { useEffect, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { asRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { isSellerHost, mainSitePath, normalizeRoutePath } from "./app-links";
import { searchOf } from "./current-search";
import { onReturnToEntry } from "./entry-key";
import { signInPath } from "./paths";

/**
 * The state that a page stores in its history entry. Links can't set it, so it may safely name a
 * page to return to and an action to finish there.
 */
export type EntryState = {
  /** The values of `useHistoryState`, by name. */
  kept?: Record<string, unknown>;
  /** True when the reader has returned here after signing in. */
  isAfterSignIn?: true;
  /** The scroll position when the reader left to sign in. */
  top?: number;
  /** The action that was started before signing in. The page now finishes it. */
  pendingAction?: PendingAction;
  /** On the sign-in pages: where to go after signing in. */
  returnTarget?: ReturnTarget;
  /** Keeps the reader in the seller centre on pages that buyers use too. */
  isInSellerCenter?: true;
};

/** The state of links from the seller centre to pages that buyers use too. */
export const IN_SELLER_CENTER: EntryState = { isInSellerCenter: true };

/** Returns that state if this page is shown in the seller centre, for its own links; else null. */
export function useSellerCenterState(): EntryState | null {
  const { state } = useLocation();
  const { isInSellerCenter } = asRecord(state) as EntryState;
  return isInSellerCenter || isSellerHost() ? IN_SELLER_CENTER : null;
}

export type ReturnTarget = {
  to: string;
  state?: EntryState;
  /** What the reader gets there, such as the item that will be in the cart. */
  promise?: Sentence | undefined;
};

export type PendingAction =
  | { action: "add to cart"; productId: string; quantity: number; variantId?: string | undefined }
  | { action: "save"; productId: string }
  /** Applies to the item from Japan on this page. */
  | { action: "watch price" }
  /** Adds the order that a chat link shows to the account. */
  | { action: "keep order" };

/** The current history entry's state, which the router keeps under "usr". */
const entryState = (): EntryState => asRecord(asRecord(history.state).usr);

const changeEntry = (change: EntryState): void =>
  history.replaceState({ ...history.state, usr: { ...entryState(), ...change } }, "");

/**
 * State that survives going back, a reload and signing in. `read` validates the stored value,
 * which is undefined at first.
 */
export function useHistoryState<T>(
  name: string,
  read: (kept: unknown) => T,
): [value: T, set: (next: T) => void] {
  const { state, key } = useLocation();
  const [value, setValue] = useState(() => read(asRecord(asRecord(state).kept)[name]));
  useEffect(() => {
    const keep = () => changeEntry({ kept: { ...entryState().kept, [name]: value } });
    // Links to a section of the page create a new history entry, which needs the value too.
    keep();
    return onReturnToEntry(key, keep);
  }, [key, name, value]);
  return [value, setValue];
}

/** Returns the action to finish after signing in, once. */
export function usePendingAction(): PendingAction | null {
  const { state } = useLocation();
  const pendingAction = (asRecord(state) as EntryState).pendingAction ?? null;
  useEffect(() => {
    if (pendingAction) changeEntry({ pendingAction: undefined });
  }, [pendingAction]);
  return pendingAction;
}

type SignInRequest = {
  /** Where to go after signing in; by default back to this page. */
  to?: string | undefined;
  pendingAction?: PendingAction;
  promise?: Sentence | undefined;
  /** The sign-in page's address, if it isn't the usual one. */
  at?: string;
};

/**
 * Returns a function that opens the sign-in page. Afterwards people go to `to`, else to the page
 * that sent them here, else back to this page in its current state.
 */
export function useSignIn(): (request?: SignInRequest) => void {
  const navigate = useNavigate();
  const location = useLocation();
  const { pathname } = location;

  return (request = {}) => {
    const { returnTarget } = entryState();
    const here = mainSitePath(pathname + searchOf(location));
    const { to = returnTarget?.to ?? here, pendingAction, promise, at = signInPath(to) } = request;
    const isHere = normalizeRoutePath(to) === normalizeRoutePath(pathname);
    const hasSection = to.includes("#");
    const state: EntryState = {
      ...(isHere && { ...entryState(), isAfterSignIn: true }),
      ...(isHere && !hasSection && { top: Math.round(window.scrollY) }),
      ...(pendingAction && { pendingAction }),
    };
    navigate(at, {
      state: { returnTarget: { to, state, promise } } satisfies EntryState,
      // After signing in, Back must not lead to the page that asked for it.
      replace: returnTarget !== undefined,
    });
  };
}
