/*
 * Lists a customer's proxy requests with search, status filter and sort, and has a separate panel
 * for an account without requests. The three choices live in one view object from
 * useAddressChoices, and the controls pass just the fields they change to its setter. Each render
 * runs filterRequests over the full list, moves requests that need an answer to the front under
 * the default sort, and looks up each request's order for its card. The numbers on the filter
 * buttons are counted from the full list, so a search doesn't change them.
 */
import { Link } from "react-router";
import { useAddressChoices } from "../../base/address-choices";
import { useLang } from "../../base/lang";
import { proxyPaths } from "../../base/paths";
import { useNow } from "../../lib/hooks";
import { entriesOf } from "../../lib/records";
import { firstThose } from "../../lib/sort";
import type { Order } from "../../order/order";
import { mustBePaidNow } from "../../order/payable-orders";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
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

/**
 * Takes the noun's form from the count it is given: 1 gives "request", while 0 and 2 give
 * "requests".
 */
const requests = (count: number): string => (count === 1 ? "request" : "requests");

/**
 * The view before the customer chooses anything.
 */
const EVERYTHING: RequestListView = { q: "", filter: "all", sort: "newest" };

/**
 * q is free text and so has no list here. Both lists are derived from the tables that the controls
 * draw, so a new entry there is known here too. Object.keys is typed as string[], hence the cast.
 */
const KNOWN_CHOICES = {
  filter: REQUEST_LIST_FILTERS.map(({ key }) => key),
  sort: Object.keys(REQUEST_LIST_SORTS) as RequestSortKey[],
};

type RequestListProps = { requests: readonly ProxyRequest[]; orders: readonly Order[] };

export function RequestList({ requests: all, orders }: RequestListProps) {
  const { t, say } = useLang();
  const now = useNow();
  const [view, change] = useAddressChoices(EVERYTHING, KNOWN_CHOICES);
  // Gives undefined when no order has the request's orderId, so needsAnswer checks for that before
  // it asks about payment.
  const orderOf = (request: ProxyRequest) => orders.find(({ id }) => id === request.orderId);
  // Two cases wait on the customer: a quote to decide on, and an order that must be paid now.
  const needsAnswer = (request: ProxyRequest) => {
    const order = orderOf(request);
    return request.status === "quoted" || (order !== undefined && mustBePaidNow(order));
  };
  const found = filterRequests(all, view);
  // sort works in place, which leaves the prop alone because filterRequests returns a fresh array.
  // The other two sorts are kept as asked, with nothing moved up.
  const shown = view.sort === "newest" ? found.sort(firstThose(needsAnswer)) : found;
  // A search of spaces alone finds the same as no search, so it doesn't count as narrowing and
  // brings up no clear button.
  const isNarrowed = view.q.trim() !== "" || view.filter !== "all";
  // The sort is left as it is, since it never hides a request.
  const clear = () => change({ q: "", filter: "all" });
  const total = all.length;
  // With 10 requests and 3 shown this gives "3 of 10". The noun after it follows the total, so a
  // single match still reads "1 of 10 requests". With nothing hidden it is just "10".
  const count = shown.length === total ? total : `${shown.length} of ${total}`;
  const countBn = shown.length === total ? "" : `, দেখছেন ${shown.length}টি`;
  const clearText = t("Clear Search and Filters", "সব রিকোয়েস্ট দেখুন");
  return (
    <div className="grid grid-cols-1 gap-4">
      <div>
        <h1 className="text-xl">{t("Proxy Requests & Quotes", "প্রক্সি রিকোয়েস্ট ও কোটেশন")}</h1>
        <div className="flex flex-wrap items-center gap-x-4 text-sm">
          <p aria-live="polite" className="text-muted">
            {t(`${count} ${requests(total)}`, `${total}টি রিকোয়েস্ট${countBn}`)}
          </p>
          <Link
            to={proxyPaths.request}
            className="inline-flex min-h-11 items-center font-medium text-proxy-ink underline underline-offset-2 hover:no-underline"
          >
            {t("Submit New Sourcing Request", "নতুন রিকোয়েস্ট পাঠান")}
          </Link>
        </div>
      </div>
      <div className="grid gap-3 sm:grid-cols-[minmax(0,1fr)_auto]">
        <TextField
          type="search"
          aria-label={t("Search Proxy requests and quotes", "রিকোয়েস্ট ও কোটেশন খুঁজুন")}
          placeholder={t("Search by request, product, or marketplace", "পণ্য বা শপের নাম লিখুন")}
          value={view.q}
          onChange={(q) => change({ q })}
        />
        <Select
          label={t("Sort", "সাজান")}
          isInline
          value={view.sort}
          onChange={(sort) => change({ sort })}
          options={entriesOf(REQUEST_LIST_SORTS).map(
            ([key, { label }]) => [key, say(label)] as const,
          )}
        />
        {/* biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of a form. */}
        <div
          role="group"
          aria-label={t("Filter by status", "অবস্থা অনুযায়ী")}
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
              {say(label)} ({all.filter(({ status }) => matchesRequestFilter(status, key)).length})
            </button>
          ))}
          {isNarrowed && (
            <button
              type="button"
              onClick={clear}
              className="min-h-11 shrink-0 whitespace-nowrap px-2 font-medium text-sm underline underline-offset-2 hover:no-underline"
            >
              {clearText}
            </button>
          )}
        </div>
      </div>
      {shown.length > 0 ? (
        shown.map((request) => (
          <ProxyRequestCard key={request.id} request={request} order={orderOf(request)} now={now} />
        ))
      ) : (
        <div className="rounded-card border border-line bg-white px-4 py-12 text-center">
          <h2 className="text-base">
            {t("No requests match your search or filters", "এমন কোনো রিকোয়েস্ট নেই")}
          </h2>
          <p className="mt-1 text-muted text-sm">
            {t(
              `Your account still has ${total} Proxy ${requests(total)}. Try a different search term or status filter.`,
              `আপনার মোট ${total}টি রিকোয়েস্ট আছে। অন্য শব্দ বা ফিল্টার দিয়ে দেখুন।`,
            )}
          </p>
          <button type="button" onClick={clear} className={`mt-4 ${buttonClass("plain")}`}>
            {clearText}
          </button>
        </div>
      )}
    </div>
  );
}

/**
 * The list's own empty state speaks of a search without matches, so an account with no requests
 * needs this panel instead. Its heading is visible to screen readers alone, as the panel already
 * has a title.
 */
export function NoRequests() {
  const { t } = useLang();
  return (
    <div className="rounded-card border border-line bg-white">
      <h1 className="sr-only">{t("Proxy Requests & Quotes", "প্রক্সি রিকোয়েস্ট ও কোটেশন")}</h1>
      <EmptyState
        title={t("No Proxy requests or quotes yet", "এখনো কোনো রিকোয়েস্ট নেই")}
        text={t(
          "Submit a sourcing request to begin tracking Proxy request and quote information here.",
          "জাপানি শপের লিংক পাঠান। দাম আর সব খবর এখানেই দেখতে পাবেন।",
        )}
      >
        <Link to={proxyPaths.request} className={buttonClass("proxy")}>
          {t("Submit a Sourcing Request", "রিকোয়েস্ট পাঠান")}
        </Link>
      </EmptyState>
    </div>
  );
}
