import { Gavel } from "lucide-react";
import { Link } from "react-router";
import { HOME_SAMPLE_AUCTION_ITEMS } from "../../banners/marketing-samples";
import { auctionPaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";

const STEPS = [
  ["Bid", "Set the most you will pay. Zemora bids for you, one step at a time."],
  ["Win & pay", "Pay within 3 days of winning. Zemora confirms the payment."],
  ["Delivered", "Zem Logistics brings it to your door anywhere in Bangladesh."],
] as const;

/** While nothing is up for auction: how it works, and what is sold here. */
export const NoOpenLots = () => (
  <div className="grid grid-cols-1 gap-10">
    <div className="rounded-card border border-line-strong border-dashed">
      <EmptyState
        icon={<Gavel size={40} aria-hidden="true" />}
        title="No lots are open right now"
        text="New lots go live as soon as they pass Zemora’s check. List the first one, or bid on Japanese auctions with Zem Bid meanwhile."
      >
        <Link to={auctionPaths.sell} className={buttonClass("auction")}>
          Sell an item
        </Link>
        <Link to={auctionPaths.japan} className={buttonClass("plain")}>
          Bid on Yahoo! Auctions
        </Link>
      </EmptyState>
    </div>
    <section>
      <h2 className="mb-4 text-lg">How a Zem Auction lot works</h2>
      <ol className="grid gap-3 md:grid-cols-3 md:gap-4">
        {STEPS.map(([title, text], at) => (
          <li key={title} className="flex gap-4 rounded-card border border-line p-4">
            <b className="flex size-9 shrink-0 items-center justify-center rounded-full bg-auction text-auction-on">
              {at + 1}
            </b>
            <div>
              <h3 className="text-base">{title}</h3>
              <p className="mt-1 text-muted text-sm">{text}</p>
            </div>
          </li>
        ))}
      </ol>
    </section>
    <section>
      <h2 className="text-lg">The kind of lots that sell here</h2>
      <p className="mb-4 text-muted text-sm">Examples with guide prices — not live lots</p>
      <ul className="grid grid-cols-2 gap-2 sm:gap-4 md:grid-cols-3 xl:grid-cols-5">
        {HOME_SAMPLE_AUCTION_ITEMS.map(({ id, title, guideBdt, origin, image, alt }) => (
          <li key={id} className="rounded-card border border-line">
            <img
              src={image}
              alt={alt}
              loading="lazy"
              className="aspect-square w-full rounded-t-[9px] bg-image-surface object-contain"
            />
            <div className="grid gap-1 p-3">
              <p className="text-muted text-xs">
                Example · {origin === "JP" ? "from Japan" : "from Bangladesh"}
              </p>
              <p className="line-clamp-2 min-h-10 font-medium text-sm">{title}</p>
              <p className="text-sm tabular-nums">Guide {formatTaka(guideBdt)}</p>
            </div>
          </li>
        ))}
      </ul>
    </section>
  </div>
);
