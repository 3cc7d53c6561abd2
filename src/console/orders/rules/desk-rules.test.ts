/*
 * Checks the rules behind the staff's order desk: next steps, timers, search, queue order, export,
 * labels, buyer messages and asking customers back. Nearly all tests build orders with one helper
 * and count time from one fixed moment, so the results don't depend on the day they run. Tables
 * hold the limits, often with a case on each side of a limit, so a changed limit shows up as one
 * failing row.
 */
import { describe, expect, it, test } from "vitest";
import { costOf } from "../../../../backend/testing/cost";
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../../lib/time";
import { type Order, toOrder } from "../../../order/order";
import type { OrderStatus } from "../../../order/status";
import { findWinbackCustomers, winbackMessage } from "../../../staff/customers/winback";
import { orderStyle } from "../../../staff/kit/order-status";
import {
  type BoardFilter,
  boardOrders,
  countGroups,
  filterOrders,
  nextInQueue,
  stageSummary,
} from "../../../staff/orders/order-list";
import { ordersToCsv } from "../../../staff/orders/orders-csv";
import {
  bulkNextStep,
  nextOrderStep,
  orderMoves,
  orderStageOf,
} from "../../../staff/orders/stages";
import { orderTimer } from "../../../staff/orders/timer";
import { staffOrderTimeline } from "../order-page/timeline";
import { buyerMessageTemplates } from "./buyer-messages";

/**
 * 15 June 2026, 06:00 UTC. Months count from 0 in `Date.UTC`, so 5 is June.
 */
const NOW = Date.UTC(2026, 5, 15, 6);

/**
 * By default a shop order, one hour old, that waits for its payment check. Given fields win
 * because they are spread last.
 */
const order = (fields: Record<string, unknown> = {}): Order =>
  toOrder(String(fields.id ?? "AB12cd34ef"), {
    kind: "shop",
    status: "awaiting_bkash_confirmation",
    createdAt: NOW - HOUR_MS,
    ...fields,
  });

// Covers the step offered for one order and the step offered for several at once.
describe("steps", () => {
  // The last column is the button's label; `undefined` means that staff have no next step. The two
  // lots show that the same kind of order gets different steps at different statuses.
  test.each<[string, Record<string, unknown>, string | undefined]>([
    ["an unpaid proxy order", { kind: "proxy" }, "Confirm payment"],
    ["a paid proxy order", { kind: "proxy", status: "confirmed" }, undefined],
    ["a shipped shop order", { status: "shipped" }, "Mark delivered"],
    ["a lot on its way", { kind: "auction", status: "in_transit" }, "Mark delivered"],
    [
      "a lot at the office in Japan",
      { kind: "auction", status: "shipped", japanSale: { payout: "paid" } },
      "Mark in transit",
    ],
    ["a finished order", { status: "completed" }, undefined],
  ])("of %s", (_what, fields, label) => {
    // `?.` turns a missing step into `undefined`, which is what the table expects.
    expect(nextOrderStep(order(fields))?.label).toBe(label);
  });

  // A step is offered together only if the orders share a status that has one; the mixed pair gets
  // none.
  test.each<[OrderStatus[], string | undefined]>([
    [["processing"], undefined],
    // Sellers pack these.
    [["processing", "processing"], undefined],
    [["shipped", "shipped"], "Mark delivered"],
    [["ready_to_ship", "ready_to_ship"], undefined],
    [["awaiting_bkash_confirmation", "awaiting_bkash_confirmation"], undefined],
    [["processing", "confirmed"], undefined],
    [["delivered", "delivered"], "Complete order"],
  ])("that %j take together", (statuses, label) => {
    expect(bulkNextStep(statuses.map((status) => order({ status })))?.label).toBe(label);
  });

  // The same status is not enough: one proxy order among the chosen ones removes the shared step.
  it("leaves proxy orders out of what is done together", () => {
    const status = "processing";
    expect(bulkNextStep([order({ status }), order({ status, kind: "proxy" })])).toBeNull();
  });

  // The status "lost" is not a known one. The order must still land in a stage that staff look at,
  // or nobody would notice it.
  it("shows an order in an unknown state to somebody, and moves it nowhere", () => {
    const odd = order({ status: "lost" });
    expect(orderStageOf(odd.status)).toBe("verify");
    expect([nextOrderStep(odd), orderMoves(odd)]).toEqual([null, []]);
  });
});

