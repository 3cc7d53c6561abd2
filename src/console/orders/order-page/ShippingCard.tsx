/*
 * Shows the carrier, tracking and dates of a parcel, without any way to edit them. The rows stay
 * in place when details are missing. The customer's own confirmation comes from the order, the
 * rest from its tracking.
 */
import { formatDateTime } from "../../../lib/time-text";
import type { Order } from "../../../order/order";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { DetailRow } from "../../../staff/kit/DetailRow";
import { ExternalLink } from "../../../widgets/ExternalLink";

export function ShippingCard({ order: { tracking, receivedAt } }: { order: Order }) {
  // An order without tracking yields undefined for each field instead of throwing.
  const { carrierName, trackingNumber, trackingUrl, shippedAt, deliveredAt } = tracking ?? {};
  // A link without a number reads "link"; with neither, a dash is shown.
  const number = trackingUrl ? (
    <ExternalLink href={trackingUrl} className="underline">
      {trackingNumber || "link"}
    </ExternalLink>
  ) : (
    trackingNumber || "—"
  );
  return (
    <AdminCard>
      <h2 className="text-base text-console-heading">Shipping</h2>
      <DetailRow label="Carrier" value={carrierName || "—"} />
      <DetailRow label="Tracking" value={<span className="break-all">{number}</span>} />
      <DetailRow label="Shipped" value={formatDateTime(shippedAt)} />
      <DetailRow label="Delivered" value={formatDateTime(deliveredAt)} />
      <DetailRow label="Customer confirmed" value={formatDateTime(receivedAt)} />
    </AdminCard>
  );
}
