import { useRef, useState } from "react";
import type { Sentence } from "../../../lib/sentence";
import type { ProductFromLink } from "../../../proxy/product-from-link";
import { readProductLink } from "../../../proxy/read-product-link";

const NOT_READ: Sentence = {
  en: "We couldn’t read that page. Type the price in yen below.",
  bn: "পেজটা পড়া যায়নি। নিচে ইয়েনে দামটা লিখুন।",
};
const NO_PRICE: Sentence = {
  en: "Price not shown on that page — type it below.",
  bn: "পেজে দাম পাওয়া যায়নি — নিচে দামটা লিখুন।",
};
const SOLD_OUT: Sentence = {
  en: "Sold out on the shop — this one can’t be bought. Try another link.",
  bn: "শপে বিক্রি হয়ে গেছে — এটি কেনা যাবে না। অন্য লিংক দিন।",
};

type Reading = {
  link: string;
  isRunning: boolean;
  /** Null while loading, and when the shop's page could not be read. */
  found: ProductFromLink | null;
  message: Sentence;
  /** True when the shop's page says that the item can't be bought. */
  isUnbuyable: boolean;
};

const holds = (text: string, link: string): boolean => text.split(/\s+/).includes(link);

function messageOf({ priceJpy, available }: ProductFromLink): Sentence {
  if (!(priceJpy > 0)) return NO_PRICE;
  return available === false ? SOLD_OUT : "";
}

/**
 * Reads the shop page of the link in a field. A result is valid only while the field has the same
 * link.
 */
export function useLinkPrice(text: string, onFound: (found: ProductFromLink) => void) {
  const [reading, setReading] = useState<Reading | null>(null);
  const lastLink = useRef("");
  const current = reading && holds(text, reading.link) ? reading : null;

  async function read(pasted: string, field: HTMLInputElement) {
    const link = pasted.trim();
    if (!/^https?:\/\/\S+$/i.test(link) || link === lastLink.current) return;
    lastLink.current = link;
    setReading({ link, isRunning: true, found: null, message: "", isUnbuyable: false });
    const answer = await readProductLink(link);
    if (lastLink.current !== link) return;
    const found = answer.ok ? answer.data : null;
    const isForbidden = !answer.ok && answer.code === "failed-precondition";
    const refusal = isForbidden ? answer.reason : NOT_READ;
    setReading({
      link,
      isRunning: false,
      found,
      message: found ? messageOf(found) : refusal,
      isUnbuyable: isForbidden || found?.available === false,
    });
    if (found && holds(field.value, link)) onFound(found);
  }

  return { reading: current, read };
}
