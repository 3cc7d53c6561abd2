/*
 * Shows where an order goes, with buttons to copy the address and to print its label. The copied
 * text has name, phone and address on lines of their own; the customer's note is shown on the card
 * but not copied.
 */
import { DAY_MS } from "../../../lib/time";
import type { Order } from "../../../order/order";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { CopyButton } from "../../../staff/kit/CopyButton";
import { PrintLabelsButton } from "../rules/label/PrintLabelsButton";

export function DeliverToCard({ order }: { order: Order }) {
  // Missing details get a placeholder on screen only. In the copied text a missing one leaves an
  // empty line.
  const { buyerName, buyerPhone, buyerAddress, buyerNote } = order;
  return (
    <AdminCard className="grid grid-cols-1 gap-2 p-4">
      <h2 className="text-base text-console-heading">Deliver to</h2>
      <div className="min-w-0 break-words">
        <p className="font-semibold">{buyerName || "—"}</p>
        <p>{buyerPhone}</p>
        <p className="whitespace-pre-line">{buyerAddress || "No address yet."}</p>
        {buyerNote && <p className="text-warning">Customer note: {buyerNote}</p>}
      </div>
      <CopyButton text={[buyerName, buyerPhone, buyerAddress].join("\n")} ms={DAY_MS}>
        Copy address
      </CopyButton>
      <PrintLabelsButton orders={[order]}>Print package label</PrintLabelsButton>
    </AdminCard>
  );
}
