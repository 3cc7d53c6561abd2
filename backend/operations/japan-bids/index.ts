/*
 * Gathers the bid handlers of the neighbouring modules into one table, typed against
 * BidOperations. The shorthand properties make each imported name its key too, so a handler
 * renamed in its own module has to keep its old key here to be found.
 */
import type { BidOperations } from "../../../src/japan-bids/operations";
import type { Handlers } from "../handlers";
import { createBidRequest } from "./create-bid-request";
import { previewDealAlert, saveDealAlert, updateDealAlert } from "./deal-alerts";
import { bidRefundToWallet, payBidDepositFromWallet } from "./deposit-and-wallet";
import { adminZemBidLot } from "./list-live-lot";
import { listBidRequests } from "./list-requests";
import { readAuctionLot } from "./read-auction-lot";
import { adminBidAction } from "./staff-steps";
import { refreshBidRequest, updateBidRequest } from "./update-bid-request";

export const bidOperations: Handlers<BidOperations> = {
  readAuctionLot,
  createBidRequest,
  updateBidRequest,
  refreshBidRequest,
  payBidDepositFromWallet,
  bidRefundToWallet,
  listBidRequests,
  adminBidAction,
  adminZemBidLot,
  previewDealAlert,
  saveDealAlert,
  updateDealAlert,
};
