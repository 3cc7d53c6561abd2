import { useDeferredValue, useMemo, useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../base/paths";
import { useNow } from "../../../lib/hooks";
import { useAdminV4Orders } from "../../../order/live-orders";
import type { Order } from "../../../order/order";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { QueueEmptyState } from "../../../staff/kit/QueueEmptyState";
import { LoadingQueue, QueueRows } from "../../../staff/kit/QueueRows";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { QueueStatTile } from "../../../staff/kit/QueueStatTile";
import { queueSearch } from "../../../staff/kit/queue-search";
import { useQueuePicks } from "../../../staff/kit/use-queue";
import { useMarketplaceAccess } from "../../../staff/marketplace-access";
import { Notice } from "../../../widgets/Notice";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { BdDeskCard } from "./BdDeskCard";
import { DeskBulkBar } from "./DeskBulkBar";
import {
  BD_DESK_STEPS,
  type BdDeskRow,
  type BdDeskStep,
  type BdDeskStepKey,
  groupBdDesk,
  groupByTraveler,
  type TravelerGroup,
} from "./desk-steps";
import { useDeskMoves } from "./use-desk-moves";

const NOBODY: ReadonlySet<string> = new Set();

const deskSearch = queueSearch<Order>(({ id, itemTitle, buyerName, buyerPhone, tracking }) => {
  const carrier = [tracking?.carrierName ?? "", tracking?.trackingNumber ?? ""];
  return { texts: [id, itemTitle, buyerName, buyerPhone, ...carrier], phone: buyerPhone };
});

/** Parcels from Japan after the scales there, until their customers have them. */
export function AdminBdDeskPage() {
  const { canManage } = useMarketplaceAccess();
  const orders = useAdminV4Orders();
  const now = useNow();
  const [key, setKey] = useState<BdDeskStepKey>("pack");
  const [q, setQ] = useState("");
  const search = useDeferredValue(q);
  const desk = useMemo(() => groupBdDesk(orders.rows, now), [orders.rows, now]);
  const shown = useMemo(() => {
    const isFound = deskSearch.matcher(search);
    return desk[key].filter(({ order }) => isFound(order));
  }, [desk, key, search]);
  const { picked, isPicked, pick, pickAll } = useQueuePicks(shown);
  const { busy, moveOn, banner } = useDeskMoves(() => pickAll(NOBODY));
  const step = BD_DESK_STEPS.find((its) => its.key === key) as BdDeskStep;
  const moves = canManage ? { busy, moveOn } : null;

  const card = (row: BdDeskRow) => (
    <BdDeskCard
      key={row.id}
      row={row}
      step={step}
      moves={moves}
      isPicked={isPicked(row)}
      onPick={pick}
    />
  );

  return (
    <AdminFrame title="Bangladesh desk">
      <AdminPageHeader
        title="Bangladesh desk"
        subtitle={
          <>
            Zem Proxy orders after the weigh-in in Japan: pack → give to a traveler → landed, hand
            to the courier → delivered. Each button tells the customer, like the order page. Buying
            and weighing stay on{" "}
            <Link to={consolePaths.toBuy} className="underline">
              To buy in Japan
            </Link>
            .
          </>
        }
      />
      <div className="grid grid-cols-2 gap-2 sm:grid-cols-3 lg:grid-cols-5">
        {BD_DESK_STEPS.map((its) => (
          <QueueStatTile
            key={its.key}
            label={its.label}
            value={desk[its.key].length}
            late={desk[its.key].filter(({ isLate }) => isLate).length}
            tone={its.tone}
            active={its.key === key}
            onClick={() => {
              setKey(its.key);
              pickAll(NOBODY);
            }}
          />
        ))}
      </div>
      <QueueSearch
        q={q}
        onQ={setQ}
        placeholder="Search item, customer, phone, order #, traveler…"
      />
      <p>
        <b className="text-console-heading">{step.label}.</b> {step.hint}
        {step.lateAfter !== null && ` Late after ${step.lateAfter} days.`}
      </p>
      {banner && (
        <Notice tone={banner.ok ? "success" : "problem"} role="status">
          {banner.text}
        </Notice>
      )}
      {moves && <DeskBulkBar step={step} picked={picked} moves={moves} />}
      <WhenLoaded of={orders} failure="Could not load orders." skeleton={<LoadingQueue />}>
        {shown.length === 0 ? (
          <QueueEmptyState
            text={emptyText(key, search)}
            onReset={search !== "" && (() => setQ(""))}
          />
        ) : key === "flying" ? (
          groupByTraveler(shown).map((group) => (
            <section key={group.name} className="grid grid-cols-1 gap-2">
              <TravelerHead group={group} />
              <QueueRows>{group.rows.map(card)}</QueueRows>
            </section>
          ))
        ) : (
          <QueueRows>{shown.map(card)}</QueueRows>
        )}
      </WhenLoaded>
    </AdminFrame>
  );
}

function emptyText(key: BdDeskStepKey, search: string): string {
  if (search.trim()) return "Nothing matches.";
  return key === "delivered" ? "Nothing delivered in the last 14 days." : "Nothing waiting here.";
}

function TravelerHead({ group: { name, rows, kg, days } }: { group: TravelerGroup }) {
  const weight = kg > 0 ? ` · ${Math.round(kg * 10) / 10} kg` : "";
  return (
    <p className="wrap-anywhere">
      <b className="text-console-heading">{name}</b> {rows.length} parcel
      {rows.length === 1 ? "" : "s"}
      {weight} · given {days} days ago
    </p>
  );
}
