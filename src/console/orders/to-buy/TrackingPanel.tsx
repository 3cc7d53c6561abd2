/*
 * A form for adding a parcel's carrier and number to an order that is on its way. The typed values
 * live in the card's draft, so closing the panel doesn't by itself clear them; saving goes through
 * steps.take.
 */
import type { FormEvent } from "react";
import { readParcelNumber } from "../../../proxy/japan-carriers";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { type JapanParcel, ParcelFields } from "./ParcelFields";
import type { BuySteps } from "./use-buy-steps";

type TrackingPanelProps = {
  steps: BuySteps;
  parcel: JapanParcel;
  onParcel: (parcel: JapanParcel) => void;
};

export function TrackingPanel({ steps, parcel, onParcel }: TrackingPanelProps) {
  const { busy, isSaving, take, close } = steps;
  // Read again on each render. Until the text gives a usable number, the save button stays
  // disabled.
  const number = readParcelNumber(parcel.number);

  function save(event: FormEvent) {
    // Otherwise the browser would submit the form itself and reload the page.
    event.preventDefault();
    // Sends the number as read, not as typed, and sends nothing if there is none.
    if (number) take({ action: "tracking", carrier: parcel.carrier, number });
  }

  return (
    <form onSubmit={save} className={panelClass()}>
      <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
        <ParcelFields value={parcel} onChange={onParcel} />
      </div>
      <FormButtons busy={isSaving("tracking")} disabled={busy || !number} onClose={close}>
        Save tracking
      </FormButtons>
    </form>
  );
}
