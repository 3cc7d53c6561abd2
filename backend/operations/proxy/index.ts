/*
 * Connects the names of the proxy and quotation operations to the functions that carry them out,
 * each of which gets the request and its context.
 */
import { asText } from "../../../src/lib/records";
import type { ProxyOperations } from "../../../src/proxy/operations";
import type { QuotationOperations } from "../../../src/quotation/operations";
import { readItem } from "../../japan/pages";
import { toProduct } from "../../japan/to-product";
import type { Handlers } from "../handlers";
import { japanBuyAction } from "./buy-action";
import { createOrderFromRequest } from "./create-order-from-request";
import { createProxyQuote } from "./create-proxy-quote";
import { emailStudioQuote } from "./email-studio-quote";
import { listProxyRequests } from "./list-requests";
import { loadStudioQuote } from "./load-studio-quote";
import { priceWatchAction } from "./price-watch";
import { quoteCleanup } from "./quote-cleanup";
import { saveStudioQuote } from "./save-studio-quote";
import { staffDone } from "./staff-done";
import { studioQuoteToOrder } from "./studio-quote-to-order";

/**
 * The shorthand entries use the function's name as the operation's name, so renaming a function
 * needs an explicit key here, or callers no longer find it.
 */
export const proxyOperations: Handlers<ProxyOperations & QuotationOperations> = {
  // Turns whatever was sent into text first, then reads the item and reduces it to the product
  // that the page shows.
  readJapanLink: ({ text }, { now }) => toProduct(readItem(asText(text), now)),
  createProxyQuote,
  loadStudioQuote,
  saveStudioQuote,
  emailStudioQuote,
  studioQuoteToOrder,
  listProxyRequests,
  createOrderFromRequest,
  staffDone,
  quoteCleanup,
  japanBuyAction,
  priceWatchAction,
};
