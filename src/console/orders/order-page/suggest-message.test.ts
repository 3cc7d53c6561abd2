/*
 * Checks which message suits an order in a given state, and what the finished text says about
 * payment, origin and reviews. Each order is built by toOrder from a few fields, so a row names
 * just what matters to its case. The first table stops at suggestMessage. The later ones go
 * through updateFactsOf, and two of them on to buildCustomerUpdateMessage, because their rule is
 * about wording.
 */
import { expect, test } from "vitest";
import { buildCustomerUpdateMessage } from "../../../order/customer-updates";
import { toOrder } from "../../../order/order";
import { updateFactsOf } from "../../../order/update-facts";
import { MAIN_SITE_ORIGIN } from "../../../platform/settings";
import { suggestMessage } from "./suggest-message";

/**
 * The same status leads to a first message, a reminder or none, depending on kind and payChoice.
 */
const unpaid = "awaiting_bkash_confirmation";

// Rows that share a status pin the order of the checks: an unpaid cash order gets null, yet a cash
// order in processing falls through to the general template.
test.each([
  [{ kind: "proxy", status: unpaid }, "order_created"],
  [{ kind: "proxy", status: "confirmed", paidBdt: 500 }, "advance_received"],
  [{ kind: "proxy", status: "processing", japanArrivedAt: 5 }, "arrived_japan"],
  [{ kind: "shop", status: "completed" }, "thank_you"],
  [{ kind: "shop", status: "refunded" }, null],
  [{ kind: "shop", status: unpaid, payChoice: "cod" }, null],
  [{ kind: "shop", status: "processing", payChoice: "cod" }, "processing"],
  [{ kind: "deposit", status: unpaid }, "payment_reminder"],
  [{ kind: "deposit", status: "confirmed" }, null],
  [{ kind: "deposit", status: "cancelled" }, "cancelled"],
])("for %j, %s fits", (fields, message) => {
  expect(suggestMessage(toOrder("o1", { totalBdt: 1_000, ...fields }))).toBe(message);
});

test.each([
  [{ status: unpaid }, "order_created"],
  [{ status: unpaid }, "payment_reminder"],
  [{ status: "in_transit", paidBdt: 500, paymentCheck: { trxId: "8AAA111" } }, "in_transit"],
  [
    {
      status: "processing",
      weighIn: {
        outcome: "extra",
        amountBdt: 700,
        extraStatus: "reported",
        extraReport: { method: "bkash", trxId: "8AAA111" },
      },
    },
    "weigh_extra",
  ],
] as const)("asks nobody again for money that was reported: %j", (fields, message) => {
  // The fields come last, so a row adds its own traces of the report to the listed transaction ID.
  const reported = { kind: "proxy", totalBdt: 1_000, reportedTrxIds: ["8AAA111"], ...fields };
  const text = buildCustomerUpdateMessage(message, updateFactsOf(toOrder("o1", reported)));
  expect(text).toContain("We are checking your payment 8AAA111, so please don’t pay again.");
  expect(text).not.toMatch(/please pay|still due|Pay by|Reply here/i);
});

test.each([
  ["a seller in Bangladesh", { kind: "shop" }, true],
  ["a seller in Japan", { kind: "shop", japanSale: { payout: "" } }, false],
  ["a shop in Japan", { kind: "proxy" }, false],
])("what %s has is told as it is", (_who, fields, isLocal) => {
  expect(updateFactsOf(toOrder("o1", fields))).toMatchObject({ isLocal });
});

test.each([
  ["shop", "/account/orders"],
  ["proxy", "/account/quotes/o1"],
  ["auction", "/account/bids/o1"],
])("whoever is asked for a review of a %s order finds it at %s", (kind, page) => {
  // A shop order is found in a list, so its path has no order id; the other two end in "o1". The
  // line break in the expected text fails a longer path.
  const facts = updateFactsOf(toOrder("o1", { kind }));
  expect(buildCustomerUpdateMessage("thank_you", facts)).toContain(
    `helps other buyers: ${MAIN_SITE_ORIGIN}${page}\n`,
  );
});
