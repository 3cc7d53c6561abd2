/*
 * A sample queue in which staff pick a status, search and sort. `useQueueView` holds the filter
 * and the search text, the address hook holds the sort order, and `shown` is worked out from these
 * and the loaded rows. `QueuePage` draws the controls around the cards.
 */
import { useMemo } from "react";
import { useAddressChoice } from "../../base/address-choices";
import { formatTakaRounded } from "../../lib/money";
import { type ExampleOrder, useExampleOrders } from "./example-orders";
import { FactList } from "./FactList";
import { QueueCard } from "./QueueCard";
import { QueuePage } from "./QueuePage";
import { QueueRows, RowTitle } from "./QueueRows";
import { queueSearch } from "./queue-search";
import { useQueueView } from "./use-queue";

/**
 * Serves as both the tiles and the tabs of the page; the keys are also the allowed filters and
 * must equal order statuses.
 */
const TABS = [
  { key: "awaiting_bkash_confirmation", label: "To check", tone: "#B91C1C" },
  { key: "confirmed", label: "Paid", tone: "#166534" },
  { key: "refunded", label: "Refunded", tone: "#4B5563" },
];

const SORTS = [
  { key: "oldest", label: "Oldest first" },
  { key: "biggest", label: "Biggest ৳ first" },
] as const;

/**
 * Only the id and the buyer are searched.
 */
const orderSearch = queueSearch<ExampleOrder>(({ id, buyer }) => ({
  texts: [id, buyer],
  numbers: [],
}));

export function ExampleQueue() {
  const orders = useExampleOrders();
  const view = useQueueView({
    filters: TABS.map(({ key }) => key),
    first: "awaiting_bkash_confirmation",
  });
  const [sort, setSort] = useAddressChoice(
    "sort",
    SORTS.map(({ key }) => key),
  );
  const { filter, search } = view;

  // Counts cover all rows and ignore the search, so the figures stay put while staff type.
  const tabs = TABS.map((tab) => ({
    ...tab,
    count: orders.rows.filter(({ status }) => status === tab.key).length,
  }));
  // `filter` returns a new array, so sorting in place leaves `orders.rows` untouched. With
  // "biggest", totals of 200, 900 and 500 come out as 900, 500, 200; otherwise the rows keep the
  // order they arrived in.
  const shown = useMemo(() => {
    const isFound = orderSearch.matcher(search);
    const found = orders.rows.filter((order) => order.status === filter && isFound(order));
    return sort === "biggest" ? found.sort((a, b) => b.total - a.total) : found;
  }, [orders.rows, filter, search, sort]);

  // At most three cards are drawn, while `empty` is decided by the full result.
  return (
    <QueuePage
      title="Payments to check"
      subtitle="Compare each with the bank statement."
      list={orders}
      view={view}
      tiles={tabs}
      placeholder="Order or buyer"
      sort={sort}
      onSort={setSort}
      sorts={SORTS}
      tabs={tabs}
      failure="Could not load payments."
      empty={shown.length === 0 && "No payment is here."}
    >
      <QueueRows>
        {shown.slice(0, 3).map(({ id, buyer, total }) => (
          <QueueCard key={id} isPicked={false}>
            <RowTitle title={buyer} isNew={false} />
            <FactList idLabel="Order" id={id} facts={[["Paid", formatTakaRounded(total)]]} />
          </QueueCard>
        ))}
      </QueueRows>
    </QueuePage>
  );
}
