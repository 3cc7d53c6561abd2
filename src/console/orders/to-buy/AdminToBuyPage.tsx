/*
 * Shows the queue of paid orders that are bought in Japan, with tiles, tabs, search and sorting
 * around one list. The live rows feed both the counts and findToBuy, which picks the cards for the
 * chosen filter. Cards that somebody is working on are held, so that a live change doesn't pull
 * them away; ToBuyList reports the start and end of such work. Parcels of sellers in Japan come
 * from a separate component that reports only its count to this page.
 */
import { useCallback, useEffect, useMemo, useState } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import { formatYenRounded } from "../../../lib/money";
import { timeAgo } from "../../../lib/time-text";
import { orderShortRef } from "../../../order/order-ref";
import type { JapanBuyRow } from "../../../proxy/buy-row";
import { useJapanBuyQueue } from "../../../proxy/live-buying";
import { Button } from "../../../staff/kit/Button";
import { type DeskMessage, DeskNotice } from "../../../staff/kit/DeskNotice";
import { QueuePage } from "../../../staff/kit/QueuePage";
import { useQueueView } from "../../../staff/kit/use-queue";
import { useWantedCard } from "../../../staff/kit/use-wanted-card";
import { JapanSellerParcels } from "./JapanSellerParcels";
import { toBuyCardId } from "./ToBuyCard";
import { ToBuyList } from "./ToBuyList";
import {
  countToBuy,
  findToBuy,
  sumPurchases,
  TO_BUY_FILTERS,
  TO_BUY_SORTS,
  type ToBuyFilter,
  toBuySearch,
  toBuyTabs,
} from "./to-buy-list";

/**
 * Each key is a filter and also the key of its number in counts, which is added when the tiles are
 * drawn.
 */
const TILES: { key: ToBuyFilter; label: string; tone: string }[] = [
  { key: "approve", label: "Needs approval", tone: "#B45309" },
  { key: "buy", label: "Approved — buy now", tone: "#047857" },
  { key: "problem", label: "Price up / sold out", tone: "#DC2626" },
  { key: "way", label: "On the way", tone: "#2563EB" },
  { key: "weigh", label: "Weigh at Japan office", tone: "#7C3AED" },
  { key: "jp", label: "Japan seller parcels", tone: "#0F766E" },
];

/** Paid orders from Japan, from the purchase until the weigh-in there. */
export function AdminToBuyPage() {
  const now = useNow();
  const [sort, setSort] = useAddressChoice(
    "sort",
    TO_BUY_SORTS.map(({ key }) => key),
  );
  // The name "order" is the address parameter that leads to one card, as in ?order=Bag.
  const view = useQueueView({ filters: TO_BUY_FILTERS, first: "tobuy", card: "order" });
  const { filter, held, search } = view;
  // The held cards go to the queue as well as to findToBuy below; both need them for a card to
  // outlast a change of its order.
  const queue = useJapanBuyQueue(held);
  const { rows } = queue;
  // Set by JapanSellerParcels through onCount. That component is only hidden under other filters,
  // not removed, so its tile and tab keep their number.
  const [sellerParcels, setSellerParcels] = useState(0);
  const [weighed, setWeighed] = useState<DeskMessage | null>(null);
  // Finds the card by its element id, so toBuyCardId must give the same id that the card carries.
  // The list "all" is named for an order outside the chosen filter.
  const focusId = useWantedCard({
    view,
    list: queue,
    elementIdOf: toBuyCardId,
    all: "all",
  });

  // Leaves out the held cards on purpose of the work itself: when a colleague has weighed one of
  // two parcels, the tab says 1 while both cards may still be visible.
  const counts = useMemo(() => countToBuy(rows, sellerParcels), [rows, sellerParcels]);
  const shown = useMemo(
    () => findToBuy(rows, { filter, sort, search, held }),
    [rows, filter, sort, search, held],
  );
  // Gives the search its rows after a render in which they changed. React takes the returned value
  // as a cleanup, so prepare must return nothing or a function.
  useEffect(() => toBuySearch.prepare(rows), [rows]);

  // Show the result above the list, because the card disappears after the weigh-in.
  const tellWeight = useCallback(
    ({ id }: JapanBuyRow, result: string) =>
      setWeighed({ ok: true, text: `${orderShortRef(id)}: ${result}` }),
    [],
  );

  return (
    <QueuePage
      title="To buy in Japan"
      subtitle="Paid Zem Proxy orders → approve (if the system didn’t) → buy → on the way → weigh at the Japan office. When the SMS matched and the shop still sells it at the same price, it is approved by itself — just buy it."
      summary={<SpendStrip rows={rows} now={now} onShow={() => view.choose("buy")} />}
      list={queue}
      view={view}
      tiles={TILES.map((tile) => ({ ...tile, count: counts[tile.key] }))}
      placeholder="Search order #, item, customer, phone, tracking number…"
      sort={sort}
      onSort={setSort}
      sorts={TO_BUY_SORTS}
      tabs={toBuyTabs(counts)}
      notice={
        <>
          <DeskNotice message={weighed} onClose={() => setWeighed(null)} />
          <div hidden={filter !== "jp"}>
            <JapanSellerParcels onCount={setSellerParcels} />
          </div>
        </>
      }
      failure="Couldn't load orders."
      empty={shown.length === 0 && emptyText(filter, search)}
    >
      {filter !== "jp" && (
        <ToBuyList
          shown={shown}
          now={now}
          filter={filter}
          focusId={focusId}
          onWork={view.hold}
          onDone={view.release}
          onWeighed={tellWeight}
        />
      )}
    </QueuePage>
  );
}

/**
 * A search takes precedence over the filter in the message; one of spaces only counts as none.
 */
function emptyText(filter: ToBuyFilter, search: string): string {
  if (search.trim()) return "No order matches that search.";
  return filter === "tobuy"
    ? "Nothing to buy. Paid Zem Proxy orders appear here."
    : "Nothing here right now.";
}

type SpendStripProps = { rows: readonly JapanBuyRow[]; now: number; onShow: () => void };

/** The number of orders that can be bought now, and their total cost. */
function SpendStrip({ rows, now, onShow }: SpendStripProps) {
  // Without a purchase to make there is no sum, and the whole strip is left out rather than
  // showing zeros.
  const spending = sumPurchases(rows);
  if (!spending) return null;
  const { count, sumJpy, oldestAt } = spending;
  return (
    <div className="flex flex-wrap items-center gap-x-5 gap-y-2 rounded-2xl border border-success-line bg-success-tint px-4 py-3 tabular-nums lg:rounded-[9px] lg:py-0.5">
      <b className="text-console-heading">{count} to buy now</b>
      <span>about {formatYenRounded(sumJpy)} to spend</span>
      <span>oldest waiting {timeAgo(oldestAt, now)}</span>
      <Button onClick={onShow} className="sm:ml-auto lg:h-7">
        Show them
      </Button>
    </div>
  );
}
