import type { BidRequest } from "../../../japan-bids/bid-request";
import { firstNameOf } from "../../../lib/names";

/** What a customer reads when staff write first. */
export function bidRequestGreeting({ buyerName, title }: BidRequest): string {
  // By letters: half a sign can't stand in a link.
  const lot = [...title].slice(0, 60).join("");
  return `Hello ${firstNameOf(buyerName) || "there"}, this is Zemora about your bid on "${lot}".`;
}

/** "10/5 21:00 JST" */
export function formatTokyoDateTime(ms: number): string {
  const time = new Date(ms).toLocaleString("ja-JP", {
    timeZone: "Asia/Tokyo",
    month: "numeric",
    day: "numeric",
    hour: "2-digit",
    minute: "2-digit",
  });
  return `${time} JST`;
}
