/*
 * Requests a password reset for the address typed in the sign-in form and shows the outcome below
 * the button. The button sits outside that form and is tied to it by id; askEmail reads and checks
 * the address there, and send runs the request.
 */
import { useState } from "react";
import { useLang } from "../base/lang";
import { useBusy } from "../lib/hooks";
import type { Result } from "../lib/result";
import { BusyButton } from "../widgets/BusyButton";
import { ResultLine } from "./ResultLine";
import { sendPasswordReset } from "./sign-in";

type ForgottenPasswordProps = {
  /** Returns the email address in the form, or shows there that it is missing. */
  askEmail: (form: HTMLFormElement) => string | null;
  /** The id of the sign-in form. */
  form: string;
};

/** Sends the email to choose a new password. */
export function ForgottenPassword({ askEmail, form }: ForgottenPasswordProps) {
  const { t } = useLang();
  const { busy, run } = useBusy();
  const [sent, setSent] = useState<{ email: string; result: Result } | null>(null);

  function send(email: string) {
    run(async () => {
      // Removes the previous result first, so an old message isn't on show while the next request
      // runs.
      setSent(null);
      // The address is stored with its result, so the message keeps naming the one that was used
      // even if the field is edited afterwards.
      setSent({ email, result: await sendPasswordReset(email) });
    });
  }

  return (
    <>
      <BusyButton
        form={form}
        busy={busy}
        busyText={t("Sending…", "পাঠানো হচ্ছে…")}
        look="inline-flex min-h-11 items-center gap-2 font-semibold underline"
        onClick={({ currentTarget }) => {
          // With no linked form or no valid answer from askEmail this is null, and nothing is
          // sent.
          const email = currentTarget.form && askEmail(currentTarget.form);
          if (email) send(email);
        }}
      >
        {t("Forgot your password?", "পাসওয়ার্ড ভুলে গেছেন?")}
      </BusyButton>
      <ResultLine
        result={sent?.result ?? null}
        success={t(
          `If there is an account for ${sent?.email}, we have sent an email to it. Open its link to choose a new password.`,
          `${sent?.email} দিয়ে অ্যাকাউন্ট থাকলে সেখানে একটি ইমেইল পাঠানো হয়েছে। ইমেইলের লিংক খুলে নতুন পাসওয়ার্ড দিন।`,
        )}
      />
    </>
  );
}
