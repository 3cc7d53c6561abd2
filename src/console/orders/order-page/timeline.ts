/*
 * Merges the separate logs of an order into one list of entries for staff. Placement, status
 * steps, price changes, refunds, undone steps and the customer's payment report are each mapped to
 * the same shape, then sorted by time. Wording is settled during the mapping, so the sort looks at
 * nothing but the time.
 */
import { formatTakaRounded as taka } from "../../../lib/money";
import type { Order } from "../../../order/order";
import { paymentMethodKeyLabel } from "../../../order/payments";
import type { OrderStatus } from "../../../order/status";
import { orderStyle } from "../../../staff/kit/order-status";
import { stepActor } from "../rules/step-actor";

const TONES = { placed: "#9CA3AF", moved: "#3B82F6", changed: "#F59E0B", refunded: "#8B5CF6" };

type TimelineEntry = {
  /** 0 if unknown. */
  at: number;
  title: string;
  sub: string;
  /** Colour of the dot. */
  tone: string;
};

/**
 * Drops empty parts before joining, so a missing note or reason leaves no stray separator: "" and
 * "late" give "late".
 */
const joined = (...parts: string[]): string => parts.filter(Boolean).join(" · ");

function origin({ source, channel }: Order): string {
  if (source === "chat") return `from ${channel || "chat"} by Zemora`;
  return source === "quote" ? "from a Zemora quotation" : "";
}

/**
 * The entry gets time 0, which puts it after all the dated ones. An order without a report adds
 * nothing.
 */
function reported({ paymentReport: report }: Order): TimelineEntry[] {
  if (!report) return [];
  const title = `Customer reported paying by ${paymentMethodKeyLabel(report.method)}`;
  const sub = joined(`TrxID ${report.trxId}`, report.sender && `from ${report.sender}`);
  return [{ at: 0, title, sub, tone: TONES.changed }];
}

/** History of an order, oldest first. Entries without a time come last. */
export function staffOrderTimeline(order: Order): TimelineEntry[] {
  // Swaps the status alone: the label of an old step is still worked out with the order's other
  // fields as they are now.
  const labelAt = (status: OrderStatus) => orderStyle({ ...order, status }).label;
  const entries: TimelineEntry[] = [
    { at: order.createdAt, title: "Order placed", sub: origin(order), tone: TONES.placed },
    ...order.fulfillmentHistory.map((step) => ({
      at: step.at,
      title: `${labelAt(step.previousStatus)} → ${labelAt(step.newStatus)}`,
      sub: joined(stepActor(step), step.note),
      tone: TONES.moved,
    })),
    ...order.priceAdjustments.map(({ at, fromBdt, toBdt, reason, by }) => ({
      at,
      title: `Price ${taka(fromBdt)} → ${taka(toBdt)}`,
      sub: joined(reason, by),
      tone: TONES.changed,
    })),
    ...order.refunds.map(({ at, amountBdt, mode, reason, refTrx, by }) => ({
      at,
      title: `Refund ${taka(amountBdt)} (${mode === "wallet" ? "Zem Wallet" : "bKash/bank"})`,
      sub: joined(reason, refTrx && `TrxID ${refTrx}`, by),
      tone: TONES.refunded,
    })),
    ...order.undoLog.map(({ at, what, reason, by }) => ({
      at,
      title: `Undone: ${what}`,
      sub: joined(reason, by),
      tone: TONES.changed,
    })),
    ...reported(order),
  ];
  // Without this, 0 would sort as the earliest time. Times 5, 0 and 3 come out as 3, 5, 0.
  const placeOf = ({ at }: TimelineEntry): number => at || Number.MAX_SAFE_INTEGER;
  // The sort is stable, so entries with equal times keep the sequence in which the logs are listed
  // above.
  return entries.sort((a, b) => placeOf(a) - placeOf(b));
}