/**
 * An order that reached its status `ago` milliseconds before `NOW`, with the history entry that
 * proves it.
 */
const history = (newStatus: OrderStatus, ago: number) => ({
  status: newStatus,
  fulfillmentHistory: [{ newStatus, at: NOW - ago }],
});

// The text rounds down while the level uses the exact time: 6 hours is "ok", and one minute more
// is "warn", yet both say 6h. An unpaid order counts from its creation, or towards its payment
// deadline if it has one. Later stages count from the step that began them, and the processing
// order without a history counts from its creation.
test.each<[Record<string, unknown>, string, string]>([
  [{ createdAt: NOW - 6 * HOUR_MS }, "ok", "Waiting 6h"],
  [{ createdAt: NOW - 6 * HOUR_MS - MINUTE_MS }, "warn", "Waiting 6h"],
  [{ createdAt: NOW - 24 * HOUR_MS }, "warn", "Waiting 1d"],
  [{ createdAt: NOW - 25 * HOUR_MS }, "late", "Waiting 1d 1h"],
  [{ kind: "auction", paymentDueAt: NOW - 90 * MINUTE_MS }, "late", "Overdue 1h"],
  [{ kind: "auction", paymentDueAt: NOW + 20 * HOUR_MS }, "warn", "Due in 20h"],
  [{ kind: "auction", paymentDueAt: NOW + 30 * HOUR_MS }, "ok", "Due in 1d 6h"],
  [{ status: "processing", createdAt: NOW - 4 * DAY_MS }, "late", "Paid 4d ago"],
  [history("confirmed", 3 * DAY_MS), "warn", "Paid 3d ago"],
  [history("shipped", 30 * DAY_MS), "warn", "Shipped 30d ago"],
  [
    { status: "delivered", tracking: { deliveredAt: NOW - 59 * MINUTE_MS } },
    "ok",
    "Delivered 59m ago",
  ],
])("%j is %s: %s", (fields, level, text) => {
  expect(orderTimer(order(fields), NOW)).toEqual({ level, text });
});

/**
 * The small creation times only set the order of the three. Each order carries different details,
 * so a search that finds the wrong one is noticed.
 */
const ORDERS = [
  order({
    id: "pen",
    status: "shipped",
    channel: "phone",
    returnStatus: "requested",
    createdAt: 30,
  }),
  order({
    id: "lamp",
    buyerName: "Mina",
    buyerPhone: "01911-000003",
    couponCodes: ["EID26"],
    sellerId: "Tanvir07",
    paymentReport: { method: "bkash", trxId: "8KQ2M71LXA" },
    createdAt: 20,
  }),
  order({ id: "AB12xx", itemTitle: "Kettle", buyerPhone: "+880 1712-345678", createdAt: 10 }),
];

// Coupon and seller must match in full, apart from upper and lower case: "eid" does not find
// EID26. Part of a phone number is enough at four digits but not at three, and +880 finds a number
// saved with a leading 0. `fromMs` is included and `toMs` is not, so 20 to 30 finds only the order
// made at 20.
test.each<[BoardFilter, string[]]>([
  [{}, ["pen", "lamp", "AB12xx"]],
  [{ q: " #ab12 " }, ["AB12xx"]],
  [{ q: "1712" }, ["AB12xx"]],
  [{ q: "171" }, []],
  [{ q: "+880 1911" }, ["lamp"]],
  [{ q: "8kq2m71lxa" }, ["lamp"]],
  [{ q: "tanvir07" }, ["lamp"]],
  [{ q: "tanvir" }, []],
  [{ q: "eid26" }, ["lamp"]],
  [{ q: "eid" }, []],
  [{ group: "unpaid" }, ["lamp", "AB12xx"]],
  [{ group: "returns" }, ["pen"]],
  [{ channel: "website" }, ["lamp", "AB12xx"]],
  [{ fromMs: 20, toMs: 30 }, ["lamp"]],
])("finds by %j", (filter, ids) => {
  expect(filterOrders(ORDERS, filter).map(({ id }) => id)).toEqual(ids);
});

