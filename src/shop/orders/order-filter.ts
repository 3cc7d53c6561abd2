/*
 * Defines the filters of the order list and keeps them in the page's address through
 * useAddressChoices, giving the list the current values and two ways to change them.
 */
import { useAddressChoices } from "../../base/address-choices";
import { ORDER_PERIOD_LABELS, type OrderPeriod, type OrderTab } from "../../order/order-group";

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
 * Serves as the default and as the reset, so showAll sets tab, period and search together.
 */
const NO_FILTER: OrderFilter = { tab: "all", range: "all", q: "" };

/**
 * Lists the allowed values of the two closed choices; `q` is free text and has no list.
 */
const KNOWN = {
  tab: ORDER_TABS.map(({ key }) => key),
  range: Object.keys(ORDER_PERIOD_LABELS) as OrderPeriod[],
};

/** The buyer's search and filters for the list of orders. */
export function useOrderFilter() {
  const [filter, change] = useAddressChoices(NO_FILTER, KNOWN);
  return { filter, change, showAll: () => change(NO_FILTER) };
}
