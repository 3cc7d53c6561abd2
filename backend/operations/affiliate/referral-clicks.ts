import type { ReferralClick } from "../../../src/affiliate/operations";
import { readClick } from "../../../src/affiliate/referral-click";
import { asNumber } from "../../../src/lib/records";
import { dhakaDayKey, HOUR_MS } from "../../../src/lib/time";
import { reject } from "../../errors";
import { createLimit } from "../../limits";
import { Time } from "../../platform/values";
import type { OperationContext } from "../handlers";

/** Anyone may report a click; those from one address count only so often. */
const clicksFrom = createLimit(100, HOUR_MS);

/** Counts a click by its day, link and label. */
export function countClick(sent: ReferralClick, { address, store, now }: OperationContext): void {
  const click = readClick(sent);
  if (!click || clicksFrom.isReached(address, now)) return;
  clicksFrom.count(address, now);
  const day = dhakaDayKey(now);
  const path = `affiliateClicks/${[day, click.code, click.tag, click.link].join("|")}`;
  store.write((batch) => {
    const clicks = asNumber(batch.get(path)?.clicks) + 1;
    batch.set(path, { ...click, day, clicks });
  });
}

/** Remembers whose link has brought the caller here; the last one wins. */
export function tieToClick(sent: ReferralClick, { caller, store, now }: OperationContext): void {
  if (!caller.uid) reject("unauthenticated", "Only a signed-in user can be referred.");
  const click = readClick(sent) ?? reject("invalid-argument", "This is no affiliate's link.");
  store.write((batch) =>
    batch.set(`affiliateTouches/${caller.uid}`, { ...click, touchedAt: new Time(now) }),
  );
}
