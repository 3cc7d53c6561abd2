/*
 * Shows the saved shop products, with their number, a button that clears them and a filter. The
 * list of entries comes from the wishlist, and a second hook turns it into rows with live
 * products. Each card then deals with the state of its own product, so a change to the list or to
 * a product reaches the page without a reload.
 */
import { Heart } from "lucide-react";
import { useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths, shopPaths } from "../../base/paths";
import { SERVICE_BADGES } from "../../base/tokens";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { clearWishlist, useWishlist } from "../wishlist";
import { useWishlistShopProducts } from "../wishlist-items";
import { WishlistCard } from "./WishlistCard";
import { WishlistGrid, WishlistSkeleton } from "./WishlistGrid";

type Filter = "all" | "shop";

/** All products are from the shop: other services don't support saving yet. */
export function WishlistView() {
  const { t } = useLang();
  const wishlist = useWishlist();
  // Takes the rows without their shared loading state: one slow product shows a placeholder in its
  // card and doesn't hold back the others.
  const { rows: items } = useWishlistShopProducts(wishlist.rows);
  const [filter, setFilter] = useState<Filter>("all");
  // Counts rows, not stored entries. Products that no longer exist are included, since their cards
  // are shown until the buyer removes them; entries of other services are not.
  const count = items.length;
  // Empties the whole wishlist, including entries that have no card here, and puts the filter back
  // to its first state.
  const clear = () => {
    clearWishlist();
    setFilter("all");
  };
  // `WhenLoaded` gets the state of the wishlist, not of the products, so the grid can appear as
  // soon as the entries are known. The number is left out at 0, and the clear button is disabled
  // then.
  return (
    <>
      <div className="flex flex-wrap items-start justify-between gap-3">
        <div>
          <h1 className="text-xl">{t("Your Wishlist", "আপনার উইশলিস্ট")}</h1>
          <p className="text-muted text-sm">
            {t(
              "Keep your favorite finds from Zem Proxy, Zem Auction, and Zem Shop in one place.",
              "Zem Proxy, Zem Auction ও Zem Shop-এর পছন্দের পণ্য এক জায়গায় রাখুন।",
            )}
          </p>
          {count > 0 && (
            <p className="mt-1 text-sm">
              {t(`${counted(count, "saved item")} across 1 service`, `${count}টি পণ্য রেখেছেন`)}
            </p>
          )}
        </div>
        <button
          type="button"
          disabled={count === 0}
          onClick={clear}
          className={buttonClass("plain")}
        >
          {t("Clear All Wishlist", "সব মুছুন")}
        </button>
      </div>
      <WhenLoaded
        of={wishlist}
        isEmpty={count === 0}
        skeleton={<WishlistSkeleton />}
        empty={<EmptyWishlist />}
      >
        <Filters filter={filter} count={count} onChange={setFilter} />
        <WishlistGrid>
          {items.map((item) => (
            <WishlistCard key={item.entry.id} item={item} />
          ))}
        </WishlistGrid>
      </WhenLoaded>
    </>
  );
}

type FiltersProps = { filter: Filter; count: number; onChange: (filter: Filter) => void };

/**
 * The parent holds the chosen filter; a press only reports the new one. `aria-pressed` both tells
 * screen readers which is chosen and selects its dark style. With 4 items, both buttons show (4),
 * because all rows are from the shop.
 */
function Filters({ filter, count, onChange }: FiltersProps) {
  const { t } = useLang();
  return (
    <fieldset
      aria-label={t("Filter wishlist by service", "সার্ভিস অনুযায়ী দেখুন")}
      className="mt-4 flex gap-2"
    >
      {(["all", "shop"] as const).map((key) => (
        <button
          key={key}
          type="button"
          aria-pressed={key === filter}
          onClick={() => onChange(key)}
          className="min-h-11 rounded-full border border-line-strong px-4 font-medium text-sm hover:bg-alt aria-pressed:border-ink aria-pressed:bg-ink aria-pressed:text-white"
        >
          {key === "all" ? t("All", "সব") : SERVICE_BADGES[key].label} ({count})
        </button>
      ))}
    </fieldset>
  );
}

/**
 * Leads to the home pages of all three services, so that an empty list isn't a dead end.
 */
function EmptyWishlist() {
  const { t } = useLang();
  return (
    <EmptyState
      icon={<Heart size={32} aria-hidden="true" />}
      title={t("Your wishlist is empty", "উইশলিস্টে এখনো কিছু নেই")}
      text={t(
        "Save items from Zem Proxy, Zem Auction, or Zem Shop to keep track of them here.",
        "পছন্দের পণ্যে হার্টে চাপ দিন, এখানে পেয়ে যাবেন।",
      )}
    >
      <Link to={proxyPaths.home} className={buttonClass("plain")}>
        {t("Browse Zem Proxy", "Zem Proxy দেখুন")}
      </Link>
      <Link to={auctionPaths.home} className={buttonClass("plain")}>
        {t("Browse Zem Auction", "Zem Auction দেখুন")}
      </Link>
      <Link to={shopPaths.home} className={buttonClass("plain")}>
        {t("Browse Zem Shop", "Zem Shop দেখুন")}
      </Link>
    </EmptyState>
  );
}
