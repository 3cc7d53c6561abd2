/*
 * Shows the open lots as titled rows that scroll sideways, for visitors who haven't searched yet.
 * catalogRails turns the lots and categories into rails, each with a title, its lots and a query.
 * The query feeds the "See all" link, which leads to the same catalogue with that query in the
 * address and so to the results view.
 */
import { ArrowRight } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { counted } from "../../lib/words";
import { AuctionLotTile } from "../AuctionLotTile";
import type { AuctionListing } from "../auction-listing";
import type { CatalogCategory } from "./catalog-categories";
import { catalogRails } from "./catalog-rails";

type LotRailsProps = {
  /**
   * Expected to be open lots and at least one, as the page filters by closing time first and shows
   * a notice instead when none are left.
   */
  lots: readonly AuctionListing[];
  categories: readonly CatalogCategory[];
  /**
   * The page's clock value, passed on so that the tiles count from the same moment.
   */
  now: number;
};

export function LotRails({ lots, categories, now }: LotRailsProps) {
  const { t, say, named } = useLang();
  // The English title serves as the key, so a change of language keeps the sections in place; this
  // requires that no two rails share a title. A lot may appear in more than one rail, since its
  // key only has to be unique within its own row.
  return (
    <div className="grid grid-cols-1 gap-6">
      <p className="-mb-4 flex flex-wrap gap-x-3 text-sm max-sm:hidden">
        <b>{t(`${counted(lots.length, "lot")} open now`, `এখন ${lots.length}টি লটে বিড চলছে`)}</b>
        <span className="text-muted max-sm:hidden">
          {t(
            "Automatic bidding · Buy it now · Delivered to Bangladesh by Zem Logistics",
            "অটো বিড · এখনই কিনুন · Zem Logistics দিয়ে ডেলিভারি",
          )}
        </span>
      </p>
      {catalogRails(lots, categories, named).map(({ title, query, lots: shown }) => (
        <section key={title.en} aria-label={say(title)}>
          <div className="mb-1 flex items-center justify-between gap-4">
            <h2 className="text-lg">{say(title)}</h2>
            <Link
              to={auctionPaths.lots(query)}
              aria-label={t(`See all: ${title.en}`, `সব দেখুন: ${title.bn}`)}
              className="flex min-h-11 shrink-0 items-center gap-1 font-semibold text-sm underline-offset-4 hover:underline"
            >
              {t("See all", "সব দেখুন")}
              <ArrowRight size={16} aria-hidden="true" />
            </Link>
          </div>
          <ul className="-mx-4 flex snap-x scroll-px-4 gap-3 overflow-x-auto px-4 [contain:paint] [scrollbar-width:none] *:w-[46%] *:shrink-0 *:snap-start md:mx-0 md:scroll-px-0 md:px-0 md:*:w-48">
            {shown.map((lot) => (
              <li key={lot.id}>
                <AuctionLotTile lot={lot} now={now} />
              </li>
            ))}
          </ul>
        </section>
      ))}
    </div>
  );
}