// Both orders are unpaid, but only "lamp" has a reported payment that staff can check. It comes
// first and is the only one counted. Its creation time is 20 ms after the start of 1970, so it is
// also late.
it("shows payments to check before orders that wait for their customer, and counts only those", () => {
  expect(boardOrders(ORDERS, "verify", "", "all").map(({ id }) => id)).toEqual(["lamp", "AB12xx"]);
  expect(stageSummary(ORDERS, NOW).verify).toEqual({ count: 1, valueBdt: 0, late: 1, waiting: 1 });
});

// The deposit still counts among all orders, so the totals are 2 for all and 1 to ship.
test("the deposit of a bid is no parcel to ship", () => {
  const paid = { status: "confirmed" };
  const orders = [order({ id: "bid", kind: "deposit", ...paid }), order({ id: "pen", ...paid })];
  expect(filterOrders(orders, { group: "to_ship" }).map(({ id }) => id)).toEqual(["pen"]);
  expect(countGroups(orders).filter(({ count }) => count > 0)).toMatchObject([
    { key: "all", count: 2 },
    { key: "to_ship", count: 1 },
  ]);
});

// The last order leads back to the first, so staff go round the queue until it is empty.
test.each([
  ["pen", "cup"],
  // These two are from the same checkout.
  ["cup", "lid"],
  ["lid", "pot"],
  ["pot", "pen"],
  // These have already left the queue.
  ["helped at 15", "cup"],
  ["helped at 35", "pen"],
])("after %s, staff help %s", (id, next) => {
  // "cup" and "lid" share the time 20, so time alone can't tell which comes next; going by time
  // only could skip one of them.
  const at = (name: string, createdAt: number) => order({ id: name, createdAt });
  const queue = [at("pen", 10), at("cup", 20), at("lid", 20), at("pot", 30)];
  // An order that has left the queue is built from the number at the end of its name. One made at
  // 15 falls between 10 and 20, so "cup" follows; after 35 nothing is left, so it starts again at
  // "pen".
  const open = queue.find((own) => own.id === id) ?? at(id, Number(id.split(" ").at(-1)));
  expect(nextInQueue(open, queue, "verify")?.order.id).toBe(next);
});

it("answers a key typed over 10,000 orders in time", async () => {
  const many = Array.from({ length: 10_000 }, (_, at) =>
    order({ id: `order${at}`, buyerPhone: `01712${at}`, itemTitle: `Kettle ${at}` }),
  );
  // This first search is not measured, so work done only once does not count against the limit.
  filterOrders(many, { q: "k" });
  // The 11 matches are Kettle 999 and Kettle 9990 to 9999.
  const cost = await costOf(() => expect(filterOrders(many, { q: "kettle 999" })).toHaveLength(11));
  expect(cost).toBeLessThan(50);
});

// The order was made an hour before `NOW`, at 05:00 UTC, and the table shows 11:00, six hours
// ahead.
it("writes a table of orders", () => {
  const [head, row] = ordersToCsv([order({ itemTitle: "=1+1", quantity: 2 })]).split("\n");
  expect(head?.split(",")).toHaveLength(22);
  // The apostrophe before `=1+1` makes a spreadsheet read the title as text and not as a formula.
  expect(row).toContain("AB12cd34ef,2026-06-15 11:00,shop,awaiting_bkash_confirmation,'=1+1,,2,");
});

// "Paid" would be wrong while money is still to come, so cash on delivery and 500 of 1,000 both
// read "Confirmed".
it.each<[string, object, string]>([
  ["a transfer has come", {}, "Paid"],
  ["the courier will collect the cash", { payChoice: "cod" }, "Confirmed"],
  ["half of it has come", { paidBdt: 500 }, "Confirmed"],
])("the printed page of an order says so when %s", (_when, fields, label) => {
  const steps = [{ previousStatus: "awaiting_bkash_confirmation", newStatus: "confirmed", at: 1 }];
  const confirmed = { status: "confirmed", totalBdt: 1_000, fulfillmentHistory: steps };
  const printed = order({ ...confirmed, ...fields });
  expect(orderStyle(printed).label).toBe(label);
  const titles = staffOrderTimeline(printed).map(({ title }) => title);
  // The timeline must use the same word as the label, or the printed page would contradict itself.
  expect(titles).toContain(`Payment pending → ${label}`);
});

