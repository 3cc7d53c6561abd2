/*
 * Shows the recipient, phone, address and note of an order as a read-only list of label and text
 * pairs. The change button appears only when the parent passes `onChange`, so the parent decides
 * whether editing is still possible.
 */
import { useLang } from "../../base/lang";
import type { Order } from "../../order/order";
import { buttonClass } from "../../widgets/button-class";
import { DealSection } from "./DealSection";

type DeliveryDetailsCardProps = {
  order: Order;
  /** Omitted when the details can no longer be changed. */
  onChange?: () => void;
};

export function DeliveryDetailsCard({ order, onChange }: DeliveryDetailsCardProps) {
  const { t, place } = useLang();
  const { buyerName, buyerPhone, buyerAddress, buyerNote } = order;
  // A note that is empty or only whitespace gets no row. The labels also serve as React keys in
  // the list below, so two rows must not share one.
  const details = [
    [t("Recipient", "প্রাপক"), buyerName],
    [t("Mobile", "মোবাইল"), buyerPhone],
    [t("Address", "ঠিকানা"), place(buyerAddress)],
    ...(buyerNote.trim() ? [[t("Note", "নোট"), buyerNote]] : []),
  ];
  return (
    <DealSection title={t("Delivery details", "ডেলিভারি ঠিকানা")}>
      <dl className="grid gap-2 text-sm">
        {details.map(([label, text]) => (
          <div key={label} className="grid grid-cols-[5.5rem_minmax(0,1fr)] gap-x-3">
            <dt className="text-muted">{label}</dt>
            <dd className="whitespace-pre-line wrap-anywhere">{text}</dd>
          </div>
        ))}
      </dl>
      {onChange && (
        <button
          type="button"
          onClick={onChange}
          className={`justify-self-start ${buttonClass("plain", "small")}`}
        >
          {t("Change delivery details", "ঠিকানা বদলান")}
        </button>
      )}
    </DealSection>
  );
}
