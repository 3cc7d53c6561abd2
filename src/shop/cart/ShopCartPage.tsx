/*
 * Builds the cart page from two independent carts, Japan goods and the shop's own stock, and shows
 * a section for each one that has lines. The shop lines arrive with prices and pass through
 * WhenLoaded, which chooses between skeleton, empty state and list. A Japan order reports back
 * through openOrders, which clears the ordered items and moves on to the page of the placed order.
 * Signed-out visitors also see a notice whose text depends on whether the shop cart has lines.
 */
import { ChevronRight, ShoppingBag } from "lucide-react";
import { useState } from "react";
import { Link, useLocation, useNavigate } from "react-router";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { shopPaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { removeJapanCartItems, useJapanCart } from "../../picks/japan-cart";
import { useAuthUser } from "../../platform/session";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState, LoadingStatus, Skeleton } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { orderPlacedUrl } from "../checkout-links";
import { usePricedCartLines } from "../live-cart";
import type { PricedCartLine } from "../price-cart-line";
import { CartFrame } from "./CartFrame";
import { JapanCartSection } from "./JapanCartSection";
import { ShopCartLineRow } from "./ShopCartLineRow";
import { ShopCartSummary } from "./ShopCartSummary";

/**
 * Shows two separate carts: goods from Japan, and products that sellers have in stock in
 * Bangladesh.
 */
export function RealShopCartPage() {
  const { t } = useLang();
  const { search, hash } = useLocation();
  const navigate = useNavigate();
  const { user, loading: isUserUnknown } = useAuthUser();
  const cart = usePricedCartLines();
  // Besides showing the Japan section, this suppresses the empty state of the shop cart, so the
  // page doesn't claim "Your cart is empty." below a list of Japan items. It also gives the shop
  // list a heading to separate the two.
  const hasJapanLines = useJapanCart().length > 0;
  // The key of a single Japan line to buy, or null without the parameter. Its presence alone marks
  // the Japan section as wanted, just as the hash "#japan" does. A key that isn't in the cart
  // makes no preselection in useJapanBasket.
  const buyKey = new URLSearchParams(search).get("buy");
  /** True after an order was placed, until its page opens. */
  const [leaving, setLeaving] = useState(false);

  // Takes the keys of the ordered items, so Japan lines that weren't part of the order stay in the
  // cart.
  function openOrders(orderIds: string[], keys: string[], isEarlier: boolean) {
    // Comes first so that a skeleton replaces both carts. Otherwise, removing the last Japan line
    // could flash the empty cart before the next page opens.
    setLeaving(true);
    removeJapanCartItems(keys);
    navigate(orderPlacedUrl(orderIds, "proxy"), { state: { isEarlier } });
  }

  // Stays false until the session is known. Without that check, a signed-in buyer would briefly be
  // asked to sign in while the page loads.
  const isSignedOut = !isUserUnknown && !user;
  const hasShopLines = cart.rows.length > 0;
  return (
    <PageFrame activeService="shop">
      <PrivateHead
        title="Your Cart — Zemora"
        description="Review items in your Zem Shop cart before checkout."
      />
      <nav
        aria-label={t("Breadcrumb", "এই পেজ যেখানে আছে")}
        className="mx-auto flex w-full max-w-content items-center px-4 text-muted text-sm md:px-6"
      >
        <Link
          to={shopPaths.home}
          className="flex min-h-11 items-center hover:text-ink hover:underline"
        >
          Zem Shop
        </Link>
        <ChevronRight size={14} aria-hidden="true" className="mx-1" />
        <span aria-current="page">{t("Cart", "কার্ট")}</span>
      </nav>
      <CartFrame>
        {isSignedOut && (
          <p role="status" className="mt-3 rounded-card bg-alt p-3 text-sm">
            {hasShopLines
              ? t(
                  "This cart is local to this browser tab until you sign in. Sign in to save it to your account and check out.",
                  "সাইন ইন না করলে কার্টটি শুধু এই ট্যাবেই থাকবে। সাইন ইন করে চেকআউটে যান।",
                )
              : t(
                  "Sign in to see a cart saved to your account.",
                  "আপনার অ্যাকাউন্টের কার্ট দেখতে সাইন ইন করুন।",
                )}
          </p>
        )}
        <div className="mt-4 grid grid-cols-1 gap-8">
          {leaving ? (
            <Skeleton className="h-72" />
          ) : (
            <>
              {hasJapanLines && (
                <JapanCartSection
                  buyKey={buyKey}
                  isWanted={hash === "#japan" || buyKey !== null}
                  onOrdered={openOrders}
                />
              )}
              <WhenLoaded
                of={cart}
                skeleton={<CartSkeleton />}
                empty={!hasJapanLines && <EmptyCart />}
              >
                <ShopCart lines={cart.rows} hasHeading={hasJapanLines} isSignedOut={isSignedOut} />
              </WhenLoaded>
            </>
          )}
        </div>
      </CartFrame>
    </PageFrame>
  );
}

type ShopCartProps = { lines: PricedCartLine[]; hasHeading: boolean; isSignedOut: boolean };

/**
 * Lists the shop lines next to their summary. The column is reversed on small screens, so the
 * summary appears above the list although it comes later in the markup; from the lg breakpoint
 * they stand side by side. The row key joins product and variant, because two options of one
 * product, such as "tee/s" and "tee/m", must remain separate rows.
 */
function ShopCart({ lines, hasHeading, isSignedOut }: ShopCartProps) {
  const { t } = useLang();
  return (
    <section aria-label="Zem Shop">
      {hasHeading && (
        <h2 className="mb-2 text-lg">
          Zem Shop{" "}
          <span className="font-body font-normal text-base text-muted">
            · {t("ready stock in Bangladesh", "বাংলাদেশে রেডি স্টক")}
          </span>
        </h2>
      )}
      <div className="flex flex-col-reverse gap-4 lg:grid lg:grid-cols-[minmax(0,1fr)_24rem] lg:items-start lg:gap-6">
        <ul
          ref={ignoreDoubleTaps}
          className="divide-y divide-line rounded-card border border-line px-3 sm:px-4"
        >
          {lines.map((line) => (
            <ShopCartLineRow key={`${line.productId}/${line.variantId}`} line={line} />
          ))}
        </ul>
        <ShopCartSummary lines={lines} isSignedOut={isSignedOut} />
      </div>
    </section>
  );
}

/**
 * Fills the place of the shop list while its lines load. The Japan section is outside WhenLoaded
 * and doesn't wait for it.
 */
const CartSkeleton = () => (
  <div className="grid gap-4">
    <LoadingStatus en="Loading your cart…" />
    <Skeleton className="h-32" />
    <Skeleton className="h-32" />
    <Skeleton className="h-32" />
  </div>
);

/**
 * Appears when neither cart has lines, and leads back to the shop's home page.
 */
function EmptyCart() {
  const { t } = useLang();
  return (
    <div className="rounded-card border border-line">
      <EmptyState
        icon={<ShoppingBag size={40} strokeWidth={1.25} />}
        title={t("Your cart is empty.", "আপনার কার্ট এখনো খালি।")}
      >
        <Link to={shopPaths.home} className={buttonClass("shop")}>
          {t("Browse Zem Shop", "Zem Shop দেখুন")}
        </Link>
      </EmptyState>
    </div>
  );
}
