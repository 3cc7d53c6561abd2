/*
 * Sums up the shop cart and leads to the checkout. Unavailable lines are set aside first, and the
 * item count, the number of parcels and the checkout button all depend on what remains. Delivery
 * fees and payment options are read from the stored pricing, so the texts follow the settings. The
 * exact delivery cost is left to the checkout, as the fee depends on the address and the number of
 * sellers.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { counted } from "../../lib/words";
import { TRANSFER_METHOD_NAMES } from "../../order/payment-methods";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { cartItemCount } from "../cart";
import { groupLinesBySeller } from "../checkout-totals";
import { cartSubtotal, type PricedCartLine } from "../price-cart-line";

/**
 * Takes all lines, including unavailable ones, because the summary explains why some of them are
 * left out.
 */
type ShopCartSummaryProps = { lines: readonly PricedCartLine[]; isSignedOut: boolean };

/** The total of the shop cart, with the button to the checkout. */
export function ShopCartSummary({ lines, isSignedOut }: ShopCartSummaryProps) {
  const { t } = useLang();
  // Besides the two delivery fees, this holds the switch and the upper limit for Cash on Delivery,
  // which is mentioned just when it is enabled.
  const { shop } = useMasterPricing().pricing;
  const available = lines.filter(({ unavailable }) => !unavailable);
  // Adds up quantities of available lines. cartSubtotal below receives the full list and leaves
  // out unavailable lines itself, so both numbers describe the same items.
  const count = cartItemCount(available);
  // The number of groups is all that is needed, so the lines are reduced to their seller. Three
  // products from two sellers give 2.
  const sellers = groupLinesBySeller(
    available.map(({ product }) => ({ sellerId: product?.sellerId ?? "" })),
  ).length;
  // Delivery is charged per seller, so the note appears from two sellers on. With one seller the
  // plain fees are already right and the text stays empty.
  const perSeller =
    sellers > 1
      ? t(
          ` — per seller (${sellers} sellers, so ${sellers} parcels)`,
          ` — প্রতি বিক্রেতার জন্য (${sellers} জন বিক্রেতা, তাই ${sellers}টি পার্সেল)`,
        )
      : "";
  // Being signed out is checked before availability, so such a visitor gets the sign-in link even
  // if nothing can be bought. A signed-in buyer without available lines gets a disabled button,
  // since a link can't be disabled.
  return (
    <aside
      aria-label={t("Cart summary", "কার্টের হিসাব")}
      className="rounded-card border border-line p-4 md:p-6 lg:sticky lg:top-44"
    >
      <p className="text-lg">
        {t(`Subtotal (${counted(count, "item")}):`, `কার্টের মোট (${count}টি পণ্য):`)}{" "}
        <b className="whitespace-nowrap tabular-nums">{formatTaka(cartSubtotal(lines))}</b>
      </p>
      <div className="mt-2 grid gap-1 text-muted text-sm">
        <p>
          {t(
            `Delivery: ৳${shop.deliveryInsideDhakaBdt} inside Dhaka, ৳${shop.deliveryOutsideDhakaBdt} elsewhere${perSeller}. Shown exactly at checkout.`,
            `ডেলিভারি: ঢাকায় ৳${shop.deliveryInsideDhakaBdt}, ঢাকার বাইরে ৳${shop.deliveryOutsideDhakaBdt}${perSeller}। চেকআউটে ঠিক খরচটি দেখবেন।`,
          )}
        </p>
        <p>
          {t(
            `Pay by ${TRANSFER_METHOD_NAMES.en.join(", ")}${shop.codEnabled ? ` or Cash on Delivery (up to ${formatTaka(shop.codMaxBdt)})` : ""}.`,
            `${TRANSFER_METHOD_NAMES.bn.join(", ")}${shop.codEnabled ? ` বা ক্যাশ অন ডেলিভারিতে (${formatTaka(shop.codMaxBdt)} পর্যন্ত)` : " দিয়ে"} পেমেন্ট করুন।`,
          )}
        </p>
        {available.length < lines.length && (
          <p>
            {t(
              "Sold-out or removed items stay in your cart but are left out of checkout.",
              "স্টক শেষ বা সরিয়ে নেওয়া পণ্য কার্টে থাকবে, কিন্তু চেকআউটে যাবে না।",
            )}
          </p>
        )}
      </div>
      <div className="mt-4 grid gap-2">
        {isSignedOut ? (
          <SignInLink to={shopPaths.checkout} className={buttonClass("shop")}>
            {t("Sign in to check out", "চেকআউট করতে সাইন ইন করুন")}
          </SignInLink>
        ) : available.length > 0 ? (
          <Link to={shopPaths.checkout} className={buttonClass("shop")}>
            {t("Proceed to checkout", "চেকআউটে যান")}
          </Link>
        ) : (
          <button type="button" disabled className={buttonClass("shop")}>
            {t("Proceed to checkout", "চেকআউটে যান")}
          </button>
        )}
        <Link
          to={shopPaths.home}
          className="inline-flex min-h-11 items-center justify-center text-sm underline hover:no-underline"
        >
          {t("Continue Shopping", "কেনাকাটা চালিয়ে যান")}
        </Link>
      </div>
    </aside>
  );
}
