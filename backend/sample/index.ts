/*
 * Gathers the documents of all sample modules and writes them to the back end in one call. Most of
 * them are ready as soon as their module has loaded; some are made from other samples, and some
 * come from functions that work with the file store and must finish first. The import on this line
 * takes no names and is there for what it does on load. Imports run in order, so it has its effect
 * before the modules below build their data.
 */
import "../pretend-japan/at-once";

import type { Backend } from "../backend";
import { accountDocuments, joined } from "./accounts";
import { activityDocuments } from "./activity-log";
import { affiliateDocuments } from "./affiliates";
import { addAppPackages } from "./app-packages";
import { addAttendance } from "./attendance";
import { auctionDocuments } from "./auction";
import { addBanners } from "./banners";
import { bidDocuments } from "./bids";
import { broadcastDocuments } from "./broadcasts";
import { businessDocuments } from "./business";
import { businessCostDocuments } from "./business-costs";
import { chatOrderSamples } from "./chat-orders";
import { chatDocuments } from "./chats";
import { checkoutDocuments } from "./checkout";
import { directChatDocuments } from "./direct-chats";
import { addFeaturedReviews } from "./featured-reviews";
import { inboxDocuments } from "./inbox";
import { manyConversations } from "./inbox/many-conversations";
import { itemReviewDocuments } from "./item-reviews";
import { japanBuyingDocuments } from "./japan-buying";
import { japanFavouriteDocuments } from "./japan-favourites";
import { japanSaleDocuments } from "./japan-sales";
import { winbackDocuments } from "./lapsed-customers";
import { leaveDocuments } from "./leave";
import { manyOrders } from "./many-orders";
import { manyProducts } from "./many-products";
import { messengerReminderDocuments } from "./messenger-reminders";
import { notificationDocuments } from "./notifications";
import { oldCarrierDocuments } from "./old-carriers";
import { olderOrderDocuments } from "./older-orders";
import { olderQuotationDocuments } from "./older-quotations";
import { olderRequestDocuments } from "./older-requests";
import { olderSettingDocuments } from "./older-settings";
import { orderDocuments } from "./orders";
import { parcelDocuments } from "./parcels";
import { addPaymentProofs } from "./payment-proofs";
import { PEOPLE, SAMPLE_PASSWORD } from "./people";
import { pickDocuments } from "./picks";
import { priceWatchDocuments } from "./price-watch";
import { pricingDocuments } from "./pricing";
import { productRequestDocuments } from "./product-requests";
import { productDocuments } from "./products";
import { promotionDocuments } from "./promotions";
import { proxyRequestDocuments } from "./proxy-requests";
import { quotationDocuments } from "./quotations";
import { reviewDocuments } from "./reviews";
import { addSellerIdentities } from "./seller-applications";
import { staffAlertDocuments } from "./staff-alerts";
import { storeDocuments } from "./stores";
import { storyDocuments } from "./stories";
import { subscriberDocuments } from "./subscribers";
import { teamDocuments } from "./team";
import { walletDocuments } from "./wallet";

/**
 * Fills an empty back end, so that every page has data to show. Settings can ask for thousands of
 * orders, products or chats more.
 */
export async function addSampleData({ accounts, documents, files }: Backend): Promise<void> {
  // Results are matched by position: the first five calls return documents that are needed below,
  // while those of the app packages and the accounts are dropped. A new call whose documents
  // matter therefore belongs before addAppPackages, with its name at the same place on the left.
  // An account that already exists under its uid is kept as it is. If one call fails, the function
  // rejects before it writes a single document, though calls that have started still run on.
  const [banners, featuredReviews, sellerIdentities, attendance, paymentProofs] = await Promise.all(
    [
      addBanners(files),
      addFeaturedReviews(files),
      addSellerIdentities(files),
      addAttendance(files),
      addPaymentProofs(files),
      addAppPackages(files),
      ...Object.values(PEOPLE).map(
        async ({ uid, email, name }) =>
          accounts.get(uid) ??
          accounts.create({
            uid,
            email,
            name,
            password: SAMPLE_PASSWORD,
            hashCost: 2,
            emailVerified: true,
            google: true,
            createdAt: joined.toMillis(),
          }),
      ),
    ],
  );
  // Read on each call, not on load. A variable that is missing, empty or not a number ends up as 0
  // through the fallback below and adds nothing.
  const { ZEMORA_ORDERS, ZEMORA_PRODUCTS, ZEMORA_CHATS } = process.env;
  // The samples are merged into one object first, so where two of them use the same path, the
  // later one replaces the earlier data whole and their order can matter. The extra amounts follow
  // as pairs of their own. They grow fast: each extra chat has 150 messages and its thread, so a
  // value of 1000 for the chats adds 151,000 documents.
  documents.setAll([
    ...Object.entries({
      ...accountDocuments,
      ...teamDocuments,
      ...attendance,
      ...leaveDocuments,
      ...activityDocuments,
      ...pricingDocuments,
      ...productDocuments,
      ...promotionDocuments,
      ...storeDocuments,
      ...staffAlertDocuments,
      ...pickDocuments,
      ...itemReviewDocuments,
      ...productRequestDocuments,
      ...auctionDocuments,
      ...bidDocuments,
      ...banners,
      ...sellerIdentities,
      ...reviewDocuments,
      ...featuredReviews,
      ...checkoutDocuments,
      ...orderDocuments,
      ...paymentProofs,
      ...parcelDocuments,
      ...businessCostDocuments({ ...orderDocuments, ...parcelDocuments }),
      ...winbackDocuments,
      ...japanSaleDocuments,
      ...proxyRequestDocuments,
      ...japanBuyingDocuments,
      ...priceWatchDocuments,
      ...chatOrderSamples,
      ...quotationDocuments,
      ...olderOrderDocuments,
      ...olderQuotationDocuments,
      ...businessDocuments,
      ...storyDocuments,
      ...subscriberDocuments,
      ...broadcastDocuments,
      ...japanFavouriteDocuments,
      ...affiliateDocuments,
      ...walletDocuments,
      ...notificationDocuments,
      ...chatDocuments,
      ...directChatDocuments,
      ...inboxDocuments,
      ...messengerReminderDocuments,
      ...oldCarrierDocuments,
      ...olderRequestDocuments,
      ...olderSettingDocuments,
    }),
    ...manyOrders(Number(ZEMORA_ORDERS) || 0),
    ...manyProducts(Number(ZEMORA_PRODUCTS) || 0),
    ...manyConversations(Number(ZEMORA_CHATS) || 0),
  ]);
}
