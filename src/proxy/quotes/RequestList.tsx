import { useState } from "react";
import { Link } from "react-router";
import { proxyPaths } from "../../base/paths";
import { useNow } from "../../lib/hooks";
import type { Order } from "../../order/order";
import { buttonClass } from "../../widgets/button-class";
import { fieldClass } from "../../widgets/Field";
import { EmptyState } from "../../widgets/ListStates";
import type { ProxyRequest } from "../request";
import { ProxyRequestCard } from "./ProxyRequestCard";
import {
  filterRequests,
  matchesRequestFilter,
  REQUEST_LIST_FILTERS,
  REQUEST_LIST_SORTS,
  type RequestListView,
  type RequestSortKey,
} from "./request-list-filter";

const CLEAR = "Clear Search and Filters";

const requests = (count: number): string => (count === 1 ? "request" : "requests");

type RequestListProps = { requests: readonly ProxyRequest[]; orders: readonly Order[] };

export function RequestList({ requests: all, orders }: RequestListProps) {
  const now = useNow();
  const [view, setView] = useState<RequestListView>({ search: "", filter: "all", sort: "newest" });
  const change = (changes: Partial<RequestListView>) => setView({ ...view, ...changes });
  const shown = filterRequests(all, view);
  const isNarrowed = view.search.trim() !== "" || view.filter !== "all";
  const clear = () => change({ search: "", filter: "all" });
  const total = all.length;
  return (
    <div className="grid grid-cols-1 gap-4">
      <div>
        <h1 className="text-xl">Proxy Requests & Quotes</h1>
        <p aria-live="polite" className="text-muted text-sm">
          {shown.length === total ? total : `${shown.length} of ${total}`} {requests(total)}
        </p>
      </div>
      <div className="grid gap-3 sm:grid-cols-[minmax(0,1fr)_auto]">
        <input
          type="search"
          aria-label="Search Proxy requests and quotes"
          placeholder="Search by request, product, or marketplace"
          value={view.search}
          onChange={({ target }) => change({ search: target.value })}
          className={fieldClass}
        />
        <label className="flex items-center gap-2 whitespace-nowrap font-semibold text-sm">
          Sort
          <select
            value={view.sort}
            onChange={({ target }) => change({ sort: target.value as RequestSortKey })}
            className={`${fieldClass} font-normal`}
          >
            {Object.entries(REQUEST_LIST_SORTS).map(([key, { label }]) => (
              <option key={key} value={key}>
                {label}
              </option>
            ))}
          </select>
        </label>
        {/* biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form. */}
        <div
          role="group"
          aria-label="Filter by status"
          className="-mx-4 flex gap-2 overflow-x-auto px-4 [scrollbar-width:none] sm:col-span-2 sm:mx-0 sm:flex-wrap sm:px-0"
        >
          {REQUEST_LIST_FILTERS.map(({ key, label }) => (
            <button
              key={key}
              type="button"
              aria-pressed={view.filter === key}
              onClick={() => change({ filter: key })}
              className={`min-h-11 shrink-0 whitespace-nowrap rounded-full border px-4 font-medium text-sm ${view.filter === key ? "border-action bg-action text-action-on" : "border-line-strong bg-white hover:bg-alt"}`}
            >
              {label} ({all.filter(({ status }) => matchesRequestFilter(status, key)).length})
            </button>
          ))}
          {isNarrowed && (
            <button
              type="button"
              onClick={clear}
              className="min-h-11 shrink-0 whitespace-nowrap px-2 font-medium text-sm underline underline-offset-2 hover:no-underline"
            >
              {CLEAR}
            </button>
          )}
        </div>
      </div>
      {shown.length > 0 ? (
        shown.map((request) => (
          <ProxyRequestCard
            key={request.id}
            request={request}
            order={orders.find(({ id }) => id === request.orderId)}
            now={now}
          />
        ))
      ) : (
        <div className="rounded-card border border-line bg-white px-4 py-12 text-center">
          <h2 className="text-base">No requests match your search or filters</h2>
          <p className="mt-1 text-muted text-sm">
            Your account still has {total} Proxy {requests(total)}. Try a different search term or
            status filter.
          </p>
          <button type="button" onClick={clear} className={`mt-4 ${buttonClass("plain")}`}>
            {CLEAR}
          </button>
        </div>
      )}
    </div>
  );
}

export const NoRequests = () => (
  <div className="rounded-card border border-line bg-white">
    <h1 className="sr-only">Proxy Requests & Quotes</h1>
    <EmptyState
      title="No Proxy requests or quotes yet"
      text="Submit a sourcing request to begin tracking Proxy request and quote information here."
    >
      <Link to={proxyPaths.request} className={buttonClass("proxy")}>
        Submit a Sourcing Request
      </Link>
    </EmptyState>
  </div>
);
