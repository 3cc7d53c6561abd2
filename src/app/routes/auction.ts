import { auctionPaths } from "../../base/paths";
import { coming, page, type Row } from "./rows";

export const AUCTION_ROUTES: Row[] = [
  { path: auctionPaths.home, page: coming("AuctionCatalogPage") },
  { path: auctionPaths.lot(":lotId"), page: coming("AuctionDetailPage") },
  { path: auctionPaths.seller(":sellerId"), page: coming("AuctionSellerPage") },
  { path: auctionPaths.ratings(":uid"), page: coming("AuctionRatingsPage") },
  {
    path: auctionPaths.sell,
    page: page("CreateListingPage", () => import("../../auction/sell/CreateListingPage")),
  },
  { path: auctionPaths.japan, page: coming("ZemBidPage") },
  { path: auctionPaths.japanBid(":id"), page: coming("ZemBidDetailPage") },
  { path: auctionPaths.japanLot(":key"), page: coming("ZemBidLotPage") },
  { path: auctionPaths.dealAlerts, page: coming("DealAlertsPage") },
];
