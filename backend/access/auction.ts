import { type AccessTable, own, staff, where } from "./rules";

export const auctionAccess: AccessTable = {
  v4AuctionListings: {
    read: [
      where("status", "open", "sold", "expired_unsold", "cancelled"),
      own("sellerId"),
      staff("marketplace"),
    ],
  },
  v4AuctionBids: { read: [own("bidderId")] },
};
