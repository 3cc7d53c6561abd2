/*
 * Draws the fixed tab bar and marks the tab of the current address. `BottomNav` works out from the
 * path whether the bar appears and which tab is active; `Tab` draws each link. The phone app has
 * bidding where the website has the cart, and adds a staff tab. The cart and staff tabs are
 * components of their own, so their hooks run only where these tabs are shown.
 */
import {
  CircleUserRound,
  Gavel,
  House,
  type LucideIcon,
  PackageSearch,
  ShieldCheck,
  ShoppingCart,
  Store,
} from "lucide-react";
import { Link, useLocation } from "react-router";
import { useLang } from "../base/lang";
import { accountPaths, auctionPaths, consolePaths, proxyPaths, shopPaths } from "../base/paths";
import { useLazyModule } from "../lib/hooks";
import { japanCartQuantity, useJapanCart } from "../picks/japan-cart";
import { isNativeApp } from "../platform/phone-app";
import { useAuthUser } from "../platform/session";
import { cartItemCount, useCartLines } from "../shop/cart";
import { CountBadge } from "../widgets/CountBadge";
import { SignInLink } from "../widgets/SignInLink";

/**
 * The bar is missing at these addresses and at those below them.
 */
const BOTTOM_NAV_HIDDEN_PATHS = [accountPaths.signIn, accountPaths.register, proxyPaths.request];

type TabProps = {
  Icon: LucideIcon;
  label: string;
  /** The sign-in page by default. */
  to?: string;
  active?: boolean;
  /**
   * The number beside the icon; 0 by default, for tabs that count nothing.
   */
  badge?: number;
};

function Tab({ Icon, label, to, active = false, badge = 0 }: TabProps) {
  // Without an address the tab becomes a `SignInLink`. The cast of `to` below is there for the
  // types alone, since `to` is undefined in that case.
  const TabLink = to === undefined ? SignInLink : Link;
  return (
    <TabLink
      to={to as string}
      aria-current={active ? "page" : undefined}
      className={`flex flex-auto flex-col items-center justify-center gap-1 text-xs ${active ? "font-bold text-ink" : "font-medium text-muted"}`}
    >
      <span className="relative">
        <Icon size={20} aria-hidden="true" />
        <CountBadge count={badge} />
      </span>{" "}
      <span className="whitespace-nowrap">{label}</span>
    </TabLink>
  );
}

function CartTab({ active }: { active: boolean }) {
  const { t } = useLang();
  // Adds up pieces from both carts, not lines: 3 of a shop item and 2 of an item from Japan give
  // 5.
  const pieces = cartItemCount(useCartLines().rows) + japanCartQuantity(useJapanCart());
  return (
    <Tab
      Icon={ShoppingCart}
      label={t("Cart", "কার্ট")}
      to={shopPaths.cart}
      active={active}
      badge={pieces}
    />
  );
}

/**
 * Stands outside the component, so that every render passes the same function.
 */
const loadForStaff = () => import("../staff/ForStaff");

function StaffTab() {
  // Loading starts as soon as the tab is mounted. Until the module is there, the bar simply has
  // one tab fewer; afterwards `ForStaff` decides whether its content appears.
  const staff = useLazyModule(loadForStaff, true);
  const { t } = useLang();
  return (
    staff && (
      <staff.ForStaff>
        <Tab Icon={ShieldCheck} label={t("Admin", "অ্যাডমিন")} to={consolePaths.home} />
      </staff.ForStaff>
    )
  );
}

/** The tab bar of narrow screens, also in the phone app. */
export function BottomNav() {
  const { pathname } = useLocation();
  const { user } = useAuthUser();
  const { t } = useLang();
  // The slash added to both sides makes whole segments match: "/register/seller" is below
  // "/register", but "/registered" is not. This return must stay after the hooks, which have to
  // run in the same order at each render.
  if (BOTTOM_NAV_HIDDEN_PATHS.some((path) => `${pathname}/`.startsWith(`${path}/`))) return null;

  // The cart's address lies below the shop's, so a prefix test alone would mark both tabs. The
  // cart is tested first and then excluded from the shop.
  const inCart = pathname.startsWith(shopPaths.cart);
  const inShop = pathname.startsWith(shopPaths.home) && !inCart;
  return (
    <>
      {/* Keeps the bar from covering the end of the page. */}
      <div className="h-[calc(3.5rem+env(safe-area-inset-bottom))] sm:hidden" />
      <nav
        aria-label={t("Main", "প্রধান মেনু")}
        className="tab-bar fixed inset-x-0 bottom-0 z-40 flex h-[calc(3.5rem+env(safe-area-inset-bottom))] border-line border-t bg-white px-1 pb-[env(safe-area-inset-bottom)] sm:hidden"
      >
        <Tab Icon={House} label={t("Home", "হোম")} to="/" active={pathname === "/"} />
        <Tab Icon={Store} label="Zem Shop" to={shopPaths.home} active={inShop} />
        <Tab
          Icon={PackageSearch}
          label="Zem Proxy"
          to={proxyPaths.home}
          active={pathname.startsWith(proxyPaths.home)}
        />
        {isNativeApp() ? (
          <Tab
            Icon={Gavel}
            label="Zem Bid"
            to={auctionPaths.japan}
            active={pathname.startsWith(auctionPaths.home)}
          />
        ) : (
          <CartTab active={inCart} />
        )}
        <Tab
          Icon={CircleUserRound}
          label={user ? t("Account", "অ্যাকাউন্ট") : t("Sign in", "সাইন ইন")}
          to={user ? accountPaths.home : undefined}
          active={pathname.startsWith(accountPaths.home)}
        />
        {isNativeApp() && <StaffTab />}
      </nav>
    </>
  );
}
