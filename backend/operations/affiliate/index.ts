import type { AffiliateOperations } from "../../../src/affiliate/operations";
import { readClick } from "../../../src/affiliate/referral-click";
import { asNumber } from "../../../src/lib/records";
import { dhakaDayKey, HOUR_MS } from "../../../src/lib/time";
import { PlatformError } from "../../errors";
import { Time } from "../../platform/values";
import { createLimit } from "../../worker/limits";
import type { Handlers } from "../handlers";

/** Anyone may report a click; those from one address count only so often. */
const clicksFrom = createLimit(100, HOUR_MS);

export const affiliateOperations: Handlers<AffiliateOperations> = {
  affiliateClick(sent, { address, store, now }) {
    const click = readClick(sent);
    if (!click || clicksFrom.isReached(address, now)) return;
    clicksFrom.count(address, now);
    const day = dhakaDayKey(now);
    const path = `affiliateClicks/${[day, click.code, click.tag, click.link].join("|")}`;
    store.write((batch) => {
      const clicks = asNumber(batch.get(path)?.clicks) + 1;
      batch.set(path, { ...click, day, clicks });
    });
  },

  affiliateTouch(sent, { caller, store, now }) {
    const { uid } = caller;
    if (!uid) throw new PlatformError("unauthenticated", "Only a signed-in user can be referred.");
    const click = readClick(sent);
    if (!click) throw new PlatformError("invalid-argument", "This is no affiliate's link.");
    // The last link wins.
    store.write((batch) =>
      batch.set(`affiliateTouches/${uid}`, { ...click, touchedAt: new Time(now) }),
    );
  },
};
