/*
 * Shows freshly placed orders: a headline with the next step, whatever must be done about payment,
 * the ordered items and the sums. `OrderPlacedView` works out one next step for the whole group
 * and sorts the unpaid orders by how they are to be paid. The smaller components below it get the
 * orders, or a value derived from them, and fetch no orders themselves. Where a single order has
 * to speak for the group, the first one is used.
 */
import { CircleCheck, CircleX, Package } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { buyerOrderPath, shopPaths } from "../../base/paths";
import { useNow } from "../../lib/hooks";
import { formatTaka } from "../../lib/money";
import { sumOf } from "../../lib/numbers";
import { readablePhone, whatsappLink } from "../../lib/phone";
import { estimateDelivery, formatDeliveryRange } from "../../order/delivery-estimate";
import { itemWithOption } from "../../order/item-with-option";
import type { Order } from "../../order/order";
import { dueOf, orderMoney } from "../../order/order-money";
import { orderShortRef } from "../../order/order-ref";
import { shopOrderStatus } from "../../order/order-stage";
import { paymentsFor, splitUnpaidOrders } from "../../order/payable-orders";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { orderPaymentLabel } from "../../order/payment-methods";
import { CustomsHoldNote } from "../../order/progress/CustomsHoldNote";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { JAPAN_DELIVERY_DAYS } from "../../picks/japan-delivery";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Notice } from "../../widgets/Notice";
import { type NextStep, nextStepOf, nextStepText } from "./next-step";

/**
 * The tuple type demands at least one order, so `const [first] = orders` gives an `Order` and
 * needs no check for undefined. Callers must prove that the list isn't empty before they render
 * the view.
 */
type OrdersProps = { orders: readonly [Order, ...Order[]] };

/** The new orders and their next step. */
export function OrderPlacedView({ orders }: OrdersProps) {
  const { t } = useLang();
  // One step for all orders together. `Headline` uses it to choose its layout as well as its
  // sentence.
  const step = nextStepOf(orders);
  // Each group gets its own block below, and an empty group shows nothing. Held orders are listed
  // by title only when payable ones stand beside them, so that the buyer can tell which are which;
  // otherwise the note gets just their number.
  const { held, payable, cod } = splitUnpaidOrders(orders);
  return (
    <div className="grid gap-4 lg:grid-cols-[minmax(0,1fr)_22rem] lg:gap-6">
      <div className="grid content-start gap-4">
        <Headline orders={orders} step={step} />
        {held.length > 0 && (
          <CustomsHoldNote
            count={held.length}
            titles={payable.length > 0 ? held.map(({ itemTitle }) => itemTitle) : []}
          />
        )}
        {payable.length > 0 && (
          <section aria-label={t("Pay for this order", "এই অর্ডারের পেমেন্ট")} className="grid gap-4">
            {paymentsFor(payable).map((payment) => (
              <PayReportBox key={payment.orderIds[0]} {...payment} />
            ))}
          </section>
        )}
        {cod.length > 0 && <CashNotice dueBdt={dueOf(cod)} />}
        <OrderRows orders={orders} />
      </div>
      <Totals orders={orders} />
    </div>
  );
}

/**
 * Has two forms: a plain status for orders that have ended, and a thank-you with the delivery
 * estimate and the recipient for all other steps.
 */
function Headline({ orders, step }: OrdersProps & { step: NextStep }) {
  const { bn, t, say, place } = useLang();
  // Must stay above the early return, because React needs the same hooks to run in the same order
  // on each render.
  const now = useNow();
  const [first] = orders;
  // Returns before the thank-you, so an ended order shows no success icon and no delivery date.
  // The text describes the first order, even if there are several.
  if (step === "ended") {
    const { headline, detail } = shopOrderStatus(first, now);
    return (
      <div className="flex gap-3 rounded-card border border-line p-4 md:p-6">
        <CircleX aria-hidden="true" className="mt-1 shrink-0 text-muted" />
        <div>
          <h1 className="text-lg md:text-xl">{say(headline)}</h1>
          <p className="mt-1">{say(detail)}</p>
        </div>
      </div>
    );
  }
  // The range is counted from the current time, not from when the order was placed. Orders of the
  // kind `proxy` don't use it: they show the fixed `JAPAN_DELIVERY_DAYS` instead.
  const { earliest, latest } = estimateDelivery(now);
  // Wider than its name: it is also true for the step `call`. Its one use is to leave out "(after
  // payment)" next to the estimate, so a new step that doesn't wait for a payment belongs here
  // too.
  const isPaid = step === "call" || step === "confirmed";
  return (
    <div className="flex gap-3 rounded-card border border-line p-4 md:p-6">
      <CircleCheck aria-hidden="true" className="mt-1 shrink-0 text-success" />
      <div>
        <h1 className="text-lg md:text-xl">
          {t("Order placed, thank you!", "অর্ডার হয়েছে, ধন্যবাদ!")}
        </h1>
        <p className="mt-1">{say(nextStepText(step, orders))}</p>
        <p className="mt-3">
          <b>{t("Estimated delivery", "সম্ভাব্য ডেলিভারি")}</b>:{" "}
          <span className="whitespace-nowrap">
            {first.kind === "proxy"
              ? say(JAPAN_DELIVERY_DAYS)
              : formatDeliveryRange(earliest, latest, bn)}
          </span>
          {!isPaid && t(" (after payment)", " (পেমেন্টের পর)")}
        </p>
        <p className="mt-1 text-muted text-sm">
          {t("Delivering to", "প্রাপক:")} <b className="text-ink">{first.buyerName}</b> —{" "}
          {place(first.buyerAddress)} · {first.buyerPhone}
        </p>
      </div>
    </div>
  );
}

