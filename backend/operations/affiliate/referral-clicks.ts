import type { AffiliateOperations, ReferralClick } from "../../../src/affiliate/operations";
import { readClick } from "../../../src/affiliate/referral-click";
import { asNumber } from "../../../src/lib/records";
import { DAY_MS, dhakaDayKey, HOUR_MS } from "../../../src/lib/time";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import { createRateLimit } from "../../rate-limits";
import type { Store } from "../../store";
import type { OperationContext } from "../handlers";
import { findOrders } from "../order/stored-orders";
import { attributeOrder } from "./attribute";
import { affiliateOfCode, storedConfig } from "./stored-affiliates";
import { clicksPath, storedTouch, touchPath } from "./stored-clicks";
import { storedCommission } from "./stored-earnings";
import { linkPath } from "./stored-links";

/** Anyone may report a click, so each network address has a limit. */
const clicksFrom = createRateLimit(100, HOUR_MS);

/** The click, if it is on a valid link of an active affiliate. */
function validClick(store: Pick<Store, "get" | "find">, sent: ReferralClick) {
  const { code = "", tag = "", link = "" } = readClick(sent) ?? {};
  const affiliate = affiliateOfCode(store, code);
  if (affiliate?.status !== "approved" || !storedConfig(store).enabled) return null;
  const isOwn = link !== "" && store.get(linkPath(link))?.affiliateUid === affiliate.uid;
  return { affiliateUid: affiliate.uid, click: { code, tag, link: isOwn ? link : "" } };
}

/** Counts clicks per day, link and label. */
export function countClick(sent: ReferralClick, { address, store, now }: OperationContext): void {
  const { click } = validClick(store, sent) ?? {};
  if (!click || clicksFrom.isReached(address, now)) return;
  clicksFrom.count(address, now);
  const counted = { ...click, day: dhakaDayKey(now) };
  const path = clicksPath(counted);
  store.write((batch) => {
    const clicks = asNumber(batch.get(path)?.clicks) + 1;
    batch.set(path, { ...counted, clicks });
  });
}

/** Browsers report a click for this long. */
const MOST_AGE_MS = 30 * DAY_MS;

/**
 * The time of the click, limited to what is possible, because the browser's clock may be wrong.
 */
function timeOfClick(atMs: unknown, now: number): number {
  const clickedAt = asNumber(atMs);
  return clickedAt > now - MOST_AGE_MS && clickedAt < now ? clickedAt : now;
}

/** Stores whose link the caller followed last. */
export function storeLastClick(
  sent: Parameters<AffiliateOperations["affiliateTouch"]>[0],
  { caller, store, now }: OperationContext,
): void {
  const uid = caller.uid ?? reject("unauthenticated", "Only a signed-in user can be referred.");
  const { affiliateUid, click } = validClick(store, sent) ?? {};
  const clickedAt = timeOfClick(sent.atMs, now);
  const isLast = clickedAt >= (storedTouch(store, uid)?.clickedAt ?? 0);
  if (!affiliateUid || affiliateUid === uid || !isLast) return;
  store.together(() => {
    store.write((batch) =>
      batch.set(touchPath(uid), { affiliateUid, ...click, clickedAt: new Time(clickedAt) }),
    );
    // The report may arrive late, so earlier orders since the click count too.
    for (const order of findOrders(store, { field: "buyerId", op: "==", value: uid })) {
      if (order.createdAt >= clickedAt && !storedCommission(store, order.id)) {
        attributeOrder(store, order);
      }
    }
  });
}
