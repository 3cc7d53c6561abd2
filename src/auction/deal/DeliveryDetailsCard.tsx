import type { Order } from "../../order/order";
import { buttonClass } from "../../widgets/button-class";
import { DealSection } from "./DealSection";

type DeliveryDetailsCardProps = {
  order: Order;
  /** Not given once the details are settled. */
  onChange?: () => void;
};

export function DeliveryDetailsCard({ order, onChange }: DeliveryDetailsCardProps) {
  const { buyerName, buyerPhone, buyerAddress, buyerNote } = order;
  const details = [
    ["Recipient", buyerName],
    ["Mobile", buyerPhone],
    ["Address", buyerAddress],
    ...(buyerNote.trim() ? [["Note", buyerNote]] : []),
  ];
  return (
    <DealSection title="Delivery details">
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
          Change delivery details
        </button>
      )}
    </DealSection>
  );
}
