import type { ReactElement } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { auctionPaths, proxyPaths } from "../../base/paths";

type ShelfProps = {
  /** The number of results, which may be more than there are cards. */
  count: number;
  /** Each with a key. Null while they load: grey ones then keep their place. */
  cards: readonly ReactElement[] | null;
  /** Shows the results in rows over the whole page, instead of one row that scrolls sideways. */
  isAlone?: boolean;
};

/** The open lots that a search has found. */
export function LotShelf(shelf: ShelfProps) {
  const { t } = useLang();
  const { count } = shelf;
  return (
    <Shelf
      title={t(`On Zem Auction (${count})`, `Zem Auction-এ (${count})`)}
      more={{ text: t("All auctions", "সব নিলাম"), to: auctionPaths.home }}
      {...shelf}
    />
  );
}

/** The items from Japan that a search has found. */
export function PickShelf(shelf: ShelfProps) {
  const { t } = useLang();
  const { count } = shelf;
  return (
    <Shelf
      title={t(
        `In the Zem Proxy shop — priced to your door (${count})`,
        `জাপানের পণ্য, ডেলিভারিসহ দাম (${count})`,
      )}
      more={{ text: t("All Zem Proxy shop items", "জাপানের সব পণ্য"), to: proxyPaths.picks }}
      {...shelf}
    />
  );
}

/** As high as a small card. */
const LOADING = ["1", "2", "3"].map((key) => (
  <div key={key} className="h-18.5 rounded-card border border-line bg-white" />
));

type Titled = { title: string; more: { text: string; to: string } };

function Shelf({ title, more, count, cards, isAlone = false }: ShelfProps & Titled) {
  const { t } = useLang();
  if (count === 0) return null;
  return (
    <section className="min-w-0 only:col-span-full">
      <div className="mb-1 flex items-center justify-between gap-x-4">
        <h2 className="text-sm md:text-lg">{title}</h2>
        {!isAlone && (
          <Link
            to={more.to}
            className="inline-flex min-h-11 shrink-0 items-center text-right font-semibold text-sm underline underline-offset-4 hover:no-underline"
          >
            <span className="max-md:sr-only">{more.text}</span>
            <span aria-hidden="true" className="md:hidden">
              {t("See all →", "সব দেখুন →")}
            </span>
          </Link>
        )}
      </div>
      <ul
        className={
          isAlone
            ? "grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 lg:grid-cols-5"
            : "relative -mx-4 flex snap-x scroll-px-4 gap-3 overflow-x-auto px-4 pb-2 md:mx-0 md:px-0"
        }
      >
        {(cards ?? LOADING.slice(0, count)).map((card) => (
          <li key={card.key} className={isAlone ? "" : "w-64 shrink-0 snap-start"}>
            {card}
          </li>
        ))}
      </ul>
    </section>
  );
}
