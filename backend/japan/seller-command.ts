import { asText } from "../../src/lib/records";
import { reject } from "../errors";
import { localCommand } from "../local-command";
import { readItem } from "./find-item";
import { changePrice } from "./price";

/** Stands in for a seller in Japan who changes a price, until the next start. */
export const sellerCommandService = localCommand("/local/japan-prices", ({ url, priceJpy }) => {
  const { good } = readItem(asText(url), Date.now());
  const price = Number(priceJpy);
  if (!Number.isSafeInteger(price) || price <= 0) {
    reject("invalid-argument", "The price is a whole number of Yen.");
  }
  changePrice(good, price);
  return { priceJpy: price };
});
