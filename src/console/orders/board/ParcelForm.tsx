/*
 * Collects courier, tracking number and an optional link, and moves the order to "shipped" with
 * them. The fields are local state that starts from the tracking already on the order. A newly
 * chosen courier is also reported to the parent.
 */
import { useState } from "react";
import { BOARD_COURIERS, HAND_DELIVERY } from "../../../order/couriers";
import type { Order } from "../../../order/order";
import { BUTTON_PRIMARY_CLASS } from "../../../staff/kit/button-classes";
import { panelClass } from "../../../staff/kit/panel-class";
import { BusyButton } from "../../../widgets/BusyButton";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import type { DrawerWork } from "./drawer-work";

type ParcelFormProps = {
  order: Order;
  work: DrawerWork;
  /** The courier of the previous parcel, as a suggestion. */
  courier: string;
  onCourier: (name: string) => void;
};

export function ParcelForm({ order: { tracking }, work, courier, onCourier }: ParcelFormProps) {
  // `||` lets an empty saved name fall back to the suggestion as well. The props only set the
  // starting value; later changes to them don't overwrite what staff have typed.
  const [carrierName, setCarrier] = useState(tracking?.carrierName || courier);
  const [number, setNumber] = useState(tracking?.trackingNumber ?? "");
  const [link, setLink] = useState(tracking?.trackingUrl ?? "");
  // Puts the current courier first and keeps it selectable even if it isn't on the board's list.
  // The set removes the double if it is.
  const couriers = [...new Set([carrierName, ...BOARD_COURIERS])];
  // Spaces don't count as a number. A parcel handed over in person can go without one.
  const isReady = number.trim() !== "" || carrierName === HAND_DELIVERY;
  const trackingUrl = link.trim();
  return (
    <form
      onSubmit={(event) => {
        event.preventDefault();
        const parcel = { carrierName, trackingNumber: number.trim() };
        // Spreading an empty string adds nothing, so without a link the `trackingUrl` key is
        // absent rather than blank.
        if (isReady) work.move("shipped", { ...parcel, ...(trackingUrl && { trackingUrl }) });
      }}
      className={panelClass()}
    >
      <h3 className="text-console-heading">Ship this order</h3>
      <Select
        label="Courier"
        value={carrierName}
        onChange={(name) => {
          setCarrier(name);
          onCourier(name);
        }}
        options={couriers.map((name) => [name, name] as const)}
      />
      <TextField label="Tracking / consignment no." value={number} onChange={setNumber} />
      <TextField
        label="Tracking link (optional)"
        placeholder="https://"
        inputMode="url"
        value={link}
        onChange={setLink}
      />
      <BusyButton
        type="submit"
        busy={work.running === "shipped"}
        busyText="Saving…"
        disabled={work.busy || !isReady}
        look={`${BUTTON_PRIMARY_CLASS} h-11!`}
      >
        Mark shipped
      </BusyButton>
    </form>
  );
}
