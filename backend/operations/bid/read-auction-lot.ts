/*
 * Reads an auction lot from the text a customer sends and adds what is known of it here. `readLot`
 * gives the view of the lot's own site, `findLiveLot` looks for the same lot among those customers
 * bid on here, and `readAuctionLot` joins the two with the exchange rate. Items without an auction
 * are refused.
 */
import type { AuctionLotPreview, BidOperations } from "../../../src/bid/operations";
import { parseZemBidLot, type ZemBidLot } from "../../../src/bid/zem-bid-lot";
import { asText } from "../../../src/lib/records";
import { nextMinimumBid } from "../../../src/pricing/bid-pricing";
import { reject } from "../../errors";
import { readItem } from "../../japan/find-item";
import { toProduct } from "../../japan/to-product";
import type { Store } from "../../store";
import type { Handlers } from "../handlers";
import { storedFxRate } from "../pricing/stored-pricing";

/** A lot as its own site shows it, whatever customers bid here. */
export function readLot(text: string, now: number): AuctionLotPreview & { lotId: string } {
  const item = readItem(text, now);
  const { lot } = item;
  if (!lot) {
    reject("failed-precondition", {
      en: "This is sold at a fixed price, not in an auction. Buy it with Zem Proxy.",
      bn: "এটি নিলামে নয়, নির্দিষ্ট দামে বিক্রি হচ্ছে। Zem Proxy দিয়ে কিনুন।",
    });
  }
  const { url, title, images, conditionText, categoryPath } = toProduct(item);
  const { source, sellerRating, winnerPaysShipping = false } = lot.series;
  // Kept as one object, because the minimum bid is worked out from the same price and number of
  // bids that are shown.
  const price = { currentPriceJpy: lot.priceJpy, bids: lot.bids.length };
  return {
    ...{ lotId: lot.id, url, title, images, source, conditionText, categoryPath },
    ...price,
    ...(sellerRating && { sellerRating }),
    open: lot.open,
    endsAtMs: lot.endsAtMs,
    minMaxBidJpy: nextMinimumBid(price),
    winnerPaysShipping,
  };
}

/** The same lot where customers bid on it among themselves. */
function findLiveLot({ find }: Store, source: string, lotId: string): ZemBidLot | null {
  // The query goes by lot id alone, so the source is compared afterwards: two sites may use the
  // same id. A hidden lot counts as not found.
  const [found] = find({
    collection: "zemBidLots",
    where: [{ field: "lotId", op: "==", value: lotId }],
  })
    .map(({ id, data }) => parseZemBidLot(id, data))
    .filter((lot) => lot.source === source && lot.status !== "hidden");
  return found ?? null;
}

export const readAuctionLot: Handlers<BidOperations>["readAuctionLot"] = (
  { text },
  { store, now },
) => {
  // `lotId` is needed only for the search and is kept out of the answer's `lot`.
  const { lotId, ...lot } = readLot(asText(text), now);
  const live = findLiveLot(store, lot.source, lotId);
  // A new bid has to satisfy both sides. With 5,200 on the site and 6,000 here, the minimum is
  // 6,000. A lot that is no longer live here counts as 0, though it is still returned as `live`.
  const minMaxBidJpy = Math.max(lot.minMaxBidJpy, live?.status === "live" ? live.minNextJpy : 0);
  return { lot: { ...lot, minMaxBidJpy }, rate: storedFxRate(store).effectiveRate, live };
};
