/*
 * Renders one order of a checkout as a card, with the item, money and actions on one side and
 * tracking on the other. The stage, the refund and the short reference are each worked out from
 * the order by helpers, so the card keeps no state of its own beyond the lazily loaded weigh-in
 * notice. OrderGroupDetails renders one card per order and finds it again by the id from
 * orderCardId when the URL asks for tracking.
 */
import { useLang } from "../../base/lang";
import { useLazyModule } from "../../lib/hooks";
import { guestMoneyBack, moneyBack } from "../../order/money-back";
import type { Order } from "../../order/order";
import { endedUnpaid } from "../../order/order-money";
import { orderShortRef } from "../../order/order-ref";
import { shopOrderStatus } from "../../order/order-stage";
import { MoneyBackBox } from "../../order/paying/MoneyBackBox";
import { OrderMoneyLine } from "../../order/paying/OrderMoneyLine";
import { OrderStageHeadline } from "../../order/progress/OrderStageHeadline";
import { CourierTrackingLine, OrderTrackingSteps } from "../../order/progress/OrderTracking";
import { PhotosOfYourParcel } from "../../order/progress/ParcelPhotos";
import { ENDED_ORDER_STATUSES, isAt } from "../../order/status";
import type { ShopProduct } from "../shop-product";
import { OrderActions, OrderAftercare } from "./OrderActions";
import { OrderItemSummary } from "./OrderItemSummary";

/** Only parcels from Japan are weighed, so this is loaded when needed. */
const loadWeighIn = () => import("../../order/paying/WeighInNotice");

/** The element id for the "#tracking" fragment in the URL. */
export const orderCardId = (orderId: string): string => `track-${orderId}`;

type OrderCardProps = {
  order: Order;
  product: ShopProduct | null | undefined;
  /** The position among the orders of its checkout, when there are several. */
  place?: { number: number; of: number };
  /**
   * Handed in by the parent, so that all cards of a checkout work out their stage from the same
   * moment.
   */
  now: number;
};

/** One order of a checkout, with its delivery progress. */
export function OrderCard({ order, product, place, now }: OrderCardProps) {
  const { t } = useLang();
  // At most one refund box appears. If there is news, it stands above the actions and suppresses
  // the other; otherwise money, if present, is shown at the end of the column.
  const [money, news] = [moneyBack(order), guestMoneyBack(order)];
  // The notice's module is requested only for an order with weigh-in data, and the card renders
  // without the notice until it has loaded.
  const weighIn = useLazyModule(loadWeighIn, order.weighIn !== null);
  // An ended order gets a sentence instead of the tracking steps. It says "refunded" only if the
  // status is refunded and endedUnpaid is false; a refunded order that ended unpaid is described
  // as cancelled, since no money went back. The courier line and the parcel photos are rendered in
  // either case and decide for themselves what to show.
  return (
    <section
      id={orderCardId(order.id)}
      aria-label={order.itemTitle}
      className="scroll-mt-40 rounded-card border border-line p-4 max-md:scroll-mt-4"
    >
      <div className="flex flex-wrap items-start justify-between gap-x-4 gap-y-1">
        <OrderStageHeadline stage={shopOrderStatus(order, now)} />
        <p className="text-muted text-sm">
          {place &&
            `${t(`Item ${place.number} of ${place.of}`, `পণ্য ${place.number}/${place.of}`)} · `}
          {orderShortRef(order.id)}
        </p>
      </div>
      <div className="mt-4 grid gap-x-8 gap-y-6 md:grid-cols-[minmax(0,1fr)_14rem]">
        <div className="grid grid-cols-1 content-start gap-4">
          <OrderItemSummary order={order} product={product} />
          {weighIn && <weighIn.WeighInNotice order={order} />}
          <OrderMoneyLine order={order} />
          {news && <MoneyBackBox money={news} />}
          <OrderActions order={order} product={product} />
          <OrderAftercare order={order} />
          {!news && money && <MoneyBackBox money={money} />}
        </div>
        <div>
          <h2 className="mb-3 text-base">{t("Tracking", "ট্র্যাকিং")}</h2>
          {isAt(ENDED_ORDER_STATUSES, order) ? (
            <p className="text-muted text-sm">
              {order.status === "refunded" && !endedUnpaid(order)
                ? t(
                    "No tracking — this item was refunded.",
                    "ট্র্যাকিং নেই — এই পণ্যের টাকা ফেরত দেওয়া হয়েছে।",
                  )
                : t("No tracking — this item was cancelled.", "ট্র্যাকিং নেই — পণ্যটি বাতিল হয়েছে।")}
            </p>
          ) : (
            <OrderTrackingSteps order={order} />
          )}
          <CourierTrackingLine order={order} />
          <PhotosOfYourParcel order={order} />
        </div>
      </div>
    </section>
  );
}
