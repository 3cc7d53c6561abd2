/*
 * Gathers the handlers for bids. Reading a lot is passed on as it is, while the preview of a deal
 * alert refuses visitors before it searches.
 */
import type { BidOperations } from "../../../src/bid/operations";
import { reject } from "../../errors";
import { searchDeals } from "../../japan/search";
import type { Handlers } from "../handlers";
import { readDealSearch } from "./deal-search";
import { readAuctionLot } from "./read-auction-lot";

export const bidOperations = {
  readAuctionLot,

  previewDealAlert(sent, { caller, now }) {
    if (!caller.uid) {
      reject("unauthenticated", { en: "Sign in first.", bn: "আগে সাইন ইন করুন।" });
    }
    return { hits: searchDeals(readDealSearch(sent), now) };
  },
} as Handlers<BidOperations>;
