import { asRecord, asText } from "../../../src/lib/records";
import { MINUTE_MS, toMillis } from "../../../src/lib/time";
import { type DailyItem, isAvailable, toDailyItem } from "../../../src/picks/daily-item";
import type { JapanItemCheck } from "../../../src/picks/operations";
import { pickBuyInfo } from "../../../src/picks/pick-buy";
import { storedPrices } from "../../../src/picks/pick-offer";
import { reject } from "../../errors";
import type { JapanItem } from "../../japan/item";
import { findItem } from "../../japan/pages";
import { type Plain, Time } from "../../platform/values";
import type { Store } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import type { OperationContext } from "../handlers";
import { isPaidFor } from "../proxy/earlier-orders";

/** Anyone may call this, so the shop's answer is cached for all callers. */
const ANSWER_HOLDS_MS = 3 * MINUTE_MS;

/** The page's current state; `knownJpy` is the last known price. */
function describe(item: JapanItem | null, now: number, knownJpy = 0): JapanItemCheck {
  if (!item) return { state: "unknown", checkedAtMs: now, priceChanged: false, conditions: [] };
  const { good, priceJpy, isGone } = item;
  const priceChanged = priceJpy > 0 && knownJpy > 0 && priceJpy !== knownJpy;
  return {
    state: isGone ? "sold" : "available",
    checkedAtMs: now,
    ...(good.options && { sizes: Object.assign({}, ...Object.values(good.options)) }),
    priceChanged,
    ...(priceChanged && { previousPriceJpy: knownJpy }),
    conditions: good.terms ?? [],
  };
}

/** The stored fields of a listed item. Throws if there is none. */
export function storedPick({ get }: Store, pickId: unknown): Plain {
  const id = asText(pickId);
  const stored = /^[\w-]{1,128}$/.test(id) ? get(`dailyItems/${id}`) : null;
  return stored ?? reject("not-found", { en: "There is no such item.", bn: "এই পণ্যটি পাওয়া যায়নি।" });
}

/** Updates the price in Yen and the stored price in Taka, which lists and older pages use. */
export function priceChanges(store: Store, pick: DailyItem, priceJPY: number): Plain {
  const { effectiveRate } = storedFxRate(store);
  const { offer } = pickBuyInfo(storedPricing(store), { ...pick, priceJPY }, effectiveRate);
  return { priceJPY, ...(offer && storedPrices(offer)) };
}

/** Checks a listed item in its shop, and stores what has changed. */
export function checkPick(store: Store, pickId: string, now: number): JapanItemCheck {
  const pick = toDailyItem(pickId, storedPick(store, pickId));
  const item = findItem(pick.link, now);
  const check = describe(item, now, pick.priceJPY);
  if (!item || !isAvailable(pick)) return { ...check, status: pick.status };

  const status = item.isGone ? "sold" : pick.status;
  store.write((batch) =>
    batch.update(`dailyItems/${pickId}`, {
      lastCheck: check,
      lastCheckedAt: new Time(now),
      ...(check.priceChanged && priceChanges(store, pick, item.priceJpy)),
      ...(item.isGone && { status, soldAt: new Time(now) }),
    }),
  );
  return { ...check, status };
}

/** Whether an item in Japan can still be bought, and on which conditions. */
export function checkJapanItem(
  { pickId, url }: { pickId?: string; url?: string },
  { store, now }: Pick<OperationContext, "store" | "now">,
): JapanItemCheck {
  const pick = pickId ? storedPick(store, pickId) : { link: url };
  if (isPaidFor(store, asText(pick.link), now)) {
    return { ...describe(null, now), state: "sold", status: "sold" };
  }
  if (!pickId) return describe(findItem(asText(url), now), now);
  const { lastCheck, lastCheckedAt, status } = pick;
  const isFresh = now - toMillis(lastCheckedAt) < ANSWER_HOLDS_MS && asRecord(lastCheck).state;
  if (!isFresh) return checkPick(store, pickId, now);
  return { ...(lastCheck as JapanItemCheck), status: asText(status) };
}
