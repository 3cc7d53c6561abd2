/*
 * Works out which orders travel together and builds the seller's working page around that parcel.
 * The live orders of the checkout, minus those ticked in `apart`, form `parcel`; the moves, the
 * packing slip, the item list and the money panel all take this same value, so they agree on what
 * is being sent. A step goes through `useOrderMoves`, and its outcome appears above the cards.
 * History, address and help concern the opened order alone.
 */
import { Printer } from "lucide-react";
import { useLang } from "../../base/lang";
import { useNow } from "../../lib/hooks";
import { useOutcomeInView } from "../../lib/use-outcome-in-view";
import { useMySellerV4Orders } from "../../order/live-orders";
import type { Order } from "../../order/order";
import { isAt, ORDER_STATUSES_TO_SHIP } from "../../order/status";
import { type ButtonSize, buttonClass } from "../../widgets/button-class";
import { FormError } from "../../widgets/FormError";
import { Notice } from "../../widgets/Notice";
import { useV4SellerStore } from "../own-store";
import { useFulfilChecklistTicks } from "./checklists";
import { OrderHead } from "./OrderHead";
import { ParcelBox } from "./ParcelBox";
import { openPackingSlip } from "./packing-slip";
import { HelpCard } from "./panels/HelpCard";
import { ItemsToSend } from "./panels/ItemsToSend";
import { OrderHistory } from "./panels/OrderHistory";
import { ShipTo } from "./panels/ShipTo";
import { YourMoney } from "./panels/YourMoney";
import { type Parcel, parcelOf, sentBefore } from "./parcel";
import { NextStepCard } from "./steps/NextStepCard";
import { type OrderMoves, useOrderMoves } from "./use-order-moves";

/** The steps to pack and ship an order, designed for phones. */
export function SellerOrderWorkspace({ order }: { order: Order }) {
  const { id, sellerId, checkoutGroupId } = order;
  const { t } = useLang();
  const now = useNow();
  const store = useV4SellerStore(sellerId);
  // An order without a checkout group passes no seller id here, as it has no siblings to look for.
  const orders = useMySellerV4Orders(checkoutGroupId && sellerId, "shop");
  // The ticks are stored under the checkout group, so the pages of its orders share one choice.
  const apart = useFulfilChecklistTicks(checkoutGroupId || id, "apart");
  // Drops the first entry, because `parcel` below puts the opened order in front itself.
  const [, ...others] = parcelOf(order, orders.rows);
  const isToShip = isAt(ORDER_STATUSES_TO_SHIP, order);
  // Separation works from both sides. With orders A, B and C and a tick on B, the page of A has
  // the parcel A and C, while the page of B has B alone. Once the opened order is past shipping,
  // the ticks no longer count.
  const isApart = (other: Order) => isToShip && (apart.has(id) || apart.has(other.id));
  const parcel: Parcel = [order, ...others.filter((other) => !isApart(other))];
  // Takes the parcel rather than the order, so that one press moves every order in it.
  const moves = useOrderMoves(parcel);
  const work = useOutcomeInView(moves.outcome);
  const storeName = store.value?.displayName ?? "";
  // A function, because the button appears twice: small in the head and larger in the next step.
  const printButton = (size: ButtonSize) => (
    <button
      type="button"
      // The packing slip needs the store's name, and all items of the parcel.
      disabled={store.loading || orders.loading || orders.failed}
      onClick={() => openPackingSlip(parcel, storeName, now)}
      className={buttonClass("plain", size)}
    >
      <Printer size={size === "small" ? 16 : 20} aria-hidden="true" />
      {t("Print packing slip", "প্যাকিং স্লিপ প্রিন্ট করুন")}
    </button>
  );
  // `ParcelBox` is left out when this order is itself sent separately, since there is nothing to
  // combine on its page. While a move is running, `sent` is empty, so orders that change during it
  // aren't offered as a parcel sent earlier.
  return (
    <div className="grid grid-cols-1 gap-5">
      <OrderHead order={order} now={now} printButton={printButton("small")} />
      <div ref={work} className="grid scroll-mt-20 grid-cols-1 gap-4 outline-none">
        <Outcome outcome={moves.outcome} />
        <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-[minmax(0,1fr)_22rem] lg:grid-rows-[auto_1fr]">
          <div className="grid grid-cols-1 gap-4">
            {isToShip && others.length > 0 && !apart.has(id) && (
              <ParcelBox parcel={parcel} others={others} apart={apart} />
            )}
            <NextStepCard
              order={order}
              parcel={parcel}
              moves={moves}
              sent={moves.busy ? [] : sentBefore(order, orders.rows)}
              printButton={printButton("normal")}
            />
            <ItemsToSend parcel={parcel} />
          </div>
          <div className="grid grid-cols-1 gap-4 lg:sticky lg:top-20 lg:row-span-2">
            <ShipTo order={order} storeName={storeName} />
            <YourMoney parcel={parcel} />
            <HelpCard order={order} />
          </div>
          <OrderHistory order={order} />
        </div>
      </div>
    </div>
  );
}

function Outcome({ outcome }: Pick<OrderMoves, "outcome">) {
  const { t } = useLang();
  // Before the first move there is no outcome, and the error gets an empty text. A refused move
  // passes its reason on.
  return outcome?.ok ? (
    <Notice tone="success" role="status">
      {t(
        "Updated — the buyer has been notified by email and in the app.",
        "আপডেট হয়েছে। ক্রেতাকে ইমেইলে ও অ্যাপে জানানো হয়েছে।",
      )}
    </Notice>
  ) : (
    <FormError text={outcome?.reason ?? ""} />
  );
}
