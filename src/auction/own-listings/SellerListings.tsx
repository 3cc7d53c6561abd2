import { Link } from "react-router";
import { useAddressChoices } from "../../base/address-choices";
import { auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { comparable } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Select } from "../../widgets/Select";
import { Table } from "../../widgets/Table";
import { TextField } from "../../widgets/TextField";
import type { AuctionListing } from "../auction-listing";
import { LotActions } from "./LotActions";
import {
  hasStatus,
  LOT_FILTERS,
  LOT_STATUS_LABELS,
  lotStatusLabel,
  type OwnLotFilter,
} from "./lot-status";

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
  if (lots.length === 0) return <NoListings />;
  return (
    <div className="grid grid-cols-1 gap-4">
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
      {shown.length > 0 ? <ListingTable lots={shown} /> : <NothingFound onClear={clear} />}
    </div>
  );
}

const CreateLink = () => (
  <Link to={auctionPaths.sell} className={buttonClass("auction")}>
    Create Auction Listing
  </Link>
);

const ListingTable = ({ lots }: { lots: readonly AuctionListing[] }) => (
  <section aria-labelledby="auction-listings" className="rounded-card border border-line p-4">
    <h2 id="auction-listings" className="sr-only">
      Auction listings
    </h2>
    <Table
      rows={lots}
      rowKey={({ id }) => id}
      columns={[
        { head: "Lot", cell: (lot) => <LotName lot={lot} />, wide: true },
        {
          head: "Current bid",
          cell: ({ currentBidBdt }) => <b className="tabular-nums">{formatTaka(currentBidBdt)}</b>,
        },
        { head: "Bids", cell: ({ bidCount }) => bidCount },
        { head: "Status", cell: (lot) => <LotStatus lot={lot} />, wide: true },
        { head: "Actions", cell: (lot) => <LotActions lot={lot} />, wide: true },
      ]}
    />
  </section>
);

const LotName = ({ lot: { id, title, images } }: { lot: AuctionListing }) => (
  <div className="flex gap-3 md:min-w-60">
    <span className="size-14 shrink-0 overflow-hidden rounded-card bg-image-surface">
      {images[0] && <img src={images[0]} alt="" className="size-full object-cover" />}
    </span>
    <div className="min-w-0">
      <p className="font-semibold">{title.trim() || "Untitled lot"}</p>
      <p className="text-muted text-xs">{id}</p>
    </div>
  </div>
);

const LotStatus = ({ lot }: { lot: AuctionListing }) => (
  <span
    className={`inline-block whitespace-nowrap rounded-full px-2.5 py-0.5 font-semibold text-xs ${lot.status === "open" ? "bg-accent-surface text-accent" : "bg-alt text-muted"}`}
  >
    {lotStatusLabel(lot)}
  </span>
);

const NoListings = () => (
  <>
    <h1 className="text-xl">Your Auction Listings</h1>
    <EmptyState
      title="No auction listings yet"
      text="Auction listings you create as a seller are managed here."
    >
      <CreateLink />
      <Link to={auctionPaths.home} className={buttonClass("plain")}>
        Explore Zem Auction
      </Link>
    </EmptyState>
  </>
);

const NothingFound = ({ onClear }: { onClear: () => void }) => (
  <div className="rounded-card border border-line">
    <EmptyState
      title="No listings match your search or filter."
      text="No listing you created matches this search or filter."
    >
      <button type="button" onClick={onClear} className={buttonClass("plain")}>
        Clear search and filter
      </button>
    </EmptyState>
  </div>
);
