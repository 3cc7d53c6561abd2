import { toAuctionListing } from "../../../src/auction/auction-listing";
import { closesAtOnApproval } from "../../../src/auction/auction-schedule";
import { Time } from "../../platform/values";
import type { Store, StoredChange } from "../../store";
import { findingsOn } from "./lot-check";
import { lotPath } from "./stored-lots";

/** Opens a lot that its seller has just submitted, unless something keeps it for staff to look at. */
export function reviewLot({ id, before, data }: StoredChange, store: Store): void {
  if (data.status !== "pending_review" || before?.status === "pending_review") return;
  const lot = toAuctionListing(id, data);
  const flags = findingsOn(lot);
  const now = Date.now();
  const opening = {
    status: "open",
    closesAt: new Time(closesAtOnApproval(lot, now)),
    updatedAt: new Time(now),
  };
  store.write((batch) =>
    batch.update(lotPath(id), { "moderation.flags": flags, ...(flags.length === 0 && opening) }),
  );
}
