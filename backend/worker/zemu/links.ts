import { proxyPaths } from "../../../src/base/paths";
import { webAddress } from "../../../src/lib/links";
import { siteOrigin } from "../../site-origin";
import { plainText, withDigits } from "./phrases";

const LINK = /https?:\/\/[^\s<>"')]+/gi;

/** The last link in a text. */
export const lastLink = (text: string): string | undefined => text.match(LINK)?.at(-1);

const withoutLinks = (text: string): string => text.replace(LINK, " ");

/** The address of a page with a link already filled in. */
export function pageWithLink(path: string, link?: string): string {
  const page = `${siteOrigin()}${path}`;
  // People read this address, so only necessary characters are escaped.
  return link
    ? `${page}?url=${encodeURIComponent(link).replaceAll("%3A", ":").replaceAll("%2F", "/")}`
    : page;
}

/** The page that shows the full price for a link. */
export const requestPage = (link?: string): string => pageWithLink(proxyPaths.request, link);

const YEN_AMOUNT = new RegExp(
  plainText("(?:¥|jpy|yen) ?(\\d[\\d,]*)|(\\d[\\d,]*) ?(?:¥|円|yen|jpy|ইয়েন)"),
  "u",
);

/** "¥4,500", "4500 yen" or "৪ হাজার ইয়েন" as a number, or null if there is no such price. */
export function readYen(text: string): number | null {
  const [, before, after] = YEN_AMOUNT.exec(withDigits(withoutLinks(text))) ?? [];
  return Number((before ?? after ?? "").replaceAll(",", "")) || null;
}

/**
 * Shops add tracking parameters to a link. The stored link has only those that identify the item.
 */
export function isSameItem(link: string, stored: string): boolean {
  const [asked, known] = [webAddress(link), webAddress(stored)];
  if (!asked || !known) return false;
  const placeOf = ({ hostname, pathname }: URL) =>
    hostname.replace(/^www\./, "") + pathname.replace(/\/$/, "");
  return (
    placeOf(asked) === placeOf(known) &&
    [...known.searchParams].every(([name, value]) => asked.searchParams.get(name) === value)
  );
}
