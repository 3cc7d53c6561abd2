/*
 * Decides what the URL of a seller order shows: the working page for the seller's own order, or
 * the neutral layout for anything else. The order id comes from the route, the user from the
 * session, and only an order whose `sellerId` equals the user's uid counts as `own`. Title,
 * breadcrumb and content all derive from that one decision, so they can't disagree. Both bodies
 * load lazily, with the same skeleton for the data and for the code.
 */
import { lazy, Suspense, useEffect } from "react";
import { useParams } from "react-router";
import { JapanOfficeBox } from "../../auction/JapanOfficeBox";
import { useLang } from "../../base/lang";
import { sellerPaths } from "../../base/paths";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { formatShortBengaliDate, formatShortDate } from "../../lib/dhaka-dates";
import { formatYenRounded } from "../../lib/money";
import { useV4Order } from "../../order/live-orders";
import type { Order } from "../../order/order";
import { orderRef } from "../../order/order-ref";
import { isAt, ORDER_STATUSES_TO_SHIP } from "../../order/status";
import { useAuthUser } from "../../platform/session";
import { Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { BuyerRatingPanel } from "./BuyerRatingPanel";
import { shipByDeadline } from "./fulfilment";

/**
 * `lazy` expects a module with a default export, so the named one is wrapped.
 */
const OrderLayoutPreview = lazy(async () => ({
  default: (await import("./OrderLayoutPreview")).OrderLayoutPreview,
}));

/**
 * Shared by the early load and the lazy component. A module is loaded once, so the second call
 * reuses the first result.
 */
const loadWorkspace = () => import("./SellerOrderWorkspace");
const SellerOrderWorkspace = lazy(async () => ({
  default: (await loadWorkspace()).SellerOrderWorkspace,
}));

/** The page of a seller's order. For any other order it shows only the layout. */
export function SellerOrderDetailPage() {
  const { t } = useLang();
  const { orderId } = useParams();
  const { user, loading } = useAuthUser();
  const order = useV4Order(user && orderId);
  // A missing order and an order of another seller both give null, so the page looks the same for
  // both.
  const own = user && order.value?.sellerId === user.uid ? order.value : null;
  const isLoading = loading || order.loading;
  // Waits for the session and the order. Without that, the layout would flash up before the
  // seller's own order arrives.
  const isEmpty = !own && !isLoading;
  // Loads while the order loads. If it fails, the order's own attempt reports it.
  useEffect(() => {
    loadWorkspace().catch(() => {});
  }, []);
  const name =
    orderId && !isEmpty
      ? t(`Order ${orderRef(orderId)}`, `অর্ডার ${orderRef(orderId)}`)
      : t("Order detail layout", "অর্ডারের পেজের নমুনা");
  // While loading, the title already carries the id from the URL; the empty page drops it.
  const head = isEmpty
    ? {
        title: "Order Detail — Zemora",
        description: "View a Zem Shop seller order on Zemora.",
      }
    : {
        title: `Order ${orderId} — Zemora`,
        description: `Order ${orderId} — seller order detail on Zemora.`,
      };
  // The key on `OwnOrder` remounts it when the route moves to another order, so no state of the
  // previous one stays behind.
  return (
    <SellerFrame
      {...head}
      active="orders"
      parent={{ label: t("Orders", "অর্ডার"), to: sellerPaths.orders }}
      current={name}
    >
      <WhenLoaded of={{ loading: isLoading, failed: false }} skeleton={<OrderSkeleton />}>
        <Suspense fallback={<OrderSkeleton />}>
          {own ? <OwnOrder key={own.id} order={own} /> : <OrderLayoutPreview />}
        </Suspense>
      </WhenLoaded>
    </SellerFrame>
  );
}

const OrderSkeleton = () => (
  <div className="grid gap-4">
    <Skeleton className="h-10 max-w-80" />
    <Skeleton className="h-14" />
    <Skeleton className="h-72" />
    <Skeleton className="h-40" />
  </div>
);

function OwnOrder({ order }: { order: Order }) {
  const { t } = useLang();
  const by = shipByDeadline(order);
  // An order without a Japan sale gives ¥0 here, which is never shown because the box needs
  // `japanSale`.
  const sum = formatYenRounded(order.japanSale?.sellerNetJpy ?? 0);
  return (
    <div className="grid grid-cols-1 gap-5">
      {order.japanSale && isAt(ORDER_STATUSES_TO_SHIP, order) && (
        <JapanOfficeBox
          intro={t(
            `Item in Japan: send it by ${formatShortDate(by)} to the Zemora Japan office, at your cost, with a tracking number. You get ${sum} once Zemora Japan has checked it.`,
            `পণ্যটি জাপানে: ${formatShortBengaliDate(by)} তারিখের মধ্যে নিজের খরচে, ট্র্যাকিং নম্বরসহ Zemora-র জাপান অফিসে পাঠান। সেখানে দেখে নেওয়ার পর ${sum} পাবেন।`,
          )}
        />
      )}
      <SellerOrderWorkspace order={order} />
      <BuyerRatingPanel order={order} />
    </div>
  );
}
