/*
 * Checks the dashboard's calculations without rendering anything: urgent tasks, key numbers,
 * queues, the quotation funnel and short texts. Small factories build valid records through the
 * real parsers, and a test overrides just the fields that it is about. Ages are counted back from
 * one fixed now, so the limits can be tested to the millisecond. Expected values are mostly
 * finished texts, which means that a change of wording also fails here.
 */
import { expect, test } from "vitest";
import { parseBidRequest } from "../../../japan-bids/bid-request";
import { DAY_MS, HOUR_MS, MINUTE_MS, startOfDay } from "../../../lib/time";
import { toOrder } from "../../../order/order";
import { toQuoteLead } from "../../../quotation/quote-lead";
import { dailySales } from "../../../staff/orders/daily-sales";
import { countWaiting, NO_WORK } from "../../counts";
import { deskByKey } from "../../desks";
import { actNowItems } from "./act-now";
import { dailyTrend, shownServices } from "./daily-trend";
import { agoText, greetingForTokyoHour, timeLeftText } from "./dashboard-time";
import { quotationFunnel } from "./funnel";
import { keyNumbers } from "./key-numbers";
import { activeQueues, queueTiles } from "./queue-tiles";
import { moneyFormatFor } from "./view-choices";

/**
 * A fixed afternoon, far enough from midnight that an order made "now" and one made an hour ago
 * fall on the same day.
 */
const now = new Date(2027, 0, 20, 15, 0).getTime();
const money = moneyFormatFor("BDT", 0.8);
const all = deskByKey("all");

/**
 * By default an unpaid shop order of 1,000 taka made just now, which is too new to be chased.
 * Tests make it late by moving createdAt back.
 */
const order = (fields: Record<string, unknown>, id = "a1b2c3d4e5") =>
  toOrder(id, {
    kind: "shop",
    status: "awaiting_bkash_confirmation",
    totalBdt: 1000,
    buyerName: "Mina",
    buyerPhone: "01711000000",
    createdAt: now,
    ...fields,
  });

/**
 * The creation time is given in seconds, the form that the parser receives here, so ages should be
 * whole seconds.
 */
const lead = (age: number, fields: Record<string, unknown> = {}) => {
  const found = toQuoteLead("q1", {
    quoteId: "q1",
    quoteNumber: "ZQ-1",
    name: "Mina",
    phone: "01711000000",
    totalBdt: 500,
    status: "new",
    createdAt: { seconds: (now - age) / 1000 },
    ...fields,
  });
  // Fails at once if the parser rejects the record, and lets the return type exclude null.
  if (!found) throw new Error("no lead");
  return found;
};

/**
 * Ends in one hour unless overridden, which puts it in tier 0 with the red tone.
 */
const bid = (fields: Record<string, unknown>) =>
  parseBidRequest("b1", { status: "active", title: "Camera", endsAtMs: now + HOUR_MS, ...fields });

/**
 * The source is spread last, so a test names only the lists it needs and the others stay empty.
 */
const act = (source: object, desk = all) =>
  actNowItems({
    bids: [],
    orders: [],
    leads: [],
    toRefund: [],
    unpayable: [],
    broken: [],
    desk,
    now,
    ...source,
  });

// The middle row sits exactly on the 24 hour limit. The last is short of 48 hours but rounds up to
// them, which moves it to tier 1 and changes the text from hours to days.
test.each([
  [23 * HOUR_MS, undefined, undefined],
  [24 * HOUR_MS, 2, "24h unpaid"],
  [47 * HOUR_MS + 40 * MINUTE_MS, 1, "2 days unpaid"],
])("an order unpaid for %d ms", (age, tier, when) => {
  // If nothing is due there is no item, and both values read undefined as in the first row.
  const [item] = act({ orders: [order({ createdAt: now - age })] });
  expect([item?.tier, item?.when]).toEqual([tier, when]);
});

