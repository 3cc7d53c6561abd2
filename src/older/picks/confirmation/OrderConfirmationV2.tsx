/*
 * Confirms a just placed order from what the checkout left behind, and follows its live version
 * when the signed-in user owns it. The handed-over order fills the page first; live data replaces
 * it once there is any. A guest can attach the order to an account through SaveDetails, which
 * reports back to onLinked, and that updates the stored copy and the page together. Without an
 * order, NoOrder points to tracking and, if a link can be made, WhatsApp.
 */
import { CircleCheck, Search } from "lucide-react";
import { useState } from "react";
import { Link, useLocation, useParams } from "react-router";
import { olderPaths } from "../../../base/paths";
import { whatsappLink } from "../../../lib/phone";
import { OPERATOR_DETAILS } from "../../../platform/operator";
import { useAuthUser } from "../../../platform/session";
import { buttonClass } from "../../../widgets/button-class";
import { ExternalLink } from "../../../widgets/ExternalLink";
import { Notice } from "../../../widgets/Notice";
import { Panel } from "../../../widgets/Panel";
import { lastOrderState, readLastOrder, readOrderState, storeLastOrder } from "../last-order";
import { useOwnPicksOrder } from "../live-order";
import { PicksFrame } from "../PicksFrame";
import { PicksHelp } from "../PicksHelp";
import { PicksLines } from "../PicksLines";
import { PicksSums } from "../PicksSums";
import { labelOf, PICKS_ORDER_STATUS_LABELS, type PicksOrder } from "../picks-order";
import { SaveDetails } from "./SaveDetails";

const DESCRIPTION = "Zemora order confirmation.";

/** Shows the order that was just placed in this tab. */
export function OrderConfirmationV2() {
  const { orderNumber = "" } = useParams();
  const { state } = useLocation();
  const { user } = useAuthUser();
  // The copy in storage comes first and the router's state is the fallback. The storage holds the
  // newer one after linking, because onLinked rewrites it there while the router's state stays as
  // it was.
  const [handed, setHanded] = useState(() => readLastOrder(orderNumber) ?? readOrderState(state));
  const [isLinked, setIsLinked] = useState(false);
  // Passes null unless the signed-in user's id equals the order's userId, so an order that belongs
  // to another account isn't followed.
  const live = useOwnPicksOrder(handed && user?.uid === handed.userId ? handed.id : null);
  // The handed-over order bridges the time until live data arrives, and remains in use if none
  // does.
  const order = live.value ?? handed;
  if (!order) return <NoOrder orderNumber={orderNumber} />;

  // Called by SaveDetails after the order has been linked to the given uid. The stored copy is
  // updated as well, so reading it again doesn't offer to save the order a second time.
  function onLinked(uid: string) {
    // TypeScript doesn't carry the check above into this function, so the order is narrowed again.
    if (!order) return;
    const linked = { ...order, userId: uid, isGuest: false };
    storeLastOrder(linked);
    // With the new userId the comparison above matches on the next render, and live reading starts
    // without a reload.
    setHanded(linked);
    // Separates an order linked just now from one placed while signed in; the notice about the
    // account is meant for the first.
    setIsLinked(true);
  }

  return (
    <PicksFrame title={`Order ${order.orderNumber}`} description={DESCRIPTION}>
      <header className="text-center">
        <CircleCheck size={48} aria-hidden="true" className="mx-auto text-success" />
        <h1 className="mt-3 text-xl">Order Received!</h1>
        <p className="mt-2 text-muted text-sm">Order number</p>
        <p className="font-bold text-lg">{order.orderNumber}</p>
      </header>
      <Overview order={order} />
      <Notice tone="success">
        <b className="block">✅ Order placed!</b>
        Zemora will confirm the item's availability and final price, then send you a payment
        link/details. You pay only after we confirm — usually within 24 hours.
        <Link
          to={olderPaths.trackOrder(order.orderNumber)}
          state={lastOrderState(order)}
          className={`mt-3 w-full ${buttonClass()}`}
        >
          Track Your Order →
        </Link>
      </Notice>
      {isLinked && (
        <Notice tone="success" role="status">
          ✅ Account created — this order is now linked to your account.
        </Notice>
      )}
      {order.isGuest && !isLinked && <SaveDetails order={order} onLinked={onLinked} />}
      <PicksHelp />
      <Link to="/" className="flex min-h-11 items-center justify-center font-semibold underline">
        Continue Shopping →
      </Link>
    </PicksFrame>
  );
}

/**
 * The order carries its own sums, so they are shown as stored and not worked out again from
 * current prices.
 */
const Overview = ({ order }: { order: PicksOrder }) => (
  <Panel title="Status" aside={<b>{labelOf(PICKS_ORDER_STATUS_LABELS, order.orderStatus)}</b>}>
    <PicksLines items={order.items} />
    <PicksSums total="Estimated Total" sums={order} />
  </Panel>
);

function NoOrder({ orderNumber }: { orderNumber: string }) {
  // The result can be empty, in which case the WhatsApp button is left out.
  const help = whatsappLink(
    OPERATOR_DETAILS.supportPhone,
    `Hi, I need help finding my order ${orderNumber}`,
  );
  return (
    <PicksFrame title="Order not found" description={DESCRIPTION}>
      <div className="mx-auto max-w-lg py-8 text-center">
        <Search size={40} aria-hidden="true" className="mx-auto text-muted" />
        <h1 className="mt-4 text-lg">We couldn't find that order here</h1>
        <p className="mt-3 text-muted">
          This confirmation page only works right after placing an order, in the same browser tab.
          To check your order any time, use{" "}
          <Link to={olderPaths.trackOrder(orderNumber)} className="font-semibold underline">
            Track Your Order
          </Link>{" "}
          with your order number and phone — or check your email for the confirmation.
        </p>
        {help && (
          <ExternalLink href={help} className={`mt-5 ${buttonClass()}`}>
            Message us on WhatsApp
          </ExternalLink>
        )}
      </div>
    </PicksFrame>
  );
}
