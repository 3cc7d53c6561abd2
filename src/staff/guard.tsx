/*
 * Decides who may see the staff console. Each change of the signed-in user runs entranceFor, which
 * checks the address first, then team access, then the age of the sign-in. AdminGuard keeps the
 * answer together with the user it was made for, and shows the console, a loading screen, a new
 * sign-in prompt or a redirect.
 */
import { signOut, type User } from "firebase/auth";
import { type ReactNode, useEffect, useState } from "react";
import { Navigate, useLocation } from "react-router";
import { hasConfirmedAddress } from "../account/confirmed-address";
import type { EntryState } from "../base/history-state";
import { consolePaths } from "../base/paths";
import { retryDelay, waitForConnection } from "../lib/connection";
import { wasUnanswered } from "../lib/result";
import { auth } from "../platform/handles";
import { subscribeAuthState } from "../platform/session";
import { ConsoleLoading } from "./kit/LoadingRing";
import { AdminReauthScreen } from "./reauth";
import { isRecentSignIn } from "./rules";
import { staffAccessOf } from "./staff-access";

type Entrance = "loading" | "denied" | "confirm" | "admin";

/** In ms; 0 if unknown. */
async function signInTime(user: User): Promise<number> {
  try {
    return Date.parse((await user.getIdTokenResult()).authTime);
  } catch {
    return 0;
  }
}

/**
 * Tries again while the server doesn't answer: a short loss of connection must not lock a member
 * out.
 */
async function isOnTeam(user: User): Promise<boolean> {
  try {
    return (await staffAccessOf(user)) !== "none";
  } catch (error) {
    // An error that the server did answer with counts as a refusal; only unanswered requests are
    // repeated, with no limit on attempts.
    if (!wasUnanswered(error)) return false;
    if (!(await waitForConnection())) await retryDelay();
    return isOnTeam(user);
  }
}

async function entranceFor(user: User | null): Promise<Entrance> {
  if (!user) return "denied";
  // If the lookup itself fails, the account's own emailVerified flag decides.
  if (!(await hasConfirmedAddress(user).catch(() => user.emailVerified))) return "denied";
  const signedInAt = await signInTime(user);
  if (!(await isOnTeam(user))) return "denied";
  return isRecentSignIn(signedInAt, Date.now()) ? "admin" : "confirm";
}

/**
 * Guards the console: lets in owners and active members who signed in within the last 12 hours.
 */
export function AdminGuard({ children }: { children: ReactNode }) {
  const { pathname, search } = useLocation();
  const [exit, setExit] = useState<string>(consolePaths.accessDenied);
  const [{ entrance, user }, setChecked] = useState<{ entrance: Entrance; user: User | null }>({
    entrance: "loading",
    user: null,
  });

  useEffect(() => {
    // Holds the newest check, compared by identity. Clearing it on unmount makes a check that is
    // still running drop its result.
    let latest: object | undefined;
    const stop = subscribeAuthState(async (user) => {
      const check = {};
      latest = check;
      const entrance = await entranceFor(user);
      // Ignore a late answer about an earlier sign-in.
      if (latest === check) setChecked({ entrance, user });
    });
    return () => {
      latest = undefined;
      stop();
    };
  }, []);

  if (entrance === "admin") return children;
  if (entrance === "loading") return <ConsoleLoading />;
  if (entrance === "confirm" && user) {
    return (
      <AdminReauthScreen
        user={user}
        onDone={() => setChecked((now) => (now.user === user ? { entrance: "admin", user } : now))}
        onSignOut={() => {
          // Set before signing out: the user then becomes null, the entrance turns to "denied",
          // and the redirect below must lead to the sign-in page instead of the access-denied
          // page.
          setExit(`/signin?redirect=${encodeURIComponent(pathname + search)}`);
          return signOut(auth);
        }}
      />
    );
  }
  const state: EntryState = { returnTarget: { to: pathname + search } };
  return <Navigate to={exit} replace state={state} />;
}
