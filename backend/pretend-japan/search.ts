import { webAddress } from "../../src/lib/links";
import type { JapanItem } from "../japan/item";
import { shopOf } from "../japan/shops";
import { findItem, GOODS, itemOfLot } from "./find-item";
import { runningLots } from "./lots/lot";

/** Ignores case and full-width letters. */
const plain = (text: string): string => text.normalize("NFKC").toLowerCase();

/** What is on offer for a search in a shop; null if this isn't the address of a search. */
export function searchGoods(address: string, now: number): JapanItem[] | null {
  const { pathname, searchParams } = webAddress(address) ?? {};
  const keyword = searchParams?.get("keyword") ?? searchParams?.get("p");
  if (!pathname?.startsWith("/search") || !keyword) return null;
  const wanted = plain(keyword).split(/\s+/).filter(Boolean);
  const goods = Object.keys(GOODS).flatMap((link) => findItem(link, now) ?? []);
  return [...runningLots(now).map(itemOfLot), ...goods].filter(({ shop, good }) => {
    const text = plain([good.title, good.english.title, good.brand].join(" "));
    return shop === shopOf(address) && wanted.every((word) => text.includes(word));
  });
}
