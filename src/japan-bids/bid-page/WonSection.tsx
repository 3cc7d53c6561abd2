/*
 * Shows a winner the price, the bill and how far the final order has come. The order is read live
 * and steers everything: while it is unpaid or not there yet, the customer is told the sum and the
 * time to pay, and once it has ended the bill gives way to a note on the deposit. `FinalOrder`
 * then picks one display for the order's status.
 */
import { Trophy } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { buyerOrderPath } from "../../base/paths";
import { formatTakaRounded, formatYenRounded } from "../../lib/money";
import { toBengaliDigits } from "../../lib/numbers";
import { useV4Order } from "../../order/live-orders";
import type { Order } from "../../order/order";
import { shopOrderStatus } from "../../order/order-stage";
import { paymentsFor } from "../../order/payable-orders";
import { PayReportBox } from "../../order/paying/PayReportBox";
import { OrderStageHeadline } from "../../order/progress/OrderStageHeadline";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../../order/status";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { Notice } from "../../widgets/Notice";
import type { BidRequest } from "../bid-request";

/** The final price of a won lot, and the payment of the rest. */
export function WonSection({ bid }: { bid: BidRequest }) {
  const { t } = useLang();
  const { winPayDays } = useMasterPricing().pricing.bid;
  const order = useV4Order(bid.finalOrderId).value;
  // An order that hasn't loaded counts as unpaid, so the sum due is shown rather than left out.
  const mustBePaidNow = !order || order.status === "awaiting_bkash_confirmation";
  // Here a missing order counts as not over. Otherwise the note that the deposit is kept could
  // appear while the order is still loading.
  const isOver = order !== null && isAt(ENDED_ORDER_STATUSES, order);
  const won = formatYenRounded(bid.wonPriceJpy ?? 0);
  const { finalTotalBdt: totalBdt, finalDueBdt: dueBdt } = bid;
  // The deposit's share is derived from the bill: a total of 40,000 with 38,000 due means that
  // 2,000 was taken off.
  const usedBdt = (totalBdt ?? 0) - (dueBdt ?? 0);
  // The names on the left must keep the order of the sums on the right. A sum that is null is
  // shown as 0.
  const [total, deposit, due] = [totalBdt, usedBdt, dueBdt].map((sum) =>
    formatTakaRounded(sum ?? 0),
  );
  return (
    <section className="grid gap-3">
      <Notice tone="success" Icon={Trophy}>
        <h2 className="text-base">{t(`You won at ${won}!`, `আপনি ${won}-এ জিতেছেন!`)}</h2>
        {!isOver && (
          <p className="tabular-nums">
            {t(
              `Total ${total} delivered to Bangladesh. Deposit ${deposit} taken off`,
              `বাংলাদেশে ডেলিভারিসহ মোট ${total}। ডিপোজিট ${deposit} বাদ গেছে`,
            )}
            {mustBePaidNow
              ? t(
                  ` — pay ${due} within ${winPayDays} days.`,
                  ` — ${toBengaliDigits(winPayDays)} দিনের মধ্যে ${due} দিন।`,
                )
              : t(".", "।")}
          </p>
        )}
      </Notice>
      {order && <FinalOrder order={order} />}
      {isOver && !bid.refundDue && !bid.refundedTo && (
        <p>
          {t(
            `Your ${deposit} deposit is kept: it covers the penalty on Zemora's Japanese account.`,
            `আপনার ${deposit} ডিপোজিট ফেরত যাবে না: Zemora-র জাপানি অ্যাকাউন্টের জরিমানা এতে মেটে।`,
          )}
        </p>
      )}
    </section>
  );
}

/**
 * The statuses with their own text are checked first, and the general headline takes whatever is
 * left.
 */
function FinalOrder({ order }: { order: Order }) {
  const { t } = useLang();
  const { status } = order;
  if (status === "awaiting_bkash_confirmation") {
    // `paymentsFor` works on lists, so the single order is wrapped. A payment can name several
    // orders, and its first one serves as the key.
    return paymentsFor([order]).map((payment) => (
      <PayReportBox key={payment.orderIds[0]} {...payment} />
    ));
  }
  if (isAt(PAID_ORDER_STATUSES, order)) {
    return (
      <p className="font-medium text-success">
        {t(
          "Payment received — Zemora is getting your item from the seller.",
          "পেমেন্ট পেয়েছি — Zemora বিক্রেতার কাছ থেকে আপনার পণ্য আনছে।",
        )}{" "}
        <Link to={buyerOrderPath(order)} className="underline underline-offset-2">
          {t("Track it in My account → Orders.", "আমার অ্যাকাউন্ট → অর্ডার থেকে ট্র্যাক করুন।")}
        </Link>
      </p>
    );
  }
  // The bill above doesn't ask for money in this status, as `mustBePaidNow` is false, so this line
  // tells the customer that the payment hasn't arrived.
  if (status === "awaiting_shurjopay") {
    return (
      <p className="font-medium">{t("Your payment is pending.", "আপনার পেমেন্ট এখনো আসেনি।")}</p>
    );
  }
  // Ended orders land here, for example a cancelled one.
  return <OrderStageHeadline stage={shopOrderStatus(order, order.updatedAt)} />;
}
