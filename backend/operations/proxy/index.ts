import { asText } from "../../../src/lib/records";
import type { ProxyOperations } from "../../../src/proxy/operations";
import { readItem } from "../../japan/find-item";
import { toProduct } from "../../japan/to-product";
import type { Handlers } from "../handlers";
import { createProxyQuote } from "./create-proxy-quote";
import { quoteCleanup } from "./quote-cleanup";

export const proxyOperations: Handlers<ProxyOperations> = {
  readJapanLink: ({ text }, { now }) => toProduct(readItem(asText(text), now)),
  createProxyQuote,
  quoteCleanup,
};
