import { isPricingCategory } from "../pricing/categories";
import { MAX_REQUEST_ITEMS } from "../proxy/request";
import { newManualItem, type RequestDraftItem } from "../proxy/request-draft";
import type { ProxyQuote } from "./quotation";

/** Converts the items to a list for the request page, which prices them at today's rate. */
export const quotationToDraft = ({ items }: ProxyQuote): RequestDraftItem[] =>
  items.slice(0, MAX_REQUEST_ITEMS).map((item) =>
    newManualItem({
      state: "ready",
      url: item.url,
      title: item.title,
      marketplace: item.marketplace,
      priceJpy: item.priceJpy,
      imageUrl: item.imageUrl,
      condition: item.condition,
      quantity: item.quantity,
      notes: item.notes,
      category: isPricingCategory(item.category) ? item.category : "default",
    }),
  );
