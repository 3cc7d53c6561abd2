/*
 * Moves a guest's order into an account in two steps: get a signed-in user, then link the order to
 * that user. Google sign-in, registration by email and an existing session differ just in the
 * first step, so each is passed as a function to saveAfter, which does the rest and shows any
 * problem. The parent hears of success through onLinked.
 */
import { type FormEvent, useEffect, useState } from "react";
import { prepareGoogle } from "../../../account/google-sign-in";
import { continueWithGoogle, registerWithEmail } from "../../../account/sign-in";
import { useBusy } from "../../../lib/hooks";
import { type Result, refuse } from "../../../lib/result";
import type { Sentence } from "../../../lib/sentence";
import { auth } from "../../../platform/handles";
import { useAuthUser } from "../../../platform/session";
import { BusyButton } from "../../../widgets/BusyButton";
import { buttonClass } from "../../../widgets/button-class";
import { FormError } from "../../../widgets/FormError";
import { Panel } from "../../../widgets/Panel";
import { PasswordField } from "../../../widgets/PasswordField";
import { SignInLink } from "../../../widgets/SignInLink";
import type { PicksOrder } from "../picks-order";
import { linkGuestOrder } from "./link-guest-order";

/**
 * The message in submit spells this number out, so both must change together.
 */
const MIN_PASSWORD_LENGTH = 6;
const EMAIL_TAKEN = "auth/email-already-in-use";

type SaveDetailsProps = { order: PicksOrder; onLinked: (uid: string) => void };

/** Lets a guest add the order to an account: a new one, or the one that is signed in. */
export function SaveDetails({ order, onLinked }: SaveDetailsProps) {
  const { user } = useAuthUser();
  const { busy, run } = useBusy();
  const [password, setPassword] = useState("");
  const [problem, setProblem] = useState<Sentence>("");
  const [hasAccount, setHasAccount] = useState(false);
  const { name, mobile, email } = order.customer;

  // Runs once, when the panel appears, ahead of a click on the Google button. The void matters: an
  // effect may return a cleanup function or nothing, not a promise.
  useEffect(() => void prepareGoogle(), []);

  // Stops at the first step that fails and shows its reason. If signing in worked but linking
  // didn't, the panel for signed-in users offers to save again, which then repeats just the
  // linking.
  const saveAfter = (enter: () => Promise<Result>) =>
    run(async () => {
      setProblem("");
      const entered = await enter();
      // Set anew on every attempt, so the sign-in link disappears when a later attempt fails for
      // another reason.
      setHasAccount(!entered.ok && entered.code === EMAIL_TAKEN);
      if (!entered.ok) return setProblem(entered.reason);
      // Read from auth and not from the user above, which belongs to the render before signing in
      // and would still be empty here.
      const uid = auth.currentUser?.uid;
      if (!uid) return setProblem("Could not create account.");
      const linked = await linkGuestOrder(order, uid);
      if (linked.ok) onLinked(uid);
      else setProblem(linked.reason);
    });

  // Swaps the message for a taken email but keeps the code, because saveAfter needs it to show the
  // sign-in link. Other results pass through unchanged.
  const register = async (): Promise<Result> => {
    const made = await registerWithEmail({ email, password, fullName: name, phone: mobile });
    return made.ok || made.code !== EMAIL_TAKEN
      ? made
      : refuse(
          "An account already exists with this email — sign in to see your orders.",
          EMAIL_TAKEN,
        );
  };

  function submit(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    if (password.length < MIN_PASSWORD_LENGTH)
      setProblem("Choose a password with at least 6 characters.");
    else saveAfter(register);
  }

  // Someone already signed in has nothing to enter, so the first step is a ready-made success and
  // saveAfter goes straight to linking.
  if (user) {
    return (
      <Panel title="Save your details?">
        <p className="mb-3 text-sm">Keep this order in your account to track it there.</p>
        <BusyButton
          busy={busy}
          onClick={() => saveAfter(async () => ({ ok: true, data: undefined }))}
        >
          Save Order to My Account
        </BusyButton>
        <FormError text={problem} />
      </Panel>
    );
  }
  return (
    <Panel title="Save your details?">
      <p className="mb-4 text-sm">
        Create an account with <b>{email}</b> to track this and future orders.
      </p>
      <BusyButton
        busy={busy}
        busyText="Signing in…"
        color="plain"
        className="w-full"
        onClick={() => saveAfter(continueWithGoogle)}
      >
        Continue with Google (1-tap)
      </BusyButton>
      <p className="my-4 flex items-center gap-3 text-muted text-sm">
        <span className="grow border-line border-t" />
        or
        <span className="grow border-line border-t" />
      </p>
      <form onSubmit={submit} className="grid gap-3">
        <PasswordField
          label="Choose a password"
          autoComplete="new-password"
          value={password}
          onChange={({ target }) => setPassword(target.value)}
        />
        <BusyButton
          type="submit"
          busy={busy}
          busyText="Creating…"
          disabled={password.length < MIN_PASSWORD_LENGTH}
        >
          Create Account & Save Order
        </BusyButton>
        <FormError text={problem} />
        {hasAccount && (
          <SignInLink className={buttonClass("plain")}>Sign in and save this order</SignInLink>
        )}
      </form>
    </Panel>
  );
}
