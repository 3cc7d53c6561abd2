/*
 * Serves the staff's list of bid requests: once the viewing check passes, it loads the whole
 * collection, parses each document and picks the matches in memory.
 */
import { countBids, findBidRequests } from "../../../src/japan-bids/bid-desk";
import { parseBidRequest } from "../../../src/japan-bids/bid-request";
import type { BidOperations } from "../../../src/japan-bids/operations";
import { asText, asTexts } from "../../../src/lib/records";
import type { Handlers } from "../handlers";
import { readOnce } from "../read-once";
import { requireViewer } from "../staff-call";

const readRequest = readOnce(({ id, data }) => parseBidRequest(id, data));

export const listBidRequests: Handlers<BidOperations>["listBidRequests"] = (
  { filter, sort, search, held },
  { caller, store, now },
) => {
  requireViewer(caller, "marketplace", "see bids");
  const all = store.find({ collection: "v4BidRequests" }).map(readRequest);
  const choice = { filter, sort, search: asText(search), held: new Set(asTexts(held)), now };
  // The counts are taken from all requests, so the filter and search don't change them.
  return { requests: findBidRequests(all, choice), counts: countBids(all, now) };
};
