/** OLDER. Live data of the older quotation builder. */
import { collection, doc, limit, orderBy, query, where } from "firebase/firestore";
import { useState } from "react";
import { db } from "../../platform/handles";
import {
  type LiveDocument,
  type LiveList,
  useLiveDocument,
  useLiveQuery,
} from "../../platform/live";
import {
  DEFAULT_WEIGHT_PRICING,
  isWeightPricingConfig,
  mergeWeightPricing,
  type WeightPricingConfig,
} from "../pricing/weight-pricing";
import { QUOTATIONS, type Quotation, toQuotation } from "./quotation";
import { QUOTE_STAGING, type StagedQuoteItem, toStagedQuoteItem } from "./staged-item";

const newest = (path: string, most: number) =>
  query(collection(db, path), orderBy("createdAt", "desc"), limit(most));

/** The newest versions of all quotations. The current rows stay while more are loading. */
export function useQuotations(most: number): LiveList<Quotation> {
  const list = useLiveQuery(newest(QUOTATIONS, most), toQuotation, {
    tag: "[quotations] they could not be read:",
  });
  const [known, setKnown] = useState(list.rows);
  const isAnswered = !list.loading && !list.failed;
  if (isAnswered && list.rows !== known) setKnown(list.rows);
  const rows = isAnswered ? list.rows : known;
  const isNew = rows.length === 0;
  return { ...list, rows, loading: list.loading && isNew, failed: list.failed && isNew };
}

/** The maximum number of values in one query. */
const MOST_VALUES = 30;

/** Older versions of the listed quotations that the list itself doesn't include. */
export function useReplacedVersions(listed: readonly Quotation[]): Quotation[] {
  const known = new Set(listed.map(({ id }) => id));
  const numbers = listed.flatMap(({ previousVersionId, quoteNumber }) =>
    previousVersionId && !known.has(previousVersionId) ? quoteNumber : [],
  );
  const wanted = [...new Set(numbers)].slice(0, MOST_VALUES);
  const { rows } = useLiveQuery(
    wanted.length > 0 && query(collection(db, QUOTATIONS), where("quoteNumber", "in", wanted)),
    toQuotation,
    { tag: "[quotations] replaced versions could not be read:" },
  );
  return rows.filter(({ id }) => !known.has(id));
}

/** One version, also when it isn't in the list. */
export const useQuotation = (id: string): LiveDocument<Quotation> =>
  useLiveDocument(doc(db, QUOTATIONS, id), toQuotation, {
    tag: "[quotations] one could not be read:",
  });

/** Items that wait to be added to a quotation, newest first. */
export function useStagedItems(): LiveList<StagedQuoteItem> {
  const list = useLiveQuery(newest(QUOTE_STAGING, 200), toStagedQuoteItem, {
    tag: "[quotations] the staged items could not be read:",
  });
  return { ...list, rows: list.rows.filter(({ status }) => status !== "used") };
}

/** The price of luggage space: the stored prices, or else the built-in ones. */
export function useWeightPricing(): WeightPricingConfig {
  const { value } = useLiveDocument(
    doc(db, "config/weightPricing"),
    (document) =>
      isWeightPricingConfig(document.data()) ? mergeWeightPricing(document.data()) : null,
    { tag: "[quotations] the weight prices could not be read:" },
  );
  return value ?? DEFAULT_WEIGHT_PRICING;
}
