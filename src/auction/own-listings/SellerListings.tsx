/*
 * Shows a seller's lots with a count per status, a title search, a status filter and a table of
 * the matches. Search and filter come from the page's address through useAddressChoices, and both
 * the visible lots and the counts are worked out from them and from the lots prop during render,
 * so there is no second copy to keep in step. The controls send their changes back through choose.
 * A seller without lots gets an invitation to create one in place of the controls.
 */
import { Link } from "react-router";
import { useAddressChoices } from "../../base/address-choices";
import { useLang } from "../../base/lang";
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

/**
 * Serves both as the defaults for the address and as the value that a reset writes back, so
 * "nothing chosen" has one definition.
 */
const EVERYTHING: { q: string; status: OwnLotFilter } = { q: "", status: "all" };

/**
 * Expects the seller's full list, not a filtered one: the counts, the "of N" total and the test
 * for an empty account all rest on lots.
 */
export function SellerListings({ lots }: { lots: readonly AuctionListing[] }) {
  // LOT_FILTERS gives the statuses that the address may name, so a page opened with ?status=draft
  // starts with the drafts.
  const [{ q: search, status: filter }, choose] = useAddressChoices(EVERYTHING, {
    status: LOT_FILTERS,
  });
  // Two ways to translate: t picks between an English and a Bangla string written in place, while
  // say takes a ready pair such as a status label.
  const { t, say } = useLang();
  // The trimmed, comparable form is used for matching alone; the field keeps the raw search, so a
  // space typed between two words isn't removed while typing. As an example, " PEN " finds the
  // title "pen".
  const words = comparable(search.trim());
  // Tests the trimmed words rather than the raw search, so that spaces alone don't count as a
  // search. It enables the reset button.
  const isNarrowed = words !== "" || filter !== "all";
  // Both conditions must hold. With no words, includes("") is true for any title, so an empty
  // search needs no case of its own. The title goes through comparable as well, or the two sides
  // would be in different forms. Ids are not searched.
  const shown = lots.filter(
    (lot) => hasStatus(lot, filter) && comparable(lot.title).includes(words),
  );
  // Counts over lots, not shown, so the tiles and the options keep their numbers while the seller
  // searches. With two drafts among six lots, Draft stays at 2 whatever is typed.
  const countOf = (status: OwnLotFilter) => lots.filter((lot) => hasStatus(lot, status)).length;
  // Shared by the reset button and the NothingFound message, so both clear the search and the
  // filter together.
  const clear = () => choose(EVERYTHING);
  // Must stay below the hooks, which React needs to run in the same order on each render. It looks
  // at lots rather than shown, because a search without matches has to keep its controls on the
  // page; that case ends in NothingFound.
  if (lots.length === 0) return <NoListings />;
  return (
    <div className="grid grid-cols-1 gap-4">
      <div className="flex flex-wrap items-start justify-between gap-3">
        <div>
          <h1 className="text-xl">{t("Your Auction Listings", "আপনার নিলামের লট")}</h1>
          <p className="text-muted text-sm">
            {t(
              "Auction listings you create as a seller are managed here.",
              "আপনি যেসব লট নিলামে দেন, সব এখানে থাকে।",
            )}
          </p>
        </div>
        <CreateLink />
      </div>
      <section aria-labelledby="listing-counts">
        <h2 id="listing-counts" className="sr-only">
          {t("Listing counts", "কোন অবস্থায় কয়টি লট")}
        </h2>
        <ul className="grid grid-cols-2 gap-2 sm:grid-cols-4 xl:grid-cols-7">
          {LOT_FILTERS.map((status) => (
            <li key={status} className="rounded-card border border-line px-3 py-2 text-sm">
              <span className="block font-semibold">{say(LOT_STATUS_LABELS[status])}</span>
              <b className="block text-lg tabular-nums">{countOf(status)}</b>
              <span className="text-muted text-xs">{t("in your account", "আপনার অ্যাকাউন্টে")}</span>
            </li>
          ))}
        </ul>
      </section>
      <div className="flex flex-wrap gap-2">
        <TextField
          type="search"
          aria-label={t("Search your listings", "আপনার লট খুঁজুন")}
          placeholder={t("Search by listing title", "লটের নাম দিয়ে খুঁজুন")}
          value={search}
          onChange={(q) => choose({ q })}
          className="min-w-0 flex-1 basis-60"
        />
        <Select
          aria-label={t("Listing status", "লটের অবস্থা")}
          value={filter}
          onChange={(chosen) => choose({ status: chosen })}
          className="min-w-0 flex-1 basis-40 sm:max-w-56"
          options={LOT_FILTERS.map(
            (status) => [status, `${say(LOT_STATUS_LABELS[status])} (${countOf(status)})`] as const,
          )}
        />
        <button
          type="button"
          disabled={!isNarrowed}
          onClick={clear}
          className={buttonClass("plain")}
        >
          {t("Reset", "সব দেখুন")}
        </button>
      </div>
      <p aria-live="polite" className="text-muted text-sm">
        {t(
          `Showing ${shown.length} of ${lots.length} listings`,
          `${lots.length}টি লটের মধ্যে ${shown.length}টি দেখছেন`,
        )}
      </p>
      {shown.length > 0 ? <ListingTable lots={shown} /> : <NothingFound onClear={clear} />}
    </div>
  );
}

