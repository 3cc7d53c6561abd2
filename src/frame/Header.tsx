/*
 * Chooses between the seller centre's header and that of the main site, and builds the latter.
 * MainSiteHeader gathers the counts from the wishlist and the two carts, while Account joins
 * session and profile for the account entry. These values come from hooks, so the header follows
 * changes made elsewhere on the page. The `activeService` of the page goes two ways: to the search
 * as its default scope and to the tabs.
 */
import { Heart, type LucideIcon, ShoppingBag, Truck } from "lucide-react";
import { lazy, Suspense } from "react";
import { Link } from "react-router";
import { useV4UserProfile } from "../account/live-profile";
import { isSellerHost } from "../base/app-links";
import { Wordmark } from "../base/Logo";
import { useLang } from "../base/lang";
import { accountPaths, shopPaths, sitePaths } from "../base/paths";
import type { ServiceKind } from "../base/services";
import { firstNameOf } from "../lib/names";
import { japanCartQuantity, useJapanCart } from "../picks/japan-cart";
import { useAuthUser } from "../platform/session";
import { cartItemCount, useCartLines } from "../shop/cart";
import { useWishlist } from "../shop/wishlist";
import { buttonClass } from "../widgets/button-class";
import { CountBadge } from "../widgets/CountBadge";
import { AccountEntry } from "./AccountEntry";
import { HeaderSearch } from "./HeaderSearch";
import { NotificationPopupHost } from "./NotificationPopupHost";
import { ServiceTabs } from "./ServiceTabs";
import { TopStrip } from "./TopStrip";

/**
 * Shared by SiteHeader and MainSiteHeader; the seller centre's header takes none of it.
 */
type HeaderProps = {
  /** The service that the page belongs to. */
  activeService?: ServiceKind;
};

/** Loaded lazily, because pages of the main site don't need it. */
const SellerCenterHeader = lazy(async () => ({
  default: (await import("./seller/SellerCenterHeader")).SellerCenterHeader,
}));

/** The header of every customer page. */
export const SiteHeader = ({ activeService }: HeaderProps) =>
  isSellerHost() ? (
    <Suspense fallback={<div className="h-17 border-shop border-t-4" />}>
      <SellerCenterHeader />
    </Suspense>
  ) : (
    <MainSiteHeader activeService={activeService} />
  );

/**
 * A link drawn as an icon with a number on it.
 */
type CountedLinkProps = {
  to: string;
  label: string;
  Icon: LucideIcon;
  /**
   * Zero is allowed and leaves the number out of the label.
   */
  count: number;
  tone: "red" | "black";
};

/**
 * The link has no text of its own, so the label carries the number too: "Cart (150)", or just
 * "Cart" when it is empty. The label has the full count even where the badge shortens it to "99+".
 * The inner span is `relative` so that the badge can be placed against the icon and not the larger
 * touch area.
 */
const CountedLink = ({ to, label, Icon, count, tone }: CountedLinkProps) => (
  <Link
    to={to}
    aria-label={count > 0 ? `${label} (${count})` : label}
    className="flex size-[44px] shrink-0 items-center justify-center rounded-card hover:bg-alt"
  >
    <span className="relative">
      <Icon size={24} strokeWidth={1.75} aria-hidden="true" />
      <CountBadge count={count} tone={tone} />
    </span>
  </Link>
);

/**
 * `uid` has three states: undefined while the session is still loading, null when nobody is signed
 * in, otherwise the id. Keeping the first two apart lets AccountEntry avoid offering a sign-in to
 * somebody who is about to appear as signed in.
 */
function Account() {
  const { user, loading } = useAuthUser();
  // Hooks can't be skipped, so without a user it is called with null.
  const { value: profile } = useV4UserProfile(user?.uid ?? null);
  // `||` is used instead of `??` because a name of only spaces trims to an empty string and must
  // fall through to the next source. The profile comes first, then the name of the sign-in
  // account. " Nusrat  Jahan " becomes "Nusrat  Jahan", from which the first name is taken.
  const name = profile?.fullName.trim() || user?.displayName?.trim() || "";
  return (
    <AccountEntry
      uid={user?.uid ?? (loading ? undefined : null)}
      email={user?.email ?? ""}
      firstName={firstNameOf(name)}
    />
  );
}

/**
 * A component of its own, so that its hooks for carts and wishlist don't run on the seller host.
 * Below `lg` the search has `order-1` and full width, which moves it to a second row under the
 * logo and icons; from `lg` on it returns to its place in the markup.
 */
function MainSiteHeader({ activeService }: HeaderProps) {
  const { t } = useLang();
  const wishes = useWishlist().rows.length;
  // Adds quantities, not rows: 3 and 145 pieces in the shop cart and 2 in the Japan cart give 150.
  // The wishlist above counts its rows, as its entries have no quantity here.
  const inCart = cartItemCount(useCartLines().rows) + japanCartQuantity(useJapanCart());
  return (
    // Scrolls with the page on phones in landscape, where it would fill half of the window. An
    // open menu or list is above everything that floats on the page.
    <header className="relative top-0 z-40 border-line border-b bg-white has-[[aria-expanded=true]]:z-60 [@media(min-width:768px)_and_(min-height:500px)]:sticky">
      <NotificationPopupHost />
      <TopStrip />
      <div className="mx-auto flex max-w-content flex-wrap items-center gap-x-1 px-4 pt-1 sm:gap-y-1.5 sm:pt-2 md:px-6 lg:h-[68px] lg:flex-nowrap lg:gap-x-2 lg:py-0">
        <Link
          to={sitePaths.home}
          aria-label={t("Zemora home", "Zemora হোম")}
          className="mr-auto flex h-11 items-center rounded-card"
        >
          <Wordmark intro className="-mr-6 -ml-1 lg:-mr-14 h-8 lg:h-10" />
        </Link>
        <div className="order-1 w-full lg:order-none lg:mr-2 lg:ml-6 lg:w-auto lg:min-w-0 lg:flex-1">
          <HeaderSearch defaultScope={activeService ?? "all"} />
        </div>
        <Link
          to={shopPaths.sell}
          className={`${buttonClass("plain", "small")} whitespace-nowrap max-sm:hidden`}
        >
          {t("Sell on Zemora", "Zemora-এ বিক্রি করুন")}
        </Link>
        <Link
          to={sitePaths.trackOrder}
          className="flex min-h-11 items-center gap-2 whitespace-nowrap rounded-card px-2 font-medium text-sm hover:bg-alt max-xl:hidden"
        >
          <Truck size={20} strokeWidth={1.75} aria-hidden="true" />
          {t("Track Order", "অর্ডার ট্র্যাক")}
        </Link>
        <CountedLink
          to={accountPaths.wishlist}
          label={t("Wishlist", "উইশলিস্ট")}
          Icon={Heart}
          count={wishes}
          tone="red"
        />
        <CountedLink
          to={shopPaths.cart}
          label={t("Cart", "কার্ট")}
          Icon={ShoppingBag}
          count={inCart}
          tone="black"
        />
        <span aria-hidden="true" className="mx-1 h-6 w-px shrink-0 bg-line max-sm:hidden" />
        <Account />
      </div>
      <ServiceTabs activeService={activeService} />
    </header>
  );
}
