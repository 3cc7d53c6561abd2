/*
 * Runs the seller's order page against a test backend, from the seller's clicks to the fields that
 * end up in the stored order. Each test writes an order with `open`, which also renders the page
 * at that order's URL, and then switches between two roles: `press` acts as the seller, while
 * `change` edits the stored order from outside the page. The page has to follow both without being
 * rendered again. Headings mark the current step, so the tests wait for a heading before they
 * press or read anything that belongs to it.
 */
import { cleanup, render, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { sellerPaths } from "../../base/paths";
import { auth } from "../../platform/handles";
import { SellerOrderDetailPage } from "./SellerOrderDetailPage";

// The account must exist before the sign-in below, so this runs once at the top of the module.
await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));

// The page compares the order's `sellerId` with the signed-in user's uid, so without this sign-in
// it would show only the layout.
beforeEach(() => signInWithEmailAndPassword(auth, "tanvir@example.com", "secret"));
// Unmounts the page, so that the queries of the next test can't find elements of this one.
afterEach(cleanup);

/**
 * An order of the signed-in seller, without a status or a way to pay, which the tests add. The
 * amounts fit together: the payout of 1,950 and the fee of 100 make the total of 2,050.
 */
const BAG = {
  kind: "shop",
  sellerId: "tanvir",
  buyerId: "mina",
  buyerName: "Mina",
  quantity: 1,
  buyerPhone: "01711-000001",
  buyerAddress: "Road 5, Dhaka",
  itemTitle: "Camera bag",
  totalBdt: 2_050,
  deliveryFeeBdt: 80,
  sellerPayoutBdt: 1_950,
  zemoraFeeBdt: 100,
};

/** Each test uses its own order, because the browser stores ticks and typed numbers. */
function open(id: string, fields: object) {
  const path = `v4Orders/${id}`;
  // `fields` is spread last and so wins over `BAG`; that is how one test replaces the `sellerId`.
  backend.store.write((batch) => batch.set(path, { ...BAG, ...fields }));
  render(
    <MemoryRouter initialEntries={[sellerPaths.order(id)]}>
      <Routes>
        <Route path={sellerPaths.order(":orderId")} element={<SellerOrderDetailPage />} />
      </Routes>
    </MemoryRouter>,
  );
  return {
    // Reads the store anew on each call, so it also shows what the page has written since `open`.
    stored: () => backend.store.get(path) ?? {},
    change: (changes: object) => backend.store.write((batch) => batch.update(path, { ...changes })),
  };
}

const press = (name: string | RegExp) => userEvent.click(screen.getByRole("button", { name }));
/**
 * Waits until the heading appears, whereas `press` looks for its button at once and fails if it
 * isn't there yet. So wait for the step's heading first.
 */
const heading = (name: string | RegExp) => screen.findByRole("heading", { name });

async function tickAll() {
  // Clicks each box once, whatever its state, so a box that is already ticked would be cleared.
  // Use it on a fresh checklist.
  for (const box of screen.getAllByRole("checkbox")) await userEvent.click(box);
}

test("a cash order is packed, sent and delivered, one step at a time", async () => {
  const status = "awaiting_bkash_confirmation";
  const { stored, change } = open("cash", { paymentMethod: "cod", status });
  await heading("Do not ship yet — Zemora is confirming by phone");
  // Before the payment is confirmed, the seller sees a placeholder where the buyer's address will
  // be.
  expect(screen.getByText("Shown after Zemora confirms payment")).toBeDefined();
  expect(screen.queryByText(/Road 5/)).toBeNull();

  change({ status: "confirmed" });
  await heading("Order confirmed — start packing");
  expect(screen.getByText("Road 5, Dhaka")).toBeDefined();
  await press("Start packing");
  await heading("Pack the order");
  // The button is there from the start but stays disabled until the checklist is complete.
  const packed = screen.getByRole<HTMLButtonElement>("button", { name: /^Packed/ });
  expect(packed.disabled).toBe(true);
  await tickAll();
  await userEvent.click(packed);

  await heading("Hand the parcel to the courier");
  expect(screen.getByText(/buyer’s full total including ৳80 delivery/)).toBeDefined();
  await tickAll();
  const number = screen.getByLabelText("Consignment / tracking no.");
  const ship = screen.getByRole<HTMLButtonElement>("button", { name: /^Mark shipped/ });
  // All boxes are ticked by now, so only the number still holds the button back, and spaces don't
  // count as a number.
  await userEvent.type(number, "  ");
  expect(ship.disabled).toBe(true);
  await userEvent.type(number, "SF-77 ");
  // A link that doesn't begin with https stops the step with a message and leaves the form open.
  // After the field is cleared the same button works, so the link is optional.
  await userEvent.type(screen.getByLabelText("Tracking link"), "javascript:alert(1)");
  await userEvent.click(ship);
  expect(screen.getByText(/must begin with https/)).toBeDefined();
  await userEvent.clear(screen.getByLabelText("Tracking link"));
  await userEvent.click(ship);

  await heading("On the way to the buyer");
  // No courier was chosen, so the preset one is stored. The field held "  SF-77 " after both
  // rounds of typing, and the stored number has lost the spaces.
  expect(stored().tracking).toMatchObject({ carrierName: "Steadfast", trackingNumber: "SF-77" });
  // Delivery asks for a confirmation. "Not yet" only closes the question, which is why the first
  // button is pressed twice.
  await press("Mark delivered");
  await press("Not yet");
  await press("Mark delivered");
  await press("Yes, it was delivered");
  await heading("Delivered — great job");
  // The buyer paid in cash, so the text says that the fee comes off a later payout. It must stand
  // in exactly two places on the page.
  expect(screen.getAllByText(/the Zemora fee of ৳100 is taken from your next/)).toHaveLength(2);
  change({ status: "completed" });
  await heading("Completed — ৳1,950 earned");
  await heading("The buyer received the item — rate the buyer");
});

