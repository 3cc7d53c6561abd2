/*
 * Lists which handlers run when records of the shop are created or changed. Each entry names a
 * collection and the function to run, and one collection may have several entries. The handlers do
 * their own sorting out: those for stock, applications and sellers' goods return early when the
 * change doesn't concern them.
 */
import type { Trigger } from "../triggers";
import { productQuestionNotices } from "./question-notices";
import { restorePromotionPrices } from "./restore-promotion-prices";
import { returnCoupons } from "./return-coupons";
import { notifyOfReview, reviewProduct } from "./review-product";
import { notifyApplicant } from "./seller-applications";
import { updateSellersGoods } from "./sellers";
import { notifyOfStock } from "./stock-notices";

/**
 * The right to sell depends on two records with the same id, the account in users and the profile
 * in v4Users, so updateSellersGoods is listed for both.
 */
export const shopTriggers: Trigger[] = [
  {
    created: "v4SellerProducts",
    changed: "v4SellerProducts",
    name: "review of a product",
    run: reviewProduct,
  },
  { changed: "v4SellerProducts", name: "notice of a product's review", run: notifyOfReview },
  { changed: "v4SellerProducts", name: "warning of low stock", run: notifyOfStock },
  {
    created: "v4ProductQuestions",
    name: "notice of a question about a product",
    run: productQuestionNotices.notifySeller,
  },
  {
    changed: "v4ProductQuestions",
    name: "notice of an answer about a product",
    run: productQuestionNotices.notifyAsker,
  },
  { changed: "v4Orders", name: "return of a coupon", run: returnCoupons },
  {
    changed: "v4Promotions",
    name: "prices after a promotion",
    run: restorePromotionPrices,
  },
  { changed: "users", name: "goods of a closed account", run: updateSellersGoods },
  { changed: "v4Users", name: "goods of a seller", run: updateSellersGoods },
  { changed: "v4Users", name: "notice of a seller's application", run: notifyApplicant },
];
