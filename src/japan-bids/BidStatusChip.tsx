import { useLang } from "../base/lang";
import { ownValue } from "../lib/records";
import { BID_STATUS_LABELS, type BidStatus } from "../pricing/bid-pricing";
import { Chip, type ChipTone } from "./Chip";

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

/** Where a request stands. */
export function BidStatusChip({ status }: { status: BidStatus }) {
  const { say } = useLang();
  return (
    <Chip tone={ownValue(TONES, status) ?? "grey"}>
      {say(ownValue(BID_STATUS_LABELS, status) ?? status)}
    </Chip>
  );
}
