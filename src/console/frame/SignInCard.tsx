/*
 * Offers Google sign-in in place of the console frame when there is no user.
 */
import { signInWithGoogle } from "../../account/google-sign-in";
import { useBusy } from "../../lib/hooks";
import { BusyButton } from "../../widgets/BusyButton";
import { AdminLogo } from "./AdminLogo";

/**
 * Shown when the member has signed out in another window. After signing in, the guard checks
 * access again.
 */
export function SignInCard() {
  const { busy, run } = useBusy();
  // Both handlers return nothing, so run gets a promise that resolves even if sign-in fails or is
  // cancelled. Success needs no step here either: the layout swaps this card for the frame once
  // the context has a user.
  const signIn = () =>
    run(() =>
      signInWithGoogle().then(
        () => {},
        () => {},
      ),
    );
  return (
    <main className="flex min-h-dvh items-center justify-center bg-console p-4">
      <div className="grid w-full max-w-sm justify-items-center gap-4 rounded-2xl bg-white p-8 text-center">
        <AdminLogo />
        <h1 className="text-console-heading text-lg">Zemora Admin</h1>
        <p className="text-console-muted text-sm">Sign in with your Zemora admin Google account.</p>
        <BusyButton busy={busy} busyText="Signing in…" onClick={signIn}>
          Sign in with Google
        </BusyButton>
      </div>
    </main>
  );
}
