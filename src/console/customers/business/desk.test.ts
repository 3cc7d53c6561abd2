/*
 * Checks the desk's figures, alerts and ages, the worked example and the quote draft with small
 * records and a fixed time. The helpers build records through the same functions as the program,
 * so missing fields get their usual defaults, and then set the id or creation time that a test
 * relies on. The expected values are written out as numbers and texts, so a change in a rule or a
 * wording shows up here.
 */
import { expect, test } from "vitest";
import { DAY_MS, endOfDhakaDay, HOUR_MS } from "../../../lib/time";
import { B2B_ACCOUNT } from "../../../quotation/business/account";
import { toBusinessEnquiry } from "../../../quotation/business/enquiry";
import { B2B_ORDER } from "../../../quotation/business/order";
import { orderFieldsOf, quoteProblem, startDraft } from "../../../quotation/business/quote-draft";
import { workedExample } from "./account/worked-example";
import { deskAlerts } from "./desk-alerts";
import { accountFigures, deskFigures } from "./desk-figures";
import { deskTimeAgo } from "./desk-time-ago";

/**
 * Midnight UTC, which is 6:00 on 10 January in Dhaka. The rate dates in the alert test are chosen
 * around this day.
 */
const now = Date.UTC(2027, 0, 10);
const daysAgo = (days: number) => now - days * DAY_MS;

const TERMS = { yenRate: 0.85, handlingFeePct: 8, handlingFeeMinBdt: 500, deliveryPerKgBdt: 1_200 };

/**
 * The item has 90 letters, more than the 60 an alert line allows, so each enquiry also tests the
 * clipping.
 */
const enquiry = (status: string, createdAt: number) =>
  toBusinessEnquiry("e", { name: "Akash", item: "a".repeat(90), status, createdAt });
/**
 * The id equals the status, which lets a test point to an account by a readable name.
 */
const account = (status: string, terms: object = TERMS) => ({
  ...B2B_ACCOUNT({ company: "Akash Traders", status, terms }),
  id: status,
});
/**
 * The orders belong to the account "active" unless "more" says otherwise. Id and creation time
 * come after the spread, so they win over what the record builder set.
 */
const order = (status: string, days: number, more: object = {}) => ({
  ...B2B_ORDER({ ref: "B2B-7K2A", company: "Akash Traders", accountId: "active", status, ...more }),
  id: status,
  createdAtMs: daysAgo(days),
});
/**
 * A quote cut down to the two values that alerts and figures read.
 */
const costs = (totalBdt: number) => ({ quote: { totalBdt, meetsMin: false } });

const nothing = { enquiries: [], accounts: [], orders: [], now };

test("an age has no minutes", () => {
  // Hours are rounded before they are judged: 0.4 becomes 0 and reads "just now", and 23.4 becomes
  // 23. For 60 hours, 60 / 24 = 2.5 rounds up to 3 days. A time of 0 counts as no time.
  const ages = [0, now - 0.4 * HOUR_MS, now - 23.4 * HOUR_MS, now - 60 * HOUR_MS];
  expect(ages.map((then) => deskTimeAgo(then, now))).toEqual(["", "just now", "23h ago", "3d ago"]);
});

test("what can't wait is told with the reason, and leads to where it is worked on", () => {
  const ends = (day: string) => ({ ...TERMS, rateValidUntilMs: endOfDhakaDay(day) });
  // Five of these records must stay silent: the agreed enquiry, the paused account, the quote of
  // exactly three days, the confirmed order and the delivered one that is fully paid.
  const alerts = deskAlerts({
    ...nothing,
    enquiries: [enquiry("new", daysAgo(1)), enquiry("new", 0), enquiry("agreed", daysAgo(9))],
    accounts: [
      account("active", ends("2027-01-08")),
      account("negotiating", { ...ends("2027-01-14"), deliveryPerKgBdt: 0 }),
      account("paused", ends("2027-01-08")),
    ],
    orders: [
      order("quote", 3),
      order("quote", 4, costs(900)),
      order("confirmed", 9, costs(900)),
      order("shipped", 9, { ...costs(900), paidBdt: 200 }),
      order("delivered", 9, { ...costs(900), paidBdt: 900 }),
    ],
  });
  // The negotiating account gives two alerts, one for its rate and one for the delivery cost of 0.
  // The clipped item has 59 letters and the ellipsis, 60 characters together.
  expect(alerts.map(({ isUrgent, title, line }) => [isUrgent, title, line])).toEqual([
    [false, "Reply to Akash", `New enquiry · 1d ago · ${"a".repeat(59)}…`],
    [true, "Reply to Akash", `New enquiry · ${"a".repeat(59)}…`],
    [true, "Rate expired: Akash Traders", "Yen rate ৳0.85 valid until 8 Jan — agree a new rate"],
    [
      false,
      "Rate ends soon: Akash Traders",
      "Yen rate ৳0.85 valid until 14 Jan — agree a new rate",
    ],
    [false, "Finish the price sheet: Akash Traders", "Set the delivery cost per kg"],
    [false, "Follow up quote B2B-7K2A: Akash Traders", "৳900 · sent 4d ago, not confirmed"],
    [true, "Collect ৳700: Akash Traders", "B2B-7K2A is shipped but not fully paid"],
  ]);
  // Index 2 is the first account alert, after the two for enquiries.
  expect(alerts[2]?.opens).toEqual({ account: "active" });
});

