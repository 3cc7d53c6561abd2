/*
 * Shows a customer their own bid on a lot: its status chip, their max, how they stand against
 * others, and a link to the page of the bid. The standing appears only for an open bid with a paid
 * deposit, on a lot where others bid too.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { formatYenRounded } from "../../lib/money";
import type { Sentence } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { BidStatusChip } from "../BidStatusChip";
import type { BidRequest } from "../bid-request";
import { isOpenBid } from "../bid-steps";

/**
 * Being the winner goes before leading, so a bid with both flags reads "You have the top Zemora
 * bid". With neither flag the customer is asked to raise their max.
 */
function standingOf({ liveWinner, liveLeading }: BidRequest): Sentence {
  if (liveWinner) {
    return { en: "You have the top Zemora bid", bn: "আপনার Zemora বিড সর্বোচ্চ" };
  }
  return liveLeading
    ? { en: "You are leading", bn: "আপনি এগিয়ে আছেন" }
    : { en: "Not leading — raise your max", bn: "এগিয়ে নেই — ম্যাক্স বাড়ান" };
}

type OwnBidProps = {
  bid: BidRequest;
  /** Other customers also bid on the lot. */
  isLive?: boolean;
};

export function OwnBid({ bid, isLive = true }: OwnBidProps) {
  const { t, say } = useLang();
  const { id, status, maxBidJpy, depositPaid, liveWinner, liveLeading } = bid;
  // True in just the cases where standingOf has good news, so that the colour agrees with the
  // sentence. A new case there needs a matching change here.
  const leads = liveWinner || liveLeading;
  return (
    <div className="grid gap-2 rounded-card border border-line-strong p-3 text-sm">
      <p className="flex flex-wrap items-center justify-between gap-2 font-semibold">
        {t("Your bid", "আপনার বিড")}
        <BidStatusChip bid={bid} />
      </p>
      <p className="tabular-nums">
        {t("Your max", "আপনার ম্যাক্স")}: <b>{formatYenRounded(maxBidJpy)}</b>
      </p>
      {isLive && depositPaid && isOpenBid(bid) && (
        <p className={`font-semibold ${leads ? "text-success" : "text-live"}`}>
          {say(standingOf(bid))}
        </p>
      )}
      <Link to={auctionPaths.japanBid(id)} className={buttonClass("auction")}>
        {status === "awaiting_deposit"
          ? t("Pay the deposit", "ডিপোজিট দিন")
          : t("Open your bid", "আপনার বিড দেখুন")}
      </Link>
    </div>
  );
}
