/*
 * Shows a seller's open lots in pages of a fixed size, with search, filters and order. The address
 * holds the whole request, page number included, and each render goes from there through
 * filtering, sorting and cutting out one page. The page number is brought into range on the way,
 * since an address can hold anything and the list can shrink while lots close. Wide screens have
 * the filters at the side, narrow ones in a dialog, and both write to the same address.
 */
import { Gavel, SlidersHorizontal } from "lucide-react";
import { type FormEvent, useEffect, useRef, useState } from "react";
import { buttonClass } from "../../widgets/button-class";
import { fieldClass } from "../../widgets/Field";
import { EmptyState } from "../../widgets/ListStates";
import { Modal } from "../../widgets/Modal";
import type { AuctionListing } from "../auction-listing";
import { LotGrid } from "../LotGrid";
import { filterLots, SELLER_FILTERS } from "../lot-filters";
import { sortAuctionLots } from "../lot-order";
import { SortLots } from "../SortLots";
import type { LotAddress } from "../use-lot-address";
import { PageButtons } from "./PageButtons";
import { SellerFilters } from "./SellerFilters";

/**
 * The number of pages, the start of a page and its end all derive from this one value.
 */
const SELLER_PAGE_SIZE = 50;

type SellerLotsProps = LotAddress & {
  /** Those that one can bid on. */
  lots: readonly AuctionListing[];
  /**
   * Passed to the filters and the grid alike, so that both judge the lots at the same moment.
   */
  now: number;
};

export function SellerLots({ lots, now, ...asked }: SellerLotsProps) {
  const { address } = asked;
  // Concerns the dialog for narrow screens alone; the side panel is shown or hidden by its
  // classes.
  const [showsFilters, setShowsFilters] = useState(false);
  // Sorting comes before the page is cut out, so the order runs across all pages and not just
  // within one.
  const found = sortAuctionLots(
    filterLots(lots, address, { now }, SELLER_FILTERS),
    address.get("sort") || "ending",
  );
  // An empty list still has one page, which keeps the limits below valid. 50 lots make 1 page, 51
  // make 2.
  const pages = Math.max(1, Math.ceil(found.length / SELLER_PAGE_SIZE));
  // A missing page gives 0 and "abc" gives NaN, and both turn into 1; "2.7" becomes 2. A negative
  // number passes through here and is raised to 1 on the next line.
  const wanted = Math.floor(Number(address.get("page"))) || 1;
  // Asking for page 9 of 2 shows page 2. The address isn't rewritten, only the page that is shown.
  const page = Math.min(pages, Math.max(1, wanted));
  // Counts from 0, so the text under the grid adds 1. On page 2 of 51 lots this is 50, and the
  // text reads "51–51 of 51 lots".
  const first = (page - 1) * SELLER_PAGE_SIZE;
  // The slice stops at the end of the list, so the last page may be shorter. With the page kept in
  // range, it is empty only if nothing was found.
  const shown = found.slice(first, first + SELLER_PAGE_SIZE);
  // The total over all pages, not the number on this one.
  const counted = `${found.length} ${found.length === 1 ? "lot" : "lots"}`;
  return (
    <div className="lg:grid lg:grid-cols-[232px_minmax(0,1fr)] lg:gap-8">
      <aside aria-label="Filters" className="max-lg:hidden">
        <SellerFilters {...asked} lots={lots} />
      </aside>
      <section aria-label="Auction lots" className="min-w-0">
        <SearchBox {...asked} />
        <div className="my-3 flex flex-wrap items-center gap-2">
          <p role="status" className="mr-auto text-sm tabular-nums">
            {counted}
          </p>
          <button
            type="button"
            aria-haspopup="dialog"
            onClick={() => setShowsFilters(true)}
            className={`${buttonClass("plain", "small")} lg:hidden`}
          >
            <SlidersHorizontal size={18} aria-hidden="true" />
            Filters
          </button>
          <SortLots {...asked} />
        </div>
        {shown.length > 0 ? (
          <>
            <LotGrid lots={shown} now={now} />
            {pages > 1 && <PageButtons {...asked} page={page} pages={pages} />}
            <p className="mt-4 text-center text-muted text-sm tabular-nums">
              {first + 1}–{first + shown.length} of {found.length} lots
            </p>
          </>
        ) : (
          <EmptyState
            icon={<Gavel size={40} aria-hidden="true" />}
            title={lots.length === 0 ? "No lots open right now" : "No lots match"}
            text={
              lots.length === 0
                ? "This seller has nothing up for auction at the moment."
                : "Try other words or clear the filters."
            }
          />
        )}
      </section>
      <Modal
        open={showsFilters}
        onClose={() => setShowsFilters(false)}
        title="Filters"
        place="side"
        footer={
          <button
            type="button"
            onClick={() => setShowsFilters(false)}
            className={`${buttonClass()} grow`}
          >
            Show {counted}
          </button>
        }
      >
        <SellerFilters {...asked} lots={lots} />
      </Modal>
    </div>
  );
}

/**
 * Keeps what is being typed in the input itself and hands it over on submit, so the list doesn't
 * change with each key.
 */
function SearchBox({ address, change }: LotAddress) {
  const form = useRef<HTMLFormElement>(null);
  // Serves as the input's default value and as the trigger of the reset below. React updates the
  // default before the effect runs, so the reset brings in the new search and not the old one.
  const q = address.get("q") ?? "";

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address fills the box anew.
  useEffect(() => form.current?.reset(), [q]);

  const submit = (event: FormEvent<HTMLFormElement>) => {
    // Keeps the browser from leaving the page, so the search stays within the app's own address
    // handling.
    event.preventDefault();
    // Read from the submitted form by the input's name, so the "q" here and the name on the input
    // have to match.
    change({ q: String(new FormData(event.currentTarget).get("q")).trim() });
  };

  return (
    <form ref={form} onSubmit={submit} className="flex gap-2">
      <input
        name="q"
        type="search"
        enterKeyHint="search"
        aria-label="Search this seller's lots"
        placeholder="Search this seller's lots"
        defaultValue={q}
        className={`${fieldClass} min-w-0`}
      />
      <button type="submit" className={buttonClass("auction")}>
        Search
      </button>
    </form>
  );
}
