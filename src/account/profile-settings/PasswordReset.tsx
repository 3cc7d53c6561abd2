import { useState } from "react";
import { useBusy } from "../../lib/hooks";
import type { Result } from "../../lib/result";
import { BusyButton } from "../../widgets/BusyButton";
import { sendPasswordReset } from "../sign-in";
import { ResultLine } from "./ResultLine";

/** Sends a letter with which people choose a new password. */
export function PasswordReset({ email }: { email: string | null }) {
  const [result, setResult] = useState<Result | null>(null);
  const { busy, run } = useBusy();
  const send = () =>
    run(async () => {
      setResult(null);
      setResult(await sendPasswordReset(email ?? ""));
    });
  return (
    <div>
      <BusyButton busy={busy} busyText="Sending…" disabled={!email} color="plain" onClick={send}>
        Send Password Reset Email
      </BusyButton>
      <ResultLine result={result} success={`Password reset email sent to ${email}.`} />
    </div>
  );
}
