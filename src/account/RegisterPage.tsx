/*
 * Creates an account from a name, an email address, an optional phone number and a password, or
 * through Google. Name, email and phone are kept as a draft under "registration", while the
 * passwords and checkboxes live just in the form's own elements. On submit all values are read
 * from the form, checked by findErrors and passed to submit from useSignInForm together with the
 * registration call. A successful registration clears the draft; the Google button goes through
 * enter from the same hook.
 */
import type { FormEvent } from "react";
import { Link } from "react-router";
import { useLang } from "../base/lang";
import { accountPaths, sitePaths } from "../base/paths";
import { useDraftTexts } from "../base/use-draft-state";
import { latinDigits } from "../lib/numbers";
import { BusyButton } from "../widgets/BusyButton";
import { Checkbox } from "../widgets/Checkbox";
import { FormError } from "../widgets/FormError";
import { PasswordField } from "../widgets/PasswordField";
import { TextField } from "../widgets/TextField";
import { AuthPageShell } from "./AuthPageShell";
import { GoogleSignIn } from "./GoogleSignIn";
import { SignInSwitchLink } from "./SignInSwitchLink";
import { registerWithEmail } from "./sign-in";
import { formTexts, useSignInForm } from "./use-sign-in-form";

/**
 * The hint below the field and the error message spell out this number in both languages, so
 * change them along with it.
 */
const MIN_PASSWORD_LENGTH = 6;

/** The fields that are restored after a reload; passwords aren't. */
const NOBODY = { fullName: "", identifier: "", phone: "" };

/**
 * Gives each checked field a sentence if something is wrong and a falsy value if not. The password
 * "abc" has 3 characters, fewer than 6, so it gets the length message; an empty one is asked for
 * instead. The phone number is optional and has no entry.
 */
function findErrors(texts: ReturnType<typeof formTexts>) {
  // Absent texts count as empty. The agreement has no default, because being absent already means
  // that it wasn't given.
  const { fullName = "", identifier = "", password = "", confirmPassword = "", agreement } = texts;
  return {
    fullName: !fullName.trim() && { en: "Enter your full name.", bn: "আপনার পুরো নাম লিখুন।" },
    identifier: !identifier.trim() && { en: "Enter your email address.", bn: "আপনার ইমেইল লিখুন।" },
    password: !password
      ? { en: "Enter a password.", bn: "একটি পাসওয়ার্ড দিন।" }
      : password.length < MIN_PASSWORD_LENGTH && {
          en: "Use at least 6 characters.",
          bn: "অন্তত ৬ অক্ষর দিন।",
        },
    confirmPassword: !confirmPassword
      ? { en: "Re-enter the same password.", bn: "একই পাসওয়ার্ড আবার লিখুন।" }
      : password !== "" &&
        password !== confirmPassword && {
          en: "The two passwords do not match.",
          bn: "পাসওয়ার্ড দুটি মেলেনি।",
        },
    agreement: !agreement && {
      en: "Please agree to the Terms of Service and Privacy Policy.",
      bn: "এগোতে শর্তাবলি ও প্রাইভেসি পলিসিতে রাজি হয়ে টিক দিন।",
    },
  };
}

