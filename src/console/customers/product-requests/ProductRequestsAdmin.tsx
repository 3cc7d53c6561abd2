/*
 * Shows what visitors searched for in vain as a queue for staff, with tiles, tabs, search and
 * sorting. The live list is the single source: the rows shown, the counts and the most frequent
 * searches are all worked out from it on each render. Filter and search come from `useQueueView`,
 * the sort order from the page's address. A row that fails to change its request reports the
 * reason upwards, and it appears in one notice for the whole page.
 */
import { useState } from "react";
import { useAddressChoice } from "../../../base/address-choices";
import { useNow } from "../../../lib/hooks";
import type { Sentence } from "../../../lib/sentence";
import { useProductRequests } from "../../../picks/live-product-requests";
import type { ProductRequest } from "../../../picks/product-request";
import type { LiveList } from "../../../platform/live";
import { Button } from "../../../staff/kit/Button";
import { QueuePage } from "../../../staff/kit/QueuePage";
import { QueueRows } from "../../../staff/kit/QueueRows";
import { useQueueView } from "../../../staff/kit/use-queue";
import { useSectionAccess } from "../../../staff/section-access";
import { FormError } from "../../../widgets/FormError";
import { Skeleton } from "../../../widgets/ListStates";
import { RequestRow } from "./RequestRow";
import {
  filterProductRequests,
  findProductRequests,
  mostAsked,
  PRODUCT_REQUEST_FILTERS,
  PRODUCT_REQUEST_SORTS,
  type ProductRequestFilter,
} from "./request-list";

/**
 * The tiles overlap: a new request with both an e-mail and a link counts in the first three, so
 * the numbers don't add up to a total.
 */
const TILES = [
  { key: "new", label: "New — to answer", tone: "#92400E" },
  { key: "email", label: "New with email", tone: "#1E40AF" },
  { key: "link", label: "New with a link (quote it)", tone: "#115E59" },
  { key: "done", label: "Done", tone: "#166534" },
] as const;

/**
 * "email" and "link" have no tab of their own. They are reached through the tiles.
 */
const TABS = [
  { key: "new", label: "New" },
  { key: "done", label: "Done" },
  { key: "all", label: "All" },
] as const;

/** Searches for items from Japan that found nothing. */
export function ProductRequestsAdmin() {
  const { canManage } = useSectionAccess("requests");
  const requests = useProductRequests();
  const now = useNow();
  const view = useQueueView({ filters: PRODUCT_REQUEST_FILTERS, first: "new" });
  const [sort, setSort] = useAddressChoice(
    "sort",
    PRODUCT_REQUEST_SORTS.map(({ key }) => key),
  );
  // One message for all rows. A new try in any row clears it.
  const [problem, setProblem] = useState<Sentence>("");
  const { rows } = requests;
  const { filter, search, open } = view;
  // The tiles for e-mail and link show a part of the new requests, so "New" stays the selected tab
  // for them. `tab !== filter` below is therefore true exactly when such a tile is chosen, and the
  // view can then be reset to the whole tab.
  const tab = filter === "email" || filter === "link" ? "new" : filter;
  const shown = findProductRequests(rows, { filter, sort, search });
  // Counts ignore the search: they tell how many requests a choice holds, not how many are shown
  // at the moment.
  const withCount = <Choice extends { key: ProductRequestFilter }>(choice: Choice) => ({
    ...choice,
    count: filterProductRequests(rows, choice.key).length,
  });

  return (
    <QueuePage
      title="Product Requests"
      subtitle="What customers searched for but couldn't find. Answer the ones with an email or a link, then mark them done — and stock what is asked for most."
      list={requests}
      view={{
        ...view,
        // Pressing the selected tile again keeps it.
        toggle: view.choose,
        reset: search.trim() || tab !== filter ? () => open(tab) : null,
      }}
      tiles={TILES.map(withCount)}
      summary={
        <MostAsked
          requests={requests}
          onChoose={(term) => {
            // The frequent searches are counted over all requests, including those done, so the
            // list must show all of them to match the number on the button. The term is set after
            // `open`, because the reset above relies on that same call to end a search.
            open("all");
            view.setQ(term);
          }}
        />
      }
      placeholder="Search words, email or link…"
      sort={sort}
      onSort={setSort}
      sorts={PRODUCT_REQUEST_SORTS}
      tabs={TABS.map(withCount)}
      tab={tab}
      notice={<FormError text={problem} />}
      loadingText="Loading…"
      failure="Could not load the product requests."
      empty={
        shown.length === 0 && (rows.length === 0 ? "No product requests yet." : "Nothing here.")
      }
    >
      <QueueRows>
        {shown.map((request) => (
          <RequestRow
            key={request.id}
            request={request}
            now={now}
            canManage={canManage}
            onProblem={setProblem}
          />
        ))}
      </QueueRows>
    </QueuePage>
  );
}

/**
 * Gets the whole live list, not just its rows, because loading and empty must look different.
 */
type MostAskedProps = {
  requests: LiveList<ProductRequest>;
  onChoose: (term: string) => void;
};

function MostAsked({ requests, onChoose }: MostAskedProps) {
  const asked = mostAsked(requests.rows);
  // While loading, the section stays and shows a placeholder. It disappears only once it is known
  // that there is nothing to list.
  if (asked.length === 0 && !requests.loading) return null;
  return (
    <section aria-labelledby="most-asked" className="grid grid-cols-1 gap-2">
      <h2 id="most-asked" className="font-body font-bold text-console-heading text-sm">
        Asked for most
      </h2>
      <div className="flex flex-wrap gap-2">
        {requests.loading && <Skeleton className="h-9 w-full max-w-xl" />}
        {asked.map(({ term, count }) => (
          <Button key={term} onClick={() => onChoose(term)} className="max-w-full">
            <span className="truncate">{term}</span>
            <span className="text-console-muted">×{count}</span>
          </Button>
        ))}
      </div>
    </section>
  );
}
