/*
 * Sends a password reset email to the given address on a click and shows the outcome under the
 * button. The busy state covers the time until the answer arrives.
 */
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import { BusyButton } from "../../widgets/BusyButton";
import { ResultLine } from "../ResultLine";
import { sendPasswordReset } from "../sign-in";

/** Sends the email to choose a new password. */
export function PasswordReset({ email }: { email: string | null }) {
  const { t } = useLang();
  const [result, setResult] = useState<Result | null>(null);
  const { busy, run } = useBusy();
  const send = () =>
    run(async () => {
      // Clears the previous outcome, so that an old success message is not taken for the new
      // attempt's.
      setResult(null);
      // The empty string only satisfies the type: without an email the button is disabled.
      setResult(await sendPasswordReset(email ?? ""));
    });
  return (
    <div>
      <BusyButton
        busy={busy}
        busyText={t("Sending…", "পাঠানো হচ্ছে…")}
        disabled={!email}
        color="plain"
        onClick={send}
      >
        {t("Send Password Reset Email", "পাসওয়ার্ড বদলানোর ইমেইল পাঠান")}
      </BusyButton>
      <ResultLine
        result={result}
        success={t(`Password reset email sent to ${email}.`, `${email} ঠিকানায় ইমেইল পাঠানো হয়েছে।`)}
      />
    </div>
  );
}
