/*
 * Asks a signed-in user to prove their identity again, with Google, a password or both, depending
 * on the sign-in methods of the account. Both ways go through `confirm`, which shares one busy
 * state and one error message between them. Success calls `onDone`; a failure keeps the screen
 * open and shows a sentence for its error code. Signing out stays available as the way round for
 * accounts that have neither method.
 */
import { EmailAuthProvider, reauthenticateWithCredential, type User } from "firebase/auth";
import { ShieldCheck } from "lucide-react";
import { type FormEvent, useEffect, useState } from "react";
import { confirmWithGoogle, prepareGoogle } from "../account/google-sign-in";
import { useBusy } from "../lib/hooks";
import { BusyButton } from "../widgets/BusyButton";
import { FormError } from "../widgets/FormError";
import { PasswordField } from "../widgets/PasswordField";

/** The first entry found in the platform's error code applies. */
const ERROR_SENTENCES: [words: string[], sentence: string][] = [
  [["popup-closed", "cancelled-popup"], "The Google window was closed. Try again."],
  [["wrong-password", "invalid-credential"], "That password is not right for this account."],
  [["user-mismatch"], "Choose the same Google account you are signed in with."],
  [["too-many-requests"], "Too many tries. Wait a few minutes, or sign in again below."],
];

/**
 * Codes are matched by a part of their text, so "auth/popup-closed-by-user" is found through
 * "popup-closed". A failure without a code, or with an unknown one, gets the general sentence.
 */
const errorSentence = (error: unknown): string => {
  const code = (error as { code?: string } | null)?.code ?? "";
  const known = ERROR_SENTENCES.find(([words]) => words.some((word) => code.includes(word)));
  return known?.[1] ?? "Could not confirm. Sign out and sign in again below.";
};

type AdminReauthScreenProps = { user: User; onDone: () => void; onSignOut: () => void };

/** Asks the user to sign in once more when the last sign-in is too old. */
export function AdminReauthScreen({ user, onDone, onSignOut }: AdminReauthScreenProps) {
  const [password, setPassword] = useState("");
  const [error, setError] = useState("");
  const { busy, run } = useBusy();

  // An account can have several linked providers. With both Google and a password, both ways are
  // offered and the password button takes the plain color.
  const methods = user.providerData.map(({ providerId }) => providerId);
  const hasGoogle = methods.includes("google.com");
  const hasPassword = methods.includes("password");
  useEffect(() => {
    // Starts when the screen appears, ahead of the click, and nothing waits for its result.
    if (hasGoogle) void prepareGoogle();
  }, [hasGoogle]);

  // Clears the old message before each try. `onDone` runs only after `reauthenticate` has
  // resolved, and `onFailure` only after a rejection, once the message is set.
  const confirm = (reauthenticate: () => Promise<unknown>, onFailure?: () => void) =>
    run(async () => {
      setError("");
      try {
        await reauthenticate();
        onDone();
      } catch (failure) {
        setError(errorSentence(failure));
        onFailure?.();
      }
    });

  function confirmWithPassword(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    const { email } = user;
    // The email of a Firebase user can be null, and a credential needs both values, so nothing is
    // sent without them.
    if (!email || !password) return;
    // The email comes from the signed-in user, not from a field, so only the password of this
    // account can pass. A failed try empties the field for the next one.
    confirm(
      () => reauthenticateWithCredential(user, EmailAuthProvider.credential(email, password)),
      () => setPassword(""),
    );
  }

  return (
    <main className="flex min-h-dvh items-center justify-center bg-console p-4">
      <div className="w-full max-w-[420px] overflow-hidden rounded-2xl bg-white">
        <div aria-hidden="true" className="grid h-1 grid-cols-3">
          <span className="bg-shop" />
          <span className="bg-proxy" />
          <span className="bg-auction" />
        </div>
        <div className="grid gap-4 p-6 md:p-8">
          <span className="flex size-11 items-center justify-center rounded-card bg-console text-white">
            <ShieldCheck size={22} aria-hidden="true" />
          </span>
          <div>
            <h1 className="text-console-heading text-lg">Confirm it’s you</h1>
            <p className="mt-1 text-console-muted text-sm">
              The Command Center needs a recent sign-in. Confirm with your own{" "}
              {hasGoogle ? "Google account" : "password"} — it stays open for 12 hours.
            </p>
          </div>
          {hasGoogle && (
            <BusyButton
              busy={busy}
              busyText="Checking…"
              onClick={() => confirm(() => confirmWithGoogle(user))}
            >
              Continue with Google
            </BusyButton>
          )}
          {hasPassword && (
            <form onSubmit={confirmWithPassword} className="grid gap-3">
              <PasswordField
                label="Your account password"
                autoComplete="current-password"
                value={password}
                onChange={(event) => {
                  setPassword(event.target.value);
                  // Typing removes the message of the last try. Emptying the field from code after
                  // a failure doesn't fire this handler, so the message stays readable until the
                  // user types.
                  setError("");
                }}
              />
              <BusyButton
                type="submit"
                busy={busy}
                busyText="Checking…"
                disabled={!password}
                color={hasGoogle ? "plain" : "action"}
              >
                Confirm with password
              </BusyButton>
            </form>
          )}
          <FormError text={error} />
          <button
            type="button"
            onClick={onSignOut}
            className="min-h-11 font-semibold text-console-text text-sm underline"
          >
            Sign out and sign in again
          </button>
          <p className="text-center text-console-muted text-xs">
            Signed in as {user.email || "admin"}.
          </p>
        </div>
      </div>
    </main>
  );
}