test("an unpaid order is chased by WhatsApp until a payment is reported; cash on delivery never", () => {
  const createdAt = now - 2 * DAY_MS;
  const [open] = act({ orders: [order({ createdAt })] });
  // The message is encoded in the link, so it is decoded before comparing. The local number must
  // have gained its country code.
  expect(decodeURIComponent(open?.wa ?? "")).toContain(
    "8801711000000?text=Zemora: আপনার অর্ডার #A1B2C3D4 (৳1,000)",
  );
  // Once a transaction id is known the task stays for staff, but without a link to remind the
  // customer.
  const [reported] = act({ orders: [order({ createdAt, bkashTrxId: "9AF3" })] });
  expect(reported).toMatchObject({ wa: null, sub: "Mina · ৳1,000 · #A1B2C3D4 · TrxID 9AF3" });
  expect(act({ orders: [order({ createdAt, paymentMethod: "cod" })] })).toEqual([]);
});

// The rows walk along the limits. Exactly one day left is already tier 2, and an auction that ends
// right now asks for a result if a bid was placed and for nothing otherwise. The last row shows
// one request giving two tasks.
test.each([
  [{ endsAtMs: now + 2 * HOUR_MS }, ["0 Place bid: Camera 2h 0m left #F87171"]],
  [{ endsAtMs: now + DAY_MS }, ["2 Place bid: Camera 24h 0m left #FBBF24"]],
  [{ status: "bid_placed", endsAtMs: now }, ["1 Mark result: Camera ended #60A5FA"]],
  [{ status: "bid_placed", endsAtMs: 0 }, []],
  [{ endsAtMs: now }, []],
  // Customers are still bidding against each other.
  [{ liveLotKey: "lot", liveLeading: true }, []],
  [{ liveLotKey: "lot", liveWinner: true }, ["0 Place bid: Camera 1h 0m left #F87171"]],
  [
    { status: "outbid", refundDue: true },
    ["0 Outbid: Camera 1h 0m left #F87171", "2 Send deposit back: Camera refund due #F5A623"],
  ],
])("a bid request: %#", (fields, rows) => {
  const found = act({ bids: [bid(fields)] });
  expect(found.map(({ tier, title, when, tone }) => `${tier} ${title} ${when} ${tone}`)).toEqual(
    rows,
  );
});

// Covers both ends of the follow-up period, each just inside and just outside. The last two rows
// have a suitable age but are archived or already ordered.
test.each([
  [11 * HOUR_MS, {}, 0],
  [12 * HOUR_MS, {}, 1],
  [7 * DAY_MS, {}, 1],
  [7 * DAY_MS + 1000, {}, 0],
  [DAY_MS, { status: "archived" }, 0],
  [DAY_MS, { orderLink: {} }, 0],
])("a quotation made %d ms ago, %j", (age, fields, rows) => {
  expect(act({ leads: [lead(age, fields)] })).toHaveLength(rows);
});

// The same three records are shown to five desks. For "all" they also prove the order: the bid is
// tier 0, the day-old payment tier 2 and the quotation tier 3.
test("each desk has its own things to do", () => {
  const source = {
    bids: [bid({})],
    orders: [order({ createdAt: now - DAY_MS })],
    leads: [lead(DAY_MS)],
  };
  // Keeps the part of the key before the hyphen, which names the kind of task.
  const keys = (desk: string) => act(source, deskByKey(desk)).map(({ key }) => key.split("-")[0]);
  expect(["all", "japan", "orders", "customers", "money"].map(keys)).toEqual([
    ["bid", "pay", "lead"],
    ["bid"],
    ["pay"],
    ["lead"],
    [],
  ]);
});

/**
 * Sales span 60 days although the figures show 14, because they are also compared with the 14 days
 * before.
 */
const figures = (orders: ReturnType<typeof order>[], service: "all" | "deposit" = "all") =>
  keyNumbers({
    orders,
    sales: dailySales(orders, now, 60),
    service,
    days: 14,
    money,
    waiting: { queues: 0, items: 0, isCounting: false },
  }).map(({ value, note }) => `${value} | ${note}`);

