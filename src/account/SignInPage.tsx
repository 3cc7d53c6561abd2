import type { FormEvent } from "react";
import { useSearchParams } from "react-router";
import { accountPaths } from "../base/paths";
import { BusyButton } from "../widgets/BusyButton";
import { CheckboxField } from "../widgets/CheckboxField";
import { FormError } from "../widgets/FormError";
import { Notice } from "../widgets/Notice";
import { PasswordField } from "../widgets/PasswordField";
import { TextField } from "../widgets/TextField";
import { AuthPageShell } from "./AuthPageShell";
import { GoogleSignIn } from "./GoogleSignIn";
import { OtherWayIn } from "./OtherWayIn";
import { signInWithEmail } from "./sign-in";
import { useGoOn } from "./use-go-on";
import { formTexts, useSignInForm } from "./useSignInForm";

export function SignInPage() {
  const [query] = useSearchParams();
  const { hasWayBack } = useGoOn();
  const { errors, formError, busy, submit, enter } = useSignInForm<"identifier" | "password">();

  function onSubmit(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    const { identifier = "", password = "" } = formTexts(event.currentTarget);
    submit(
      event.currentTarget,
      {
        identifier: !identifier.trim() && {
          en: "Enter your email address.",
          bn: "আপনার ইমেইল লিখুন।",
        },
        password: !password && { en: "Enter your password.", bn: "আপনার পাসওয়ার্ড লিখুন।" },
      },
      () => signInWithEmail(identifier, password),
      {
        en: "Sign in is temporarily unavailable. Please try again.",
        bn: "এখন সাইন ইন করা যাচ্ছে না। একটু পরে আবার চেষ্টা করুন।",
      },
    );
  }

  return (
    <AuthPageShell
      title="Sign In — Zemora"
      description="Sign in to your Zemora account."
      heading="Sign in to your Zemora account"
      lead="Access your Zemora account information and available customer tools."
    >
      {(hasWayBack || query.get("returnTo")?.trim()) && (
        <Notice tone="info" className="mt-4">
          You'll be returned to the page you came from after signing in.
        </Notice>
      )}
      <form noValidate onSubmit={onSubmit} className="mt-8 space-y-5">
        <TextField
          label="Email address"
          name="identifier"
          inputMode="email"
          autoComplete="username"
          autoCapitalize="none"
          spellCheck={false}
          error={errors.identifier}
        />
        <PasswordField
          label="Password"
          name="password"
          autoComplete="current-password"
          error={errors.password}
        />
        <CheckboxField
          name="remember"
          hint="Firebase keeps you signed in on this device either way; unchecking this does not sign you out sooner."
        >
          Keep me signed in on this device
        </CheckboxField>
        <BusyButton type="submit" busy={busy} busyText="Signing in…" className="h-12 w-full">
          Sign In
        </BusyButton>
        <FormError text={formError} />
      </form>
      <GoogleSignIn enter={enter} />
      <div className="mt-6 flex flex-wrap items-center justify-between gap-x-6 text-sm">
        <OtherWayIn page={accountPaths.register}>Create an Account</OtherWayIn>
        <button
          type="button"
          disabled
          aria-describedby="no-password-reset"
          className="min-h-11 cursor-not-allowed text-muted"
        >
          Forgot your password?
        </button>
        <p id="no-password-reset" className="w-full text-muted">
          Password reset is not available in this preview
        </p>
      </div>
    </AuthPageShell>
  );
}
