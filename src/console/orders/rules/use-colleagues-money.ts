import { useEffect, useRef, useState } from "react";
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { activePayments } from "../../../order/payments";
import { isOwnChange } from "./admin-order-action";
import { approverOf, stepActor } from "./step-actor";

/** What has been done with the order's money, in sentences. */
function moneySteps(order: Order): string[] {
  const { payments, paymentApproval: approval, refunds, fulfillmentHistory } = order;
  const end = fulfillmentHistory.findLast(({ newStatus }) => newStatus === "cancelled");
  return [
    ...(end
      ? [
          `This order was cancelled (${stepActor(end)}). If its payment has arrived, record it on the order’s page: it then goes back.`,
        ]
      : []),
    ...(approval
      ? [`${approverOf(order)} has approved the payment of ${taka(approval.receivedBdt)}.`]
      : []),
    ...activePayments(payments).map(
      ({ by, amountBdt }, at) =>
        `${by || "Somebody"} has recorded payment ${at + 1}: ${taka(amountBdt)}.`,
    ),
    ...refunds.map(
      ({ by, amountBdt }, at) =>
        `${by || "Somebody"} has sent refund ${at + 1}: ${taka(amountBdt)}.`,
    ),
  ];
}

/**
 * Tells staff what a colleague has done with the money of the order that they have open: the form that
 * they were filling in may have disappeared. Empty if nothing has happened.
 */
export function useColleaguesMoney(order: Order): string {
  const known = useRef<string[] | null>(null);
  const [news, setNews] = useState("");
  useEffect(() => {
    const steps = moneySteps(order);
    const fresh = steps.filter((step) => known.current && !known.current.includes(step));
    known.current = steps;
    if (fresh.length === 0) return;
    isOwnChange(order.id).then((isOwn) => setNews(isOwn ? "" : fresh.join(" ")));
  }, [order]);
  return news;
}
