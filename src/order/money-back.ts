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
  /** Comes back, and by when. */
  dueBdt: number;
  promisedBy: number;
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
    ...{ orderId: order.id, hasEnded },
    dueBdt: refundDueBdt(order),
    promisedBy: refundPromisedBy(refundDueSince(order)),
    sent: isToldElsewhere
      ? []
      : order.refunds.map(({ at, amountBdt, mode, refTrx }) => ({
          ...{ at, amountBdt, refTrx },
          isToWallet: mode === "wallet",
        })),
    late: isOpen ? { trxId, isMissing: status === "missing" } : null,
  };
}

/** The same for those who open an order without an account: nothing as long as it goes its way. */
export function moneyNews(order: Order): MoneyBack | null {
  const money = moneyBack(order);
  const hasNews = money && (money.hasEnded || money.dueBdt > 0 || money.late !== null);
  return hasNews ? money : null;
}
