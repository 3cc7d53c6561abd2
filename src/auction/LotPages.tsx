/*
 * Cuts the list of lots into pages and shows the one that the `page` parameter names. No state
 * holds the page: a button hands its number to `change`, and each render derives the slice from
 * `address`.
 */
import { useRef } from "react";
import { useLang } from "../base/lang";
import type { AuctionListing } from "./auction-listing";
import { LotGrid } from "./LotGrid";
import type { LotAddress } from "./use-lot-address";

const LOTS_ON_PAGE = 50;

type LotPagesProps = LotAddress & { lots: readonly AuctionListing[]; now: number };

/** The lots of the page in the URL, with buttons to the others. */
export function LotPages({ lots, now, address, change }: LotPagesProps) {
  const { t } = useLang();
  const top = useRef<HTMLDivElement>(null);
  // An empty list still has one page, which keeps the range for `page` valid.
  const pages = Math.max(1, Math.ceil(lots.length / LOTS_ON_PAGE));
  // A missing, zero or non-numeric parameter becomes 1, and "2.7" becomes 2.
  const wanted = Math.floor(Number(address.get("page"))) || 1;
  // With 120 lots there are 3 pages, so a request for page 9 shows page 3, lots 101 to 120.
  const page = Math.min(pages, Math.max(1, wanted));
  const first = (page - 1) * LOTS_ON_PAGE;
  const shown = lots.slice(first, first + LOTS_ON_PAGE);
  return (
    <div ref={top} className="scroll-mt-4 md:scroll-mt-44">
      <LotGrid lots={shown} now={now} />
      {pages > 1 && (
        <nav aria-label={t("Pages", "পেজ")} className="mt-6 flex flex-wrap justify-center gap-1">
          {Array.from({ length: pages }, (_, at) => at + 1).map((number) => (
            <button
              key={number}
              type="button"
              aria-label={t(`Page ${number}`, `${number} নম্বর পেজ`)}
              aria-current={number === page ? "page" : undefined}
              onClick={() => {
                // The empty string reads back as page 1.
                change({ page: number > 1 ? String(number) : "" });
                // The buttons are below the grid, so the reader is taken back to its start.
                top.current?.scrollIntoView();
              }}
              className="size-11 rounded-card border border-line-strong font-semibold text-sm tabular-nums hover:bg-alt aria-[current]:border-ink aria-[current]:bg-ink aria-[current]:text-white"
            >
              {number}
            </button>
          ))}
        </nav>
      )}
      <p className="mt-4 text-center text-muted text-sm tabular-nums">
        {t(
          `${first + 1}–${first + shown.length} of ${lots.length} lots`,
          `${lots.length}টি লটের ${first + 1}–${first + shown.length}`,
        )}
      </p>
    </div>
  );
}
