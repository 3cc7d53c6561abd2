import { useLang } from "../../base/lang";
import type { TrackedOrder } from "../operations";

/** Shows "parcel 1 of 3" when several parcels share an order number. */
export function ParcelPlace({ order: { parcel } }: { order: TrackedOrder }) {
  const { t } = useLang();
  if (!parcel) return null;
  const { number, of } = parcel;
  return (
    <span className="whitespace-nowrap">
      {" · "}
      {t(`parcel ${number} of ${of}`, `পার্সেল ${number}/${of}`)}
    </span>
  );
}
