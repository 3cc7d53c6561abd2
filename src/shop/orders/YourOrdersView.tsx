/*
 * Turns a buyer's live orders into a searchable list with one card per checkout. Rows are grouped
 * and sorted once per change of data, then narrowed by search and period, and last by tab. The
 * filter lives in useOrderFilter, and the search form, tabs and period choice send their changes
 * back to it through callbacks. Only the text being typed is local state.
 */
import { PackageOpen, Search } from "lucide-react";
import { type FormEvent, useMemo, useState } from "react";
import { Link } from "react-router";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { useScrollToCurrent } from "../../base/use-scroll-to-current";
import { useNow } from "../../lib/hooks";
import { entriesOf } from "../../lib/records";
import { firstThose } from "../../lib/sort";
import { counted } from "../../lib/words";
import { useMyV4Orders } from "../../order/live-orders";
import {
  groupPayment,
  groupShopOrders,
  matchesOrderSearch,
  ORDER_PERIOD_LABELS,
  type OrderPeriod,
  orderGroupTab,
  orderInPeriod,
  type ShopOrderGroup,
} from "../../order/order-group";
import { buttonClass } from "../../widgets/button-class";
import { EmptyState } from "../../widgets/ListStates";
import { Select } from "../../widgets/Select";
import { TextField } from "../../widgets/TextField";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { useShopProductsById } from "../live-products";
import { OwnReviewsProvider } from "../reviews/own-reviews";
import { OrderGroupCard } from "./OrderGroupCard";
import { OrdersSkeleton } from "./OrdersSkeleton";
import { OtherOrders } from "./OtherOrders";
import { ORDER_TABS, type OrderFilter, type OrderTabChoice, useOrderFilter } from "./order-filter";

export function YourOrdersView({ uid }: { uid: string }) {
  const { t } = useLang();
  const orders = useMyV4Orders(uid);
  // Other kinds of orders are dropped before grouping, and checkouts with something to pay move to
  // the front: in the page tests an unpaid order with createdAt 1 comes before a checkout with
  // createdAt 3. The memo saves regrouping on renders that leave the rows as they were.
  const groups = useMemo(
    () =>
      groupShopOrders(orders.rows.filter(({ kind }) => kind === "shop")).sort(
        firstThose((group) => groupPayment(group) === "to_pay"),
      ),
    [orders.rows],
  );
  // OtherOrders gets the unfiltered rows and stands outside WhenLoaded, so it is rendered for a
  // buyer with no shop orders too. Emptiness is judged by the groups, not the rows: someone who
  // only ordered from Japan sees the invitation to the shop.
  return (
    <>
      <h1 className="text-xl">{t("Your Orders", "আপনার অর্ডার")}</h1>
      <OtherOrders orders={orders.rows} />
      <WhenLoaded
        of={orders}
        isEmpty={groups.length === 0}
        skeleton={<OrdersSkeleton />}
        empty={
          <EmptyState
            icon={<PackageOpen size={32} aria-hidden="true" />}
            title={t(
              "You haven't ordered from Zem Shop yet",
              "আপনি এখনো Zem Shop থেকে অর্ডার করেননি",
            )}
            text={t(
              "Ready-stock Japanese products, delivered in 2–3 days anywhere in Bangladesh.",
              "স্টকে থাকা জাপানি পণ্য, বাংলাদেশের যেকোনো জায়গায় ২–৩ দিনে ডেলিভারি।",
            )}
          >
            <Link to={shopPaths.home} className={buttonClass("shop")}>
              {t("Browse Zem Shop", "Zem Shop দেখুন")}
            </Link>
          </EmptyState>
        }
      >
        <OwnReviewsProvider uid={uid}>
          <FilteredOrders groups={groups} />
        </OwnReviewsProvider>
      </WhenLoaded>
    </>
  );
}

/**
 * Two texts are kept apart: `typed` is what the field holds, `q` is the search in force. Typing
 * alone filters nothing; a submit copies the trimmed text into `q`.
 */
