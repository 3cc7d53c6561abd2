/*
 * Builds checkouts from made-up order records and checks how they are grouped, summed, labelled,
 * searched and filtered by age. Each case gives only the fields that matter to it; toOrder turns
 * them into a full order, and groupShopOrders joins orders that share a checkoutGroupId. The
 * payment state, the tab and the search all read the resulting group, so a change in how a group
 * is summed can show up in several tables here.
 */
import { expect, it, test } from "vitest";
import { DAY_MS } from "../lib/time";
import { toOrder } from "./order";
import {
  findOrderGroup,
  groupPayment,
  groupShopOrders,
  matchesOrderSearch,
  type OrderPeriod,
  orderGroupTab,
  orderInPeriod,
  type ShopOrderGroup,
} from "./order-group";

/**
 * Confirmed with no paidBdt counts as paid in full, which is why an empty {} adds nothing to the
 * amount due in the cases below.
 */
const order = (id: string, fields: object = {}) =>
  toOrder(id, {
    kind: "shop",
    status: "confirmed",
    itemTitle: "Teapot",
    subtotalBdt: 900,
    deliveryFeeBdt: 100,
    totalBdt: 1_000,
    createdAt: 5,
    ...fields,
  });

/** One checkout whose orders differ in these fields. */
const checkout = (...orders: object[]): ShopOrderGroup =>
  groupShopOrders(
    orders.map((fields, at) => order(`o${at}`, { checkoutGroupId: "g", ...fields })),
  )[0] as ShopOrderGroup;

const unpaid = { status: "awaiting_bkash_confirmation" };

it("puts the orders of a checkout together, the newest checkout first", () => {
  const groups = groupShopOrders([
    order("pending", { createdAt: null }),
    order("b", { checkoutGroupId: "ab12cd34ef", createdAt: 7 }),
    order("lonely-order", { createdAt: 8 }),
    order("a", { checkoutGroupId: "ab12cd34ef", createdAt: 7 }),
    order("c", { checkoutGroupId: "ab12cd34ef", createdAt: 6, buyerName: "Mina" }),
  ]);
  // Within the checkout, c (6) comes before a and b, which tie at 7 and are ordered by id. The
  // order without a time gets placedAtMs 0 and so sorts last.
  expect(groups.map(({ ref, orders }) => [ref, ...orders.map(({ id }) => id)])).toEqual([
    ["#LONELY-O", "lonely-order"],
    ["#AB12CD34", "c", "a", "b"],
    ["#PENDING", "pending"],
  ]);
  expect(groups[1]).toMatchObject({ placedAtMs: 6, shipTo: { name: "Mina" } });
  expect(
    findOrderGroup(
      groups.flatMap(({ orders }) => orders),
      "a",
    )?.ref,
  ).toBe("#AB12CD34");
});

it("counts what was cancelled among the items, not in the total", () => {
  // Two orders of 900 + 100 give 1,800 and 200, but only the live one counts in totalBdt.
  expect(checkout({ status: "cancelled" }, {})).toMatchObject({
    itemsBdt: 1_800,
    deliveryBdt: 200,
    totalBdt: 1_000,
  });
  // With no live order left, the total falls back to all of them, so it doesn't drop to 0.
  expect(checkout({ status: "cancelled" }, { status: "cancelled" }).totalBdt).toBe(2_000);
});

// A report moves a checkout to "checking" without lowering dueBdt. With one of two reported, 2,000
// is still due but only 1,000 is to be paid now, so it stays "to_pay". Cash orders are left out of
// dueBdt, hence 0.
test.each<[string, object[], payment: string, dueBdt: number, tab: string]>([
  ["nothing is paid", [unpaid], "to_pay", 1_000, "unpaid"],
  [
    "the wallet has paid a part",
    [{ ...unpaid, walletAppliedBdt: 300, paidBdt: 200 }],
    "to_pay",
    500,
    "unpaid",
  ],
  ["half is paid and it is confirmed", [{ paidBdt: 500 }, {}], "to_pay", 500, "active"],
  ["cash waits for the call", [{ ...unpaid, payChoice: "cod" }], "cash", 0, "unpaid"],
  [
    "cash is on its way, a part was cancelled",
    [{ status: "shipped", payChoice: "cod" }, { status: "cancelled" }],
    "cash",
    0,
    "active",
  ],
  ["cash was taken", [{ status: "delivered", payChoice: "cod" }], "paid", 0, "delivered"],
  ["it was reported", [{ ...unpaid, bkashTrxId: "9AF3XYZ123" }], "checking", 1_000, "active"],
  [
    "one of two was reported",
    [{ ...unpaid, bkashTrxId: "9AF3XYZ123" }, unpaid],
    "to_pay",
    2_000,
    "unpaid",
  ],
  ["the price is 0", [{ ...unpaid, totalBdt: 0 }], "checking", 0, "unpaid"],
  ["the wallet has paid all", [{ walletAppliedBdt: 1_000, paidBdt: 0 }], "paid", 0, "active"],
  ["it was cancelled unpaid", [{ status: "cancelled" }], "cancelled", 0, "cancelled"],
  [
    "one was cancelled, the other refunded",
    [{ status: "cancelled" }, { status: "refunded" }],
    "refunded",
    0,
    "cancelled",
  ],
])("the money when %s", (_case, orders, payment, dueBdt, tab) => {
  const group = checkout(...orders);
  expect([groupPayment(group), group.dueBdt, orderGroupTab(group)]).toEqual([payment, dueBdt, tab]);
});

// An empty text is contained in every ref, so it matches. Ids match only from their start, which
// is why "rder-1" fails.
test.each([
  ["", true],
  [" #AB12 ", true],
  ["teaPOT", true],
  ["order-1", true],
  ["rder-1", false],
  ["kettle", false],
])("a search for “%s”", (text, found) => {
  const [group] = groupShopOrders([order("Order-1", { checkoutGroupId: "ab12cd34ef" })]);
  expect(matchesOrderSearch(group as ShopOrderGroup, text)).toBe(found);
});

test("a search finds Bengali letters however a keyboard has written them", () => {
  // The title has the letter as one code point and the search as a base letter plus a dot below.
  // They are equal only once comparable has brought both to one form.
  const group = checkout({ itemTitle: "ডা\u09DFাপার" });
  expect(matchesOrderSearch(group, "ডা\u09AF\u09BCাপার")).toBe(true);
});

// Both day limits are inclusive: 30 days before now is 3 December, 92 days is 2 October. The year
// turns at midnight in Dhaka, when it is still 18:00 on 31 December in UTC.
test.each<[OrderPeriod, placed: string, isIn: boolean]>([
  ["30d", "2026-12-03T00:00Z", true],
  ["30d", "2026-12-02T23:59Z", false],
  ["3m", "2026-10-02T00:00Z", true],
  ["3m", "2026-10-01T23:59Z", false],
  ["year", "2026-12-31T23:59+06:00", false],
  ["year", "2027-01-01T00:00+06:00", true],
  ["all", "2020-01-01T00:00Z", true],
])("placed in %s: %s", (period, placed, isIn) => {
  const now = Date.parse("2027-01-02T00:00Z");
  expect(orderInPeriod({ placedAtMs: Date.parse(placed) }, period, now)).toBe(isIn);
  // An unknown time passes in every period; measured as a real date, 0 would be 1970 and drop out.
  expect(orderInPeriod({ placedAtMs: 0 }, period, now + DAY_MS)).toBe(true);
});
