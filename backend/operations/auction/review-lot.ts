/*
 * Reacts to a change of a stored lot and decides whether a newly submitted one opens at once. The
 * lot is checked with the stored exchange rate. Findings keep it in review, are saved in both
 * languages and are sent to the seller; without findings it becomes "open" and gets its closing
 * time. A lot returned to draft is marked, and the mark counts as a finding at its next
 * submission.
 */
import { toAuctionListing } from "../../../src/auction/auction-listing";
import { closesAtOnApproval } from "../../../src/auction/auction-schedule";
import { accountPaths } from "../../../src/base/paths";
import { roundTo } from "../../../src/lib/money";
import { asRecord } from "../../../src/lib/records";
import { inBengali, inEnglish, joinSentences } from "../../../src/lib/sentence";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { storedFxRate, storedPricing } from "../../stored-pricing";
import { notify } from "../account/notifications";
import { deliveryReviewReasons, lotReviewReasons } from "./lot-check";
import { lotPath } from "./stored-lots";

/** Staff have returned the lot, so they want to review the next version. */
const wasSentBack = ({ before, data }: StoredChange): boolean =>
  before?.status === "pending_review" && data.status === "draft";

/** Opens a newly submitted lot, unless staff must review it first. */
export function reviewLot(change: StoredChange, store: Store): void {
  const { id, before, data } = change;
  if (wasSentBack(change)) {
    store.write((batch) => batch.update(lotPath(id), { "moderation.sentBack": true }));
  }
  // Only the step into pending_review goes on from here. Saving the findings below leaves the
  // status as it is, so that change isn't checked again.
  if (data.status !== "pending_review" || before?.status === "pending_review") return;
  const { japan, ...sent } = toAuctionListing(id, data);
  // The seller is paid by this rate, so the browser's value isn't used.
  const rate = roundTo(storedFxRate(store).effectiveRate, 4);
  const lot = { ...sent, japan: japan && { ...japan, rate } };
  const findings = [...lotReviewReasons(lot), ...deliveryReviewReasons(lot, storedPricing(store))];
  if (asRecord(data.moderation).sentBack) {
    findings.push({
      en: "The team looks at what you have changed.",
      bn: "আপনি যা বদলেছেন, টিম তা দেখছে।",
    });
  }
  // For a lot without japan this holds nothing to spread, so no rate is written.
  const ofToday = japan && { "japan.rate": rate };
  if (findings.length > 0) {
    const name = `"${lot.title || "Untitled lot"}"`;
    store.write((batch) => {
      batch.update(lotPath(id), {
        ...ofToday,
        "moderation.flags": findings.map(inEnglish),
        "moderation.flagsBn": findings.map(inBengali),
      });
      notify(batch, {
        userId: lot.sellerId,
        type: "auction_changes_needed",
        title: { en: "Your lot is being checked", bn: "আপনার লট যাচাই করা হচ্ছে" },
        body: joinSentences(
          {
            en: `The Zemora team takes a closer look at ${name} before it goes live.`,
            bn: `${name}: নিলামে ওঠার আগে Zemora টিম আরেকটু দেখে নিচ্ছে।`,
          },
          ...findings,
        ),
        link: accountPaths.selling,
      });
    });
    return;
  }
  // The lot opens now, and its closing time is worked out from this moment. The empty lists remove
  // the findings of an earlier submission.
  const now = Date.now();
  store.write((batch) =>
    batch.update(lotPath(id), {
      ...ofToday,
      "moderation.flags": [],
      "moderation.flagsBn": [],
      status: "open",
      closesAt: new Time(closesAtOnApproval(lot, now)),
      updatedAt: new Time(now),
    }),
  );
}
