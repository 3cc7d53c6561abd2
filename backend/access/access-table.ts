import { accountsAccess } from "./accounts";
import { addressesAccess } from "./addresses";
import { affiliateAccess } from "./affiliate";
import { auctionAccess } from "./auction";
import { bidAccess } from "./bid";
import { businessAccess } from "./business";
import { chatsAccess } from "./chats";
import { couponsAccess } from "./coupons";
import { directChatsAccess } from "./direct-chats";
import { inboxAccess } from "./inbox";
import { itemReviewsAccess } from "./item-reviews";
import { olderOrdersAccess } from "./older-orders";
import { olderRequestsAccess } from "./older-requests";
import { olderSettingsAccess } from "./older-settings";
import { ordersAccess } from "./orders";
import { picksAccess } from "./picks";
import { proxyAccess } from "./proxy";
import { quotationsAccess } from "./quotations";
import { reviewsAccess } from "./reviews";
import { type AccessTable, anyone } from "./rules";
import { shopAccess } from "./shop";
import { siteAccess } from "./site";
import { staffAccess } from "./staff";
import { walletAccess } from "./wallet";

/** What browsers may read and write. Collections that aren't listed are closed. */
export const accessTable: AccessTable = {
  ...accountsAccess,
  ...staffAccess,
  ...shopAccess,
  ...ordersAccess,
  ...couponsAccess,
  ...addressesAccess,
  ...reviewsAccess,
  ...itemReviewsAccess,
  ...proxyAccess,
  ...businessAccess,
  ...picksAccess,
  ...auctionAccess,
  ...bidAccess,
  ...siteAccess,
  ...walletAccess,
  ...affiliateAccess,
  ...chatsAccess,
  ...directChatsAccess,
  ...inboxAccess,
  ...quotationsAccess,
  ...olderOrdersAccess,
  ...olderRequestsAccess,
  ...olderSettingsAccess,
  "config/masterPricing": { read: [anyone] },
  "config/fxRate": { read: [anyone] },
  "config/catalogue": { read: [anyone] },
};
