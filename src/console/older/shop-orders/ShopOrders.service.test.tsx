/*
 * Runs the shop order page against a test backend, from quote to shipping, and checks both what
 * staff read on screen and what is stored. Each test starts from one request in payment_pending,
 * which some replace with their own version before opening the page. Presses and typing wait for
 * their control to appear, because the live query and each saved step change the drawer only
 * later. For the same reason the tests wait for the result message before they look into the store
 * or the outbox.
 */
import { act, cleanup, fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { doc, getDoc } from "firebase/firestore";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInOwner } from "../../../../backend/testing/staff";
import { updateShopRequest } from "../../../older/change-shop-request";
import { shopRequests, toShopRequest } from "../../../older/shop-request";
import { ShopOrders } from "./ShopOrders";

// Signs in once for the whole file, before any test is registered; the tests share this session.
await signInOwner();
// Unmounts the page after each test, so that lookups by label or button name can't match a drawer
// left from the one before.
afterEach(cleanup);

/**
 * The id in this path must match the one in the address that open() uses and in the direct read
 * further down.
 */
const PEN = "shopOrders/pen00000";
/**
 * Holds no payment, traveler or courier fields, so the forms have to start from their defaults.
 */
const request = {
  customerName: "Mina",
  customerPhone: "01711000001",
  customerEmail: "mina@example.com",
  productName: "Pen",
  createdAt: new Time(Date.now()),
  totalAmountBdt: 8_000,
};

beforeEach(() => {
  backend.documents.setAll([
    ["settings/platformConfig", { zemoraWhatsapp: "01811555010" }],
    [PEN, { ...request, status: "payment_pending", adminNotes: "Rings at noon" }],
  ]);
});

/**
 * The request parameter opens the drawer straight away, without a click on a table row.
 */
const open = () => openDesk("dashboard", <ShopOrders />, "/?request=pen00000");
const press = async (name: string) => pressReady(await screen.findByRole("button", { name }));
/**
 * Sets the value in one change event, which replaces what the field was prefilled with; typing key
 * by key would add to it.
 */
const type = async (label: string, value: string) =>
  fireEvent.change(await screen.findByLabelText(label), { target: { value } });
/**
 * Reads the store anew at each call, so it has to be called after the step in question.
 */
const stored = () => backend.store.get(PEN);

// No payment is recorded yet, so the amount starts at the quoted 8,000. Clearing it makes the form
// hold 0, which is stored as null, like the sender number left blank. The method was never touched
// and is saved as the preselected bkash.
test("takes a request from its payment to the customer's door", async () => {
  open();
  expect(await screen.findByLabelText("Amount Received (৳)")).toHaveProperty("value", "8000");
  await type("Amount Received (৳)", "");
  await type("Transaction ID", "8KQ2");
  await press("Confirm Payment Received ✅");
  await screen.findByText("✅ Payment confirmed — customer & admin emailed");
  expect(stored()).toMatchObject({
    status: "payment_confirmed",
    paymentMethod: "bkash",
    paymentTransactionId: "8KQ2",
    paymentAmount: null,
    paymentNumber: null,
  });

  // The traveler form has replaced the payment form, since the status is now payment_confirmed.
  // The link turns 090-1234-5678 into 819012345678: the leading 0 gives way to Japan's 81.
  await type("Traveler Name", "Kamrul");
  await type("Traveler Phone", "090-1234-5678");
  await press("✈️ Assign Traveler");
  await screen.findByText("✅ Traveler assigned");
  const toTraveler = await screen.findByRole("link", { name: /Order Details to Traveler/ });
  expect(toTraveler.getAttribute("href")).toMatch(/^https:\/\/wa\.me\/819012345678\?text=/);

  // The price is left at 0, which doesn't hold up the step. No form belongs to the statuses
  // between purchase and hub, so the next press is a plain status button.
  await press("Mark Item as Purchased ✅");
  await screen.findByText("✅ Marked as purchased — customer emailed");
  await press("📦 Arrived at Hub");
  await screen.findByText("✅ Status: At Dhaka Hub 📦");
  await userEvent.selectOptions(await screen.findByLabelText("Courier"), "redx");
  await press("Mark as Shipped 🚚");
  await screen.findByText("✅ Marked as shipped");
  expect(stored()).toMatchObject({ status: "out_for_delivery", courierName: "redx" });
});

// 8,000 was asked and 4,000 came. The first taka sum in both letters, to the customer and to the
// team, must be the 4,000.
test("the letters of a payment name what has come, not what was asked", async () => {
  open();
  await type("Amount Received (৳)", "4000");
  await press("Confirm Payment Received ✅");
  await screen.findByText("✅ Payment confirmed — customer & admin emailed");
  const letters = backend.outbox.list().slice(0, 2);
  expect(letters.map(({ html }) => /৳[\d,]+/.exec(html ?? "")?.[0])).toEqual(["৳4,000", "৳4,000"]);
});

