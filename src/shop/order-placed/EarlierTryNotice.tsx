/*
 * Tells a buyer that the order on display came from their first attempt and lacks any later
 * changes, with a link to the cart if something is still in it.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { Notice } from "../../widgets/Notice";
import { useCartLines } from "../cart";

/** For who changed something and ordered again, because the answer to the first try was lost. */
export function EarlierTryNotice() {
  const { t } = useLang();
  // Decides only whether the link is shown; the message itself doesn't depend on the cart.
  const hasMore = useCartLines().rows.length > 0;
  // The `status` role lets screen readers announce the message without moving the focus.
  return (
    <Notice tone="info" role="status" className="mb-4">
      <b>
        {t(
          "Your first try had already gone through: this is that order.",
          "আপনার প্রথম চেষ্টাতেই অর্ডার হয়ে গিয়েছিল, এটিই সেই অর্ডার।",
        )}
      </b>
      <p>
        {t(
          "Nothing was ordered twice. What you changed after that is not in it: message us if you need it.",
          "একই অর্ডার দুবার হয়নি। এরপর যা বদলেছেন তা এতে নেই, দরকার হলে আমাদের মেসেজ করুন।",
        )}
      </p>
      {hasMore && (
        <Link to={shopPaths.cart} className="inline-flex min-h-11 items-center underline">
          {t("See what is left in your cart", "কার্টে যা আছে দেখুন")}
        </Link>
      )}
    </Notice>
  );
}
