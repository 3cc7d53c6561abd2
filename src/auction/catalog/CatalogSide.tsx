/*
 * Holds what surrounds the lots: the category choice in a narrow and a wide form, the filters, and
 * the invitation to sell. The category controls keep no state. They read the chosen category from
 * the address and write a new one back through change, so the two forms stay in step. The labels
 * carry lot counts once those are known.
 */
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { BuyNowCheckbox, ConditionChoice, FilterGroup, PriceFields } from "../LotFilterFields";
import { SwitchChip } from "../SwitchChip";
import type { LotAddress } from "../use-lot-address";
import type { CatalogCategory } from "./catalog-categories";

type CategoriesProps = LotAddress & {
  categories: readonly CatalogCategory[];
  /** The numbers of lots aren't known yet. */
  loading: boolean;
};

/**
 * While loading, the bare name is shown, because a count would be wrong. Afterwards even zero is
 * written out, as in "Rare finds (0)".
 */
const labelOf = (name: string, count: number, loading: boolean): string =>
  loading ? name : `${name} (${count})`;

/** The categories as a scrollable row, for narrow screens. */
export function AuctionCategoryChips({ address, change, categories, loading }: CategoriesProps) {
  const { t, named } = useLang();
  // Without a category in the address this is an empty string, which matches the "All" chip and
  // lights it up.
  const chosen = address.get("category") ?? "";
  // A press also clears sub, since a sub value of the former category would make no sense in the
  // new one.
  const chip = (name: string, text: string) => (
    <SwitchChip
      key={name}
      isOn={chosen === name}
      onPress={() => change({ category: name, sub: "" })}
    >
      {text}
    </SwitchChip>
  );
  // Categories with lots move ahead of empty ones, so a narrow screen shows them without much
  // scrolling. Only empty or not empty counts: 0, 3, 0, 1 becomes 3, 1, 0, 0, with the given order
  // kept in both groups. toSorted returns a new array and leaves the prop untouched.
  const fullFirst = categories.toSorted((a, b) => Number(b.count > 0) - Number(a.count > 0));
  return (
    <div className="-mx-4 mb-4 flex gap-2 overflow-x-auto px-4 [scrollbar-width:none] md:-mx-6 md:px-6 lg:hidden">
      {chip("", t("All", "সব"))}
      {fullFirst.map(({ name, count }) => chip(name, labelOf(named(name), count, loading)))}
    </div>
  );
}

/**
 * Keeps the categories in the order given, unlike the chips. The first row clears the category and
 * shows the total handed in by the caller.
 */
export function CategoryList({
  address,
  change,
  categories,
  total,
  loading,
}: CategoriesProps & { total: number }) {
  const { t, named } = useLang();
  const chosen = address.get("category") ?? "";
  // The pressed state tells screen readers which category is chosen and also makes the row bold
  // through its aria variant, so the two can't drift apart.
  const row = (name: string, text: string) => (
    <li key={name}>
      <button
        type="button"
        aria-pressed={chosen === name}
        onClick={() => change({ category: name, sub: "" })}
        className="min-h-8 w-full text-left text-sm underline-offset-4 hover:underline aria-pressed:font-bold"
      >
        {text}
      </button>
    </li>
  );
  return (
    <section className="mb-4 border-line border-b pb-4">
      <h2 className="mb-1 font-body font-semibold text-sm">{t("Categories", "ক্যাটাগরি")}</h2>
      <ul>
        {row("", labelOf(t("All categories", "সব ক্যাটাগরি"), total, loading))}
        {categories.map(({ name, count }) => row(name, labelOf(named(name), count, loading)))}
      </ul>
    </section>
  );
}

/** The filters and the "Sell" box beside the lots, for wide screens. */
export function SideFilters({ isSearch, ...asked }: LotAddress & { isSearch: boolean }) {
  // Outside a search only the sell box remains, because the rails shown then don't take the
  // address and the filters would have nothing to narrow.
  const { t } = useLang();
  return (
    <>
      {isSearch && (
        <>
          <FilterGroup title={t("Price (BDT)", "দাম (টাকা)")}>
            <PriceFields {...asked} action={t("Apply", "দেখুন")} />
          </FilterGroup>
          <FilterGroup title={t("Item condition", "পণ্যের অবস্থা")}>
            <ConditionChoice {...asked} />
          </FilterGroup>
          <FilterGroup title={t("Format", "কেনার ধরন")}>
            <BuyNowCheckbox {...asked} />
          </FilterGroup>
        </>
      )}
      <SellBox />
    </>
  );
}

/**
 * The empty default matters because className goes into a template string, where a missing value
 * would be written as "undefined". The side column uses the default, while the page passes classes
 * that limit its copy to phones.
 */
export function SellBox({ className = "" }: { className?: string }) {
  const { t } = useLang();
  return (
    <section className={`rounded-card border border-line p-4 ${className}`}>
      <h2 className="text-base">{t("Have something to sell?", "বিক্রি করার মতো কিছু আছে?")}</h2>
      <p className="mt-1 mb-3 text-muted text-sm">
        {t(
          "List it in a few minutes. Zemora checks every lot and ships the win with Zem Logistics.",
          "কয়েক মিনিটেই লট দিন। Zemora প্রতিটি লট দেখে নেয়, আর Zem Logistics দিয়ে পৌঁছে দেয়।",
        )}
      </p>
      <Link to={auctionPaths.sell} className={buttonClass("auction", "small")}>
        {t("Sell an item", "পণ্য বিক্রি করুন")}
      </Link>
    </section>
  );
}
