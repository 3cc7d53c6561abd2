/*
 * Checks the dashboard's figures and the grouping of earnings with small hand-made records. The
 * time used for days and months is 20:00 UTC on 31 October, which is already 02:00 on 1 November
 * in Bangladesh, so a calculation by UTC dates would fail.
 */
import { expect, test } from "vitest";
import { DAY_MS } from "../../lib/time";
import { type AffiliateEarning, earningsByCategory, sumEarningsBy } from "../earnings";
import { conversionText, earningsByMonth, last30Days, monthName, sumDayStats } from "./figures";

/**
 * A valid open commission of 100 without link or tag; each test overrides just the fields it is
 * about.
 */
const earning = (changes: Partial<AffiliateEarning>): AffiliateEarning => ({
  id: "o1",
  orderRef: "O1",
  productKey: "",
  title: "",
  status: "open",
  baseBdt: 0,
  ratePct: 5,
  amountBdt: 100,
  bonusBdt: 0,
  capped: false,
  payableAtMs: 0,
  createdAtMs: 0,
  categoryKey: "bid",
  categoryLabel: "Zem Bid",
  linkId: "",
  tag: "",
  ...changes,
});

test("a day without a record is a day on which nothing happened", () => {
  const now = Date.parse("2026-10-31T20:00:00Z");
  const days = last30Days(
    [
      { day: "2026-11-01", clicks: 3, orders: 1, earnedBdt: 50 },
      { day: "2026-09-20", clicks: 90, orders: 0, earnedBdt: 0 },
    ],
    now,
  );
  // Today is 1 November in Dhaka, so 29 days earlier is 3 October. The record of 20 September lies
  // outside, and its 90 clicks must not reach the total.
  expect(days).toHaveLength(30);
  expect([days[0]?.day, days[29]?.clicks]).toEqual(["2026-10-03", 3]);
  expect(sumDayStats(days)).toEqual({ clicks: 3, orders: 1, earnedBdt: 50 });
});

test("tells how many clicks have led to an order", () => {
  expect(conversionText({ clicks: 120, orders: 3 })).toBe("2.5%");
  expect(conversionText({ clicks: 0, orders: 0 })).toBe("—");
});

test("counts by the months of Bangladesh, the newest twelve", () => {
  // The 13 extra earnings, 31 days apart, fall in 13 different months before November. With
  // November that makes 14, of which the oldest two are cut.
  const lastOfOctober = Date.parse("2026-10-31T20:00:00Z");
  const rows = earningsByMonth([
    earning({ createdAtMs: lastOfOctober }),
    earning({ createdAtMs: lastOfOctober, status: "cancelled" }),
    ...Array.from({ length: 13 }, (_, at) =>
      earning({ createdAtMs: lastOfOctober - (at + 1) * 31 * DAY_MS }),
    ),
  ]);
  expect(rows).toHaveLength(12);
  expect(rows[0]).toEqual({ month: "2026-11", orders: 1, cancelled: 1, earnedBdt: 100 });
  expect(monthName("2026-11")).toBe("November 2026");
});

test("leaves out what was cancelled, and what has no link", () => {
  const earnings = [
    earning({ linkId: "K7Q2MX", tag: "facebook" }),
    earning({ linkId: "K7Q2MX", amountBdt: 50, categoryKey: "", categoryLabel: "" }),
    earning({ linkId: "K7Q2MX", status: "cancelled" }),
    earning({ amountBdt: 30 }),
  ];
  // 100 + 50 = 150 for the link. The earning of 30 has no link and is skipped here, yet it counts
  // below, where "bid" gets 100 + 30 = 130.
  expect([...sumEarningsBy(earnings, "linkId")]).toEqual([
    ["K7Q2MX", { orders: 2, earnedBdt: 150 }],
  ]);
  expect(earningsByCategory(earnings)).toEqual([
    { key: "bid", label: "Zem Bid", orders: 2, earnedBdt: 130 },
    { key: "other", label: "Other", orders: 1, earnedBdt: 50 },
  ]);
});
