/*
 * Shows the lots that match the address, with controls that narrow them further. The address is
 * the shared state: the selects and chips read their value from it and pass a small patch to
 * `change`, and the list is worked out again from the new address. Lots are filtered first, then
 * sorted, and that one sorted array gives both the count under the heading and the pages below it.
 */
import { Gavel } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Select } from "../../widgets/Select";
import type { AuctionListing } from "../auction-listing";
import { auctionSubcategories } from "../categories";
import { BuyNowCheckbox } from "../LotFilterFields";
import { LotPages } from "../LotPages";
import { AUCTION_CONDITIONS } from "../lot-condition";
import { filterLots } from "../lot-filters";
import { sortAuctionLots } from "../lot-order";
import { SortLots } from "../SortLots";
import { SwitchChip } from "../SwitchChip";
import type { LotAddress } from "../use-lot-address";

/**
 * Address key, English label, Bangla label. Pressing a chip writes "1" under its key.
 */
const SWITCHES = [
  ["free", "Free shipping", "ফ্রি ডেলিভারি"],
  ["nobids", "No bids yet", "এখনো বিড নেই"],
  ["today", "Ends today", "আজ শেষ"],
  ["watch", "Watching", "নজরে আছে"],
] as const;

/**
 * Options for the `loc` key; the first row is the one without a restriction.
 */
const PLACES = [
  ["", "Item in Japan or Bangladesh", "জাপান বা বাংলাদেশে"],
  ["bd", "In Bangladesh", "বাংলাদেশে"],
  ["jp", "In Japan", "জাপানে"],
] as const;

/**
 * Builds [value, label] pairs for a select. `labelOf` changes the label alone, so the address
 * holds the same value in both languages: without it, "New" becomes ["New", "New"].
 */
const choices = (
  first: string,
  names: readonly string[],
  labelOf = (name: string): string => name,
): [string, string][] => [
  ["", first],
  ...names.map((name): [string, string] => [name, labelOf(name)]),
];

type LotResultsProps = LotAddress & {
  lots: readonly AuctionListing[];
  /**
   * One clock reading goes to both the filter and the pages, so they work from the same moment.
   */
  now: number;
  watched: ReadonlySet<string>;
};

/** The lots that match the URL's filters, with further filters. */
export function LotResults({ lots, now, watched, ...asked }: LotResultsProps) {
  const { t, named } = useLang();
  const { address, change } = asked;
  const valueFor = (key: string) => address.get(key) ?? "";
  // The trimmed search serves the heading and count line; `filterLots` reads the address itself. A
  // search of spaces alone gets the heading of the category, or "All lots".
  const [q, category] = [valueFor("q").trim(), valueFor("category")];
  const matching = filterLots(lots, address, { now, watched });
  // `||` is needed here: `valueFor` has already turned a missing key into a string, so `??` would
  // never reach "ending".
  const found = sortAuctionLots(matching, valueFor("sort") || "ending");
  // Follows the chosen category; when the list is empty, the subcategory select is left out.
  const subcategories = auctionSubcategories(category);
  return (
    <section aria-label={t("Results", "ফলাফল")}>
      <div className="mb-3 flex flex-wrap items-center gap-2">
        <div className="mr-auto min-w-0 max-sm:basis-full">
          <h2 className="text-lg">{q ? `“${q}”` : named(category) || t("All lots", "সব লট")}</h2>
          <p role="status" className="text-muted text-sm tabular-nums">
            {t(counted(found.length, "lot"), `${found.length}টি লট`)}
            {q && category && t(` in ${category}`, ` · ${named(category)}`)}
          </p>
        </div>
        <SortLots {...asked} />
        <Link to={auctionPaths.home} className={buttonClass("plain")}>
          {t("Clear", "মুছুন")}
        </Link>
      </div>
      <div className="mb-4 flex items-center gap-2 overflow-x-auto *:shrink-0 max-lg:-mx-4 max-lg:px-4 [scrollbar-width:none] md:max-lg:-mx-6 md:max-lg:px-6 lg:flex-wrap">
        {subcategories.length > 0 && (
          <Select
            aria-label={t("Subcategory", "সাব-ক্যাটাগরি")}
            value={valueFor("sub")}
            options={choices(
              t(`All of ${category}`, `${named(category)}: সব`),
              subcategories,
              named,
            )}
            onChange={(sub) => change({ sub })}
          />
        )}
        {SWITCHES.map(([key, en, bn]) => {
          // The comparison is exact: a value such as "true" shows the chip as off, and pressing it
          // then writes "1".
          const isOn = valueFor(key) === "1";
          return (
            <SwitchChip key={key} isOn={isOn} onPress={() => change({ [key]: isOn ? "" : "1" })}>
              {t(en, bn)}
            </SwitchChip>
          );
        })}
        <Select
          aria-label={t("Item location", "পণ্য কোথায় আছে")}
          value={valueFor("loc")}
          options={PLACES.map(([key, en, bn]) => [key, t(en, bn)] as const)}
          onChange={(loc) => change({ loc })}
        />
        <div className="flex gap-2 lg:hidden">
          <Select
            aria-label={t("Item condition", "পণ্যের অবস্থা")}
            value={valueFor("cond")}
            options={choices(t("Any condition", "যেকোনো অবস্থা"), AUCTION_CONDITIONS, named)}
            onChange={(cond) => change({ cond })}
          />
          <BuyNowCheckbox {...asked} label={t("Buy it now", "এখনই কিনুন")} />
        </div>
      </div>
      {found.length > 0 ? (
        <LotPages {...asked} lots={found} now={now} />
      ) : (
        <EmptyState
          icon={<Gavel size={40} aria-hidden="true" />}
          title={t("No lots match", "এমন কোনো লট নেই")}
          text={t(
            "Try fewer words, another category, or clear the filters.",
            "কম শব্দে খুঁজুন, অন্য ক্যাটাগরি দেখুন বা ফিল্টার মুছুন।",
          )}
        />
      )}
    </section>
  );
}
