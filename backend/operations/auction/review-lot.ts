import { toAuctionListing } from "../../../src/auction/auction-listing";
import { closesAtOnApproval } from "../../../src/auction/auction-schedule";
import { accountPaths } from "../../../src/base/paths";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { notify } from "../account/notifications";
import { findingsOn } from "./lot-check";
import { lotPath } from "./stored-lots";

/** Opens a lot that its seller has just submitted, unless something keeps it for staff to look at. */
export function reviewLot({ id, before, data }: StoredChange, store: Store): void {
  if (data.status !== "pending_review" || before?.status === "pending_review") return;
  const lot = toAuctionListing(id, data);
  const flags = findingsOn(lot);
  if (flags.length > 0) {
    store.write((batch) => {
      batch.update(lotPath(id), { "moderation.flags": flags });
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
      "moderation.flags": [],
      status: "open",
      closesAt: new Time(closesAtOnApproval(lot, now)),
      updatedAt: new Time(now),
    }),
  );
}
