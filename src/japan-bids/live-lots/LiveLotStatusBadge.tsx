/*
 * Turns the status and result of a lot into one coloured chip. The checks run from top to bottom
 * and the first match wins, so a live lot is red whatever its result says.
 */
import { useLang } from "../../base/lang";
import { BidChip } from "../BidChip";
import type { ZemBidLot } from "../zem-bid-lot";

type LiveLotStatusBadgeProps = { lot: Pick<ZemBidLot, "status" | "result" | "winnerMask"> };

/** The status of a lot on which customers bid against each other. */
export function LiveLotStatusBadge({ lot }: LiveLotStatusBadgeProps) {
  const { t } = useLang();
  const { status, result, winnerMask } = lot;
  if (status === "live") {
    return (
      <BidChip tone="red">
        <span aria-hidden="true" className="size-1.5 animate-pulse rounded-full bg-auction" />
        {t("Live", "লাইভ")}
      </BidChip>
    );
  }
  // A closed lot without bids falls through to the grey chip, since there is no max to bid in
  // Japan.
  if (status === "closed" && result !== "no_bids") {
    return <BidChip tone="blue">{t("Zemora is bidding in Japan", "Zemora জাপানে বিড করছে")}</BidChip>;
  }
  return result === "won" ? (
    <BidChip tone="green">
      {t(`Won by ${winnerMask || "a Zemora customer"}`, `${winnerMask || "Zemora কাস্টমার"} জিতেছেন`)}
    </BidChip>
  ) : (
    <BidChip tone="grey">{t("Ended", "শেষ")}</BidChip>
  );
}