// The prompt answers null first, as when it is dismissed, and the order stays in transit. The
// second answer is an empty text, which counts as consent without a reason.
test("cancels only once the question is answered, and says when nobody could be told", async () => {
  backend.documents.setAll([[PEN, { ...request, status: "in_transit", customerEmail: "" }]]);
  const ask = vi.spyOn(window, "prompt").mockReturnValueOnce(null).mockReturnValueOnce("");
  open();
  await press("❌ Cancel Order");
  expect(ask).toHaveBeenCalledOnce();
  expect(stored()).toMatchObject({ status: "in_transit" });
  await press("❌ Cancel Order");
  await screen.findByText("✅ Status: Cancelled ❌ — no customer email on file");
  expect(stored()).toMatchObject({ status: "cancelled" });
});

// The cancellation and the click share one act, so the button still belongs to the form that saw
// payment_pending. The step must be refused, and the unchanged outbox shows that letters depend on
// a successful save.
test("whoever comes second takes no step, and writes no letter", async () => {
  open();
  const confirm = await screen.findByRole("button", { name: "Confirm Payment Received ✅" });
  const letters = backend.outbox.list().length;
  await act(async () => {
    backend.documents.setAll([[PEN, { ...request, status: "cancelled" }]]);
    confirm.click();
  });
  await screen.findByText("✗ Somebody was first: Cancelled ❌. Look at it again.");
  expect(stored()).toMatchObject({ status: "cancelled" });
  expect(backend.outbox.list()).toHaveLength(letters);
});

// Both updates start from the same snapshot. Sorting makes the check independent of who wins, and
// the stored total must be the winner's: 9,000 if the first answer is ok, otherwise 10,000.
test("of two who take the same step at once, one takes it", async () => {
  const seen = toShopRequest(await getDoc(doc(shopRequests, "pen00000")));
  const quote = (totalAmountBdt: number) =>
    updateShopRequest(seen, { status: "quote_sent", totalAmountBdt });
  const answers = await Promise.all([quote(9_000), quote(10_000)]);
  expect(answers.map(({ ok }) => ok).sort()).toEqual([false, true]);
  expect(stored()).toMatchObject({ totalAmountBdt: answers[0].ok ? 9_000 : 10_000 });
});

// The old note is read from the request itself. Saving moves it to a document below the request,
// and waitFor allows for the field vanishing from the request after the message has appeared.
test("keeps notes where the customer, who may read the request, can't", async () => {
  open();
  expect(await screen.findByLabelText("Admin Notes")).toHaveProperty("value", "Rings at noon");
  await type("Admin Notes", "Rings at one");
  await press("Save Notes");
  await screen.findByText("✅ Notes saved");
  await waitFor(() => expect(stored()).not.toHaveProperty("adminNotes"));
  expect(backend.store.get(`${PEN}/staffNotes/notes`)).toMatchObject({
    adminNotes: "Rings at one",
  });
});

// At 0.81 the item costs 10,000 × 0.81 = 8,100 and the Japanese shipping 500 × 0.81 = 405. With
// 2,500 for the carrier, a fee of 810 (10% of the item alone) and 120 for delivery, the total is
// 11,935. The preview, the WhatsApp text and the stored quote must all agree on it.
test("quotes a request at the day's rate, and tells its customer", async () => {
  const openWindow = vi.spyOn(window, "open").mockReturnValue(null);
  backend.documents.setAll([
    ["config/fxRate", { liveRate: 0.8, effectiveRate: 0.8 }],
    [
      PEN,
      {
        ...request,
        status: "pending_quote",
        totalAmountBdt: null,
        customerId: "mina",
        estimatedPriceJpy: 10_000,
        itemCategory: "Laptop",
        bdDeliveryMethod: "courier_dhaka",
      },
    ],
  ]);
  open();
  expect(await screen.findByLabelText("JP→BD Carrier Fee (৳)")).toHaveProperty("value", "8000");
  await type("Exchange Rate (1 JPY = BDT)", "0.81");
  await type("Japan Domestic Shipping (¥)", "500");
  await type("JP→BD Carrier Fee (৳)", "2500");
  await press("🧾 Preview Invoice (customer-facing) Show ▼");
  expect(screen.getByText("TOTAL AMOUNT DUE").parentElement?.textContent).toContain("৳11,935");
  await press("Save Quote & Email Customer");
  await screen.findByText("✅ Quote saved & emailed to customer");
  await screen.findByText("Confirm Payment");
  expect(decodeURIComponent(String(openWindow.mock.calls[0]?.[0]))).toContain("Total: ৳11,935");
  expect(stored()).toMatchObject({
    status: "quote_sent",
    totalAmountBdt: 11_935,
    zemoraFeeBdt: 810,
    deliveryFeeBdt: 120,
    quote: { totalBDT: 11_935, japanShippingJPY: 500, carrierFeeBDT: 2_500 },
  });
  // The notice in the app goes to the customerId of the request, which only this test sets.
  const notices = backend.store.find({ collection: "notifications" });
  expect(notices).toMatchObject([{ data: { userId: "mina", type: "shop_quote" } }]);
});