test("what is brought by hand needs no number, and a new sum of cash a new tick", async () => {
  const { stored, change } = open("by-hand", { paymentMethod: "cod", status: "ready_to_ship" });
  await heading("Hand the parcel to the courier");
  await tickAll();
  // For hand delivery the number field stays empty and the button still opens; a fixed word is
  // stored in place of a number, as checked at the end.
  await userEvent.selectOptions(screen.getByLabelText("Courier"), "Hand delivery (Dhaka)");
  const ship = screen.getByRole<HTMLButtonElement>("button", { name: /^Mark shipped/ });
  expect(ship.disabled).toBe(false);
  // The tick for the cash amount belongs to one sum. When the total drops from 2,050 to 1,900 that
  // tick no longer counts, and the seller must confirm the new amount before shipping.
  change({ totalBdt: 1_900 });
  await waitFor(() => expect(ship.disabled).toBe(true));
  await userEvent.click(screen.getByRole("checkbox", { name: /amount set to ৳1,900/ }));
  await userEvent.click(ship);
  await heading("On the way to the buyer");
  expect(stored().tracking).toMatchObject({ trackingNumber: "HAND-DELIVERY" });
});

test("orders of one checkout move together, but for what the seller sends separately", async () => {
  // The shared `checkoutGroupId` is what makes the three orders one parcel. The tripod starts one
  // status further on, to show that a parcel can hold orders at different steps.
  const together = { ...BAG, checkoutGroupId: "three", paymentMethod: "cod", status: "confirmed" };
  const statusOf = (id: string) => backend.store.get(`v4Orders/${id}`)?.status;
  backend.store.write((batch) => {
    batch.set("v4Orders/strap", { ...together, itemTitle: "Strap (Red)", variantLabel: "Red" });
    batch.set("v4Orders/tripod", { ...together, itemTitle: "Tripod", status: "processing" });
  });
  const { stored } = open("lens", { ...together, itemTitle: "Lens" });
  await heading("One parcel with 3 orders");
  // Three orders of ৳2,050 each.
  expect(screen.getAllByText("৳6,150").length).toBeGreaterThan(1);
  // Takes the first of these buttons to be the strap's. The checks below, where the strap stays
  // "confirmed", depend on that.
  const [strap] = screen.getAllByRole("button", { name: "Send separately" });
  if (strap) await userEvent.click(strap);
  await heading("One parcel with 2 orders");
  await press("Start packing");
  await heading("Pack the order");
  // One button ticks the whole checklist.
  await press("All 6 are done");
  await press(/^Packed/);
  await heading("Hand the parcel to the courier");
  // The lens and the tripod reach the same status although they started from different ones, while
  // the strap, sent separately, doesn't move.
  expect([stored().status, statusOf("tripod"), statusOf("strap")]).toEqual([
    "ready_to_ship",
    "ready_to_ship",
    "confirmed",
  ]);
  // The cash to collect covers the two orders left in the parcel: 2 × 2,050.
  await userEvent.click(screen.getByRole("checkbox", { name: /amount set to ৳4,100/ }));
  await userEvent.click(screen.getByRole("checkbox", { name: /^Booked/ }));
  await userEvent.click(screen.getByRole("checkbox", { name: /^Kept/ }));
  await userEvent.type(screen.getByLabelText("Consignment / tracking no."), "SF-90");
  await press(/^Mark shipped/);
  await heading("On the way to the buyer");
  // The number was typed once, on the page of the lens, and is stored on the tripod too.
  expect(backend.store.get("v4Orders/tripod")).toMatchObject({
    status: "shipped",
    tracking: { trackingNumber: "SF-90" },
  });
  expect(statusOf("strap")).toBe("confirmed");
});

