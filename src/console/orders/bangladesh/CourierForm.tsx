/*
 * A small form for one parcel that has landed: staff choose a courier and, where that courier
 * gives out numbers, type the tracking number. The typed texts are held as a draft, and the values
 * to send are worked out from it again on each render. Submitting passes the row, as a list of
 * one, to the shared move function, which does the writing and reporting.
 */
import { useDraftTexts } from "../../../base/use-draft-state";
import { LAST_MILE_COURIERS, needsTrackingNumber } from "../../../order/couriers";
import { FormButtons } from "../../../staff/kit/FormButtons";
import { panelClass } from "../../../staff/kit/panel-class";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import type { BdDeskRow, BdDeskStep } from "./desk-steps";
import type { DeskMoves } from "./use-desk-moves";

const LEAST_LENGTH = 3;

type CourierFormProps = {
  row: BdDeskRow;
  next: NonNullable<BdDeskStep["next"]>;
  moves: DeskMoves;
  onClose: () => void;
};

/** Hands a parcel that has arrived in Bangladesh to the courier. */
export function CourierForm({ row, next, moves: { busy, moveOn }, onClose }: CourierFormProps) {
  // The row's id is part of the key, so a draft belongs to one parcel.
  const { typed, type } = useDraftTexts(`courier ${row.id}`, {
    courier: LAST_MILE_COURIERS[0] ?? "",
    number: "",
  });
  const { courier } = typed;
  const isTracked = needsTrackingNumber(courier);
  // A courier without numbers sends its own name here, so the length check below then measures
  // that name and not the hidden field.
  const trackingNumber = isTracked ? typed.number.trim() : courier;
  const isReady = trackingNumber.length >= LEAST_LENGTH;
  return (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        // The handler checks for itself and doesn't lean on the disabled button, so a number such
        // as " 12 ", two characters once trimmed, is not sent.
        if (isReady) moveOn([row], next, { carrierName: courier, trackingNumber });
      }}
      className={panelClass()}
    >
      <p className="font-semibold text-console-heading">
        Landed in Bangladesh — who takes it to the customer?
      </p>
      <div className="grid grid-cols-1 gap-3 sm:grid-cols-2">
        <Select
          label="Courier"
          value={courier}
          onChange={(name) => type({ courier: name })}
          options={LAST_MILE_COURIERS.map((name) => [name, name] as const)}
        />
        {isTracked && (
          <TextField
            label="Consignment / tracking no."
            value={typed.number}
            onChange={(number) => type({ number })}
          />
        )}
      </div>
      {courier === "Pathao" && (
        <p className="text-console-muted text-xs">
          Pathao tracking updates by itself every hour once the number is saved.
        </p>
      )}
      <FormButtons busy={busy} disabled={!isReady} onClose={onClose} closeText="Close">
        Save — with courier
      </FormButtons>
    </form>
  );
}
