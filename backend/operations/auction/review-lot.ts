import { toAuctionListing } from "../../../src/auction/auction-listing";
import { closesAtOnApproval } from "../../../src/auction/auction-schedule";
import { accountPaths } from "../../../src/base/paths";
import { roundTo } from "../../../src/lib/money";
import { asRecord } from "../../../src/lib/records";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import { notify } from "../account/notifications";
import { findingsOn, findingsOnDelivery } from "./lot-check";
import { lotPath } from "./stored-lots";

/** Only staff give a lot back that waits for them, and they want to see what becomes of it. */
const wasSentBack = ({ before, data }: StoredChange): boolean =>
  before?.status === "pending_review" && data.status === "draft";

/** Opens a lot that its seller has just submitted, unless something keeps it for staff to look at. */
export function reviewLot(change: StoredChange, store: Store): void {
  const { id, before, data } = change;
  if (wasSentBack(change)) {
    store.write((batch) => batch.update(lotPath(id), { "moderation.sentBack": true }));
  }
  if (data.status !== "pending_review" || before?.status === "pending_review") return;
  const { japan, ...sent } = toAuctionListing(id, data);
  // By this rate the seller is paid, and a browser could name any.
  const rate = roundTo(storedFxRate(store).effectiveRate, 4);
  const lot = { ...sent, japan: japan && { ...japan, rate } };
  const flags = [...findingsOn(lot), ...findingsOnDelivery(lot, storedPricing(store))];
  if (asRecord(data.moderation).sentBack) flags.push("The team looks at what you have changed.");
  const ofToday = japan && { "japan.rate": rate };
  if (flags.length > 0) {
    store.write((batch) => {
      batch.update(lotPath(id), { ...ofToday, "moderation.flags": flags });
      notify(batch, {
        userId: lot.sellerId,
        type: "auction_changes_needed",
        title: "Your lot is being checked",
        body: `The Zemora team takes a closer look at "${lot.title || "Untitled lot"}" before it goes live. ${flags.join(" ")}`,
        link: accountPaths.selling,
      });
    });
    return;
  }
  const now = Date.now();
  store.write((batch) =>
    batch.update(lotPath(id), {
      ...ofToday,
      "moderation.flags": [],
      status: "open",
      closesAt: new Time(closesAtOnApproval(lot, now)),
      updatedAt: new Time(now),
    }),
  );
}
