import { useCallback, useDeferredValue, useEffect, useMemo, useState } from "react";
import { useSearchParams } from "react-router";
import type { JapanBuyRow } from "../../../japan/buy-row";
import { useJapanBuyQueue } from "../../../japan/live-buying";
import { useNow } from "../../../lib/hooks";
import { orderShortRef } from "../../../order/order-ref";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { type DeskMessage, DeskNotice } from "../../../staff/kit/DeskNotice";
import { QueueEmptyState } from "../../../staff/kit/QueueEmptyState";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { QueueStatTile } from "../../../staff/kit/QueueStatTile";
import { QueueToolbar } from "../../../staff/kit/QueueToolbar";
import { useQueueView } from "../../../staff/kit/use-queue";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { JapanSellerParcels } from "./JapanSellerParcels";
import { SpendStrip } from "./SpendStrip";
import { cardId } from "./ToBuyCard";
import { ToBuyList } from "./ToBuyList";
import {
  countToBuy,
  shownToBuy,
  TO_BUY_SORTS,
  type ToBuyFilter,
  type ToBuySort,
  toBuySearch,
  toBuyTabs,
} from "./to-buy-list";

const TILES: { filter: ToBuyFilter; label: string; tone: string }[] = [
  { filter: "approve", label: "Needs approval", tone: "#B45309" },
  { filter: "buy", label: "Approved — buy now", tone: "#047857" },
  { filter: "problem", label: "Price up / sold out", tone: "#DC2626" },
  { filter: "way", label: "On the way", tone: "#2563EB" },
  { filter: "weigh", label: "Weigh at Japan office", tone: "#7C3AED" },
  { filter: "jp", label: "Japan seller parcels", tone: "#0F766E" },
];

const FOCUS_DELAY_MS = 80;

/** Everything that customers have paid for, from the shop in Japan to the scales of the office there. */
export function AdminToBuyPage() {
  const now = useNow();
  const [sort, setSort] = useState<ToBuySort>("oldest");
  const [q, setQ] = useState("");
  const search = useDeferredValue(q);
  const { filter, held, choose, hold, release } = useQueueView<ToBuyFilter>("tobuy");
  const queue = useJapanBuyQueue(held);
  const { rows } = queue;
  const [sellerParcels, setSellerParcels] = useState(0);
  const [weighed, setWeighed] = useState<DeskMessage | null>(null);
  const wantedId = useSearchParams()[0].get("order");
  const [focusId, setFocusId] = useState<string | null>(null);

  // Once for each address, as soon as its order has come.
  const isWantedHere = wantedId !== null && rows.some(({ id }) => id === wantedId);
  if (isWantedHere && focusId !== wantedId) {
    setFocusId(wantedId);
    choose("all");
    setQ("");
  }
  useEffect(() => {
    if (!focusId) return;
    const show = () =>
      document
        .getElementById(cardId(focusId))
        ?.scrollIntoView({ behavior: "smooth", block: "center" });
    const timer = setTimeout(show, FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [focusId]);

  const counts = useMemo(() => countToBuy(rows, sellerParcels), [rows, sellerParcels]);
  const shown = useMemo(
    () => shownToBuy(rows, { filter, sort, search, held }),
    [rows, filter, sort, search, held],
  );
  useEffect(() => toBuySearch.prepare(rows), [rows]);

  // Its card goes with the weighing, and the result has to be read all the same.
  const tellWeight = useCallback(
    ({ id }: JapanBuyRow, result: string) =>
      setWeighed({ ok: true, text: `${orderShortRef(id)}: ${result}` }),
    [],
  );
  const isNarrowed = q.trim() !== "" || filter !== "tobuy";

  return (
    <AdminFrame title="To buy in Japan">
      <AdminPageHeader
        title="To buy in Japan"
        subtitle="Paid Zem Proxy orders → approve (if the system didn’t) → buy → on the way → weigh at the Japan office. When the SMS matched and the shop still sells it at the same price, it is approved by itself — just buy it."
      />
      <SpendStrip rows={rows} now={now} onShow={() => choose("buy")} />
      <div className="grid grid-cols-2 gap-2 sm:grid-cols-3 lg:grid-cols-6">
        {TILES.map(({ filter: its, label, tone }) => (
          <QueueStatTile
            key={its}
            label={label}
            value={queue.loading ? null : counts[its]}
            tone={tone}
            active={filter === its}
            onClick={() => choose(filter === its ? "tobuy" : its)}
          />
        ))}
      </div>
      <QueueToolbar
        q={q}
        onQ={setQ}
        placeholder="Search order #, item, customer, phone, tracking number…"
        sort={sort}
        onSort={setSort}
        sorts={TO_BUY_SORTS}
        tabs={toBuyTabs(counts)}
        loading={queue.loading}
        filter={filter}
        onFilter={choose}
      />
      <DeskNotice message={weighed} onClose={() => setWeighed(null)} />
      <div hidden={filter !== "jp"}>
        <JapanSellerParcels onCount={setSellerParcels} />
      </div>
      {filter !== "jp" && (
        <WhenLoaded of={queue} failure="Couldn't load orders." skeleton={<LoadingQueue />}>
          <ToBuyList
            shown={shown}
            now={now}
            filter={filter}
            focusId={wantedId}
            onWork={hold}
            onDone={release}
            onWeighed={tellWeight}
          />
          {shown.length === 0 && (
            <QueueEmptyState
              text={
                search.trim()
                  ? "No order matches that search."
                  : filter === "tobuy"
                    ? "Nothing to buy. Paid Zem Proxy orders appear here."
                    : "Nothing here right now."
              }
              onReset={
                isNarrowed &&
                (() => {
                  setQ("");
                  choose("tobuy");
                })
              }
            />
          )}
        </WhenLoaded>
      )}
    </AdminFrame>
  );
}
