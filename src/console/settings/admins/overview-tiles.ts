/*
 * Defines the overview's tiles and the type of the counts they show, with the tile list as the
 * source of both.
 */
import { consolePaths } from "../../../base/paths";

/** Links to the list of members on the same page. */
export const MEMBERS_ANCHOR = "#admins";

/**
 * Two tiles lead to the seller stores, so key identifies a tile and the path doesn't.
 */
export const OVERVIEW_TILES = [
  { key: "orders", label: "Orders awaiting confirmation", to: consolePaths.orders },
  { key: "proxy", label: "Proxy requests awaiting quote", to: consolePaths.proxyRequests },
  { key: "lots", label: "Auctions awaiting moderation", to: consolePaths.auctions },
  { key: "sellers", label: "Seller applications pending", to: consolePaths.sellerApplications },
  { key: "stores", label: "Seller stores awaiting review", to: consolePaths.sellerStores },
  {
    key: "published",
    label: "Active sellers (published stores)",
    to: consolePaths.sellerStores,
  },
  { key: "owed", label: "Sellers owed a payout", to: consolePaths.payouts },
  { key: "members", label: "Marketplace admin users", to: MEMBERS_ANCHOR },
] as const;

/**
 * A new tile key becomes a required count, so the code that builds the counts won't compile
 * without it.
 */
export type OverviewCounts = Record<(typeof OVERVIEW_TILES)[number]["key"], number>;
