import { Link } from "react-router";
import { shopPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { SEND_NAMES } from "../../order/payment-methods";
import { useMasterPricing } from "../../pricing/stored-pricing";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { cartItemCount } from "../cart";
import { groupLinesBySeller } from "../checkout-totals";
import { cartSubtotal, type PricedCartLine } from "../price-cart-line";

type ShopCartSummaryProps = { lines: readonly PricedCartLine[]; isSignedOut: boolean };

/** What the shop's cart comes to, and the way on. */
export function ShopCartSummary({ lines, isSignedOut }: ShopCartSummaryProps) {
  const { shop } = useMasterPricing().pricing;
  const available = lines.filter(({ unavailable }) => !unavailable);
  const count = cartItemCount(available);
  const sellers = groupLinesBySeller(
    available.map(({ product }) => ({ sellerId: product?.sellerId ?? "" })),
  ).length;
  const perSeller = sellers > 1 && ` — per seller (${sellers} sellers, so ${sellers} parcels)`;
  return (
    <aside
      aria-label="Cart summary"
      className="rounded-card border border-line p-4 md:p-6 lg:sticky lg:top-44"
    >
      <p className="text-lg">
        Subtotal ({count} {count === 1 ? "item" : "items"}):{" "}
        <b className="whitespace-nowrap tabular-nums">{formatTaka(cartSubtotal(available))}</b>
      </p>
      <div className="mt-2 grid gap-1 text-muted text-sm">
        <p>
          Delivery: ৳{shop.deliveryInsideDhakaBdt} inside Dhaka, ৳{shop.deliveryOutsideDhakaBdt}{" "}
          elsewhere
          {perSeller}. Shown exactly at checkout.
        </p>
        <p>
          Pay by {SEND_NAMES.join(", ")}
          {shop.codEnabled && ` or Cash on Delivery (up to ${formatTaka(shop.codMaxBdt)})`}.
        </p>
        {available.length < lines.length && (
          <p>Sold-out or removed items stay in your cart but are left out of checkout.</p>
        )}
      </div>
      <div className="mt-4 grid gap-2">
        {isSignedOut ? (
          <SignInLink to={shopPaths.checkout} className={buttonClass("shop")}>
            Sign in to check out
          </SignInLink>
        ) : available.length > 0 ? (
          <Link to={shopPaths.checkout} className={buttonClass("shop")}>
            Proceed to checkout
          </Link>
        ) : (
          <button type="button" disabled className={buttonClass("shop")}>
            Proceed to checkout
          </button>
        )}
        <Link
          to={shopPaths.home}
          className="inline-flex min-h-11 items-center justify-center text-sm underline hover:no-underline"
        >
          Continue Shopping
        </Link>
      </div>
    </aside>
  );
}
