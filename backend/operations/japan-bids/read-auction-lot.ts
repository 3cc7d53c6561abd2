/*
 * Answers a pasted link with the lot on its auction site, the exchange rate and the live lot here,
 * if there is one.
 */
import type { BidOperations } from "../../../src/japan-bids/operations";
import { asText } from "../../../src/lib/records";
import { storedFxRate } from "../../stored-pricing";
import type { Handlers } from "../handlers";
import { findLiveLot } from "./live-lots";
import { readLot } from "./read-lot";

export const readAuctionLot: Handlers<BidOperations>["readAuctionLot"] = (
  { text },
  { store, now },
) => {
  const { lotId, buyNowJpy, bidderRestricted, ...lot } = readLot(asText(text), now);
  const live = findLiveLot(store, { ...lot, lotId });
  // A minimum of 5,500 in Japan and 99,000 here gives 99,000; a lot that isn't live adds nothing.
  const minMaxBidJpy = Math.max(lot.minMaxBidJpy, live?.status === "live" ? live.minNextJpy : 0);
  return { lot: { ...lot, minMaxBidJpy }, rate: storedFxRate(store).effectiveRate, live };
};
