/*
 * Checks the English texts for combinations of state, stage and kind. Each row changes a few
 * fields of one base order and names the headline expected for the result.
 */
import { expect, test } from "vitest";
import type { TrackedOrder } from "../operations";
import { trackHeadline, trackStageLabel } from "./texts";

/**
 * Unchanged, this is a shop order at stage 2, which reads "Packing your order". Changing a field
 * here affects each row that doesn't set it.
 */
const order: TrackedOrder = {
  ref: "AB12CD34",
  kind: "shop",
  channel: "website",
  state: "moving",
  stage: 2,
  paymentReported: false,
  cod: false,
  customsPending: false,
  placedAt: 1,
};

test.each<[Partial<TrackedOrder>, string]>([
  [{}, "Packing your order"],
  [{ kind: "auction" }, "Buying in Japan"],
  [{ kind: "auction", isLocal: true }, "Packing your order"],
  [{ kind: "proxy", stage: 3 }, "Shipped from Japan"],
  [{ kind: "proxy", stage: 4 }, "On the way to you"],
  [{ stage: 1 }, "Payment received"],
  [{ stage: 1, cod: true }, "Order confirmed"],
  [{ stage: -1 }, "Order placed"],
  [{ state: "payment_due", stage: 0 }, "Waiting for payment"],
  [{ state: "payment_due", paymentReported: true }, "Checking your payment"],
  [{ state: "quote", kind: "request", stage: -1 }, "Zemora is checking the price"],
  [{ state: "delivered", stage: 5 }, "Delivered"],
])("an order with %o reads %s", (changes, headline) => {
  expect(trackHeadline({ ...order, ...changes }).en).toBe(headline);
});

test("a stage that this page doesn't know is the last one", () => {
  // The cast lets a stage outside the type through, to reach the fallback for a missing label.
  expect(trackStageLabel("landed" as never, order).en).toBe("Delivered");
});
