/*
 * Lists the lots that a member watches, or switches the watch on one lot on or off. Each watch is
 * a document of its own, and the lot carries a count of them, so both are changed in the same
 * batch. Callers who aren't signed in are refused before anything is read.
 */
import type { AuctionOperations } from "../../../src/auction/operations";
import { asText } from "../../../src/lib/records";
import { reject } from "../../errors";
import { Time } from "../../platform/values";
import type { OperationContext } from "../handlers";
import { lotPath, storedLot } from "./stored-lots";

const WATCHES = "v4AuctionWatches";

type Request = Parameters<AuctionOperations["auctionWatch"]>[0];

export function auctionWatch(request: Request, { caller, store, now }: OperationContext) {
  const uid =
    caller.uid ??
    reject("unauthenticated", {
      en: "Sign in to watch lots.",
      bn: "লটে নজর রাখতে সাইন ইন করুন।",
    });
  if ("op" in request) {
    const where = [{ field: "userId", op: "==", value: uid }] as const;
    const watched = store.find({ collection: WATCHES, where: [...where] });
    return { ids: watched.map(({ data }) => asText(data.listingId)) };
  }
  const lot = storedLot(store, request.listingId);
  if (!lot)
    return reject("not-found", {
      en: "This lot could not be found.",
      bn: "এই লটটি পাওয়া যায়নি।",
    });
  return store.write((batch) => {
    // Lot and member make up the path, so a member can't watch a lot twice.
    const path = `${WATCHES}/${lot.id}__${uid}`;
    const isWatched = batch.get(path) !== null;
    const isWanted = request.on === true;
    // A repeated request changes nothing, which keeps the count from moving twice for one member.
    if (isWatched === isWanted) return { watchCount: lot.watchCount };
    if (isWanted) {
      batch.set(path, { listingId: lot.id, userId: uid, createdAt: new Time(now) });
    } else batch.delete(path);
    // The count stays at 0 or above, even if it was lower than the number of watches.
    const watchCount = Math.max(0, lot.watchCount + (isWanted ? 1 : -1));
    batch.update(lotPath(lot.id), { watchCount });
    return { watchCount };
  });
}
