import { auctionPaths } from "../../base/paths";
import { coming, page, type Row } from "./rows";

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
    page: page("AuctionSellerPage", () => import("../../auction/seller/AuctionSellerPage")),
  },
  {
    path: auctionPaths.ratings(":uid"),
    page: page("AuctionRatingsPage", () => import("../../auction/ratings/AuctionRatingsPage")),
  },
  {
    path: auctionPaths.sell,
    page: page("CreateListingPage", () => import("../../auction/sell/CreateListingPage")),
  },
  { path: auctionPaths.japan, page: coming("ZemBidPage") },
  { path: auctionPaths.japanBid(":id"), page: coming("ZemBidDetailPage") },
  { path: auctionPaths.japanLot(":key"), page: coming("ZemBidLotPage") },
  { path: auctionPaths.dealAlerts, page: coming("DealAlertsPage") },
];
