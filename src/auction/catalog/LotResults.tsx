import { Gavel } from "lucide-react";
import { Link } from "react-router";
import { auctionPaths } from "../../base/paths";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { SelectBox } from "../../widgets/SelectBox";
import type { AuctionListing } from "../auction-listing";
import { auctionSubcategories } from "../categories";
import { BuyNowCheckbox } from "../LotFilterFields";
import { LotGrid } from "../LotGrid";
import { AUCTION_CONDITIONS } from "../lot-condition";
import { filterLots } from "../lot-filters";
import { sortAuctionLots } from "../lot-order";
import { SortLots } from "../SortLots";
import { SwitchChip } from "../SwitchChip";
import type { LotAddress } from "../use-lot-address";

const SWITCHES = [
  ["free", "Free shipping"],
  ["nobids", "No bids yet"],
  ["today", "Ends today"],
  ["watch", "Watching"],
] as const;

const PLACES = [
  ["", "Item in Japan or Bangladesh"],
  ["bd", "In Bangladesh"],
  ["jp", "In Japan"],
] as const;

const choices = (first: string, names: readonly string[]): [string, string][] => [
  ["", first],
  ...names.map((name): [string, string] => [name, name]),
];

type LotResultsProps = LotAddress & {
  lots: readonly AuctionListing[];
  now: number;
  watched: ReadonlySet<string>;
};

/** The lots that the address asks for, and ways to ask for fewer. */
export function LotResults({ lots, now, watched, ...asked }: LotResultsProps) {
  const { address, change } = asked;
  const valueFor = (key: string) => address.get(key) ?? "";
  const [q, category] = [valueFor("q").trim(), valueFor("category")];
  const matching = filterLots(lots, address, { now, watched });
  const found = sortAuctionLots(matching, valueFor("sort") || "ending");
  const subcategories = auctionSubcategories(category);
  return (
    <section aria-label="Results">
      <div className="mb-3 flex flex-wrap items-center gap-2">
        <div className="mr-auto min-w-0 max-sm:basis-full">
          <h2 className="text-lg">{q ? `“${q}”` : category || "All lots"}</h2>
          <p role="status" className="text-muted text-sm tabular-nums">
            {found.length} {found.length === 1 ? "lot" : "lots"}
            {q && category && ` in ${category}`}
          </p>
        </div>
        <SortLots {...asked} />
        <Link to={auctionPaths.home} className={buttonClass("plain")}>
          Clear
        </Link>
      </div>
      <div className="mb-4 flex items-center gap-2 overflow-x-auto *:shrink-0 max-lg:-mx-4 max-lg:px-4 [scrollbar-width:none] md:max-lg:-mx-6 md:max-lg:px-6 lg:flex-wrap">
        {subcategories.length > 0 && (
          <SelectBox
            label="Subcategory"
            value={valueFor("sub")}
            options={choices(`All of ${category}`, subcategories)}
            onChange={(sub) => change({ sub })}
          />
        )}
        {SWITCHES.map(([key, label]) => {
          const isOn = valueFor(key) === "1";
          return (
            <SwitchChip key={key} isOn={isOn} onPress={() => change({ [key]: isOn ? "" : "1" })}>
              {label}
            </SwitchChip>
          );
        })}
        <SelectBox
          label="Item location"
          value={valueFor("loc")}
          options={PLACES}
          onChange={(loc) => change({ loc })}
        />
        <div className="flex gap-2 lg:hidden">
          <SelectBox
            label="Item condition"
            value={valueFor("cond")}
            options={choices("Any condition", AUCTION_CONDITIONS)}
            onChange={(cond) => change({ cond })}
          />
          <BuyNowCheckbox {...asked} label="Buy it now" />
        </div>
      </div>
      {found.length > 0 ? (
        <LotGrid lots={found} now={now} />
      ) : (
        <EmptyState
          icon={<Gavel size={40} aria-hidden="true" />}
          title="No lots match"
          text="Try fewer words, another category, or clear the filters."
        />
      )}
    </section>
  );
}