it("has texts ready that fit the order", () => {
  const texts = (fields: object) => buyerMessageTemplates(order({ totalBdt: 4_500, ...fields }));
  // The wallet has covered 500 of 4,500, so the reminder asks for 4,000. The order has no buyer
  // name, so the Bengali word for "customer" is used.
  const [remind] = texts({ walletAppliedBdt: 500 });
  expect(remind?.text.bn).toContain("গ্রাহক, Zemora অর্ডার #AB12CD34");
  expect(remind?.text.bn).toContain("৳4,000");
  const keys = (fields: object) => texts(fields).map(({ key }) => key);
  expect(keys({})).toEqual(["remind"]);
  // With 2,500 of 4,500 paid, the buyer is thanked and also reminded of the rest.
  expect(keys({ status: "confirmed", paidBdt: 2_500 })).toEqual(["remind", "paid"]);
  expect(keys({ status: "shipped", payChoice: "cod" })).toEqual([]);
  const reported = { reportedTrxIds: ["8AAA111"], bkashTrxId: "8AAA111" };
  const [check, ...others] = texts(reported);
  expect(check).toMatchObject({ key: "check", text: { bn: expect.stringContaining("8AAA111") } });
  // An amount here could read as a request to pay a second time.
  expect(`${check?.text.en}${check?.text.bn}`).not.toContain("৳");
  expect(others).toEqual([]);
  // A delivered order gets no tracking message, even though its courier is known.
  expect(keys({ status: "delivered", tracking: { carrierName: "Pathao" } })).toEqual([]);
  const [shipped] = texts({ status: "shipped", tracking: { carrierName: "Pathao" } });
  expect(shipped?.text.bn).toContain("Pathao, ট্র্যাকিং নম্বর: —।");
});

describe("asking customers back", () => {
  // A completed order of 100 taka, made the given number of days ago; `more` can replace any of
  // it.
  const paid = (buyerId: string, daysAgo: number, more = {}) =>
    order({
      buyerId,
      status: "completed",
      totalBdt: 100,
      createdAt: NOW - daysAgo * DAY_MS,
      ...more,
    });
  // `marks` tells when each customer was last asked. Results are cut down to the key and whether
  // the customer is due.
  const find = (orders: Order[], marks: [string, number][] = []) =>
    findWinbackCustomers(orders, new Map(marks), NOW).map(({ key, due }) => [key, due]);

  // 45 days is the first day that counts. An open unpaid order means the customer has come back,
  // but a cancelled one does not. Someone without an account is known by phone number, and left
  // out without one. A deposit is no purchase.
  it("asks those who have bought and not come back", () => {
    const orders = [
      paid("early", 44.9),
      paid("right", 45),
      paid("unpaid", 90),
      order({ buyerId: "unpaid" }),
      order({ buyerId: "never", status: "cancelled", createdAt: 0 }),
      paid("tried", 50),
      order({ buyerId: "tried", status: "cancelled" }),
      paid("", 50),
      paid("", 50, { buyerPhone: "017-1" }),
      paid("bidder", 50, { kind: "deposit" }),
    ];
    expect(find(orders).map(([key]) => key)).toEqual(["right", "tried", "phone:0171"]);
  });

  // 60 days after the last message a customer is due again; 59 is too early. Those who are due
  // come first, then the higher spending counts: 300 before 100, with 900 last because that
  // customer is not due.
  it("asks nobody again within 60 days, and those who spend more first", () => {
    const orders = [
      paid("asked", 90, { totalBdt: 900 }),
      paid("again", 90),
      paid("new", 90, { totalBdt: 300 }),
    ];
    const marks: [string, number][] = [
      ["asked", NOW - 59 * DAY_MS],
      ["again", NOW - 60 * DAY_MS],
    ];
    expect(find(orders, marks)).toEqual([
      ["new", true],
      ["again", true],
      ["asked", false],
    ]);
  });

  // The title has 45 letters, and the message keeps 38 of them and an ellipsis.
  it("writes without a name, and shortens a long title", () => {
    const [customer] = findWinbackCustomers(
      [paid("a", 50, { itemTitle: "x".repeat(45) })],
      new Map(),
      NOW,
    );
    expect(customer && winbackMessage(customer)).toMatch(/^Assalamu alaikum, Zemora.*\(x{38}…\)/);
  });
});
