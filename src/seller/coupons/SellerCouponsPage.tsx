/*
 * Shows sellers their coupon page: a frame with an explanation of who pays for a discount, and
 * below it the shared coupon manager. The frame and text don't wait for the session; only
 * OwnCoupons depends on the signed-in user.
 */
import { useLang } from "../../base/lang";
import { SellerFrame } from "../../frame/seller/SellerFrame";
import { useAuthUser } from "../../platform/session";
import { CouponManager } from "../../shop/coupon-manager/CouponManager";
import { useSellerV4Coupons } from "../../shop/live-coupons";

export function SellerCouponsPage() {
  const { t } = useLang();
  return (
    <SellerFrame
      title="Coupons — Zemora"
      description="Create and manage Zem Shop discount coupons on Zemora."
      active="coupons"
      current={t("Coupons", "কুপন")}
    >
      <h1 className="text-xl md:text-2xl">{t("Coupons", "কুপন")}</h1>
      <p className="mt-1 mb-5 max-w-3xl text-muted">
        {t(
          "Discount codes for your Zem Shop catalog. A coupon's discount comes out of your own payout — the Zemora fee is calculated after the discount is applied. Zem Auction lots cannot use a coupon, since their price is set by bidding.",
          "Zem Shop-এ আপনার পণ্যের জন্য ছাড়ের কোড। কুপনের ছাড় আপনার আয় থেকে যায়, আর Zemora-র ফি ধরা হয় ছাড়ের পরের দামে। Zem Auction-এর লটে কুপন চলে না, কারণ দাম ঠিক হয় বিডে।",
        )}
      </p>
      <OwnCoupons />
    </SellerFrame>
  );
}

/**
 * Both hooks run before the user check because React needs the same hooks on every render. Until
 * there is a user the coupon hook gets undefined and nothing is drawn.
 */
function OwnCoupons() {
  const { user } = useAuthUser();
  const coupons = useSellerV4Coupons(user?.uid);
  return user && <CouponManager mode="seller" ownerId={user.uid} coupons={coupons} />;
}
