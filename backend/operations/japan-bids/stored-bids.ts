import { type BidRequest, parseBidRequest } from "../../../src/japan-bids/bid-request";
import { asList, asText } from "../../../src/lib/records";
import type { Sentence } from "../../../src/lib/sentence";
import type { BidStatus } from "../../../src/pricing/bid-pricing";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import type { Filter } from "../../platform/query";
import { type Plain, Time } from "../../platform/values";
import type { Batch, Store } from "../../store";

export const BIDS = "v4BidRequests";

export const bidPath = (id: string): string => `${BIDS}/${id}`;

export function storedBid({ get }: Pick<Store, "get">, id: string): BidRequest | null {
  const stored = id ? get(bidPath(id)) : null;
  return stored && parseBidRequest(id, stored);
}

export const findBids = ({ find }: Pick<Store, "find">, ...where: Filter[]): BidRequest[] =>
  find({ collection: BIDS, where }).map(({ id, data }) => parseBidRequest(id, data));

const rejectUnknown = (): never =>
  reject("not-found", {
    en: "We couldn’t find this bid request.",
    bn: "বিড রিকোয়েস্টটি পাওয়া যায়নি।",
  });

/** The caller's own request. Throws if it belongs to another customer. */
export function ownBid(store: Pick<Store, "get">, id: unknown, { uid }: Visitor): BidRequest {
  const bid = storedBid(store, asText(id));
  return bid && bid.buyerId === uid ? bid : rejectUnknown();
}

/** Any request. Throws unless the caller is on the staff. */
export function bidForStaff(
  store: Pick<Store, "get">,
  id: unknown,
  caller: Visitor,
  level: "view" | "manage" = "manage",
): BidRequest {
  if (!caller.may("marketplace", level)) {
    reject("permission-denied", "You need the right to manage the marketplace for this.");
  }
  return storedBid(store, asText(id)) ?? rejectUnknown();
}

export type Step = {
  /** "customer", "system", or the name of a staff member. */
  by: string;
  /** Shown to the customer. */
  note?: Sentence;
  now: number;
};

/**
 * Changes a request's status and adds the step to its history. `changes` are stored in the same
 * write.
 */
export function moveBid(
  batch: Batch,
  { id }: Pick<BidRequest, "id">,
  status: BidStatus,
  { by, note = "", now }: Step,
  changes: Plain = {},
): void {
  const history = asList(batch.get(bidPath(id))?.history);
  const texts = typeof note === "string" ? { note } : { note: note.en, noteBn: note.bn };
  const step = { at: new Time(now), status, by, ...texts };
  batch.update(bidPath(id), { ...changes, status, history: [...history, step] });
}
