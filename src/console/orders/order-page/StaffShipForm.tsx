/*
 * Collects the shipping details and marks the order shipped in the same action, so the status and
 * the tracking cannot be sent apart. The parent holds the parcel, and this form only shows it and
 * reports edits.
 */
import { TextField } from "../../../widgets/TextField";
import { ActionForm, type ActionFormParts } from "./ActionForm";

/**
 * All three are strings, empty until filled in, so that the fields stay controlled.
 */
export type Parcel = { carrierName: string; trackingNumber: string; trackingUrl: string };

type StaffShipFormProps = ActionFormParts & { parcel: Parcel; onChange: (parcel: Parcel) => void };

/**
 * Only the tracking number is required, and spaces alone do not count. Each field hands over a
 * copy of the parcel with its own part replaced; leaving out the spread would drop the other two.
 */
export const StaffShipForm = ({ actions, onClose, parcel, onChange }: StaffShipFormProps) => (
  <ActionForm
    title="Shipping details (the customer sees them)"
    name="shipped"
    actions={actions}
    isReady={parcel.trackingNumber.trim() !== ""}
    onSubmit={() =>
      actions.act(
        "shipped",
        { action: "status", newStatus: "shipped", tracking: parcel },
        "Marked shipped. The customer has the tracking details.",
        onClose,
      )
    }
    submitText="Mark shipped"
    onClose={onClose}
  >
    <TextField
      aria-label="Carrier"
      placeholder="Carrier or traveler — e.g. Pathao, Sundarban, Traveler: name (flight no.)"
      value={parcel.carrierName}
      onChange={(carrierName) => onChange({ ...parcel, carrierName })}
    />
    <TextField
      aria-label="Tracking number"
      placeholder="Tracking number or reference *"
      value={parcel.trackingNumber}
      onChange={(trackingNumber) => onChange({ ...parcel, trackingNumber })}
    />
    <TextField
      aria-label="Tracking link"
      placeholder="Tracking link (optional) https://…"
      inputMode="url"
      value={parcel.trackingUrl}
      onChange={(trackingUrl) => onChange({ ...parcel, trackingUrl })}
    />
  </ActionForm>
);