test("an order counts by when it was made, once it is confirmed", () => {
  // The ages 29 and 31 lie on either side of the 30-day limit.
  const orders = [
    order("quote", 1, costs(100)),
    order("confirmed", 29, { ...costs(200), paidBdt: 50 }),
    order("delivered", 31, costs(400)),
    order("cancelled", 1, costs(800)),
  ];
  // Open are the quote and the confirmed order, 100 + 200 = 300. Only the confirmed one is a sale
  // within 30 days. Due is 200 - 50 = 150 plus 400 for the delivered order, 550 in all; the quote
  // and the cancelled order owe nothing. The two sales share one account, so "ordering" is 1.
  expect(deskFigures({ ...nothing, orders })).toMatchObject({
    openOrders: 2,
    openBdt: 300,
    sales: 1,
    salesBdt: 200,
    belowMinimum: 1,
    dueBdt: 550,
    ordering: 1,
  });
  // An account's sales have no time limit, so the delivered order counts too: 200 + 400 = 600. The
  // number of orders includes the quote and the cancelled one.
  expect(accountFigures("active", orders)).toEqual({
    orders: 4,
    lastAtMs: daysAgo(1),
    wonBdt: 600,
    dueBdt: 550,
  });
});

test("the example shows an order that reaches the minimum, and half of it", () => {
  const below = { belowMinHandlingFeePct: 12, belowMinDeliveryPerKgBdt: 1_500 };
  const { terms } = account("active", { ...TERMS, ...below, minOrderBdt: 50_000 });
  const { goodsJpy, weightKg, full, half } = workedExample(terms);
  // The goods are 50,000 / 0.85 = 58,824 yen after rounding. Handling is 8% of 50,000, and
  // delivery is 10 kg at 1,200.
  expect([goodsJpy, weightKg, full.totalBdt, full.handlingBdt, full.deliveryBdt]).toEqual([
    58_824, 10, 66_000, 4_000, 12_000,
  ]);
  // Half the order costs 25,000 + 12% handling of 3,000 + 5 kg at 1,500 = 35,500. At the normal
  // prices it would be 25,000 + 2,000 + 6,000 = 33,000, so being below the minimum costs 2,500.
  expect([half.totalBdt, half.belowMinCostBdt]).toEqual([35_500, 2_500]);
  // With a minimum by weight, the goods value falls back to 100,000 yen although minOrderBdt is
  // still set.
  const byWeight = workedExample({ ...terms, minBasis: "weight", minOrderKg: 5 });
  expect([byWeight.goodsJpy, byWeight.weightKg, byWeight.half.weightKg]).toEqual([100_000, 5, 2.5]);
});

test("a quote keeps whatever counts in its price, and begins with an account that orders", () => {
  const accounts = [account("negotiating"), account("active")];
  // The negotiating account is first in the list, yet the draft begins with the active one. An
  // account asked for by id is taken whatever its status.
  const draft = startDraft(null, accounts, "");
  expect([draft.accountId, startDraft(null, accounts, "negotiating").accountId]).toEqual([
    "active",
    "negotiating",
  ]);
  const { terms } = account("active");
  const line = { name: "", url: "", qty: 1, unitJpy: 0, weightKg: 0 };
  // One line with a price and weight, one with weight alone, and a blank one. The second is kept
  // because its weight counts in the delivery cost; only the blank one is dropped.
  const lines = [{ ...line, unitJpy: 2_000, weightKg: 0.3 }, { ...line, weightKg: 2 }, line];
  const extras = [
    { label: "Photos", bdt: 300 },
    { label: "Gift", bdt: 0 },
  ];
  const saved = orderFieldsOf({ ...draft, lines, extras }, "Akash Traders", terms);
  expect(saved.lines).toEqual(lines.slice(0, 2));
  expect(saved.extras).toEqual(extras.slice(0, 1));
  // Pricing the saved fields again must give the same quote, which shows that nothing dropped had
  // a part in the price.
  expect(orderFieldsOf({ ...draft, ...saved }, "", terms).quote).toEqual(saved.quote);

  // An empty text means that the quote has no problem.
  const problem = (changes: object, agreed = terms) =>
    quoteProblem({ ...draft, lines, ...changes }, agreed);
  expect(problem({})).toBe("");
  expect(problem({ accountId: "" })).toBe("Choose an account.");
  expect(problem({}, { ...terms, yenRate: 0 })).toBe(
    "Fix the account terms first: Set the yen-to-taka rate",
  );
  // Without the first line no item has a price left, and the 2 kg of the second are not enough for
  // a quote.
  expect(problem({ lines: lines.slice(1) })).toMatch(/^Add at least one item/);
});
