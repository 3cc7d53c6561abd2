/*
 * Drives the order page as staff would, through a rendered router, a real sign-in call and the
 * test backend, then checks both the screen and the stored order. Before each test, an unpaid
 * order of ৳3,001 called “camera” is written and Sadia signs in with all manage permissions. Tests
 * change that order directly in the store to reach the state they need, which also stands for what
 * a colleague does meanwhile. Other records outlive their test unless it deletes them, so their
 * paths matter.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { AdminContextProvider } from "../../../staff/context";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminOrderDetailPage } from "./AdminOrderDetailPage";

const email = "sadia@example.com";
/**
 * The first configured owner address. Signing in with it is enough for the refund tests, which
 * write no adminUsers record for this account.
 */
const [owner = ""] = OWNER_EMAILS;
await backend.accounts.create({ uid: "sadia", email, password: "secret", emailVerified: true });
await backend.accounts.create({
  uid: "boss",
  email: owner,
  password: "secret",
  emailVerified: true,
});

// The test browser has no scrolling.
Element.prototype.scrollIntoView = () => {};

/**
 * Replaces the whole record, while change() below merges fields into the camera order. Both skip
 * the app's operations, so no rule of the app is applied to what they write.
 */
const set = (path: string, data: Plain) => backend.store.write((batch) => batch.set(path, data));
const change = (data: Plain) =>
  backend.store.write((batch) => batch.update("v4Orders/camera", data));
const stored = () => backend.store.get("v4Orders/camera");

// Overwriting both records undoes what the last test did to them, including reduced permissions or
// extra order fields.
beforeEach(async () => {
  set("adminUsers/sadia", {
    name: "Sadia",
    status: "active",
    permissions: ALL_MANAGE_PERMISSIONS,
  });
  set("v4Orders/camera", {
    kind: "proxy",
    status: "awaiting_bkash_confirmation",
    itemTitle: "Camera",
    quantity: 1,
    buyerId: "mina",
    buyerName: "Mina",
    buyerPhone: "01711-000001",
    buyerAddress: "Road 5",
    subtotalBdt: 3_001,
    totalBdt: 3_001,
    createdAt: new Time(Date.now()),
  });
  // Also ends the owner's session that a refund test may have left behind.
  await signInWithEmailAndPassword(auth, email, "secret");
});
afterEach(cleanup);

/**
 * Waits for the page heading, because the order is not there on the first render. Tests call
 * cleanup() before opening again, or two pages would stand in the document and queries would match
 * twice.
 */
async function open(id = "camera") {
  render(
    <MemoryRouter initialEntries={[`/orders/${id}`]}>
      <AdminContextProvider>
        <Routes>
          <Route path="/orders/:id" element={<AdminOrderDetailPage />} />
        </Routes>
      </AdminContextProvider>
    </MemoryRouter>,
  );
  await screen.findByRole("heading", { level: 1 });
}

const press = async (name: string | RegExp) =>
  userEvent.click(await screen.findByRole("button", { name }));
const type = async (label: string, text: string) =>
  userEvent.type(await screen.findByLabelText(label), text);
/**
 * Limits a search to one card, as the same amount may stand in several places. The heading must
 * already be on the page, since getByRole doesn't wait.
 */
const card = (name: string) =>
  within(screen.getByRole("heading", { name }).closest("section") as HTMLElement);

// Follows one advance from entry to undo. Of ৳3,001 the form proposes ৳1,500, which leaves 3,001 −
// 1,500 = ৳1,501 due.
test("an advance begins the order, and undoing it brings it back", async () => {
  await open();
  await press("Record payment");
  expect(screen.getByLabelText<HTMLInputElement>("Amount received (৳)").value).toBe("1500");
  await press("Save ৳1,500");
  // A payment by the default method is refused without a reference, and the form stays open.
  expect((await screen.findByRole("alert")).textContent).toContain("Type the TrxID");
  await type("TrxID or reference", "8AAA111");
  // Closing must not lose the typed reference: after reopening, saving works without typing it
  // again.
  await press("Close");
  await press("Record payment");
  await press("Save ৳1,500");
  await screen.findByText(
    "Payment saved. Paid ৳1,500 · ৳1,501 due. The order is now Paid (advance) — you can buy it in Japan.",
  );
  expect(stored()).toMatchObject({ status: "confirmed", dueBdt: 1_501 });
  expect(await screen.findByText("৳1,500 recorded — tell the customer")).toBeDefined();
  expect(await card("Money").findByText("৳1,501")).toBeDefined();

  await press("Undo — entered by mistake");
  await type("Why undo", "Entered twice");
  await press("Undo ৳1,500");
  await screen.findByText(/the order is back to “waiting for payment”/);
  // Undoing the payment also takes back the step that it caused, so the order waits for payment
  // again.
  expect(stored()).toMatchObject({ status: "awaiting_bkash_confirmation" });
});

