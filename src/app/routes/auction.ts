/*
 * Connects the auction addresses with their pages, for the site's own lots as well as bids in
 * Japan. Importing the table loads none of the pages, since each module waits behind a callback.
 */
import { auctionPaths } from "../../base/paths";
import { page, type Row } from "./rows";

/**
 * The placeholders differ from row to row: ":lotId", ":sellerId", ":uid", ":id" and ":key". A page
 * finds its value under exactly that name, so a placeholder and the page that reads it must change
 * together.
 */
export const AUCTION_ROUTES: Row[] = [
  {
    path: auctionPaths.home,
    page: page("AuctionCatalogPage", () => import("../../auction/catalog/AuctionCatalogPage")),
  },
  {
    path: auctionPaths.lot(":lotId"),
    page: page("AuctionDetailPage", () => import("../../auction/lot/AuctionDetailPage")),
  },
  {
    path: auctionPaths.seller(":sellerId"),
    page: page("AuctionSellerPage", () => import("../../auction/seller-page/AuctionSellerPage")),
  },
  {
    path: auctionPaths.ratings(":uid"),
    page: page("AuctionRatingsPage", () => import("../../auction/ratings/AuctionRatingsPage")),
  },
  {
    path: auctionPaths.sell,
    page: page("CreateListingPage", () => import("../../auction/create-listing/CreateListingPage")),
  },
  {
    path: auctionPaths.japan,
    page: page("ZemBidPage", () => import("../../japan-bids/new-bid/ZemBidPage")),
  },
  {
    path: auctionPaths.japanBid(":id"),
    page: page("ZemBidDetailPage", () => import("../../japan-bids/bid-page/ZemBidDetailPage")),
  },
  {
    path: auctionPaths.japanLot(":key"),
    page: page("ZemBidLotPage", () => import("../../japan-bids/lot/ZemBidLotPage")),
  },
  {
    path: auctionPaths.dealAlerts,
    page: page("DealAlertsPage", () => import("../../japan-bids/deal-alerts/DealAlertsPage")),
  },
];
