/*
 * Signs a visitor in by email and password or through Google, and starts a password reset from the
 * same email field. useSignInForm holds the errors and the busy state for all of this: submit
 * checks and signs in, check validates the email alone for the reset, and enter serves the Google
 * button. AuthPageShell around it handles visitors who were already signed in. The fields are
 * uncontrolled, so their values are read from the form when needed.
 */
import type { FormEvent } from "react";
import { useSearchParams } from "react-router";
import { useLang } from "../base/lang";
import { accountPaths } from "../base/paths";
import { BusyButton } from "../widgets/BusyButton";
import { buttonClass } from "../widgets/button-class";
import { Checkbox } from "../widgets/Checkbox";
import { FormError } from "../widgets/FormError";
import { Notice } from "../widgets/Notice";
import { PasswordField } from "../widgets/PasswordField";
import { TextField } from "../widgets/TextField";
import { AuthPageShell } from "./AuthPageShell";
import { ForgottenPassword } from "./ForgottenPassword";
import { GoogleSignIn } from "./GoogleSignIn";
import { SignInSwitchLink } from "./SignInSwitchLink";
import { signInWithEmail } from "./sign-in";
import { useReturnAfterSignIn } from "./use-return-after-sign-in";
import { formTexts, useSignInForm } from "./use-sign-in-form";

/**
 * Gives false when something other than spaces was typed. Signing in and resetting the password
 * share it, so both complain about a missing email in the same words.
 */
const missingEmail = (typed: string) =>
  !typed.trim() && { en: "Enter your email address.", bn: "আপনার ইমেইল লিখুন।" };

export function SignInPage() {
  const [query] = useSearchParams();
  const { t } = useLang();
  // The shell calls this hook too and shows the promise itself. Here it serves to leave out the
  // general notice when there is a more specific one.
  const { hasWayBack, promise } = useReturnAfterSignIn();
  const { errors, formError, busy, check, submit, enter } = useSignInForm<
    "identifier" | "password"
  >();

  // Passes the check results along with a function, so the request isn't started before submit has
  // seen them. The password is tested without trim: one made of spaces counts as entered.
  function onSubmit(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    const { identifier = "", password = "" } = formTexts(event.currentTarget);
    submit(
      event.currentTarget,
      {
        identifier: missingEmail(identifier),
        password: !password && { en: "Enter your password.", bn: "আপনার পাসওয়ার্ড লিখুন।" },
      },
      () => signInWithEmail(identifier, password),
      {
        en: "Sign in is temporarily unavailable. Please try again.",
        bn: "এখন সাইন ইন করা যাচ্ছে না। একটু পরে আবার চেষ্টা করুন।",
      },
    );
  }

  // Used by the reset button, which needs an email but no password. It therefore checks that one
  // field and doesn't go through submit.
  function askEmail(form: HTMLFormElement): string | null {
    const { identifier = "" } = formTexts(form);
    // A typed " mina " comes back as "mina". Spaces alone fail the check and give null, which
    // ForgottenPassword takes as a sign to send nothing.
    return check(form, { identifier: missingEmail(identifier) }) ? identifier.trim() : null;
  }

  // The general notice also appears for a returnTo in the address that yields no way back, as long
  // as it isn't blank. The form's id must equal the one given to ForgottenPassword, or its button
  // finds no form to read.
  return (
    <AuthPageShell
      title="Sign In — Zemora"
      description="Sign in to your Zemora account."
      heading={t("Sign in to your Zemora account", "আপনার Zemora অ্যাকাউন্টে সাইন ইন করুন")}
      lead={t(
        "Access your Zemora account information and available customer tools.",
        "আপনার অর্ডার, কোটেশন ও Zem Wallet সব এখানেই।",
      )}
    >
      {!promise && (hasWayBack || query.get("returnTo")?.trim()) && (
        <Notice tone="info" className="mt-4">
          {t(
            "You'll be returned to the page you came from after signing in.",
            "সাইন ইন করলে আগের পেজেই ফিরে যাবেন।",
          )}
        </Notice>
      )}
      <form id="sign-in" noValidate onSubmit={onSubmit} className="mt-8 space-y-5">
        <TextField
          label={t("Email address", "ইমেইল")}
          name="identifier"
          inputMode="email"
          autoComplete="username"
          autoCapitalize="none"
          spellCheck={false}
          error={errors.identifier}
        />
        <PasswordField
          label={t("Password", "পাসওয়ার্ড")}
          name="password"
          autoComplete="current-password"
          error={errors.password}
        />
        <Checkbox
          name="remember"
          hint={t(
            "You stay signed in on this device, also without the tick.",
            "টিক না দিলেও এই ডিভাইসে সাইন ইন থাকবেন।",
          )}
        >
          {t("Keep me signed in on this device", "এই ডিভাইসে সাইন ইন রাখুন")}
        </Checkbox>
        <BusyButton
          type="submit"
          busy={busy}
          busyText={t("Signing in…", "সাইন ইন হচ্ছে…")}
          className="h-12 w-full"
        >
          {t("Sign In", "সাইন ইন করুন")}
        </BusyButton>
        <FormError text={formError} />
      </form>
      <SignInSwitchLink
        page={accountPaths.register}
        className={`mt-3 h-12 w-full ${buttonClass("plain")}`}
      >
        {t("Create an Account", "নতুন অ্যাকাউন্ট খুলুন")}
      </SignInSwitchLink>
      <div className="mt-2 text-center text-sm">
        <ForgottenPassword form="sign-in" askEmail={askEmail} />
      </div>
      <GoogleSignIn enter={enter} />
    </AuthPageShell>
  );
}
