/*
 * Reads the state of the stored keys once on mount and hands each card its part of it. Making a
 * key and saving the courier's login have separate busy flags, and each one disables the other's
 * card. Both actions end by reading the status again, so the cards show what the server holds.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useBusy } from "../../../lib/hooks";
import type { Result } from "../../../lib/result";
import type { SecretsStatus } from "../../../staff/operations";
import { readSecretsStatus, rotatePaymentSmsKey } from "../../../staff/stored-settings";
import { FormError } from "../../../widgets/FormError";
import { PathaoCard } from "./PathaoCard";
import { ServicesCard } from "./ServicesCard";
import { SmsForwarderCard } from "./SmsForwarderCard";

const LOST =
  "A new key was made, but its link got lost on the way here. The old key has stopped: make another one.";

/**
 * Null stands for no status yet, a failed read and no key alike, so two results can be compared
 * directly.
 */
const keyOf = (status: Result<SecretsStatus> | null) =>
  status?.ok ? status.data.paymentSms.last4 : null;

/** Keys for outside services, which are stored on the server. */
export function KeysTab() {
  const [status, setStatus] = useState<Result<SecretsStatus> | null>(null);
  const [address, setAddress] = useState("");
  const [isLost, setLost] = useState(false);
  const making = useBusy();
  const saving = useBusy();

  const read = async () => setStatus(await readSecretsStatus());
  const start = useEffectEvent(read);
  useEffect(() => {
    start();
  }, []);

  const makeKey = () =>
    making.run(async () => {
      setLost(false);
      const made = await rotatePaymentSmsKey();
      // Set it first: the key can't be read again, even if the next request fails.
      if (made.ok) setAddress(made.data.webhookUrl);
      const latest = await readSecretsStatus();
      // A failed answer doesn't prove that nothing happened. If the last four characters were
      // "1a2b" before and are "9f3c" now, the key was replaced and only its link is lost.
      const isMade = latest.ok && keyOf(latest) !== keyOf(status);
      setLost(!made.ok && isMade);
      // The rotation's own error is shown only if no new key turned up; otherwise the latest read
      // counts, even a failed one.
      setStatus(made.ok || isMade ? latest : made);
    });

  if (!status) return <p role="status">Checking keys…</p>;
  return (
    <>
      {!status.ok && <FormError text={status.reason} />}
      {status.ok && isLost && <FormError text={LOST} />}
      {(status.ok || address) && (
        <SmsForwarderCard
          status={status.ok ? status.data.paymentSms : null}
          address={address}
          busy={making.busy}
          disabled={saving.busy}
          onMakeKey={makeKey}
        />
      )}
      {status.ok && <ServicesCard services={status.data.services} />}
      {status.ok && (
        <PathaoCard status={status.data.pathao} {...saving} disabled={making.busy} onSaved={read} />
      )}
    </>
  );
}