test("goes into the parcel that staff have sent already, whose courier they left out", async () => {
  // The courier's name is empty on purpose. The second order must still take over the number, and
  // it stores "Other" as the courier.
  const sent = { status: "shipped", tracking: { carrierName: "", trackingNumber: "ZL-9" } };
  const together = { ...BAG, checkoutGroupId: "both", paidBdt: 2_050 };
  backend.store.write((batch) => batch.set("v4Orders/sent", { ...together, ...sent }));
  const { stored } = open("second", { ...together, status: "ready_to_ship" });
  await screen.findByText(/has left with a courier/);
  // This button replaces typing: the number ZL-9 of the sent order is stored without any entry in
  // the form.
  await press(/^Same parcel/);
  await tickAll();
  await press(/^Mark shipped/);
  await heading("On the way to the buyer");
  expect(stored().tracking).toMatchObject({ carrierName: "Other", trackingNumber: "ZL-9" });
});

test("a lot from Japan goes to the office there, which then pays its seller", async () => {
  const lot = { kind: "auction", paidBdt: 2_050 };
  const { stored, change } = open("kettle", {
    ...lot,
    status: "awaiting_bkash_confirmation",
    japanSale: { sellerNetJpy: 13_171, payout: "" },
  });
  await heading(/^Do not ship yet/);
  // The box with the deadline waits for a status in which the order can be shipped, while the
  // address panel already names the office.
  expect(screen.queryByText(/send it by .* to the Zemora Japan office/)).toBeNull();
  expect(screen.getByText(/^The Zemora Japan office\. Zemora sends it on/)).toBeDefined();
  change({ status: "ready_to_ship" });
  await heading("Hand the parcel to the courier");
  expect(screen.getByText(/send it by .* to the Zemora Japan office/)).toBeDefined();
  // The parcel goes to the office, so neither the buyer's address nor anything about collecting
  // cash may appear, even though the order is ready to ship.
  expect(screen.queryByText(/Road 5|cash-on-delivery/i)).toBeNull();
  expect(await screen.findByText(/^You haven’t added one yet/)).toBeDefined();
  await tickAll();
  await userEvent.type(screen.getByLabelText("Consignment / tracking no."), "4829-1337-0164");
  await press(/^Mark shipped/);
  await heading("On the way to the Zemora Japan office");
  expect(screen.queryByText(/send it by .* to the Zemora Japan office/)).toBeNull();
  expect(stored().tracking).toMatchObject({ carrierName: "Yamato (Kuroneko)" });
  // The dotted key changes `payout` alone and keeps `sellerNetJpy`, which the ¥13,171 at the end
  // needs. The order's status stays as it is, so the new heading comes from the payout.
  change({ "japanSale.payout": "checked" });
  await heading("Checked by the Zemora Japan office");
  change({ "japanSale.payout": "paid", status: "delivered" });
  await heading("Delivered — great job");
  expect(screen.getAllByText(/¥13,171 was sent to your/)).toHaveLength(2);
});

test("a refused step says why, and an order that ends tells nobody where it went", async () => {
  // The button can be pressed in this state. The open extra charge is found only when the step is
  // tried, and the reason then appears as an alert.
  const { change } = open("prepaid", {
    paymentMethod: "bkash_manual",
    paidBdt: 2_050,
    status: "ready_to_ship",
    weighIn: { outcome: "extra", extraStatus: "due", amountBdt: 0 },
  });
  await heading("Hand the parcel to the courier");
  expect(screen.getByText(/Prepaid order — set cash-on-delivery to ৳0/)).toBeDefined();
  await tickAll();
  await userEvent.type(screen.getByLabelText("Consignment / tracking no."), "SF-78");
  await press(/^Mark shipped/);
  const alert = await screen.findByRole("alert");
  expect(alert.textContent).toBe("The extra for the real weight is not paid yet.");

  // Simulates a lost connection in both places where it can show: the browser reports that it is
  // offline, and requests fail.
  const connection = vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  const network = vi.spyOn(globalThis, "fetch").mockRejectedValue(new TypeError("Failed to fetch"));
  await press(/^Mark shipped/);
  await screen.findByText("No internet connection. Check your network and try again.");
  // Both mocks replace globals, so they must be put back or the rest of the tests would run
  // offline.
  connection.mockRestore();
  network.mockRestore();
  // The order has just been ready to ship with its address open, so this also shows that the
  // address disappears again once the order ends.
  change({ status: "refunded" });
  await heading("Refunded to the buyer");
  expect(screen.getByText("Hidden — this order is closed")).toBeDefined();
  expect(screen.queryByRole("list", { name: "Fulfilment progress" })).toBeNull();
});

test("another seller's order shows nothing but the layout", async () => {
  // The order exists and is confirmed, but its `sellerId` isn't the signed-in user's uid.
  open("another", { sellerId: "farzana", status: "confirmed" });
  await heading("Order detail layout preview");
  expect(screen.queryByText(/Camera bag|Road 5/)).toBeNull();
});