test("a checkout is chased once, for all that one transfer pays", () => {
  const unpaid = { checkoutGroupId: "g", buyerId: "mina", createdAt: now - 2 * DAY_MS };
  // Both parcels are equally late, but "a" has the lower id and is listed for the two together: 2
  // * 1,000 taka.
  const items = act({ orders: [order({ ...unpaid, itemTitle: "Pen" }, "a"), order(unpaid, "b")] });
  expect(items).toMatchObject([
    { title: "Chase payment: Pen and 1 more item", sub: "Mina · ৳2,000 · #A" },
  ]);
});

test("nobody is asked to pay for what waits for its customs; staff are asked to confirm them", () => {
  const unpaid = { checkoutGroupId: "g", buyerId: "mina", createdAt: now - 2 * DAY_MS };
  // The held parcel has the lower id on purpose. If it counted as part of the transfer, the other
  // one would be skipped and nobody would be asked to pay for it.
  const held = order({ ...unpaid, customsCheck: "pending", itemTitle: "Camera" }, "a");
  expect(act({ orders: [held, order({ ...unpaid, itemTitle: "Pen" }, "b")] })).toMatchObject([
    { title: "Confirm customs: Camera", when: "2 days waiting", sub: "Mina · #A" },
    { title: "Chase payment: Pen", sub: "Mina · ৳1,000 · #B" },
  ]);
  // A customs task has no such property at all, not even null.
  expect(act({ orders: [held] })[0]).not.toHaveProperty("wa");
});

test("money that has to go back is pressing for the owners", () => {
  const toRefund = [order({ status: "cancelled", paidBdt: 900, itemTitle: "Pen" })];
  expect(act({ toRefund })).toMatchObject([{ title: "Send money back: Pen", cta: "Refund" }]);
});

test("without orders the figures read nothing", () => {
  // The third figure is a dash, because there is no average of zero paid orders.
  expect(figures([])).toEqual([
    "0 | 0 in 14 days",
    "৳0 | Paid orders",
    "— | 0 paid orders",
    "৳0 | 0 orders · not COD",
    "0 | All clear",
  ]);
});

test("sales are compared with the days before; deposits are no orders but money", () => {
  const paid = (totalBdt: number, age: number, kind = "shop") =>
    order({ status: "confirmed", totalBdt, kind, createdAt: now - age });
  // The 300 and the unpaid order make 2 orders today, while the deposit adds only to the money:
  // 300 + 600 = 900. The order from 20 days ago falls in the earlier period, so 900 against 1,200
  // is 25% less. The average is 900 / 2 = 450.
  const orders = [paid(300, 0), paid(600, 0, "deposit"), paid(1200, 20 * DAY_MS), order({})];
  expect(figures(orders).slice(0, 4)).toEqual([
    "2 | ৳900 paid today",
    "৳900 | ▼ 25% vs the 14 days before",
    "৳450 | 2 paid orders",
    "৳1,000 | 1 order · not COD",
  ]);
  expect(figures(orders, "deposit")[0]).toBe("1 | ৳600 paid today");
});

test("every day has its orders and what was paid", () => {
  const today = startOfDay(now);
  // One millisecond before today belongs to yesterday, and exactly seven days back lies just
  // outside a window of seven days that includes today. The cancelled order leaves no trace.
  const orders = [
    order({ createdAt: today }),
    order({ createdAt: today - 1, status: "confirmed", kind: "proxy" }),
    order({ createdAt: today - 1, status: "cancelled" }),
    order({ createdAt: today - 7 * DAY_MS }),
  ];
  const sales = dailySales(orders, now, 7);
  expect(dailyTrend(sales, shownServices("all"), "orders")).toEqual([0, 0, 0, 0, 0, 1, 1]);
  expect(dailyTrend(sales, shownServices("proxy"), "paidBdt")).toEqual([0, 0, 0, 0, 0, 1000, 0]);
});