/**
 * `dueBdt` is the sum over the cash orders only. Other orders placed at the same time have their
 * own payment boxes and must not be counted here.
 */
function CashNotice({ dueBdt }: { dueBdt: number }) {
  const { t } = useLang();
  // The number is formatted for reading only; the buyer is meant to recognise it when the call
  // comes, so it isn't a link.
  const number = readablePhone(SUPPORT_WHATSAPP_BD);
  return (
    <Notice tone="warning" role="status">
      <b className="text-lg tabular-nums">
        {t("Cash on Delivery", "ক্যাশ অন ডেলিভারি")}: {formatTaka(dueBdt)}
      </b>
      <p className="mt-1 text-sm">
        {t("Keep your phone on — Zemora calls from", "ফোন চালু রাখুন — কনফার্ম করতে")}{" "}
        <b className="whitespace-nowrap">{number}</b>{" "}
        {t(
          "to confirm. No payment needed now.",
          "নম্বর থেকে Zemora ফোন করবে। এখন কোনো টাকা দিতে হবে না।",
        )}
      </p>
    </Notice>
  );
}

/**
 * Each order holds a single item with its quantity, so a checkout with several items appears as
 * several rows. The amount on the right already includes the delivery fee named in the row; adding
 * the two would count the fee twice.
 */
function OrderRows({ orders }: OrdersProps) {
  const { t } = useLang();
  return (
    <section className="rounded-card border border-line p-4 md:p-6">
      <h2 className="text-base">
        {orders.length === 1
          ? t("Your order", "আপনার অর্ডার")
          : `${t("Your orders", "আপনার অর্ডার")} (${orders.length})`}
      </h2>
      <ul className="mt-2 divide-y divide-line">
        {orders.map((order) => (
          <li key={order.id} className="flex items-start gap-3 py-3">
            <Package size={20} aria-hidden="true" className="mt-0.5 shrink-0 text-muted" />
            <div className="min-w-0 flex-1 text-sm">
              <p className="font-medium">{itemWithOption(order)}</p>
              <p className="text-muted">
                {t("Order", "অর্ডার")} {orderShortRef(order.id)} · {t("Qty", "পরিমাণ")}{" "}
                {order.quantity}
                {order.deliveryFeeBdt > 0 &&
                  ` · ${t("delivery", "ডেলিভারি")} ${formatTaka(order.deliveryFeeBdt)}`}
              </p>
            </div>
            <b className="tabular-nums">{formatTaka(order.totalBdt)}</b>
          </li>
        ))}
      </ul>
    </section>
  );
}

/**
 * Adds up all orders, but takes the payment label and the details link from the first one. With
 * several orders, the button therefore opens just one of them.
 */
function Totals({ orders }: OrdersProps) {
  const { t, say } = useLang();
  const [first] = orders;
  // `totalBdt` includes delivery, which is why the "Items" line subtracts it again. Two orders of
  // 550 with a fee of 50 each give a total of 1100, delivery of 100 and items of 1000.
  const total = sumOf(orders, ({ totalBdt }) => totalBdt);
  // For the kind `proxy`, a sum of 0 is shown as "Included" rather than as an amount.
  const delivery = sumOf(orders, ({ deliveryFeeBdt }) => deliveryFeeBdt);
  const paid = sumOf(orders, (order) => orderMoney(order).paidBdt);
  // The paid and remaining amounts appear only when both are above zero, that is, after a part
  // payment. Otherwise the total says enough.
  const due = dueOf(orders);
  // The link at the bottom is left out when this gives nothing to link to.
  const whatsApp = whatsappLink(SUPPORT_WHATSAPP_BD);
  return (
    <aside className="rounded-card border border-line p-4 md:p-6 lg:sticky lg:top-44 lg:self-start">
      <dl className="grid grid-cols-[1fr_auto] gap-y-1.5 tabular-nums">
        <dt>{t("Items", "পণ্য")}</dt>
        <dd className="text-right">{formatTaka(total - delivery)}</dd>
        <dt>{t("Delivery", "ডেলিভারি")}</dt>
        <dd className="text-right">
          {first.kind === "proxy" && delivery === 0
            ? t("Included", "দামের মধ্যেই আছে")
            : formatTaka(delivery)}
        </dd>
        <dt className="mt-2 border-line border-t pt-3 font-bold text-lg">{t("Total", "সর্বমোট")}</dt>
        <dd className="never-covered mt-2 border-line border-t pt-3 text-right font-bold text-lg">
          {formatTaka(total)}
        </dd>
        {paid > 0 && due > 0 && (
          <>
            <dt>{t("Paid", "পেমেন্ট হয়েছে")}</dt>
            <dd className="text-right">{formatTaka(paid)}</dd>
            <dt>{t("Still to pay", "বাকি আছে")}</dt>
            <dd className="text-right font-bold">{formatTaka(due)}</dd>
          </>
        )}
      </dl>
      <p className="mt-3 text-sm">
        {t("Payment", "পেমেন্ট")}: <b>{say(orderPaymentLabel(first))}</b>
      </p>
      <div className="mt-4 grid gap-2">
        <Link to={buyerOrderPath(first)} className={buttonClass()}>
          {t("View order details", "অর্ডারের বিস্তারিত")}
        </Link>
        <Link to={shopPaths.home} className={buttonClass("plain")}>
          {t("Continue shopping", "কেনাকাটা চালিয়ে যান")}
        </Link>
        {whatsApp && (
          <ExternalLink
            href={whatsApp}
            className="inline-flex min-h-11 items-center justify-center text-sm underline hover:no-underline"
          >
            {t("Questions? WhatsApp Zemora", "প্রশ্ন আছে? WhatsApp-এ মেসেজ করুন")}
          </ExternalLink>
        )}
      </div>
    </aside>
  );
}
