import type { Trigger } from "../triggers";
import { productQuestionNotices } from "./question-notices";
import { restorePromotionPrices } from "./restore-promotion-prices";
import { returnCoupons } from "./return-coupons";
import { notifyOfReview, reviewProduct } from "./review-product";
import { notifyApplicant } from "./seller-applications";
import { updateSellersGoods } from "./sellers";
import { notifyOfStock } from "./stock-notices";

export const shopTriggers: Trigger[] = [
  {
    created: "v4SellerProducts",
    changed: "v4SellerProducts",
    name: "the check of a product",
    run: reviewProduct,
  },
  { changed: "v4SellerProducts", name: "the notice of a product's check", run: notifyOfReview },
  { changed: "v4SellerProducts", name: "the warning of little stock", run: notifyOfStock },
  {
    created: "v4ProductQuestions",
    name: "the seller's notice of a question",
    run: productQuestionNotices.notifySeller,
  },
  {
    changed: "v4ProductQuestions",
    name: "the asker's notice of an answer",
    run: productQuestionNotices.notifyAsker,
  },
  { changed: "v4Orders", name: "the way back of a coupon", run: returnCoupons },
  {
    changed: "v4Promotions",
    name: "the products of an ended promotion",
    run: restorePromotionPrices,
  },
  { changed: "users", name: "the goods of a closed account", run: updateSellersGoods },
  { changed: "v4Users", name: "the goods of a seller", run: updateSellersGoods },
  { changed: "v4Users", name: "the news of an application", run: notifyApplicant },
];