export function RegisterPage() {
  const { t } = useLang();
  // The field names come from the result of findErrors, so a check added there is also known to
  // errors here.
  const { errors, formError, busy, submit, enter } =
    useSignInForm<keyof ReturnType<typeof findErrors>>();
  const { typed, type, forget } = useDraftTexts("registration", NOBODY);
  // Connects a field to the draft. The names must be keys of NOBODY, which keeps the password
  // fields from being bound to it by mistake.
  const bind = (name: keyof typeof NOBODY) => ({
    name,
    value: typed[name],
    onChange: (text: string) => type({ [name]: text }),
  });

  function onSubmit(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    // Reads the form rather than typed, since the draft lacks the passwords and the agreement.
    const texts = formTexts(event.currentTarget);
    // These defaults give registerWithEmail a string for each value, even when the form has no
    // text under that name.
    const { fullName = "", identifier = "", phone = "", password = "" } = texts;
    submit(
      event.currentTarget,
      findErrors(texts),
      async () => {
        // Name and phone are trimmed, but the password is passed on exactly as typed, because
        // spaces in it count.
        const result = await registerWithEmail({
          email: identifier,
          password,
          fullName: fullName.trim(),
          phone: latinDigits(phone).trim(),
        });
        // Done after success alone, so a failed attempt leaves the name, email and phone in the
        // draft for the next try.
        if (result.ok) forget();
        // Has to be returned, as submit learns the outcome from it.
        return result;
      },
      {
        en: "Registration is temporarily unavailable. Please try again.",
        bn: "এখন অ্যাকাউন্ট খোলা যাচ্ছে না। একটু পরে আবার চেষ্টা করুন।",
      },
    );
  }

  return (
    <AuthPageShell
      title="Create an Account — Zemora"
      description="Create your Zemora account."
      heading={t("Create your Zemora account", "আপনার Zemora অ্যাকাউন্ট খুলুন")}
      lead={t(
        "Set up an account to access Zemora customer tools.",
        "অ্যাকাউন্ট থাকলে অর্ডার করা ও পার্সেল ট্র্যাক করা সহজ।",
      )}
    >
      <form noValidate onSubmit={onSubmit} className="mt-8 space-y-5">
        <TextField
          label={t("Full name", "পুরো নাম")}
          {...bind("fullName")}
          autoComplete="name"
          error={errors.fullName}
        />
        <TextField
          label={t("Email address", "ইমেইল")}
          {...bind("identifier")}
          type="email"
          autoComplete="username"
          error={errors.identifier}
        />
        <TextField
          label={t("Phone number", "ফোন নম্বর")}
          optional
          {...bind("phone")}
          type="tel"
          autoComplete="tel"
        />
        <PasswordField
          label={t("Password", "পাসওয়ার্ড")}
          name="password"
          autoComplete="new-password"
          hint={t("Use at least 6 characters.", "অন্তত ৬ অক্ষর দিন।")}
          error={errors.password}
        />
        <PasswordField
          label={t("Confirm password", "পাসওয়ার্ডটি আবার লিখুন")}
          subject="confirmed password"
          name="confirmPassword"
          autoComplete="new-password"
          error={errors.confirmPassword}
        />
        <div>
          <Checkbox name="agreement" error={errors.agreement}>
            {t("I agree to the Zemora", "আমি Zemora-র")}{" "}
            <TermsLink to={sitePaths.termsInEnglish}>{t("Terms of Service", "শর্তাবলি")}</TermsLink>{" "}
            {t("and", "ও")}{" "}
            <TermsLink to={sitePaths.privacyInEnglish}>
              {t("Privacy Policy", "প্রাইভেসি পলিসি")}
            </TermsLink>
            {t(".", " মেনে নিচ্ছি।")}
          </Checkbox>
          <Checkbox name="updates">
            {t(
              "Send me occasional Zemora updates (optional).",
              "মাঝে মাঝে Zemora-র খবর পাঠান (ঐচ্ছিক)।",
            )}
          </Checkbox>
        </div>
        <BusyButton
          type="submit"
          busy={busy}
          busyText={t("Creating account…", "অ্যাকাউন্ট খোলা হচ্ছে…")}
          className="h-12 w-full"
        >
          {t("Create Account", "অ্যাকাউন্ট খুলুন")}
        </BusyButton>
        <FormError text={formError} />
      </form>
      <GoogleSignIn enter={enter} />
      <p className="mt-6 flex min-h-11 items-center gap-1.5 text-sm">
        <span className="text-muted">{t("Already have an account?", "অ্যাকাউন্ট আছে?")}</span>
        <SignInSwitchLink page={accountPaths.signIn}>{t("Sign In", "সাইন ইন করুন")}</SignInSwitchLink>
      </p>
    </AuthPageShell>
  );
}

/**
 * Opens in a new tab so that the half-filled form stays in place. Following the link in the same
 * tab would lose the passwords, which no draft restores.
 */
function TermsLink({ to, children }: { to: string; children: string }) {
  return (
    <Link to={to} target="_blank" className="font-semibold underline">
      {children}
    </Link>
  );
}
