import { Gavel, SlidersHorizontal } from "lucide-react";
import { type FormEvent, useEffect, useRef, useState } from "react";
import { useLang } from "../../base/lang";
import { counted } from "../../lib/words";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Modal } from "../../widgets/Modal";
import { TextField } from "../../widgets/TextField";
import type { AuctionListing } from "../auction-listing";
import { LotGrid } from "../LotGrid";
import { filterLots, SELLER_FILTERS } from "../lot-filters";
import { sortAuctionLots } from "../lot-order";
import { SortLots } from "../SortLots";
import type { LotAddress } from "../use-lot-address";
import { SellerFilters } from "./SellerFilters";

const SELLER_PAGE_SIZE = 50;

type SellerLotsProps = LotAddress & {
  /** The lots open for bids. */
  lots: readonly AuctionListing[];
  now: number;
};

export function SellerLots({ lots, now, ...asked }: SellerLotsProps) {
  const { t } = useLang();
  const { address } = asked;
  const [showsFilters, setShowsFilters] = useState(false);
  const found = sortAuctionLots(
    filterLots(lots, address, { now }, SELLER_FILTERS),
    address.get("sort") || "ending",
  );
  const pages = Math.max(1, Math.ceil(found.length / SELLER_PAGE_SIZE));
  const wanted = Math.floor(Number(address.get("page"))) || 1;
  const page = Math.min(pages, Math.max(1, wanted));
  const first = (page - 1) * SELLER_PAGE_SIZE;
  const shown = found.slice(first, first + SELLER_PAGE_SIZE);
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
        {shown.length > 0 ? (
          <>
            <LotGrid lots={shown} now={now} />
            {pages > 1 && <PageButtons {...asked} page={page} pages={pages} />}
            <p className="mt-4 text-center text-muted text-sm tabular-nums">
              {t(
                `${first + 1}–${first + shown.length} of ${found.length} lots`,
                `${found.length}টি লটের ${first + 1}–${first + shown.length}`,
              )}
            </p>
          </>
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

function SearchBox({ address, change }: LotAddress) {
  const { t } = useLang();
  const form = useRef<HTMLFormElement>(null);
  const q = address.get("q") ?? "";

  // biome-ignore lint/correctness/useExhaustiveDependencies: another address fills the box anew.
  useEffect(() => form.current?.reset(), [q]);

  const submit = (event: FormEvent<HTMLFormElement>) => {
    event.preventDefault();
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

type PageButtonsProps = LotAddress & { page: number; pages: number };

const PageButtons = ({ change, page, pages }: PageButtonsProps) => {
  const { t } = useLang();
  return (
    <nav aria-label={t("Pages", "পেজ")} className="mt-6 flex flex-wrap justify-center gap-1">
      {Array.from({ length: pages }, (_, at) => at + 1).map((number) => (
        <button
          key={number}
          type="button"
          aria-label={t(`Page ${number}`, `${number} নম্বর পেজ`)}
          aria-current={number === page ? "page" : undefined}
          onClick={() => {
            change({ page: number > 1 ? String(number) : "" });
            window.scrollTo({ top: 0 });
          }}
          className="size-11 rounded-card border border-line-strong font-semibold text-sm tabular-nums hover:bg-alt aria-[current]:border-ink aria-[current]:bg-ink aria-[current]:text-white"
        >
          {number}
        </button>
      ))}
    </nav>
  );
};
