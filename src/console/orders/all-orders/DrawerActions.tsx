/*
 * Offers the actions at hand for one order: opening its page, printing a packing slip, writing to
 * the buyer on WhatsApp and, if allowed, cancelling. What gets printed depends on whether the
 * seller sends the order and whether it has reached a paid status. The result of a cancellation
 * isn't shown here but goes to the parent through onDone.
 */
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { whatsappLink } from "../../../lib/phone";
import { inEnglish } from "../../../lib/sentence";
import { useCheckoutOrders } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { orderShortRef } from "../../../order/order-ref";
import { isSentBySeller } from "../../../order/seller-money";
import { isAt, PAID_ORDER_STATUSES } from "../../../order/status";
import { openPackingSlip } from "../../../seller/orders/packing-slip";
import { parcelOf } from "../../../seller/orders/parcel";
import { useV4SellerStore } from "../../../seller/own-store";
import { ActionLink } from "../../../staff/kit/ActionLink";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_RED_CLASS, BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { ConfirmButton } from "../../../widgets/ConfirmButton";
import { advanceOrderStatus } from "../rules/advance-order-status";
import { refundWarning } from "../rules/refund-warning";

type DrawerActionsProps = {
  order: Order;
  mayCancel: boolean;
  /** Receives a sentence about the result. */
  onDone: (text: string) => void;
};

export function DrawerActions({ order, mayCancel, onDone }: DrawerActionsProps) {
  const { id, buyerName, buyerPhone, itemTitle } = order;
  // A blank name is filtered out, giving "Hello, this is…" without a stray space before the comma.
  const hello = ["Hello", buyerName.trim()].filter(Boolean).join(" ");
  const greeting = `${hello}, this is Zemora about your order ${orderShortRef(id)} (${itemTitle}).`;

  const checkout = useCheckoutOrders(order);
  // Both must hold: the seller sends the goods, and the order's status is among the paid ones.
  const isParcel = isSentBySeller(order) && isAt(PAID_ORDER_STATUSES, order);
  // The store is needed just for the name on the parcel's slip, so other orders pass null.
  const store = useV4SellerStore(isParcel ? order.sellerId : null);

  function printSlip() {
    // Anything that isn't a parcel prints the current page through the browser's own dialog.
    if (!isParcel) return window.print();
    const storeName = store.value?.displayName ?? "";
    // The slip is built from the checkout's orders as well as this one. That is why the button
    // stays disabled until they and the store have loaded, and also if the checkout read fails.
    openPackingSlip(parcelOf(order, checkout.rows), storeName, Date.now());
  }

  async function cancel() {
    // Clears the last result first, so an old "Done." or refusal isn't taken for the answer to
    // this attempt.
    onDone("");
    const answer = await advanceOrderStatus(order, "cancelled");
    onDone(answer.ok ? "Done." : inEnglish(answer.reason));
  }

  return (
    <>
      <Link to={consolePaths.order(id)} className={BUTTON_SECONDARY_CLASS}>
        Open order page
      </Link>
      <Button disabled={checkout.loading || checkout.failed || store.loading} onClick={printSlip}>
        Print packing slip
      </Button>
      <ActionLink to={whatsappLink(buyerPhone, greeting)}>WhatsApp buyer</ActionLink>
      {mayCancel && (
        <ConfirmButton
          look={BUTTON_RED_CLASS}
          confirmLook={BUTTON_RED_CLASS}
          question={`Cancel this order? ${refundWarning(order)}`.trim()}
          confirmText="Yes, cancel this order"
          keepText="Keep it"
          onConfirm={cancel}
        >
          Cancel order
        </ConfirmButton>
      )}
    </>
  );
}
