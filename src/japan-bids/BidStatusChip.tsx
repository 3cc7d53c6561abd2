import { useLang } from "../base/lang";
import { ownValue } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { useV4Order } from "../order/live-orders";
import { ENDED_ORDER_STATUSES, isAt, PAID_ORDER_STATUSES } from "../order/status";
import { BID_STATUS_LABELS, type BidStatus } from "../pricing/bid-pricing";
import { Chip, type ChipTone } from "./Chip";

const PAID: Sentence = { en: "Won and paid", bn: "জিতেছেন, পেমেন্ট হয়েছে" };
const NOT_PAID: Sentence = { en: "Won, order cancelled", bn: "জিতেছিলেন, অর্ডার বাতিল" };

const TONES: Record<BidStatus, ChipTone> = {
  awaiting_deposit: "amber",
  active: "blue",
  bid_placed: "blue",
  outbid: "red",
  won: "green",
  lost: "grey",
  cancelled: "grey",
  expired: "grey",
};

type BidStatusChipProps = {
  status: BidStatus;
  /** For its customer: the order of a won lot, which may be paid, or over, by now. */
  orderId?: string | null;
};

/** Where a request stands. */
export function BidStatusChip({ status, orderId }: BidStatusChipProps) {
  const { say } = useLang();
  const { value: order } = useV4Order(status === "won" ? orderId : null);
  if (order && isAt(ENDED_ORDER_STATUSES, order)) return <Chip tone="grey">{say(NOT_PAID)}</Chip>;
  if (order && isAt(PAID_ORDER_STATUSES, order)) return <Chip tone="green">{say(PAID)}</Chip>;
  return (
    <Chip tone={ownValue(TONES, status) ?? "grey"}>
      {say(ownValue(BID_STATUS_LABELS, status) ?? status)}
    </Chip>
  );
}