// With ৳1,000 already paid, the form offers the remaining 3,001 − 1,000 = ৳2,001, and the order
// keeps its status.
test("what a customer adds to the deposit of a bid is recorded", async () => {
  change({ kind: "deposit", status: "confirmed", paidBdt: 1_000 });
  await open();
  await press("Record the rest");
  await type("TrxID or reference", "8AAA222");
  await press("Save ৳2,001");
  await screen.findByText("Payment saved. Fully paid.");
  expect(stored()).toMatchObject({ status: "confirmed", dueBdt: 0 });
});

// Covers two sources of the same line: a payout record shared by several orders, and a payment by
// hand, whose payer and reference are in the staff notes.
test("the order tells when its seller was paid, and with which reference", async () => {
  change({ kind: "auction", status: "delivered", sellerId: "kenta" });
  set("v4Payouts/first", {
    sellerId: "kenta",
    orderIds: ["camera", "lens"],
    amountBdt: 5_200,
    note: "9KE2P40TRQ",
  });
  await open();
  // The amount is that of the whole payout, so the line must say that it covers 2 orders.
  await card("Money").findByText("৳5,200 · for 2 orders · 9KE2P40TRQ");
  cleanup();
  change({ japanSale: { payout: "paid", sellerNetJpy: 12_000 } });
  set("v4OrderStaffNotes/camera", { handPayments: [{ by: "Haruka", refTrx: "MUFG-88120" }] });
  await open();
  await card("Money").findByText("¥12,000 · by Haruka · MUFG-88120");
  // The set-up before each test doesn't touch these two records, so they would show up on the
  // camera order in later tests.
  backend.store.write((batch) => {
    batch.delete("v4Payouts/first");
    batch.delete("v4OrderStaffNotes/camera");
  });
});

test("the order moves on, back, and follows what a colleague does", async () => {
  // The parts add up to the unchanged total: 2,921 + 80 = ৳3,001.
  const delivery = { subtotalBdt: 2_921, deliveryFeeBdt: 80, deliveryZone: "inside_dhaka" };
  change({ status: "ready_to_ship", ...delivery });
  await open();
  await card("Money").findByText(/^৳80 \(inside Dhaka\)/);
  await press("Mark shipped");
  const form = within(screen.getByLabelText("Carrier").closest("form") as HTMLElement);
  const send = form.getByRole<HTMLButtonElement>("button", { name: "Mark shipped" });
  // A lone space doesn't count as a tracking number. The next text is typed after it, yet “BG-381”
  // is stored, so the space is trimmed.
  await type("Tracking number", " ");
  expect(send.disabled).toBe(true);
  await type("Tracking number", "BG-381");
  await userEvent.click(send);
  await screen.findByText("Marked shipped. The customer has the tracking details.");
  expect(stored()).toMatchObject({ tracking: { trackingNumber: "BG-381" } });
  expect(screen.queryByLabelText("Carrier")).toBeNull();
  expect(await screen.findByText("Marked shipped — tell the customer")).toBeDefined();

  await press("Undo last step (back to Ready to ship)");
  await type("Why undo", "clicked by mistake");
  await press("Undo");
  await screen.findByText("Undone. The customer was not messaged.");
  expect(stored()?.status).toBe("ready_to_ship");
  // Once the step is undone, the prompt to tell the customer must go too, or staff would announce
  // a parcel that hasn't left.
  expect(screen.queryByText(/Marked shipped — tell/)).toBeNull();
  cleanup();
  await open();
  await press("Mark shipped");
  // The tracking number survives the undo, so the step can be repeated without typing it again.
  expect(screen.getByLabelText<HTMLInputElement>("Tracking number").value).toBe("BG-381");
  // Stands for a colleague's change. The open page must follow it without a reload and offer the
  // next step.
  change({ status: "delivered" });
  expect(await screen.findByRole("button", { name: "Complete the order" })).toBeDefined();
});

// The payment button takes the place of “Mark delivered” while 3,001 − 1,000 = ৳2,001 is due. For
// an order in transit the form starts on cash, which is saved here without a reference.
test("an order with money due leads to the payment before it can be delivered", async () => {
  change({ status: "in_transit", paidBdt: 1_000 });
  await open();
  expect(screen.queryByRole("button", { name: "Mark delivered" })).toBeNull();
  await press("Record ৳2,001 first");
  expect(screen.getByLabelText<HTMLInputElement>("Amount received (৳)").value).toBe("2001");
  expect(screen.getByLabelText<HTMLSelectElement>("Paid by").value).toBe("cash");
  await press("Save ৳2,001");
  await press("Mark delivered");
  await screen.findByText('Moved to "Delivered". The customer has been told.');
  expect(stored()).toMatchObject({ status: "delivered", dueBdt: 0 });
});

