import { formatRecentDate } from "../lib/dhaka-dates";
import { formatTakaRounded } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import { lateReport } from "./late-report";
import type { Order } from "./order";
import { awaitsMoney } from "./payable-orders";
import { isCodOrder } from "./payment-methods";
import { refundDueBdt, refundDueSince, refundPromisedBy } from "./refunds-due";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** Refund information for a buyer. */
export type MoneyBack = {
  orderId: string;
  hasEnded: boolean;
  /** The sum to be refunded, and by when. */
  promise: Sentence | null;
  /** Refunds already sent, the latest last. */
  sent: { at: number; amountBdt: number; isToWallet: boolean; refTrx: string }[];
  /** A transaction that was reported when nothing was due, and hasn't been found yet. */
  late: { trxId: string; isMissing: boolean } | null;
};

/** Null while the order can still be paid, or is paid to the courier. */
export function moneyBack(order: Order): MoneyBack | null {
  const hasEnded = isAt(ENDED_ORDER_STATUSES, order);
  if (awaitsMoney(order) || (isCodOrder(order) && !hasEnded)) return null;
  const { status = "", trxId = "" } = lateReport(order) ?? {};
  const isOpen = status === "waiting" || status === "missing";
  // Other boxes show refunds for a lower weight and for the deposit of a bid.
  const isToldElsewhere = order.kind === "deposit" || order.weighIn?.outcome === "credit";
  return {
    orderId: order.id,
    hasEnded,
    promise: refundText(order),
    sent: isToldElsewhere
      ? []
      : order.refunds.map(({ at, amountBdt, mode, refTrx }) => ({
          at,
          amountBdt,
          refTrx,
          isToWallet: mode === "wallet",
        })),
    late: isOpen ? { trxId, isMissing: status === "missing" } : null,
  };
}

/** The sum that the buyer gets back, and by when; null when there is none. */
export function refundText(order: Order): Sentence | null {
  const dueBdt = refundDueBdt(order);
  if (dueBdt === 0) return null;
  const [due, by] = [formatTakaRounded(dueBdt), refundPromisedBy(refundDueSince(order))];
  return {
    en: `${due} comes back to you by ${formatRecentDate(by, false)}.`,
    bn: `${formatRecentDate(by, true)} তারিখের মধ্যে ${due} ফেরত পাবেন।`,
  };
}

/** The same for visitors without an account; null while the order proceeds normally. */
export function guestMoneyBack(order: Order): MoneyBack | null {
  const money = moneyBack(order);
  const hasNews = money && (money.hasEnded || money.promise !== null || money.late !== null);
  return hasNews ? money : null;
}