test("urgent queues come first, and only those that the viewer may open", () => {
  // Proxy has the most items waiting but is expected third, so the number of items alone doesn't
  // set the order.
  const counts = { ...countWaiting(NO_WORK), proxy: 9, payments: 1, cod: 2 };
  const payouts = { sellers: 1, owedBdt: 700 };
  const desk = deskByKey("all");
  const source = { counts, isCounting: false, toCheckBdt: 0, payouts, money, desk };
  const tiles = queueTiles({ ...source, mayOpen: () => true });
  expect(tiles).toHaveLength(22);
  expect(tiles.slice(0, 4).map(({ key }) => key)).toEqual(["cod", "payments", "proxy", "payouts"]);
  expect(tiles[3]).toMatchObject({ body: "1 seller owed", money: "৳700" });
  // Two queues of this desk have work: 2 cash on delivery orders and 1 payment make 3 items.
  expect(activeQueues(tiles, deskByKey("orders"))).toMatchObject({ queues: 2, items: 3 });
  const own = queueTiles({ ...source, desk: deskByKey("customers"), mayOpen: () => true });
  // A desk's own queue leads even when it is empty.
  expect(own[0]).toMatchObject({ key: "inbox", count: 0 });
  const allowed = queueTiles({ ...source, mayOpen: (path) => path === "/admin/chats" });
  expect(allowed.map(({ key }) => key)).toEqual(["chats"]);
});

test("nothing is called clear before it has been counted", () => {
  const desk = deskByKey("all");
  const source = { counts: countWaiting(NO_WORK), isCounting: false, toCheckBdt: 0, money, desk };
  // Null payouts stand for figures that haven't arrived yet. The money desk must then still count
  // as counting, while the orders desk, which doesn't need them, is finished.
  const tiles = queueTiles({ ...source, payouts: null, mayOpen: () => true });
  const isCounting = (desk: string) => activeQueues(tiles, deskByKey(desk)).isCounting;
  expect([isCounting("money"), isCounting("orders")]).toEqual([true, false]);
});

test("the funnel follows the week's quotations", () => {
  // The quotation from eight days ago is outside the week, which leaves three. One is marked as
  // made by staff; the two without a source count as website. The shares are 2 / 3 and 1 / 3,
  // rounded to 67 and 33.
  const leads = [
    lead(DAY_MS, { source: "staff" }),
    lead(DAY_MS, { status: "archived" }),
    lead(DAY_MS, { orderLink: {} }),
    lead(8 * DAY_MS),
  ];
  expect(quotationFunnel(leads, now)).toMatchObject([
    { n: 3, note: "1 by Zemora · 2 on website" },
    { n: 2, share: 67 },
    { n: 1, share: 33, note: "৳500 quoted value" },
  ]);
});

test("times and money are said shortly", () => {
  // 90 minutes and 36 hours are both one and a half units, and both round up to 2.
  expect([0, now, now - 90 * MINUTE_MS, now - 36 * HOUR_MS].map((at) => agoText(at, now))).toEqual([
    "",
    "just now",
    "2h ago",
    "2d ago",
  ]);
  expect(timeLeftText(now + 50 * HOUR_MS, now)).toBe("2 days left");
  // 02:59 UTC is 11:59 in Tokyo, the last minute of the morning; 09:00 UTC is 18:00 there, where
  // evening begins.
  expect(greetingForTokyoHour(Date.UTC(2027, 0, 1, 2, 59))).toBe("Good morning");
  expect(greetingForTokyoHour(Date.UTC(2027, 0, 1, 9))).toBe("Good evening");
  // At 0.8 taka per yen, 1,000 taka are 1,250 yen. A rate of 0 can't be divided by, so the amount
  // stays in taka.
  expect([moneyFormatFor("JPY", 0.8)(1000), moneyFormatFor("JPY", 0)(1000)]).toEqual([
    "¥1,250",
    "৳1,000",
  ]);
});
