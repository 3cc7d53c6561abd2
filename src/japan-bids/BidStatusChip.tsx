/*
 * Turns the status of a bid request into a coloured label. A won bid is first judged by its final
 * order: ended, then paid. If neither applies, or no order is there, the bid's own status gives
 * the colour and text; an unknown status is shown as it is stored, in grey.
 */
import { useLang } from "../base/lang";
import { ownValue } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { useV4Order } from "../order/live-orders";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../order/status";
import type { BidStatus } from "../pricing/bid-pricing";
import { BidChip, type BidChipTone } from "./BidChip";
import type { BidRequest } from "./bid-request";
import { bidStatusLabel } from "./bid-steps";

const PAID: Sentence = { en: "Won and paid", bn: "জিতেছেন, পেমেন্ট হয়েছে" };
const NOT_PAID: Sentence = { en: "Won, order cancelled", bn: "জিতেছিলেন, অর্ডার বাতিল" };

const TONES: Record<BidStatus, BidChipTone> = {
  awaiting_deposit: "amber",
  active: "blue",
  bid_placed: "blue",
  outbid: "red",
  won: "green",
  lost: "grey",
  cancelled: "grey",
  expired: "grey",
};

type BidStatusChipProps = { bid: Pick<BidRequest, "status" | "finalOrderId" | "refundDue"> };

/**
 * The status of a bid request. For a won lot, it depends on the order, which may be paid or
 * ended.
 */
export function BidStatusChip({ bid }: BidStatusChipProps) {
  const { say } = useLang();
  const { status, finalOrderId } = bid;
  // The order is looked up for a won bid only; the hook is still called for the others, with null,
  // since hooks can't be skipped.
  const { value: order } = useV4Order(status === "won" ? finalOrderId : null);
  // Checked before the paid statuses, so an order that matched both lists would show as cancelled.
  if (order && isAt(ENDED_ORDER_STATUSES, order))
    return <BidChip tone="grey">{say(NOT_PAID)}</BidChip>;
  if (order && isAt(PAID_ORDER_STATUSES, order)) return <BidChip tone="green">{say(PAID)}</BidChip>;
  return (
    <BidChip tone={ownValue(TONES, status) ?? "grey"}>
      {say(bidStatusLabel(status, bid) ?? status)}
    </BidChip>
  );
}