function FilteredOrders({ groups }: { groups: ShopOrderGroup[] }) {
  const { t, say } = useLang();
  const now = useNow();
  const { filter, change, showAll } = useOrderFilter();
  const { tab, range, q } = filter;
  // The initial value is read on the first render only, so a search in the address fills the field
  // at the start, but later changes of `q` don't reach it.
  const [typed, setTyped] = useState(q);
  // Asks for the products of all groups rather than the shown ones, so switching tabs or searching
  // doesn't change the set of ids.
  const products = useShopProductsById(
    groups.flatMap(({ orders }) => orders.map(({ itemId }) => itemId)),
  );
  // The tab is left out here on purpose of the counts: they tell how many matches each tab would
  // show. A search that fits one delivered checkout gives "All (1)" and "Delivered (1)", even
  // while another tab is open and empty.
  const found = groups.filter(
    (group) => matchesOrderSearch(group, q) && orderInPeriod(group, range, now),
  );
  // Serves both the counts on the tabs and the list itself, so a tab's number equals the cards it
  // opens.
  const inTab = (key: OrderTabChoice) =>
    key === "all" ? found : found.filter((group) => orderGroupTab(group) === key);
  const shown = inTab(tab);
  return (
    <div className="mt-4 grid grid-cols-1 gap-4">
      <SearchForm typed={typed} onType={setTyped} onSearch={() => change({ q: typed.trim() })} />
      <Tabs tab={tab} countOf={(key) => inTab(key).length} onChange={change} />
      <div className="flex flex-wrap items-center justify-between gap-x-6 gap-y-2">
        <p role="status" className="text-muted text-sm empty:hidden">
          {shown.length > 0 && t(counted(shown.length, "order"), `${shown.length}টি অর্ডার`)}
          {shown.length > 0 && range !== "all" && ` · ${say(ORDER_PERIOD_LABELS[range])}`}
        </p>
        <PeriodChoice range={range} onChange={change} />
      </div>
      {shown.length === 0 ? (
        <EmptyState
          title={t("No orders match", "কোনো অর্ডার মেলেনি")}
          text={
            q
              ? t(
                  `Nothing matches “${q}”. Try another word or the order number.`,
                  `“${q}” দিয়ে কিছু মেলেনি। অন্য শব্দ বা অর্ডার নম্বর দিয়ে চেষ্টা করুন।`,
                )
              : t("Try another tab or time range.", "অন্য ট্যাব বা সময় বেছে দেখুন।")
          }
        >
          <button
            type="button"
            onClick={() => {
              // Clearing the filter doesn't touch the field, so without this line the old search
              // text would stay above a full list.
              setTyped("");
              showAll();
            }}
            className={buttonClass("plain")}
          >
            {t("Show all orders", "সব অর্ডার দেখুন")}
          </button>
        </EmptyState>
      ) : (
        shown.map((group) => (
          <OrderGroupCard key={group.key} group={group} products={products} now={now} />
        ))
      )}
    </div>
  );
}

type SearchFormProps = {
  /**
   * The parent owns the text because it has to clear the field from outside, with the button of
   * the empty result.
   */
  typed: string;
  onType: (text: string) => void;
  /**
   * Takes no text: the parent already holds it and trims it.
   */
  onSearch: () => void;
};

function SearchForm({ typed, onType, onSearch }: SearchFormProps) {
  const { t } = useLang();
  const submit = (event: FormEvent) => {
    // Stops the browser from submitting the form itself, which would reload the page. Both Enter
    // and the button come through here.
    event.preventDefault();
    onSearch();
  };
  return (
    <search>
      <form onSubmit={submit} className="flex max-w-xl gap-2">
        <TextField
          type="search"
          aria-label={t("Search your orders", "আপনার অর্ডার খুঁজুন")}
          placeholder={t("Search by item or order #", "পণ্য বা অর্ডার নম্বর দিয়ে খুঁজুন")}
          value={typed}
          onChange={onType}
          className="min-w-0 grow"
        />
        <button type="submit" className={`${buttonClass()} px-4!`}>
          <Search size={20} aria-hidden="true" className="sm:hidden" />
          <span className="max-sm:sr-only">{t("Search", "খুঁজুন")}</span>
        </button>
      </form>
    </search>
  );
}

type TabsProps = {
  tab: OrderTabChoice;
  countOf: (tab: OrderTabChoice) => number;
  /**
   * Each control passes just the field it changes, so picking a tab keeps the search and the
   * period.
   */
  onChange: (changes: Partial<OrderFilter>) => void;
};

function Tabs({ tab, countOf, onChange }: TabsProps) {
  const { t } = useLang();
  // The row overflows sideways with its scrollbar hidden, so a chosen tab may lie out of sight;
  // the hook gets the current tab and, through the ref, the row to scroll.
  const row = useScrollToCurrent<HTMLFieldSetElement>(tab);
  return (
    <fieldset
      ref={row}
      aria-label={t("Order status", "অর্ডারের অবস্থা")}
      className="relative -mx-4 flex min-w-0 gap-2 overflow-x-auto px-4 py-1 [scrollbar-width:none] md:mx-0 md:px-0"
    >
      {ORDER_TABS.map(({ key, en, bn }) => {
        // A zero is left off the label: "Delivered", not "Delivered (0)". The tab stays clickable
        // and leads to the empty result.
        const count = countOf(key);
        return (
          <button
            key={key}
            type="button"
            aria-pressed={key === tab}
            onClick={() => onChange({ tab: key })}
            className="min-h-11 shrink-0 rounded-full border border-line-strong px-4 font-medium text-sm hover:bg-alt aria-pressed:border-ink aria-pressed:bg-ink aria-pressed:text-white"
          >
            {t(en, bn)}
            {count > 0 && ` (${count})`}
          </button>
        );
      })}
    </fieldset>
  );
}

/**
 * Borrows the type of onChange from the tabs, since both feed the same filter. Inside the handler,
 * `range` is the newly picked period and shadows the current one.
 */
function PeriodChoice({ range, onChange }: { range: OrderPeriod } & Pick<TabsProps, "onChange">) {
  const { t, say } = useLang();
  return (
    <Select
      label={t("Placed in", "অর্ডারের সময়")}
      isInline
      value={range}
      onChange={(range) => onChange({ range })}
      options={entriesOf(ORDER_PERIOD_LABELS).map(
        ([period, label]) => [period, say(label)] as const,
      )}
    />
  );
}
