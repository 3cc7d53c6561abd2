/*
 * Lists a seller's open lots with a search box, filters and a choice of order. What the visitor
 * asks for lives in the address: the controls write to it, and each render works out the list
 * again from the lots and the address. The filters appear beside the list on wide screens and in a
 * dialog on narrow ones, and both copies stay in step because they share that address. LotPages
 * receives the complete result and shows it.
 */
import { Gavel, SlidersHorizontal } from "lucide-react";
import { type FormEvent, useEffect, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Modal } from "../../widgets/Modal";
import { TextField } from "../../widgets/TextField";
import type { AuctionListing } from "../auction-listing";
import { LotPages } from "../LotPages";
import { filterLots, SELLER_FILTERS } from "../lot-filters";
import { sortAuctionLots } from "../lot-order";
import { SortLots } from "../SortLots";
import type { LotAddress } from "../use-lot-address";
import { SellerFilters } from "./SellerFilters";

type SellerLotsProps = LotAddress & {
  /** The lots open for bids. */
  lots: readonly AuctionListing[];
  /**
   * The same clock reading that the page used to pick the open lots, so the filters and the list
   * agree with it on the time.
   */
  now: number;
};

/**
 * The rest parameter gathers address and change, which are passed on whole to each control.
 */
export function SellerLots({ lots, now, ...asked }: SellerLotsProps) {
  const { t } = useLang();
  const { address } = asked;
  // The only state kept here. It stays out of the address, so a reload or a shared link doesn't
  // open the dialog.
  const [showsFilters, setShowsFilters] = useState(false);
  // The fallback uses || and not ??, so an empty sort in the address means "ending" just as a
  // missing one does. An empty result has two messages below: one for a seller without open lots,
  // one for a search or filter that matches nothing.
  const found = sortAuctionLots(
    filterLots(lots, address, { now }, SELLER_FILTERS),
    address.get("sort") || "ending",
  );
  // Used in the status line and on the dialog's button. Filters take effect while the dialog is
  // open, so the button already tells how many lots wait behind it.
  const amount = t(counted(found.length, "lot"), `${found.length}টি লট`);
  return (
    <div className="lg:grid lg:grid-cols-[232px_minmax(0,1fr)] lg:gap-8">
      <aside aria-label={t("Filters", "ফিল্টার")} className="max-lg:hidden">
        <SellerFilters {...asked} lots={lots} />
      </aside>
      <section aria-label={t("Auction lots", "নিলামের লট")} className="min-w-0">
        <SearchBox {...asked} />
        <div className="my-3 flex flex-wrap items-center gap-2">
          <p role="status" className="mr-auto text-sm tabular-nums">
            {amount}
          </p>
          <button
            type="button"
            aria-haspopup="dialog"
            onClick={() => setShowsFilters(true)}
            className={`${buttonClass("plain", "small")} lg:hidden`}
          >
            <SlidersHorizontal size={18} aria-hidden="true" />
            {t("Filters", "ফিল্টার")}
          </button>
          <SortLots {...asked} />
        </div>
        {found.length > 0 ? (
          <LotPages {...asked} lots={found} now={now} />
        ) : (
          <EmptyState
            icon={<Gavel size={40} aria-hidden="true" />}
            title={
              lots.length === 0
                ? t("No lots open right now", "এখন কোনো লটে বিড চলছে না")
                : t("No lots match", "এমন কোনো লট নেই")
            }
            text={
              lots.length === 0
                ? t(
                    "This seller has nothing up for auction at the moment.",
                    "এই বিক্রেতার এখন কোনো নিলাম চলছে না।",
                  )
                : t("Try other words or clear the filters.", "অন্য শব্দে খুঁজুন বা ফিল্টার মুছুন।")
            }
          />
        )}
      </section>
      <Modal
        open={showsFilters}
        onClose={() => setShowsFilters(false)}
        title={t("Filters", "ফিল্টার")}
        place="side"
        footer={
          <button
            type="button"
            onClick={() => setShowsFilters(false)}
            className={`${buttonClass()} grow`}
          >
            {t(`Show ${amount}`, `${amount} দেখুন`)}
          </button>
        }
      >
        <SellerFilters {...asked} lots={lots} />
      </Modal>
    </div>
  );
}

/**
 * The field is uncontrolled: typing changes nothing but the box, and the list follows only when
 * the form is submitted.
 */
function SearchBox({ address, change }: LotAddress) {
  const { t } = useLang();
  const form = useRef<HTMLFormElement>(null);
  // The effect below resets the form when this changes, which puts the field back to its default
  // value, by then the new q. Going back from a search for "canon" to no search thus empties the
  // box, which a new default alone wouldn't do once someone has typed in it.
  const q = address.get("q") ?? "";

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address fills the box anew.
  useEffect(() => form.current?.reset(), [q]);

  const submit = (event: FormEvent<HTMLFormElement>) => {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    // Spaces alone become an empty search. String() is there because FormData may also hold files,
    // so its type is wider than text.
    change({ q: String(new FormData(event.currentTarget).get("q")).trim() });
  };

  return (
    <form ref={form} onSubmit={submit} className="flex gap-2">
      <TextField
        name="q"
        type="search"
        enterKeyHint="search"
        aria-label={t("Search this seller's lots", "এই বিক্রেতার লটে খুঁজুন")}
        placeholder={t("Search this seller's lots", "এই বিক্রেতার লটে খুঁজুন")}
        defaultValue={q}
        className="min-w-0 grow"
      />
      <button type="submit" className={buttonClass("auction")}>
        {t("Search", "খুঁজুন")}
      </button>
    </form>
  );
}
