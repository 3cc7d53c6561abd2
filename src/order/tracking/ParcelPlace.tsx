import { useLang } from "../../base/lang";
import type { TrackedOrder } from "../operations";

/** Tells the parcels of one purchase apart; nothing for a single one. */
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
