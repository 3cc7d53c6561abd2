/*
 * Builds short texts for the bid desk: a greeting for the customer and an auction time for staff.
 */
import type { BidRequest } from "../../../japan-bids/bid-request";
import { firstNameOf } from "../../../lib/names";
import { cutText } from "../../../lib/words";

/** The first message to a customer. */
export function bidRequestGreeting({ buyerName, title }: BidRequest): string {
  // Without a usable first name the greeting says "there"; long titles are cut at 60.
  return `Hello ${firstNameOf(buyerName) || "there"}, this is Zemora about your bid on "${cutText(title, 60)}".`;
}

/** "10/5 21:00 JST" */
export function formatTokyoDateTime(ms: number): string {
  // The time zone is fixed, so the result doesn't depend on where the staff device is.
  const time = new Date(ms).toLocaleString("ja-JP", {
    timeZone: "Asia/Tokyo",
    month: "numeric",
    day: "numeric",
    hour: "2-digit",
    minute: "2-digit",
  });
  return `${time} JST`;
}
