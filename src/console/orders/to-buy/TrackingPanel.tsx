import type { FormEvent } from "react";
import { readParcelNumber } from "../../../japan/carriers";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { QueueActionPanel } from "../../../staff/kit/QueueActionPanel";
import { BusyButton } from "../../../widgets/BusyButton";
import { type JapanParcel, ParcelFields } from "./ParcelFields";
import type { BuySteps } from "./use-buy-steps";

type TrackingPanelProps = {
  steps: BuySteps;
  parcel: JapanParcel;
  onParcel: (parcel: JapanParcel) => void;
};

export function TrackingPanel({ steps, parcel, onParcel }: TrackingPanelProps) {
  const { busy, isSaving, take, close } = steps;
  const number = readParcelNumber(parcel.number);

  function save(event: FormEvent) {
    event.preventDefault();
    if (number) take({ action: "tracking", carrier: parcel.carrier, number });
  }

  return (
    <form onSubmit={save}>
      <QueueActionPanel>
        <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
          <ParcelFields value={parcel} onChange={onParcel} />
        </div>
        <div className="flex flex-wrap gap-2">
          <BusyButton
            type="submit"
            busy={isSaving("tracking")}
            disabled={busy || !number}
            look={BUTTON_PRIMARY_CLASS}
          >
            Save tracking
          </BusyButton>
          <button type="button" onClick={close} className={BUTTON_SECONDARY_CLASS}>
            Cancel
          </button>
        </div>
      </QueueActionPanel>
    </form>
  );
}
