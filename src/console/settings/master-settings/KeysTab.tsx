import { useEffect, useEffectEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import type { SecretsStatus } from "../../../settings/operations";
import { readSecretsStatus, rotatePaymentSmsKey } from "../../../settings/stored-settings";
import { FormError } from "../../../widgets/FormError";
import { PathaoCard } from "./PathaoCard";
import { SmsForwarderCard } from "./SmsForwarderCard";

/** The keys that the server holds for outside services. */
export function KeysTab() {
  const [status, setStatus] = useState<Result<SecretsStatus> | null>(null);
  const [address, setAddress] = useState("");
  const making = useBusy();
  const saving = useBusy();

  const read = async () => setStatus(await readSecretsStatus());
  const start = useEffectEvent(read);
  useEffect(() => {
    start();
  }, []);

  const makeKey = () =>
    making.run(async () => {
      const made = await rotatePaymentSmsKey();
      if (!made.ok) return setStatus(made);
      // Nobody can be shown it again, so that it stays whatever comes next.
      setAddress(made.data.webhookUrl);
      await read();
    });

  if (!status) return <p role="status">Checking keys…</p>;
  return (
    <>
      {!status.ok && <FormError text={status.reason} />}
      {(status.ok || address) && (
        <SmsForwarderCard
          status={status.ok ? status.data.paymentSms : null}
          address={address}
          busy={making.busy}
          disabled={saving.busy}
          onMakeKey={makeKey}
        />
      )}
      {status.ok && (
        <PathaoCard status={status.data.pathao} {...saving} disabled={making.busy} onSaved={read} />
      )}
    </>
  );
}
