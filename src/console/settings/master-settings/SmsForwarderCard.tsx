/*
 * Shows whether the key for the payment SMS forwarder is set, and lets the user make a new one.
 * That takes two clicks: the first brings up a question, the second calls onMakeKey. The parent
 * makes the key and passes the new address in, which then takes the place of the button. So this
 * card offers no further key while an address is shown.
 */
import { useState } from "react";
import { DAY_MS } from "../../../lib/time";
import { formatDateTime } from "../../../lib/time-text";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { Pill } from "../../../staff/kit/Pill";
import { AMBER, GREEN } from "../../../staff/kit/pill-colors";
import type { SecretsStatus } from "../../../staff/operations";
import { BusyButton } from "../../../widgets/BusyButton";
import { Notice } from "../../../widgets/Notice";
import { SettingsCard } from "./SettingsCard";

type MakeKeyProps = {
  isSet: boolean;
  busy: boolean;
  /** True while another action runs. */
  disabled: boolean;
  onMakeKey: () => void;
};

/**
 * `isSet` is left out because the card works it out from `status`.
 */
type SmsForwarderCardProps = Omit<MakeKeyProps, "isSet"> & {
  /** Null if it couldn't be read. */
  status: SecretsStatus["paymentSms"] | null;
  /** Address with the new key; empty unless a key was just created. */
  address: string;
};

/**
 * A null status leaves out the status line, but a key can still be made.
 */
export const SmsForwarderCard = ({ status, address, ...making }: SmsForwarderCardProps) => (
  <SettingsCard
    title="bKash / Nagad SMS forwarder"
    text="An SMS-forwarding app on the Zemora payment phone sends each payment SMS here, and orders with a matching TrxID and amount are confirmed automatically."
  >
    {status && <KeyStatus {...status} />}
    {address ? (
      <NewAddress address={address} />
    ) : (
      <MakeKey isSet={status?.set === true} {...making} />
    )}
  </SettingsCard>
);

/**
 * Shows no more of the key than its ending. The time is added only if it is above 0, since 0 would
 * be shown as a date in 1970.
 */
const KeyStatus = ({ set, last4, updatedAtMs }: SecretsStatus["paymentSms"]) => (
  <p className="mb-3">
    Status:{" "}
    {set ? (
      <>
        <Pill label="Key set" {...GREEN} /> ends {last4}
        {updatedAtMs > 0 && ` · ${formatDateTime(updatedAtMs)}`}
      </>
    ) : (
      <Pill label="Not set up" {...AMBER} />
    )}
  </p>
);

/**
 * The `select-all` class makes one click select the whole address, so it can also be copied by
 * hand.
 */
function NewAddress({ address }: { address: string }) {
  return (
    <Notice tone="warning" role="status">
      <p>Put this full link in the SMS forwarder app (POST). It is shown only now.</p>
      <p className="my-3 select-all wrap-anywhere font-mono text-xs">{address}</p>
      <CopyButton text={address} ms={DAY_MS}>
        Copy link
      </CopyButton>
    </Notice>
  );
}

/**
 * Whether the question is open is kept here. Once an address takes this component's place that
 * state is gone, so the next key starts with the first button again.
 */
function MakeKey({ isSet, busy, disabled, onMakeKey }: MakeKeyProps) {
  const [isAsked, setIsAsked] = useState(false);
  if (!isAsked) {
    return (
      <BusyButton
        busy={busy}
        disabled={disabled}
        look={BUTTON_SECONDARY_CLASS}
        onClick={() => setIsAsked(true)}
      >
        {isSet ? "Make a new key" : "Make a key"}
      </BusyButton>
    );
  }
  return (
    <div className="flex flex-wrap items-center gap-2">
      <p role="status" className="font-semibold text-console-heading">
        {isSet ? "The old key stops working at once. Continue?" : "Make the key?"}
      </p>
      <BusyButton
        busy={busy}
        disabled={disabled}
        look={BUTTON_PRIMARY_CLASS}
        onClick={() => {
          // Closes the question before the key is made. The first button is then back and shows
          // `busy`, and another key needs both clicks again.
          setIsAsked(false);
          onMakeKey();
        }}
      >
        Yes, make a new key
      </BusyButton>
      <Button onClick={() => setIsAsked(false)}>Cancel</Button>
    </div>
  );
}
