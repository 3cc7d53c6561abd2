/*
 * Shows the page of a request that has become an order, joining two records: the order, read live
 * through the request's `orderId`, and the request itself. The order supplies status, quantity,
 * payments and tracking, while the request supplies title, photo, shop and the quoted price. The
 * main component handles loading and a missing order once, so the parts below it can rely on
 * having both. Tracking appears only for paid statuses, and the invoice link disappears for ended
 * ones.
 */
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { formatLongDhakaDate } from "../../lib/dhaka-dates";
import { useNow } from "../../lib/hooks";
import { whatsappLink } from "../../lib/phone";
import { storedSentence } from "../../lib/sentence";
import { InvoiceLink } from "../../order/InvoiceLink";
import { useV4Order } from "../../order/live-orders";
import type { Order } from "../../order/order";
import { orderShortRef } from "../../order/order-ref";
import { shopOrderStatus } from "../../order/order-stage";
import { OrderStageHeadline } from "../../order/progress/OrderStageHeadline";
import { CourierTrackingLine, OrderTrackingSteps } from "../../order/progress/OrderTracking";
import { PhotosOfYourParcel } from "../../order/progress/ParcelPhotos";
import { OrderReturnControl } from "../../order/returns/OrderReturnControl";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../../order/status";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { OrderReviewBox } from "../../shop/reviews/OrderReviewBox";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Skeleton } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { type ProxyRequest, quotedPrice } from "../request";
import { requestPhoto, requestTitle } from "../shop-listing";
import { OrderPayments } from "./OrderPayments";
import { QuotePrice } from "./QuotePrice";
import { RequestPhoto } from "./RequestPhoto";

/**
 * Shared by the three boxes of the page, so that they keep the same border and padding.
 */
const CARD = "rounded-card border border-line bg-white p-4 md:p-6";

/** The payment and progress of an order from Japan. */
export function JapanOrderView({ request }: { request: ProxyRequest }) {
  const { t } = useLang();
  // The hooks stand above both early returns, because React needs them to run in the same order on
  // every render.
  const { value: order, loading } = useV4Order(request.orderId);
  // Has to come before the check for a missing order. Otherwise the notice that the order can't be
  // shown would flash up during each first read.
  if (loading) return <Skeleton className="h-96" />;
  // Reached only once loading has ended, so the order is really unavailable at this point.
  if (!order) {
    return (
      <Notice tone="info" role="status">
        {t(
          "We can’t show this order at the moment. Write to us, and we look for it.",
          "অর্ডারটি এখন দেখানো যাচ্ছে না। আমাদের লিখুন, আমরা খুঁজে দেখব।",
        )}
      </Notice>
    );
  }
  // One column on narrow screens, with the order and its payments before tracking and price. From
  // the `md` width on, the second group becomes a column of 18rem at the side.
  return (
    <>
      <OrderHead order={order} request={request} />
      <section
        aria-label={t("Your order", "আপনার অর্ডার")}
        className="grid grid-cols-1 items-start gap-4 md:grid-cols-[minmax(0,1fr)_18rem]"
      >
        <div className={`${CARD} grid grid-cols-1 gap-4`}>
          <OrderedItem order={order} request={request} />
          <OrderPayments order={order} />
          <div className="flex flex-wrap items-start gap-x-6 gap-y-3 empty:hidden">
            <OrderReviewBox order={order} />
            <OrderReturnControl order={order} />
          </div>
        </div>
        <div className="grid gap-4">
          {isAt(PAID_ORDER_STATUSES, order) && (
            <section className={CARD}>
              <h2 className="mb-3 text-base">{t("Tracking", "ট্র্যাকিং")}</h2>
              <OrderTrackingSteps order={order} />
              <CourierTrackingLine order={order} />
              <PhotosOfYourParcel order={order} />
            </section>
          )}
          <PriceOfOrder request={request} />
        </div>
      </section>
    </>
  );
}

type OrderPartProps = { order: Order; request: ProxyRequest };

/**
 * Takes the page title from the request, but the date, reference and links from the order. The
 * date is left out when `createdAt` is 0, so that an unknown time isn't displayed as a day in
 * 1970.
 */
function OrderHead({ order, request }: OrderPartProps) {
  const { bn, t } = useLang();
  const ref = orderShortRef(order.id);
  // The message is in English whatever language the page uses, and contains the same short
  // reference that the customer sees in the heading. Without a link, the button is left out.
  const whatsApp = whatsappLink(
    SUPPORT_WHATSAPP_BD,
    `Hi Zemora, I have a question about order ${ref}.`,
  );
  return (
    <div className="flex flex-wrap items-start justify-between gap-3">
      <PrivateHead
        title={`${requestTitle(request)} — Zemora`}
        description="Your order from Japan with Zemora."
      />
      <div>
        <h1 className="text-xl">{t("Your order from Japan", "জাপান থেকে আপনার অর্ডার")}</h1>
        <p className="text-muted text-sm">
          {order.createdAt > 0 && `${formatLongDhakaDate(order.createdAt, bn)} · `}
          {t("Order", "অর্ডার")} {ref}
        </p>
      </div>
      <div className="flex flex-wrap gap-2">
        {!isAt(ENDED_ORDER_STATUSES, order) && (
          <InvoiceLink orderId={order.id} className={buttonClass("plain", "small")} />
        )}
        {whatsApp && (
          <ExternalLink href={whatsApp} className={buttonClass("plain", "small")}>
            {t("Ask on WhatsApp", "WhatsApp-এ জিজ্ঞেস করুন")}
          </ExternalLink>
        )}
      </div>
    </div>
  );
}

function OrderedItem({ order, request }: OrderPartProps) {
  const { t } = useLang();
  // Uses `||` and not `??`, so an empty text also falls through to the next source. With an empty
  // `variantLabel` and the variant "26.5 cm, Black", the line shows "26.5 cm, Black". The
  // request's notes come last and may be long, which is why the line is cut after three rows.
  const option = order.variantLabel || request.variant || request.notes;
  // `useNow()` is called inside the markup below, so it is a hook of this component too. An early
  // return before this point or a condition around the headline would change the order of hooks.
  return (
    <div className="flex gap-4">
      <RequestPhoto address={requestPhoto(request)} />
      <div className="wrap-anywhere grid min-w-0 content-start gap-1.5">
        <OrderStageHeadline stage={shopOrderStatus(order, useNow())} />
        <h2 className="line-clamp-3 text-base">{requestTitle(request)}</h2>
        <p className="text-muted text-sm">
          {t("Qty", "পরিমাণ")} {order.quantity}
          {request.marketplace && ` · ${request.marketplace}`}
        </p>
        {option && <p className="line-clamp-3 text-muted text-sm">{option}</p>}
      </div>
    </div>
  );
}

function PriceOfOrder({ request }: { request: ProxyRequest }) {
  const { t, say } = useLang();
  // Comes from the request, not the order, so this box explains the quote and not what has been
  // paid.
  const price = quotedPrice(request);
  // Without a quoted price the whole box is left out, including the staff note, which would
  // otherwise stand under an empty heading.
  return (
    price && (
      <section className={CARD}>
        <h2 className="mb-3 text-base">{t("What the price is made of", "দামে কী কী আছে")}</h2>
        <QuotePrice price={price} />
        {request.quoteNote && (
          <p className="wrap-anywhere mt-3 whitespace-pre-line text-sm">
            {say(storedSentence(request.quoteNote, request.quoteNoteBn))}
          </p>
        )}
      </section>
    )
  );
}
