/*
 * Maps the name of each auction operation to the function that answers it, so that adding an
 * operation means adding its handler to this table.
 */
import type { AuctionOperations } from "../../../src/auction/operations";
import type { Handlers } from "../handlers";
import { acceptTopBid } from "./accept-top-bid";
import { placeBid } from "./place-bid";
import { auctionRatings } from "./ratings";
import { auctionSellerTool } from "./seller-tool";
import { auctionWatch } from "./watch";

export const auctionOperations: Handlers<AuctionOperations> = {
  auctionClock: (_, { now }) => ({ nowMs: now }),
  placeV4AuctionBid: placeBid,
  acceptV4AuctionTopBid: acceptTopBid,
  auctionRatings,
  auctionWatch,
  auctionSellerTool,
};
