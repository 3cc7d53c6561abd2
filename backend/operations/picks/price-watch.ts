/*
 * Keeps one alert for each customer and item, and emails the customer when the item gets cheaper.
 * priceWatch sets and removes alerts, and checkWatchedPicks works through them by askedAt, the
 * longest waiting first, to have their items checked. It sends no letters itself:
 * notifyOfLowerPrice gets the stored change, whoever made it, and compares the prices before and
 * after.
 */
import { PROFILE } from "../../../src/account/profile";
import { proxyPaths } from "../../../src/base/paths";
import { formatTakaRounded } from "../../../src/lib/money";
import { asText } from "../../../src/lib/records";
import { MINUTE_MS } from "../../../src/lib/time";
import { isAvailable, toDailyItem } from "../../../src/picks/daily-item";
import type { PriceWatchAction } from "../../../src/picks/operations";
import { pickBuyInfo } from "../../../src/picks/pick-buy";
import { reject } from "../../errors";
import type { Outbox } from "../../outbox";
import { type Plain, Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import { sendLetter } from "../documents/send-letter";
import type { OperationContext } from "../handlers";
import { checkPick, storedPick } from "./check-japan-item";

/** Customers who want a notice when an item gets cheaper. */
const ALERTS = "pickPriceAlerts";

/** For a new alert, whose shop hasn't been checked yet. */
const NEVER = new Time(0);

export function priceWatch(
  { action, itemId }: { action: PriceWatchAction; itemId: string },
  { caller, store, now }: OperationContext,
): { watching: boolean } {
  const userId =
    caller.uid ??
    reject("unauthenticated", {
      en: "Sign in to get price alerts.",
      bn: "দাম কমার খবর পেতে সাইন ইন করুন।",
    });
  // Rejects an unknown item before anything is written, whatever the action.
  storedPick(store, itemId);
  // Customer and item together form the id, so watching twice overwrites the same alert and can't
  // lead to two letters.
  const path = `${ALERTS}/${userId}_${itemId}`;
  if (action === "watch") {
    store.write((batch) =>
      batch.set(path, { userId, itemId, createdAt: new Time(now), askedAt: NEVER }),
    );
  } else if (action === "unwatch") {
    store.write((batch) => batch.delete(path));
  }
  // Reads the store after the write, so the answer is what is stored now. The "status" action
  // comes here without writing.
  return { watching: store.get(path) !== null };
}

/** The customer's price for one piece, or null if the item can't be bought directly. */
function priceOf(store: Store, id: string, data: Plain): number | null {
  const rate = storedFxRate(store).effectiveRate;
  const { offer, sold } = pickBuyInfo(storedPricing(store), toDailyItem(id, data), rate);
  return offer?.instant && !sold ? offer.priceBdt : null;
}

/** Emails all customers with an alert when an item gets cheaper, for any reason. */
export function notifyOfLowerPrice(
  { id, before, data }: StoredChange,
  store: Store,
  outbox: Outbox,
): void {
  // Both prices are worked out with the current rate and pricing settings, so the difference comes
  // from the item alone. A new item has no earlier state and thus no earlier price.
  const was = before && priceOf(store, id, before);
  const is = priceOf(store, id, data);
  // Without a price on both sides there is no drop to tell of, for example when a sold item
  // becomes available again.
  if (!was || !is || is >= was) return;
  const name = asText(data.name);
  const [oldPrice, price] = [formatTakaRounded(was), formatTakaRounded(is)];
  const alerts = store.find({
    collection: ALERTS,
    where: [{ field: "itemId", op: "==", value: id }],
  });
  for (const { data: alert } of alerts) {
    const { email: to, language: lang } = PROFILE(store.get(`v4Users/${alert.userId}`));
    if (!to) continue;
    const texts = {
      en: {
        subject: `Price drop: ${name} | Zemora`,
        badge: "PRICE ALERT",
        headline: `Now ${price}`,
        text: `${name} was ${oldPrice} and costs ${price} now, delivered to Bangladesh.`,
        button: "SEE THE ITEM",
      },
      bn: {
        subject: `দাম কমেছে: ${name} | Zemora`,
        badge: "দাম কমেছে",
        headline: `এখন ${price}`,
        text: `${name}: আগে ছিল ${oldPrice}, এখন বাংলাদেশে ডেলিভারিসহ ${price}।`,
        button: "পণ্যটি দেখুন",
      },
    };
    sendLetter(outbox, { to, lang, ...texts[lang], path: proxyPaths.pick(id) });
  }
}

const ASK_EVERY_MS = 30 * MINUTE_MS;

/** Limits the checks per minute, because after a break all alerts are due at once. */
const AT_ONCE = 50;

/** Checks items with alerts in their shops, even when nobody opens their pages. */
export function checkWatchedPicks(store: Store, now = Date.now()): void {
  const due = store.find({
    collection: ALERTS,
    where: [{ field: "askedAt", op: "<=", value: new Time(now - ASK_EVERY_MS) }],
    orderBy: [{ field: "askedAt" }],
    limit: AT_ONCE,
  });
  // Several customers may watch one item; the set has it checked once for all of them.
  for (const id of new Set(due.map(({ data }) => asText(data.itemId)))) {
    const stored = store.get(`dailyItems/${id}`);
    const pick = stored && toDailyItem(id, stored);
    // The item has a time of its own, as it may have been checked for other reasons. If that was 5
    // minutes ago, a new alert skips this turn and gets its next one in half an hour.
    if (pick && isAvailable(pick) && now - pick.lastCheckedAt >= ASK_EVERY_MS) {
      checkPick(store, id, now);
    }
  }
  store.write((batch) => {
    // Stamps all due alerts, even those whose item is gone, sold or freshly checked. Otherwise
    // they would stay first in the queue and use up the 50 places every minute.
    for (const { path } of due) batch.update(path, { askedAt: new Time(now) });
  });
}

/** Adds the missing field to older alerts. */
export function backfillAskingTimes(store: Store): void {
  // Alerts that have the field are left alone, so running this again doesn't reset their turns.
  const old = store.find({ collection: ALERTS }).filter(({ data }) => !data.askedAt);
  store.write((batch) => {
    for (const { path } of old) batch.update(path, { askedAt: NEVER });
  });
}
