import { formatRecentDate } from "../lib/dhaka-dates";
import { formatTakaRounded } from "../lib/money";
import type { Sentence } from "../lib/sentence";
import { lateReport } from "./late-report";
import type { Order } from "./order";
import { awaitsMoney } from "./payable-orders";
import { isCodOrder } from "./payment-methods";
import { refundDueBdt, refundDueSince, refundPromisedBy } from "./refunds-due";
import { ENDED_ORDER_STATUSES, isAt } from "./status";

/** What a buyer reads of money that an order needs no more. */
export type MoneyBack = {
  orderId: string;
  hasEnded: boolean;
  /** What comes back, and by when. */
  promise: Sentence | null;
  /** What has gone back, the last one at the end. */
  sent: { at: number; amountBdt: number; isToWallet: boolean; refTrx: string }[];
  /** A transaction that was reported when nothing was due any more, and hasn't been found yet. */
  late: { trxId: string; isMissing: boolean } | null;
};

/** Null while money can be sent for the order, or its courier takes it. */
export function moneyBack(order: Order): MoneyBack | null {
  const hasEnded = isAt(ENDED_ORDER_STATUSES, order);
  if (awaitsMoney(order) || (isCodOrder(order) && !hasEnded)) return null;
  const { status = "", trxId = "" } = lateReport(order) ?? {};
  const isOpen = status === "waiting" || status === "missing";
  // Of what the scales in Japan have changed, and of a bid's deposit, other boxes tell.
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

/** What comes back to the buyer, and by when; null when nothing does. */
export function refundText(order: Order): Sentence | null {
  const dueBdt = refundDueBdt(order);
  if (dueBdt === 0) return null;
  const [due, by] = [formatTakaRounded(dueBdt), refundPromisedBy(refundDueSince(order))];
  return {
    en: `${due} comes back to you by ${formatRecentDate(by, false)}.`,
    bn: `${formatRecentDate(by, true)} তারিখের মধ্যে ${due} ফেরত পাবেন।`,
  };
}

/** The same for those who open an order without an account: nothing as long as it goes its way. */
export function guestMoneyBack(order: Order): MoneyBack | null {
  const money = moneyBack(order);
  const hasNews = money && (money.hasEnded || money.promise !== null || money.late !== null);
  return hasNews ? money : null;
}
