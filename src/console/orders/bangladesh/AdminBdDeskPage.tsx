/*
 * Puts together the desk for parcels on their way from Japan to the customer. Open orders are
 * grouped by step once, the tiles count those groups, and the search then narrows the chosen group
 * for the list. Step and search text are both kept in the page address. Moving parcels on is left
 * to BdDeskList, which can switch the step back here through onStep.
 */
import { useCallback, useDeferredValue, useMemo } from "react";
import { Link } from "react-router";
import { useAddressChoice, useAddressText } from "../../../base/address-choices";
import { consolePaths } from "../../../base/paths";
import { useNow } from "../../../lib/hooks";
import type { Order } from "../../../order/order";
import { orderRef } from "../../../order/order-ref";
import { useOpenOrders } from "../../../order/staff-orders";
import { AdminFrame } from "../../../staff/kit/AdminFrame";
import { AdminPageHeader } from "../../../staff/kit/AdminPageHeader";
import { FilterTiles } from "../../../staff/kit/FilterTiles";
import { LoadingQueue } from "../../../staff/kit/QueueRows";
import { QueueSearch } from "../../../staff/kit/QueueSearch";
import { queueSearch } from "../../../staff/kit/queue-search";
import { useSectionAccess } from "../../../staff/section-access";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { BdDeskList } from "./BdDeskList";
import { BD_DESK_STEPS, type BdDeskStep, groupBdDesk } from "./desk-steps";

/**
 * The phone and tracking number are listed both as text and as numbers, and the order can be found
 * by its id or by its reference. An order without tracking gives empty strings here, so the
 * matcher gets no undefined values.
 */
const deskSearch = queueSearch<Order>(({ id, itemTitle, buyerName, buyerPhone, tracking }) => {
  const { carrierName = "", trackingNumber = "" } = tracking ?? {};
  return {
    texts: [id, orderRef(id), itemTitle, buyerName, buyerPhone, carrierName, trackingNumber],
    numbers: [buyerPhone, trackingNumber],
  };
});

/** Parcels from Japan, from the weigh-in there until delivery. */
export function AdminBdDeskPage() {
  const { canManage } = useSectionAccess("marketplace");
  const orders = useOpenOrders();
  const now = useNow();
  // The allowed values come from BD_DESK_STEPS, so a new step there can be chosen here without a
  // change.
  const [key, setKey] = useAddressChoice(
    "step",
    BD_DESK_STEPS.map((its) => its.key),
  );
  const [q, setQ] = useAddressText("q");
  // The search box shows q at once, while filtering uses this later copy, so typing does not wait
  // for the list to be drawn.
  const search = useDeferredValue(q);
  // Grouping takes the time as well, so parcels can turn late while the page stays open. It runs
  // before the search, which is why the counts on the tiles do not shrink as someone types.
  const desk = useMemo(() => groupBdDesk(orders.rows, now), [orders.rows, now]);
  const shown = useMemo(() => {
    const isFound = deskSearch.matcher(search);
    return desk[key].filter(({ order }) => isFound(order));
  }, [desk, key, search]);
  // Kept stable because BdDeskList is memoized; a new function on each render would make it draw
  // again on every keystroke.
  const showAll = useCallback(() => setQ(""), [setQ]);
  // The cast holds as long as the key is one of those handed to useAddressChoice above, which come
  // from this same array.
  const step = BD_DESK_STEPS.find((its) => its.key === key) as BdDeskStep;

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
      <FilterTiles
        tiles={BD_DESK_STEPS.map((its) => ({
          ...its,
          count: desk[its.key].length,
          late: desk[its.key].filter(({ isLate }) => isLate).length,
        }))}
        loading={orders.loading}
        value={key}
        onChoose={setKey}
      />
      <QueueSearch
        q={q}
        onQ={setQ}
        placeholder="Search item, customer, phone, order #, traveler…"
      />
      <p>
        <b className="text-console-heading">{step.label}.</b> {step.hint}
        {step.lateAfter !== null && ` Late after ${step.lateAfter} days.`}
      </p>
      <WhenLoaded of={orders} failure="Could not load orders." skeleton={<LoadingQueue />}>
        <BdDeskList
          shown={shown}
          orders={orders.rows}
          step={step}
          canManage={canManage}
          isSearched={search.trim() !== ""}
          onReset={showAll}
          onStep={setKey}
        />
      </WhenLoaded>
    </AdminFrame>
  );
}
