/*
 * Turns an untyped request into checked search terms. The fields are coerced and cleaned first,
 * then each rule is tested on the cleaned values, and the first broken one rejects with a text in
 * English and Bangla.
 */
import { DEAL_SOURCES } from "../../../src/japan-bids/deal-alert";
import type { DealSearch } from "../../../src/japan-bids/operations";
import { asNumber, asRecord, asText, asTexts } from "../../../src/lib/records";
import { reject } from "../../errors";

/** Reads the search terms. Throws if they can't be searched for. */
export function readDealSearch(sent: unknown): DealSearch {
  const { keyword, maxPriceJpy, sources } = asRecord(sent);
  // Duplicate and unknown sources are dropped without an error, so the list is rejected below when
  // no known name is left. A price of 99.9 is floored to 99 and fails the minimum.
  const search = {
    keyword: asText(keyword).trim(),
    maxPriceJpy: Math.floor(asNumber(maxPriceJpy)),
    sources: [...new Set(asTexts(sources))].filter((name) =>
      DEAL_SOURCES.some((known) => known === name),
    ),
  } as DealSearch;
  const { length } = search.keyword;
  if (length < 2 || length > 60) {
    reject("invalid-argument", {
      en: "Write what you are looking for, in 2 to 60 characters.",
      bn: "কী খুঁজছেন ২ থেকে ৬০ অক্ষরে লিখুন।",
    });
  }
  if (search.maxPriceJpy < 100) {
    reject("invalid-argument", {
      en: "The highest price must be at least ¥100.",
      bn: "সর্বোচ্চ দাম কমপক্ষে ¥100 হতে হবে।",
    });
  }
  if (search.sources.length === 0) {
    reject("invalid-argument", {
      en: "Choose at least one place to look.",
      bn: "কোথায় খুঁজব, অন্তত একটি বেছে নিন।",
    });
  }
  return search;
}
