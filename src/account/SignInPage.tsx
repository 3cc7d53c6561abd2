import type { FormEvent } from "react";
import { useSearchParams } from "react-router";
import { useLang } from "../base/lang";
import { accountPaths } from "../base/paths";
import { BusyButton } from "../widgets/BusyButton";
import { Checkbox } from "../widgets/Checkbox";
import { FormError } from "../widgets/FormError";
import { Notice } from "../widgets/Notice";
import { PasswordField } from "../widgets/PasswordField";
import { TextField } from "../widgets/TextField";
import { AuthPageShell } from "./AuthPageShell";
import { GoogleSignIn } from "./GoogleSignIn";
import { SignInSwitchLink } from "./SignInSwitchLink";
import { signInWithEmail } from "./sign-in";
import { useReturnAfterSignIn } from "./use-return-after-sign-in";
import { formTexts, useSignInForm } from "./useSignInForm";

export function SignInPage() {
  const [query] = useSearchParams();
  const { t } = useLang();
  const { hasWayBack } = useReturnAfterSignIn();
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
      heading={t("Sign in to your Zemora account", "আপনার Zemora অ্যাকাউন্টে সাইন ইন করুন")}
      lead={t(
        "Access your Zemora account information and available customer tools.",
        "আপনার অর্ডার, কোটেশন ও Zem Wallet সব এখানেই।",
      )}
    >
      {(hasWayBack || query.get("returnTo")?.trim()) && (
        <Notice tone="info" className="mt-4">
          {t(
            "You'll be returned to the page you came from after signing in.",
            "সাইন ইন করলে আগের পেজেই ফিরে যাবেন।",
          )}
        </Notice>
      )}
      <form noValidate onSubmit={onSubmit} className="mt-8 space-y-5">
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
      <GoogleSignIn enter={enter} />
      <div className="mt-6 flex flex-wrap items-center justify-between gap-x-6 text-sm">
        <SignInSwitchLink page={accountPaths.register}>
          {t("Create an Account", "নতুন অ্যাকাউন্ট খুলুন")}
        </SignInSwitchLink>
        <button
          type="button"
          disabled
          aria-describedby="no-password-reset"
          className="min-h-11 cursor-not-allowed text-muted"
        >
          {t("Forgot your password?", "পাসওয়ার্ড ভুলে গেছেন?")}
        </button>
        <p id="no-password-reset" className="w-full text-muted">
          {t("Password reset is not available in this preview", "পাসওয়ার্ড বদলানোর সুবিধা এখানে এখনো নেই")}
        </p>
      </div>
    </AuthPageShell>
  );
}
