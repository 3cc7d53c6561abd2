import { Link } from "react-router";
import { useAddressChoices } from "../../base/address-choices";
import { auctionPaths } from "../../base/paths";
import { comparable } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Notice } from "../../widgets/Notice";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import type { AuctionListing } from "../auction-listing";
import { hasStatus, LOT_FILTERS, LOT_STATUS_LABELS, type OwnLotFilter } from "./lot-status";
import { SellerListingRow } from "./SellerListingRow";

const EVERYTHING: { q: string; status: OwnLotFilter } = { q: "", status: "all" };

export function SellerListings({ lots }: { lots: readonly AuctionListing[] }) {
  const [{ q: search, status: filter }, choose] = useAddressChoices(EVERYTHING, {
    status: LOT_FILTERS,
  });
  const words = comparable(search.trim());
  const isNarrowed = words !== "" || filter !== "all";
  const shown = lots.filter(
    (lot) => hasStatus(lot, filter) && comparable(lot.title).includes(words),
  );
  const countOf = (status: OwnLotFilter) => lots.filter((lot) => hasStatus(lot, status)).length;
  const clear = () => choose(EVERYTHING);
  return (
    <div className="grid grid-cols-1 gap-4">
      <Notice tone="info">
        {lots.length > 0
          ? "These are your real Zem Auction listings."
          : "You haven't created any auction listings yet."}
      </Notice>
      <div className="flex flex-wrap items-start justify-between gap-3">
        <div>
          <h1 className="text-xl">Your Auction Listings</h1>
          <p className="text-muted text-sm">
            Auction listings you create as a seller are managed here.
          </p>
        </div>
        <CreateLink />
      </div>
      <section aria-labelledby="listing-counts">
        <h2 id="listing-counts" className="sr-only">
          Listing counts
        </h2>
        <ul className="grid grid-cols-2 gap-2 sm:grid-cols-4 xl:grid-cols-7">
          {LOT_FILTERS.map((status) => (
            <li key={status} className="rounded-card border border-line px-3 py-2 text-sm">
              <span className="block font-semibold">{LOT_STATUS_LABELS[status]}</span>
              <b className="block text-lg tabular-nums">{countOf(status)}</b>
              <span className="text-muted text-xs">in your account</span>
            </li>
          ))}
        </ul>
      </section>
      <div className="flex flex-wrap gap-2">
        <TextField
          type="search"
          aria-label="Search your listings"
          placeholder="Search by listing title"
          value={search}
          onChange={(q) => choose({ q })}
          className="min-w-0 flex-1 basis-60"
        />
        <Select
          aria-label="Listing status"
          value={filter}
          onChange={(chosen) => choose({ status: chosen })}
          className="min-w-0 flex-1 basis-40 sm:max-w-56"
          options={LOT_FILTERS.map(
            (status) => [status, `${LOT_STATUS_LABELS[status]} (${countOf(status)})`] as const,
          )}
        />
        <button
          type="button"
          disabled={!isNarrowed}
          onClick={clear}
          className={buttonClass("plain")}
        >
          Reset
        </button>
      </div>
      <p aria-live="polite" className="text-muted text-sm">
        Showing {shown.length} of {lots.length} listings
      </p>
      {shown.length > 0 ? (
        <ListingTable lots={shown} />
      ) : (
        <NothingToShow hasLots={lots.length > 0} isNarrowed={isNarrowed} onClear={clear} />
      )}
    </div>
  );
}

const CreateLink = () => (
  <Link to={auctionPaths.sell} className={buttonClass("auction")}>
    Create Auction Listing
  </Link>
);

/** A table; on phones each lot is a card. */
const ListingTable = ({ lots }: { lots: readonly AuctionListing[] }) => (
  <section aria-labelledby="auction-listings" className="md:rounded-card md:border md:border-line">
    <h2 id="auction-listings" className="sr-only">
      Auction listings
    </h2>
    <table className="w-full text-left text-sm max-md:block">
      <thead className="max-md:hidden">
        <tr className="text-muted text-xs">
          {["Lot", "Current bid", "Bids", "Status", "Actions"].map((name) => (
            <th key={name} className="whitespace-nowrap px-3 py-2 font-semibold">
              {name}
            </th>
          ))}
        </tr>
      </thead>
      <tbody className="max-md:grid max-md:gap-3">
        {lots.map((lot) => (
          <SellerListingRow key={lot.id} lot={lot} />
        ))}
      </tbody>
    </table>
  </section>
);

type NothingToShowProps = { hasLots: boolean; isNarrowed: boolean; onClear: () => void };

function NothingToShow({ hasLots, isNarrowed, onClear }: NothingToShowProps) {
  const whyNone = hasLots
    ? "No listing you created matches this search or filter."
    : "You don't have any auction listings yet, so nothing can match this search or filter.";
  return (
    <div className="rounded-card border border-line">
      <EmptyState
        title={isNarrowed ? "No listings match your search or filter." : "No auction listings yet"}
        text={isNarrowed ? whyNone : "You haven't created any auction listings yet."}
      >
        <CreateLink />
        <Link to={auctionPaths.home} className={buttonClass("plain")}>
          Explore Zem Auction
        </Link>
        {isNarrowed && (
          <button type="button" onClick={onClear} className={buttonClass("plain")}>
            Clear search and filter
          </button>
        )}
      </EmptyState>
    </div>
  );
}