test("a colleague's payment is told beside the open form, which keeps what was typed", async () => {
  const half = { kind: "proxy", status: "confirmed", itemTitle: "Lens", totalBdt: 900 };
  // A separate order with half of ৳900 paid, so a colleague's ৳450 settles it while the form is
  // open.
  set("v4Orders/shared", { ...half, paidBdt: 450, createdAt: new Time(Date.now()) });
  await open("shared");
  await press("Record the rest");
  await type("TrxID or reference", "8AAA333");
  const payment = { id: "p", amountBdt: 450, method: "cash", by: "Mitu", atMs: Date.now() };
  backend.store.write((batch) =>
    batch.update("v4Orders/shared", { payments: [payment], paidBdt: 900 }),
  );
  expect(await screen.findByText("Mitu has recorded payment 1: ৳450.")).toBeDefined();
  // The update re-renders the page around the form; the half-typed entry must outlive that.
  expect(screen.getByLabelText<HTMLInputElement>("TrxID or reference").value).toBe("8AAA333");
});

// Both orders hold the same TrxID in their approval. The page links to the other one as a warning,
// but the undo changes the open order alone.
test("whoever undoes an approval reads which orders the same payment has begun", async () => {
  const approved = {
    status: "confirmed",
    paymentApproval: { trxId: "8AAA111", countedBdt: 3_001 },
  };
  change(approved);
  set("v4Orders/lens", { ...approved, kind: "shop", itemTitle: "Lens" });
  await open();
  await press("Undo payment approval");
  expect(await screen.findByRole("link", { name: "Lens" })).toBeDefined();
  await type("Why undo", "Another account");
  await press("Undo");
  await waitFor(() => expect(stored()?.status).toBe("awaiting_bkash_confirmation"));
  expect(backend.store.get("v4Orders/lens")?.status).toBe("confirmed");
});

// Imitates a connection that breaks after the server has done its work. The step is sent again,
// and the second answer says that the status was already reached.
test("a step whose answer gets lost isn't said to have failed, nor taken twice", async () => {
  change({ kind: "shop", status: "confirmed" });
  await open();
  const send = globalThis.fetch;
  let sent = 0;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    // The real request goes out before the answer is dropped, so the order has already moved when
    // the page sees a failure. Rejecting first would test a request that never arrived.
    const answer = await send(...request);
    if (!String(request[0]).includes("adminOrderAction")) return answer;
    sent++;
    return sent > 1 ? answer : Promise.reject(new TypeError("Failed to fetch"));
  });
  vi.spyOn(console, "error").mockImplementation(() => {});
  await press("Start processing for the seller");
  await screen.findByText("It was already in that status.");
  expect(sent).toBe(2);
  // The history must hold exactly one entry: an array in toMatchObject has to match in length, so
  // a step taken twice would fail here.
  expect(stored()).toMatchObject({
    status: "processing",
    fulfillmentHistory: [{ newStatus: "processing" }],
  });
});

// The proof is found through proofId on the payment report. Its ৳2,000 differs from the order's
// ৳3,001, which the page must point out.
test("the screenshot of a payment stands beside the order that it is to pay", async () => {
  const imagePath = "paymentProofs/chat/1.jpg";
  await backend.files.put(imagePath, Buffer.from("picture"), { contentType: "image/jpeg" });
  set("paymentProofs/proof", {
    method: "bkash",
    trxId: "8AAA111",
    amountBdt: 2_000,
    threadId: "chat",
    imagePath,
  });
  change({ paymentReport: { method: "bkash", trxId: "8AAA111", proofId: "proof" } });
  await open();
  await screen.findByText("Read from the picture: bKash · TrxID 8AAA111 · ৳2,000");
  expect(screen.getByText(/is different from this order \(৳3,001\)/)).toBeDefined();
  const picture = await screen.findByAltText("Payment screenshot from the customer");
  // The path is compared in encoded form, because its slashes are escaped in the picture's
  // address.
  expect(picture.getAttribute("src")).toContain(encodeURIComponent(imagePath));
  const chat = screen.getByRole("link", { name: "Open the chat" });
  expect(chat.getAttribute("href")).toBe("/admin/inbox?t=chat");
});

