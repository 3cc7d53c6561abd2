/*
 * Drives the orders page through its buttons and compares the order in the test backend with what
 * staff see. Before each test an order for two pens is stored afresh, along with the pen itself
 * and the right to manage orders. The tests cover the usual course of an order, a payment reported
 * during a step, an item that differs from the site, and staff who may only look.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { newPicksOrder, toPicksLine } from "../../../older/picks/picks-order";
import { toDailyItem } from "../../../picks/daily-item";
import { OrdersAdmin } from "./OrdersAdmin";

await signInSadia();
afterEach(cleanup);

/**
 * Serves both as the item on the site and as the source of the order's line, so the two agree
 * until a test changes one of them.
 */
const PEN = { name: "Pen", totalBDT: 1_000, status: "available" };
const placed = newPicksOrder(
  {
    customer: {
      name: "Mina",
      mobile: "01711000077",
      email: "mina@example.com",
      address: "",
      city: "",
    },
    items: [toPicksLine(toDailyItem("pen", PEN), 2)],
    deliveryMethod: "hub_collect",
    advancePct: 50,
  },
  "ZR-ORD-20270101-1234",
  null,
);

const mayOrder = (level: string) =>
  backend.documents.setAll([
    ["adminUsers/sadia", { status: "active", permissions: { orders: level } }],
  ]);

// The tests change the order, the pen and the permissions, so these are put back before each one.
beforeEach(() => {
  mayOrder("manage");
  backend.documents.setAll([
    ["dailyItems/pen", PEN],
    ["orders/o1", { ...placed, createdAt: new Time(Date.now()) }],
  ]);
});

/**
 * The address opens the details of order o1; without it the buttons for its steps would not be on
 * the page.
 */
const open = () => openDesk("orders", <OrdersAdmin />, "/?order=o1");
const button = (name: string) => screen.findByRole("button", { name });
const press = async (name: string) => pressReady(await button(name));
const stored = () => backend.store.get("orders/o1");
/**
 * Writes past the page, as a customer or a colleague would do from elsewhere.
 */
const change = (fields: Plain) => backend.store.write((batch) => batch.update("orders/o1", fields));

test("an order is confirmed, its payment verified, and its item taken off the site", async () => {
  open();
  await press("Confirm Order");
  await screen.findByText(/confirmed — customer notified to pay\.$/);
  expect(stored()).toMatchObject({ orderStatus: "confirmed", paymentStatus: "payment_pending" });
  // Verifying needs the status "paid", and confirming has only led to "payment_pending".
  expect(await button("Verify Payment")).toHaveProperty("disabled", true);

  change({ paymentStatus: "paid", paymentMethod: "bkash", bkashTrxId: "9AF3XYZ123" });
  await press("Verify Payment");
  await screen.findByText("Payment verified for ZR-ORD-20270101-1234.");
  await press("Mark Item(s) as Sold");
  await screen.findByText("Marked 1 item(s) as sold.");
  expect(backend.store.get("dailyItems/pen")).toMatchObject({ status: "sold" });
});

test("nobody asks for money again that was reported while a price was looked at", async () => {
  // The order has the pen at 1,000 and the site now at 1,200, so confirming first asks a question.
  // The payment is reported while that question is open.
  backend.documents.setAll([["dailyItems/pen", { ...PEN, totalBDT: 1_200 }]]);
  const ask = vi.spyOn(window, "confirm").mockImplementation(() => {
    change({ orderStatus: "confirmed", paymentStatus: "paid" });
    return true;
  });
  open();
  await press("Confirm Order");
  await screen.findByText(/has changed meanwhile: Confirmed, Paid/);
  expect(ask.mock.calls[0]?.[0]).toContain("Pen");
  // Had the step gone through, the payment status would be "payment_pending" again.
  expect(stored()).toMatchObject({ orderStatus: "confirmed", paymentStatus: "paid" });
});

test("nobody gets something else for the price of a pen", async () => {
  // The price stays the same and only the link differs, which must be enough to raise the
  // question. Declining it leaves the order placed.
  const items = placed.items.map((item) => ({ ...item, link: "https://example.jp/camera" }));
  change({ items });
  const ask = vi.spyOn(window, "confirm").mockReturnValue(false);
  open();
  await press("Confirm Order");
  await waitFor(() => expect(ask).toHaveBeenCalledWith(expect.stringContaining("Pen")));
  expect(stored()).toMatchObject({ orderStatus: "placed" });
});

test("whoever may only look changes nothing", async () => {
  mayOrder("view");
  open();
  await waitFor(async () => {
    // These buttons come from both the order's details and the settings card, so the test covers
    // both places that check the right.
    const steps = ["Confirm Order", "Mark Item(s) as Sold", "Save Settings"].map(button);
    for (const step of await Promise.all(steps)) expect(step).toHaveProperty("disabled", true);
  });
});
