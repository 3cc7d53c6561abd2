import { asText } from "../../src/lib/records";
import { reject } from "../errors";
import { localCommand } from "../local-command";
import { GOODS } from "./find-item";
import { changePrice, changeStock } from "./price";

/**
 * Plays a seller in Japan who changes a price, sells an item to another buyer or restocks it. The
 * next start undoes this.
 */
export const sellerCommandService = localCommand(
  "/local/japan-prices",
  ({ url, priceJpy, isThere }) => {
    const good = GOODS[asText(url)] ?? reject("not-found", "No shop here sells this.");
    if (typeof isThere === "boolean") {
      changeStock(good, isThere);
      return { isThere };
    }
    const price = Number(priceJpy);
    if (!Number.isSafeInteger(price) || price <= 0) {
      reject("invalid-argument", "The price is a whole number of Yen.");
    }
    changePrice(good, price);
    return { priceJpy: price };
  },
);
