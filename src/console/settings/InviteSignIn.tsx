/*
 * Signs the invited person in, either with Google or with a password for the invited address, and
 * can register a new account instead. Both ways run through one helper, which shares the busy
 * state and the error text. A success with the right address changes nothing here, because the
 * parent page listens to the auth state and replaces this form itself.
 */
import { type FormEvent, useState } from "react";
import { continueWithGoogle, registerWithEmail, signInWithEmail } from "../../account/sign-in";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import type { Sentence } from "../../lib/sentence";
import { auth } from "../../platform/handles";
import { isSameAddress } from "../../staff/invite-rules";
import type { AdminInvite } from "../../staff/records";
import { BusyButton } from "../../widgets/BusyButton";
import { FormError } from "../../widgets/FormError";
import { TextField } from "../../widgets/TextField";

/**
 * The keys are also the type of the mode state, so adding a mode here makes it a valid value
 * there.
 */
const TEXTS = {
  signin: {
    placeholder: "Password",
    autoComplete: "current-password",
    submit: "Sign In & Accept",
    change: "Don't have a Zemora account for this email? Create one",
  },
  create: {
    placeholder: "Create a password",
    autoComplete: "new-password",
    submit: "Create Account & Accept",
    change: "Already have an account? Sign in instead",
  },
};

/** Sign-in for the invited person. The page then continues by itself. */
export function InviteSignIn({ invite }: { invite: AdminInvite }) {
  // The address comes from the invite and can't be edited, so the password form can neither sign
  // in nor register another one.
  const { email } = invite;
  const [mode, setMode] = useState<keyof typeof TEXTS>("signin");
  const [password, setPassword] = useState("");
  const [error, setError] = useState<Sentence>("");
  const { busy, run } = useBusy();
  const texts = TEXTS[mode];

  // Takes the sign-in as a function, so that it starts inside run and both submit buttons show as
  // busy meanwhile.
  const enter = (signIn: () => Promise<Result>) =>
    run(async () => {
      // Removes the message of an earlier attempt, which would otherwise stay visible during the
      // new one.
      setError("");
      const result = await signIn();
      // Read after the sign-in has finished, so after a success it is the new user's address.
      const address = auth.currentUser?.email;
      if (!result.ok) setError(result.reason || "Sign-in failed.");
      else if (!isSameAddress(address, email)) {
        setError(`This invite is for ${email}, but you're signed in as ${address}.`);
      }
    });

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page, losing its state.
    event.preventDefault();
    // The form doesn't ask for a name or phone number, so registration gets empty strings for
    // both.
    enter(() =>
      mode === "create"
        ? registerWithEmail({ email, password, fullName: "", phone: "" })
        : signInWithEmail(email, password),
    );
  }

  // Switching the mode changes the texts and the action but keeps the typed password and any
  // error. An empty password disables the submit button, while Google stays available.
  return (
    <div className="space-y-4">
      <p>
        You've been invited as <strong>{invite.roleName}</strong>. Sign in with{" "}
        <strong>{email}</strong> to accept.
      </p>
      <FormError text={error} />
      <BusyButton
        busy={busy}
        color="plain"
        className="w-full"
        onClick={() => enter(continueWithGoogle)}
      >
        Continue with Google
      </BusyButton>
      <div className="flex items-center gap-3 text-muted text-sm">
        <hr className="grow border-line" />
        or
        <hr className="grow border-line" />
      </div>
      <form onSubmit={submit} className="space-y-3">
        <TextField
          type="password"
          aria-label={texts.placeholder}
          placeholder={texts.placeholder}
          autoComplete={texts.autoComplete}
          value={password}
          onChange={setPassword}
        />
        <BusyButton type="submit" busy={busy} disabled={!password} className="w-full">
          {texts.submit}
        </BusyButton>
      </form>
      <button
        type="button"
        onClick={() => setMode(mode === "signin" ? "create" : "signin")}
        className="min-h-11 w-full text-muted text-sm underline"
      >
        {texts.change}
      </button>
    </div>
  );
}
