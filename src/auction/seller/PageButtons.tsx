/*
 * Draws a numbered button for each page and stores the chosen page in the address, from which the
 * list takes it.
 */
import type { LotAddress } from "../use-lot-address";

/**
 * Both count from 1, and page should lie within pages, or no button is marked as current.
 */
type PageButtonsProps = LotAddress & { page: number; pages: number };

export const PageButtons = ({ change, page, pages }: PageButtonsProps) => (
  <nav aria-label="Pages" className="mt-6 flex flex-wrap justify-center gap-1">
    {Array.from({ length: pages }, (_, at) => at + 1).map((number) => (
      <button
        key={number}
        type="button"
        aria-label={`Page ${number}`}
        aria-current={number === page ? "page" : undefined}
        onClick={() => {
          // Page 1 is the default and is written as an empty value; page 3 becomes "3".
          change({ page: number > 1 ? String(number) : "" });
          // The buttons sit below the lots, so without this the reader would start the new page at
          // its end.
          window.scrollTo({ top: 0 });
        }}
        className="size-11 rounded-card border border-line-strong font-semibold text-sm tabular-nums hover:bg-alt aria-[current]:border-ink aria-[current]:bg-ink aria-[current]:text-white"
      >
        {number}
      </button>
    ))}
  </nav>
);