/**
 * A component of its own because the page header and the empty account both offer this link.
 */
function CreateLink() {
  const { t } = useLang();
  return (
    <Link to={auctionPaths.sell} className={buttonClass("auction")}>
      {t("Create Auction Listing", "নতুন লট দিন")}
    </Link>
  );
}

/**
 * Receives the lots already filtered and shows them in the order given. The caller renders it for
 * a non-empty list; Table uses the lot's id as the row key, so ids must be unique.
 */
function ListingTable({ lots }: { lots: readonly AuctionListing[] }) {
  const { t } = useLang();
  return (
    <section aria-labelledby="auction-listings" className="rounded-card border border-line p-4">
      <h2 id="auction-listings" className="sr-only">
        {t("Auction listings", "নিলামের লট")}
      </h2>
      <Table
        rows={lots}
        rowKey={({ id }) => id}
        columns={[
          { head: t("Lot", "লট"), cell: (lot) => <LotName lot={lot} />, wide: true },
          {
            head: t("Current bid", "এখনকার বিড"),
            // Tabular digits have equal width, which keeps the prices comparable from row to row.
            cell: ({ currentBidBdt }) => (
              <b className="tabular-nums">{formatTaka(currentBidBdt)}</b>
            ),
          },
          { head: t("Bids", "বিড"), cell: ({ bidCount }) => bidCount },
          { head: t("Status", "অবস্থা"), cell: (lot) => <LotStatus lot={lot} />, wide: true },
          {
            head: t("Actions", "যা করতে পারেন"),
            // Passes the whole lot, as the actions on offer depend on its status and its bids.
            cell: (lot) => <LotActions lot={lot} />,
            wide: true,
          },
        ]}
      />
    </section>
  );
}

/**
 * A title of nothing but spaces counts as missing and gets the "Untitled lot" text. Without a
 * first image the grey square stays, so the titles still line up. The image's alt is empty because
 * the title stands right beside it.
 */
function LotName({ lot: { id, title, images } }: { lot: AuctionListing }) {
  const { t } = useLang();
  return (
    <div className="flex gap-3 md:min-w-60">
      <span className="size-14 shrink-0 overflow-hidden rounded-card bg-image-surface">
        {images[0] && <img src={images[0]} alt="" className="size-full object-cover" />}
      </span>
      <div className="min-w-0">
        <p className="font-semibold">{title.trim() || t("Untitled lot", "নামহীন লট")}</p>
        <p className="text-muted text-xs">{id}</p>
      </div>
    </div>
  );
}

/**
 * The colour depends on the raw status, with the accent kept for open lots, while the wording
 * comes from lotStatusLabel, which can be more exact than the status alone.
 */
function LotStatus({ lot }: { lot: AuctionListing }) {
  const { say } = useLang();
  return (
    <span
      className={`inline-block whitespace-nowrap rounded-full px-2.5 py-0.5 font-semibold text-xs ${lot.status === "open" ? "bg-accent-surface text-accent" : "bg-alt text-muted"}`}
    >
      {say(lotStatusLabel(lot))}
    </span>
  );
}

/**
 * Repeats the page's h1, because SellerListings returns this before it reaches its own header.
 */
function NoListings() {
  const { t } = useLang();
  return (
    <>
      <h1 className="text-xl">{t("Your Auction Listings", "আপনার নিলামের লট")}</h1>
      <EmptyState
        title={t("No auction listings yet", "এখনো কোনো লট দেননি")}
        text={t(
          "Auction listings you create as a seller are managed here.",
          "আপনি যেসব লট নিলামে দেন, সব এখানে থাকে।",
        )}
      >
        <CreateLink />
        <Link to={auctionPaths.home} className={buttonClass("plain")}>
          {t("Explore Zem Auction", "Zem Auction ঘুরে দেখুন")}
        </Link>
      </EmptyState>
    </>
  );
}

/**
 * For a seller who has lots, none of which match. The way out is onClear, not a link to create a
 * lot.
 */
function NothingFound({ onClear }: { onClear: () => void }) {
  const { t } = useLang();
  return (
    <div className="rounded-card border border-line">
      <EmptyState
        title={t("No listings match your search or filter.", "এমন কোনো লট পাওয়া যায়নি।")}
        text={t(
          "No listing you created matches this search or filter.",
          "আপনার কোনো লট এই খোঁজ বা ফিল্টারের সাথে মেলে না।",
        )}
      >
        <button type="button" onClick={onClear} className={buttonClass("plain")}>
          {t("Clear search and filter", "সব লট দেখুন")}
        </button>
      </EmptyState>
    </div>
  );
}
