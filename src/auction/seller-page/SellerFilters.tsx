/*
 * Offers the ways to narrow down a seller's lots: category, price, buy-now and condition. It keeps
 * no state of its own: the chosen category is read from the address and written back through
 * change, and the other fields get the same pair. The parent does the filtering and passes in the
 * full list, so the counts stay put while filters are chosen.
 */
import { useLang } from "../../base/lang";
import type { AuctionListing } from "../auction-listing";
import { BuyNowCheckbox, ConditionChoice, FilterGroup, PriceFields } from "../LotFilterFields";
import type { LotAddress } from "../use-lot-address";

/** The number of lots in each category, largest first. */
function countCategories(lots: readonly AuctionListing[]): [name: string, count: number][] {
  // Lots in "Watch", "Camera" and "Camera" give [["Camera", 2], ["Watch", 1]]. Equal counts keep
  // the order in which their categories first appear, since the sort is stable.
  const counts = new Map<string, number>();
  for (const { category } of lots) counts.set(category, (counts.get(category) ?? 0) + 1);
  return [...counts].sort(([, a], [, b]) => b - a);
}

type SellerFiltersProps = LotAddress & { lots: readonly AuctionListing[] };

export function SellerFilters({ lots, ...asked }: SellerFiltersProps) {
  const { t, named } = useLang();
  const { address, change } = asked;
  // A missing category reads as the empty string, which is the name of the "All" row, so that row
  // is marked until another is chosen.
  const chosen = address.get("category") ?? "";
  const row = (name: string, text: string) => (
    <li key={text}>
      <button
        type="button"
        aria-pressed={chosen === name}
        onClick={() => change({ category: name })}
        className="min-h-11 w-full text-left text-sm underline-offset-4 hover:underline aria-pressed:font-bold lg:min-h-8"
      >
        {text}
      </button>
    </li>
  );
  return (
    <>
      <FilterGroup title={t("Category", "ক্যাটাগরি")}>
        <ul>
          {row("", t(`All (${lots.length})`, `সব (${lots.length})`))}
          {countCategories(lots).map(([name, count]) =>
            row(name, `${named(name) || t("Other", "অন্যান্য")} (${count})`),
          )}
        </ul>
      </FilterGroup>
      <FilterGroup title={t("Price (BDT)", "দাম (টাকা)")}>
        <PriceFields {...asked} action={t("Narrow down", "দেখুন")} />
        <BuyNowCheckbox {...asked} />
      </FilterGroup>
      <FilterGroup title={t("Item condition", "পণ্যের অবস্থা")}>
        <ConditionChoice {...asked} />
      </FilterGroup>
    </>
  );
}
