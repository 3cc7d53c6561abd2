/*
 * Keeps the filter of the order list in the address's query and nowhere else. Reading turns
 * missing or unknown values into the defaults, and a change writes back only what differs from
 * them.
 */
import { useSearchParams } from "react-router";
import { ORDER_PERIOD_LABELS, type OrderPeriod, type OrderTab } from "../order-group";

export type OrderTabChoice = OrderTab | "all";

export const ORDER_TABS: { key: OrderTabChoice; en: string; bn: string }[] = [
  { key: "all", en: "All", bn: "সব" },
  { key: "unpaid", en: "To pay", bn: "পেমেন্ট বাকি" },
  { key: "active", en: "In progress", bn: "চলমান" },
  { key: "delivered", en: "Delivered", bn: "ডেলিভারি হয়েছে" },
  { key: "cancelled", en: "Cancelled", bn: "বাতিল" },
];

export type OrderFilter = { tab: OrderTabChoice; range: OrderPeriod; q: string };

/**
 * A value equal to its default is removed from the address, so these must match the fallbacks in
 * `useOrderFilter`.
 */
const NO_FILTER: OrderFilter = { tab: "all", range: "all", q: "" };

/**
 * `Object.hasOwn` refuses inherited names such as "toString", which `in` would accept.
 */
const isPeriod = (text: string | null): text is OrderPeriod =>
  text !== null && Object.hasOwn(ORDER_PERIOD_LABELS, text);

/** What the buyer wants to see of the orders. The address keeps it, over a reload too. */
export function useOrderFilter() {
  const [query, setQuery] = useSearchParams();
  const range = query.get("range");
  const filter: OrderFilter = {
    tab: ORDER_TABS.find(({ key }) => key === query.get("tab"))?.key ?? "all",
    range: isPeriod(range) ? range : "all",
    q: query.get("q") ?? "",
  };
  return {
    filter,
    // Parameters that aren't in `changes` stay. For example, `{ tab: "all", q: "red" }` removes
    // `tab`, sets `q` and leaves `range`. Replacing the history entry keeps the back button from
    // stepping through each change.
    change: (changes: Partial<OrderFilter>) =>
      setQuery(
        (current) => {
          for (const [key, value] of Object.entries(changes)) {
            if (value === NO_FILTER[key as keyof OrderFilter]) current.delete(key);
            else current.set(key, value);
          }
          return current;
        },
        { replace: true, preventScrollReset: true },
      ),
    // Clears the whole query, including parameters that don't belong to the filter.
    showAll: () => setQuery({}, { replace: true, preventScrollReset: true }),
  };
}
