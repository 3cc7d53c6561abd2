/*
 * Sorts an item's source by kind of seller. Links are judged by their host and other texts by
 * their words; only a source that passes this test is then split into auction or flea market.
 */
import { hostOf } from "../lib/links";
import { AUCTION_FLEA_HOSTS } from "../platform/japanese-sites";

const AUCTION_FLEA_WORDS =
  /auction|オークション|ヤフオク|mercari|メルカリ|rakuma|ラクマ|fril|フリル|paypay ?flea|フリマ|mobaoku|モバオク/i;

const AUCTION_WORDS =
  /auctions\.yahoo|yahoo!? ?auction|ヤフオク|オークション|mobaoku|モバオク|aucfan/i;

const isWebLink = (text: string) => /^https?:\/\//i.test(text);

/** True when a link or shop name belongs to an auction or flea market. */
export function isAuctionOrFleaSource(source: string | null | undefined): boolean {
  const text = source?.trim() ?? "";
  if (!isWebLink(text)) return AUCTION_FLEA_WORDS.test(text);
  const host = hostOf(text);
  // The added dot accepts subdomains but keeps "notmercari.com" from passing as "mercari.com".
  return AUCTION_FLEA_HOSTS.some((known) => host === known || host.endsWith(`.${known}`));
}

export type SourceKind = "auction" | "flea" | "shop" | "unknown";

export function linkSourceKind(source: string | null | undefined): SourceKind {
  const text = source?.trim() ?? "";
  // A marketplace without an auction word counts as a flea market.
  if (isAuctionOrFleaSource(text)) return AUCTION_WORDS.test(text) ? "auction" : "flea";
  return text.length > 1 ? "shop" : "unknown";
}
