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

/** Anyone may report a click; those from one address count only so often. */
const clicksFrom = createRateLimit(100, HOUR_MS);

/** The click as far as it counts: on an active affiliate's link, through a short link of theirs. */
function countedClick(store: Pick<Store, "get" | "find">, sent: ReferralClick) {
  const { code = "", tag = "", link = "" } = readClick(sent) ?? {};
  const affiliate = affiliateOfCode(store, code);
  if (affiliate?.status !== "approved" || !storedConfig(store).enabled) return null;
  const isOwn = link !== "" && store.get(linkPath(link))?.affiliateUid === affiliate.uid;
  return { affiliateUid: affiliate.uid, click: { code, tag, link: isOwn ? link : "" } };
}

/** Counts a click by its day, link and label. */
export function countClick(sent: ReferralClick, { address, store, now }: OperationContext): void {
  const { click } = countedClick(store, sent) ?? {};
  if (!click || clicksFrom.isReached(address, now)) return;
  clicksFrom.count(address, now);
  const counted = { ...click, day: dhakaDayKey(now) };
  const path = clicksPath(counted);
  store.write((batch) => {
    const clicks = asNumber(batch.get(path)?.clicks) + 1;
    batch.set(path, { ...counted, clicks });
  });
}

/** Browsers report a click for so long. */
const MOST_AGE_MS = 30 * DAY_MS;

/** When it was, as far as the browser's clock can be right. */
function timeOfClick(atMs: unknown, now: number): number {
  const clickedAt = asNumber(atMs);
  return clickedAt > now - MOST_AGE_MS && clickedAt < now ? clickedAt : now;
}

/** Remembers whose link has brought the caller here: the last one that was followed wins. */
export function tieToClick(
  sent: Parameters<AffiliateOperations["affiliateTouch"]>[0],
  { caller, store, now }: OperationContext,
): void {
  const uid = caller.uid ?? reject("unauthenticated", "Only a signed-in user can be referred.");
  const { affiliateUid, click } = countedClick(store, sent) ?? {};
  const clickedAt = timeOfClick(sent.atMs, now);
  const isLast = clickedAt >= (storedTouch(store, uid)?.clickedAt ?? 0);
  if (!affiliateUid || affiliateUid === uid || !isLast) return;
  store.together(() => {
    store.write((batch) =>
      batch.set(touchPath(uid), { affiliateUid, ...click, clickedAt: new Time(clickedAt) }),
    );
    // The report may have been late: what was ordered since counts as well.
    for (const order of findOrders(store, { field: "buyerId", op: "==", value: uid })) {
      if (order.createdAt >= clickedAt && !storedCommission(store, order.id)) {
        attributeOrder(store, order);
      }
    }
  });
}
