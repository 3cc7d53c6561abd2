import { coming, type Row } from "./rows";

export const AUCTION_ROUTES: Row[] = [
  { path: "/rudezizuze", page: coming("AuctionCatalogPage") },
  { path: "/rudezizuze/items/:lotId", page: coming("AuctionDetailPage") },
  { path: "/rudezizuze/seller/:sellerId", page: coming("AuctionSellerPage") },
  { path: "/rudezizuze/ratings/:uid", page: coming("AuctionRatingsPage") },
  { path: "/rudezizuze/sell", page: coming("CreateListingPage") },
  { path: "/rudezizuze/japan", page: coming("ZemBidPage") },
  { path: "/rudezizuze/japan/:id", page: coming("ZemBidDetailPage") },
  { path: "/rudezizuze/japan/lot/:key", page: coming("ZemBidLotPage") },
  { path: "/deal-alerts", page: coming("DealAlertsPage") },
];