// While customs are pending, neither way of taking money may be offered, as the total can still
// grow. Adding ৳500 gives 3,001 + 500 = ৳3,501, and approval becomes possible.
test("the customs come before the payment", async () => {
  change({ customsCheck: "pending" });
  await open();
  await screen.findByLabelText("Customs for this order (৳)");
  for (const name of ["Approve payment", "Record payment"]) {
    expect(screen.queryByRole("button", { name })).toBeNull();
  }
  await type("Customs for this order (৳)", "500");
  await press("Add customs · new total ৳3,501");
  await screen.findByText(/The customer can pay ৳3,501 now/);
  expect(await screen.findByRole("button", { name: "Approve payment" })).toBeDefined();
});

test("a parcel that is paid at the door tells of the others that the same call confirms", async () => {
  const cash = { kind: "shop", paymentMethod: "cod", checkoutGroupId: "together" };
  change(cash);
  set("v4Orders/lens", { ...cash, status: "awaiting_bkash_confirmation" });
  // A cancelled parcel of the same checkout needs no call, so the notice counts 1 and not 2.
  set("v4Orders/film", { ...cash, status: "cancelled" });
  await open();
  await screen.findByText(/^1 more parcel of this checkout/);
  await press(/^Confirm COD order/);
  await screen.findByText("Cash on Delivery order confirmed. The seller can ship it now.");
  // Confirming here covers the open order alone; the lens still waits, so the notice stays.
  expect(screen.getByText(/^1 more parcel of this checkout/)).toBeDefined();
});

// The same order is opened first as staff, who get no refund button, then as owner. The limit is
// the ৳1,000 paid, not the total of ৳3,001.
test("only an owner refunds, and only what has come in", async () => {
  change({ status: "confirmed", paidBdt: 1_000 });
  await open();
  expect(screen.queryByRole("button", { name: "Refund" })).toBeNull();
  cleanup();
  await signInWithEmailAndPassword(auth, owner, "secret");
  await open();
  await press("Refund");
  expect(screen.getByText(/^Refund \(up to ৳1,000\)/)).toBeDefined();
  await type("Refund reason", "Sold out in Japan");
  // As after a reload.
  cleanup();
  // The reason typed before is still there after a fresh mount, so the draft is kept outside the
  // page's own state.
  await open();
  await press("Refund");
  expect(screen.getByLabelText("Refund reason")).toHaveProperty("value", "Sold out in Japan");
  await type("Refund amount", "10000");
  expect(screen.getByRole<HTMLButtonElement>("button", { name: /^Refund ৳/ }).disabled).toBe(true);
  // Typing adds to what the field holds, so the refused 10000 has to be cleared before 400 is
  // entered.
  await userEvent.clear(screen.getByLabelText("Refund amount"));
  await type("Refund amount", "400");
  await press("Refund ৳400");
  await waitFor(() => expect(stored()).toMatchObject({ refundedBdt: 400, status: "confirmed" }));
  expect(await screen.findByText("Refund ৳400 (Zem Wallet)")).toBeDefined();
  await press("Refund");
  // A successful refund drops the draft; otherwise its reason would slip into the next refund.
  expect(screen.getByLabelText("Refund reason")).toHaveProperty("value", "");
});

test("an owner is warned before refunding money that may never have come", async () => {
  // A cash payment with an empty reference, typed in by staff: there is nothing to check it
  // against, hence the warning.
  const typed = { id: "p", amountBdt: 3_001, method: "cash", ref: "", by: "Sadia", atMs: 1 };
  change({ status: "cancelled", paidBdt: 3_001, payments: [typed] });
  await signInWithEmailAndPassword(auth, owner, "secret");
  await open();
  await press("Refund");
  await screen.findByText(/^৳3,001 of the buyers’ payments was entered by hand/);
});

test("the team's notes stay with the team", async () => {
  await open();
  await type("New staff note", "Call after 6 pm");
  await press("Add note");
  await screen.findByText("Note saved.");
  expect(await card("Staff notes").findByText("Call after 6 pm")).toBeDefined();
  // Notes must not be saved on the order record itself, where they would travel with the order's
  // data.
  expect(stored()).not.toHaveProperty("staffNotes");
});

test("who may only look gets nothing to press", async () => {
  // Everything is off except viewing the marketplace. This replaces the full permissions written
  // before the test.
  const permissions = { ...NO_PERMISSIONS, marketplace: "view" };
  set("adminUsers/sadia", { status: "active", permissions });
  await open();
  expect(await screen.findByText("You can look at orders, but not change them.")).toBeDefined();
  // Checked after the explanation has appeared, so that the missing buttons aren't just buttons
  // still loading.
  for (const name of ["Cancel order", "Record payment", "Approve payment", "Add note"]) {
    expect(screen.queryByRole("button", { name })).toBeNull();
  }
});
