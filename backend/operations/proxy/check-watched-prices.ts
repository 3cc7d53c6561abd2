/*
 * Looks up the shop pages of the items that staff watch, and alerts them when an item is back in
 * stock, falls under its target or has become clearly cheaper. Each run goes through the active
 * watches and skips those checked less than six hours ago. The result is stored with a price
 * history and the price to compare with next time, so each check depends on what the last one
 * stored.
 */
import { consolePaths } from "../../../src/base/paths";
import { formatYen } from "../../../src/lib/money";
import { asList, asNumber } from "../../../src/lib/records";
import { HOUR_MS } from "../../../src/lib/time";
import {
  PRICE_WATCH,
  type PriceWatchItem,
  toPriceWatchItem,
} from "../../../src/proxy/price-watch-item";
import { findItem } from "../../japan/pages";
import { Time } from "../../platform/values";
import type { Store } from "../../store";
import { alertStaff } from "../staff/alert-staff";
import { watchPath } from "./price-watch";

const CHECK_EVERY_MS = 6 * HOUR_MS;

/** A month of prices, plus the first one. */
const PRICES_KEPT = 120;

/**
 * A fraction of the compared price: from ¥10,000, news starts at ¥9,500.
 */
const DROP = 0.05;

type Price = { priceJpy: number; available: boolean };

/** The news for staff; empty if there is none. `comparedJpy` is the price that they know. */
function priceNews(
  before: PriceWatchItem,
  { priceJpy, available }: Price,
  comparedJpy: number,
): string {
  if (!available || !priceJpy) return "";
  const { targetJpy } = before;
  const price = formatYen(priceJpy);
  if (before.available === false) return `Back in stock: ${price}`;
  // Reported on crossing the target, not on each check below it. With a target of ¥10,000, going
  // from ¥10,500 to ¥9,800 is news, but from ¥9,800 to ¥9,700 is not. A target of 0 never matches.
  if (priceJpy < targetJpy && !(before.priceJpy && before.priceJpy < targetJpy)) {
    return `Under your target: ${price}`;
  }
  return priceJpy <= comparedJpy * (1 - DROP) ? `Price drop: ${price}` : "";
}

function check(store: Store, id: string, stored: Record<string, unknown>, now: number): void {
  const watch = toPriceWatchItem({ id, data: () => stored });
  const item = findItem(watch.url, now);
  const at = new Time(now);
  if (!item) {
    const lastError = "The shop’s page can’t be read.";
    // The last known price and stock stay. The time is stored even so, which puts off the next
    // attempt by six hours.
    store.write((batch) => batch.update(watchPath(id), { lastError, checkedAt: at }));
    return;
  }
  // A page without a price keeps the last known one, so no 0 gets into the history.
  const price = { priceJpy: item.priceJpy || watch.priceJpy, available: !item.isGone };
  // From ¥10,000, a fall to ¥9,700 is no news and ¥10,000 stays. At ¥9,400 staff are alerted, and
  // ¥9,400 becomes the new basis.
  const comparedJpy = asNumber(stored.comparedJpy) || watch.priceJpy;
  const news = priceNews(watch, price, comparedJpy);
  const [first, ...later] = asList(stored.history);
  const latest = [...later, { priceJpy: price.priceJpy, at }].slice(-PRICES_KEPT);
  store.together(() => {
    store.write((batch) =>
      batch.update(watchPath(id), {
        ...price,
        // Keep the higher price, so that many small drops add up to a reported one.
        comparedJpy: news ? price.priceJpy : Math.max(comparedJpy, price.priceJpy),
        history: first ? [first, ...latest] : latest,
        lastError: "",
        checkedAt: at,
      }),
    );
    if (!news) return;
    const link = consolePaths.priceWatch;
    alertStaff(store, "marketplace", { title: news, body: watch.title, link, tag: `watch-${id}` });
  });
}

/** Checks the prices that staff watch. */
export function checkWatchedPrices(store: Store, now = Date.now()): void {
  const active = store.find({
    collection: PRICE_WATCH,
    where: [{ field: "active", op: "==", value: true }],
  });
  for (const { id, data } of active) {
    if (now - toPriceWatchItem({ id, data: () => data }).checkedAt >= CHECK_EVERY_MS) {
      check(store, id, data, now);
    }
  }
}
