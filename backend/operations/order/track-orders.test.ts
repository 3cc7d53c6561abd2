/*
 * Checks the public search for orders from the typed text to the answer: what counts as a phone
 * number or an order number, whose orders come back, how much of each is shown, and when a search
 * is refused. Each test gets a freshly filled shop, but the rate limits live in constants of the
 * module under test, so their counts carry over between tests. Only the clock, which the tests
 * move by hand, keeps them apart.
 */
import { afterEach, beforeEach, expect, it, test } from "vitest";
import { MINUTE_MS } from "../../../src/lib/time";
import type { Plain } from "../../platform/values";
import { openShop, type TestShop } from "../../testing/shop";
import { trackOrders } from "./track-orders";
import { updateTrackingKeys } from "./tracking-keys";

const order = (buyerId: string, buyerPhone: string, more: Plain = {}): Plain => ({
  kind: "shop",
  status: "awaiting_bkash_confirmation",
  buyerId,
  buyerPhone,
  totalBdt: 500,
  createdAt: 1,
  ...more,
});

const MINA = "+880 1711-000001";
let shop: TestShop;
let now = Date.now();

beforeEach(() => {
  shop = openShop({
    "v4Orders/kettle00xyz": order("mina", MINA, { checkoutGroupId: "both0000", itemTitle: "A" }),
    "v4Orders/lamp0000xyz": order("mina", MINA, { checkoutGroupId: "both0000", createdAt: 2 }),
    "v4Orders/lot00000": order("rafi", "01811000002", { kind: "auction", status: "cancelled" }),
    "v4Orders/lot00000_offer1": order("mina", MINA, { kind: "auction", createdAt: 3 }),
    "v4ProxyRequests/wish0000": {
      buyerId: "mina",
      buyerPhone: "01711000001",
      status: "quoted",
      createdAt: 4,
    },
    "v4ProxyRequests/done0000": { buyerId: "mina", buyerPhone: MINA, status: "accepted" },
  });
  // Earlier attempts have expired by then.
  now += 20 * MINUTE_MS;
});
afterEach(() => shop.close());

const search = (q: string, phone?: string, address = "1.1.1.1") =>
  trackOrders({ q, phone }, { store: shop.store, address, now });

/** The order numbers found, each with its total if that is shown. */
const found = (...asked: Parameters<typeof search>) => {
  const answer = search(...asked);
  if (!answer.ok) return answer.error;
  return answer.orders.map(({ ref, totalBdt }) => [ref, totalBdt].filter(Boolean).join(" "));
};

/**
 * The kettle and the lamp go by the number of their purchase, BOTH0000, so even the kettle ends in
 * 000 and not in E00. The accepted request is left out.
 */
const ALL_OF_MINA = ["•••••000", "•••••000", "•••••000", "•••••000"];

// A phone number that doesn't fit leaves KETTLE00 in the answer without its total, while the right
// one adds the 500. Text that is neither a phone number nor exactly eight letters and digits is
// invalid, such as the full ID kettle00xyz.
test.each<[string, string | undefined, string | string[]]>([
  ["01711000001", undefined, ALL_OF_MINA],
  ["(+880) 1711 000-001", undefined, "invalid"],
  ["+880 1711 000-001", undefined, ALL_OF_MINA],
  ["01711000009", undefined, []],
  ["#kettle00", undefined, ["KETTLE00"]],
  ["KETTLE00", "01711000001", ["KETTLE00 500"]],
  ["kettle00", "01811000002", ["KETTLE00"]],
  ["BOTH0000", "01711000001", ["BOTH0000 500", "BOTH0000 500"]],
  ["wish0000", "01711000001", ["WISH0000"]],
  ["done0000", undefined, []],
  ["nobody00", undefined, []],
  ["nobody00", "01711000001", []],
  ["17110001", undefined, []],
  ["171100", undefined, "invalid"],
  ["kettle00xyz", undefined, "invalid"],
  ["", undefined, "invalid"],
])("%j with the phone number %j finds %j", (q, phone, orders) => {
  expect(found(q, phone)).toEqual(orders);
});

it("finds an order by the phone number that it has now", async () => {
  expect(found("01911000003")).toEqual([]);
  shop.store.write((batch) => batch.update("v4Orders/lot00000", { buyerPhone: "01911000003" }));
  // The keys are updated by hand here. Their record is found by the order's path, so it is
  // overwritten and the old phone number stops leading to the order.
  updateTrackingKeys(
    { id: "lot00000", path: "v4Orders/lot00000", data: shop.store.get("v4Orders/lot00000") ?? {} },
    shop.store,
  );
  expect(found("8801911000003")).toHaveLength(1);
  expect(found("01811000002")).toEqual([]);
});

it("never mixes two people whose orders begin alike", () => {
  // The cancelled lot and the offer to the next bidder share the key LOT00000. With two buyers
  // found, only orders that fit the stated phone number are shown, so without one there are none.
  expect(found("LOT00000")).toEqual([]);
  expect(found("LOT00000", "01711000001")).toEqual(["LOT00000 500"]);
  expect(search("LOT00000", "01811000002")).toMatchObject({ orders: [{ state: "cancelled" }] });
  expect(found("LOT00000", "01911000003")).toEqual([]);
  expect(found("1LOT0000")).toEqual(["1LOT0000"]);
});

it("tells the parcels of one purchase apart, which have one number", () => {
  const parcels = (...asked: Parameters<typeof search>) => {
    const answer = search(...asked);
    return (
      answer.ok && answer.orders.map(({ parcel }) => parcel && `${parcel.number}/${parcel.of}`)
    );
  };
  // Parcels are numbered by sorted ID but listed newest first: the lamp is number 2 and, created
  // at 2, comes before the kettle, created at 1.
  expect(parcels("BOTH0000")).toEqual(["2/2", "1/2"]);
  expect(parcels(MINA)).toEqual([undefined, undefined, "2/2", "1/2"]);
});

it("answers a wrong phone number as if none had been given", () => {
  expect(search("KETTLE00", "01811000002")).toEqual(search("KETTLE00"));
  expect(search("NOBODY00", "01811000002")).toEqual(search("NOBODY00"));
});

it("lets people look at their order as often as they like, but not try out others", () => {
  const guess = (at: number) => found(`0171100${1_000 + at}`);
  expect(found("KETTLE00")).toEqual(["KETTLE00"]);
  // The kettle was the first search, so these 39 fill the limit of 40 and the next new one is
  // refused. A search repeated within the window is neither counted nor refused.
  for (let tries = 0; tries < 39; tries++) expect(guess(tries)).toEqual([]);
  expect(guess(50)).toBe("rate_limited");
  expect(found("KETTLE00")).toEqual(["KETTLE00"]);
  expect(found("BOTH0000", undefined, "2.2.2.2")).toHaveLength(2);
  now += 16 * MINUTE_MS;
  expect(guess(50)).toEqual([]);
});

it("stops those who guess the phone number on an order, from wherever they come", () => {
  for (let tries = 0; tries < 8; tries++) {
    expect(found("KETTLE00", `0181100${1_000 + tries}`, `3.3.3.${tries}`)).toEqual(["KETTLE00"]);
  }
  // This is the right phone number from a fresh address. It is refused because the eight wrong
  // ones were counted for the order number, and that count is checked before the lookup.
  expect(found("KETTLE00", "01711000001", "4.4.4.4")).toBe("rate_limited");
  expect(found("KETTLE00", undefined, "4.4.4.4")).toEqual(["KETTLE00"]);
});
