/*
 * Rebuilds a conversation's `searchWords` when one of the fields they are made from changes, and
 * stores them on the conversation itself.
 */
import { asText, asTexts } from "../../../src/lib/records";
import { comparable } from "../../../src/lib/words";
import { customerRef, orderRef } from "../../../src/order/order-ref";
import type { Plain } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { storedOrder } from "../order/stored-orders";

const MOST_WORDS = 100;

/** Search terms of a conversation: names, phone numbers and order numbers. */
function wordsOf({ get }: Pick<Store, "get">, thread: Plain): string[] {
  const orderIds = asTexts(thread.orderIds);
  const refs = orderIds.flatMap((id) => {
    const order = storedOrder({ get }, id);
    return [id, orderRef(id), ...(order ? [customerRef(order)] : [])];
  });
  const phoneKey = asText(thread.phoneKey);
  // The number is kept with and without its country code: 8801700000000 also gives 01700000000.
  const texts = [
    ...asText(thread.name).split(/\s+/),
    ...[phoneKey, phoneKey.replace(/^88(?=01)/, ""), asText(thread.orderNumber)],
    ...refs,
    ...asTexts(thread.orderNumbers),
  ];
  // Duplicates and short words go before the cut. Names and phone numbers stand first, so a long
  // list loses order numbers instead.
  return [...new Set(texts.map(comparable))]
    .filter((text) => text.length >= 3)
    .slice(0, MOST_WORDS);
}

const FROM = ["name", "phoneKey", "orderIds", "orderNumber", "orderNumbers"] as const;

/** Updates the search terms when the conversation changes. */
export function indexSearchWords({ path, before, data }: StoredChange, store: Store): void {
  const isSame = FROM.every(
    (field) => JSON.stringify(before?.[field]) === JSON.stringify(data[field]),
  );
  // The write below changes only `searchWords`, which isn't in FROM, so a run that it sets off
  // ends here.
  if (before && isSame) return;
  const searchWords = wordsOf(store, data);
  if (JSON.stringify(searchWords) === JSON.stringify(data.searchWords)) return;
  store.write((batch) => batch.update(path, { searchWords }));
}
