/*
 * Builds the top of the order page: a title with the order's short reference and status pills, a
 * line about the item, and the buttons to contact the customer or print. Everything is derived
 * from the order, and printing uses the browser's own dialog.
 */
import { Link } from "react-router";
import { whatsappLink } from "../../../lib/phone";
import { formatDateTime } from "../../../lib/time-text";
import { cutText } from "../../../lib/words";
import { itemWithOption } from "../../../order/item-with-option";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { orderStyle, RETURN_STYLE } from "../../../staff/kit/order-status";
import { KindPill, Pill } from "../../../staff/kit/Pill";
import { customerPageOf } from "../rules/customer-page";

export function OrderHeader({ order }: { order: Order }) {
  const { id, itemTitle, quantity, createdAt, returnStatus, buyerPhone } = order;
  const ref = orderShortRef(id);
  // The opening text for WhatsApp, in Bangla: it says that the message is about this order. The
  // item title is cut to 50 so that a long one doesn't swamp it.
  const greeting = `Zemora: আপনার অর্ডার ${ref} (${cutText(itemTitle, 50)}) সম্পর্কে —`;
  // Shown from two pieces up: 3 gives " × 3", 1 gives nothing.
  const pieces = quantity > 1 ? ` × ${quantity}` : "";
  // Deposits carry the auction pill, other kinds their own. The return pill appears once the order
  // has a return status.
  return (
    <AdminPageHeader
      title={
        <span className="flex flex-wrap items-center gap-2">
          Order {ref}
          <KindPill kind={order.kind === "deposit" ? "auction" : order.kind} />
          <Pill {...orderStyle(order)} />
          {returnStatus && <Pill label={`Return: ${returnStatus}`} {...RETURN_STYLE} />}
        </span>
      }
      subtitle={
        <span className="break-words">
          {itemWithOption(order)}
          {pieces} · placed {formatDateTime(createdAt)}
        </span>
      }
      actions={
        <>
          <ActionLink to={whatsappLink(buyerPhone, greeting)}>WhatsApp</ActionLink>
          <Link to={customerPageOf(order)} className={BUTTON_SECONDARY_CLASS}>
            Customer
          </Link>
          <Button onClick={() => window.print()}>Print</Button>
        </>
      }
    />
  );
}
