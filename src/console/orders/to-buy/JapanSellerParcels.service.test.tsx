/*
 * Renders the list of Japanese sellers' parcels against a test backend and works it as a staff
 * member would. One test lets a colleague record a payment while the page is open; the other takes
 * lots through delivery, receipt, payment and undo. Both start from the same documents, written
 * afresh before each test, and check the stored orders or the messages as well as the rows.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { pressReady } from "../../../../backend/testing/press-ready";
import { signInSadia } from "../../../../backend/testing/staff";
import { AdminContextProvider } from "../../../staff/context";
import { ALL_MANAGE_PERMISSIONS } from "../../../staff/rules";
import { JapanSellerParcels } from "./JapanSellerParcels";

// Runs once when the module loads, before the tests, so they share one signed-in staff member; the
// matching adminUsers document is written again in beforeEach.
await signInSadia();

/**
 * Builds the path and data of one order, with its id doubling as the title that the tests search
 * for. A null japanSale leaves the field out. Given values override the defaults of ¥12,000 and an
 * empty payout, and more is spread last, so it can replace even the seller.
 */
const lot = (
  id: string,
  status: string,
  japanSale: Plain | null,
  more: Plain = {},
): [string, Plain] => [
  `v4Orders/${id}`,
  {
    id,
    kind: "auction",
    status,
    itemTitle: id,
    sellerId: "kenta",
    createdAt: new Time(Date.now()),
    ...(japanSale && { japanSale: { sellerNetJpy: 12_000, payout: "", ...japanSale } }),
    ...more,
  },
];

beforeEach(() => {
  // Cups, Kettle and Dolls are the three parcels that count: two with an empty payout and one
  // checked. Paid has had its money and Here has no japanSale, so neither may appear. Only kenta
  // has a bank account, which leaves Dolls, sold by aiko, without one.
  backend.documents.setAll([
    ["v4OrderStaffNotes/Kettle", {}],
    ["adminUsers/sadia", { name: "Sadia", status: "active", permissions: ALL_MANAGE_PERMISSIONS }],
    [
      "v4SellerBankJp/kenta",
      { kind: "yucho", yuchoKigo: "10140", yuchoBango: "12345671", holderKana: "モリ ケンタ" },
    ],
    lot(
      "Cups",
      "confirmed",
      { deliveryOffer: "part" },
      { itemId: "Cups", japanDeliveryPending: true },
    ),
    lot(
      "Kettle",
      "completed",
      { payout: "checked", deliveryOffer: "free", sellerDeliveryJpy: 0 },
      { payments: [{ id: "p", amountBdt: 9_000, method: "cash", by: "Sadia", atMs: 1 }] },
    ),
    lot("Dolls", "shipped", {}, { sellerId: "aiko" }),
    [
      "v4AuctionListings/Cups",
      {
        location: "Japan",
        status: "sold",
        japan: {
          rate: 0.8,
          startingBidJpy: 1_000,
          prefecture: "Tokyo",
          weightKg: 1,
          itemKind: "mobile",
          deliveryOffer: "part",
          sellerCoversJpy: 2_000,
        },
      },
    ],
    lot("Paid", "delivered", { payout: "paid" }),
    lot("Here", "confirmed", null),
  ]);
});
afterEach(cleanup);

/**
 * Limits queries to one list item. The link's name contains the title, and getByRole throws on
 * several matches, so the titles must not contain one another.
 */
const row = (name: string) =>
  within(screen.getByRole("link", { name: new RegExp(name) }).closest("li") as HTMLElement);

test("who is about to pay a seller sees that a colleague was faster", async () => {
  render(
    <MemoryRouter>
      <AdminContextProvider>
        <JapanSellerParcels onCount={() => {}} />
      </AdminContextProvider>
    </MemoryRouter>,
  );
  // The row has to be on screen before the colleague pays. The page remembers parcels it has shown
  // as unpaid, and an order already paid at the first render would not be listed.
  await screen.findByText(/Kettle/);
  // Changes the payout and the list of payments in one batch, so the page doesn't meet one without
  // the other. The requestId differs from the page's random one, which marks the payment as
  // somebody else's.
  backend.store.write((batch) => {
    batch.update("v4Orders/Kettle", { "japanSale.payout": "paid" });
    batch.set("v4OrderStaffNotes/Kettle", {
      handPayments: [{ requestId: "another", uid: "kenta", by: "Kenta" }],
    });
  });
  await row("Kettle").findByText("A colleague has just paid the seller");
  await pressReady(await row("Kettle").findByRole("button", { name: "I have sent ¥12,000 too" }));
  expect((await screen.findByRole("alert")).textContent).toMatch(
    /^Kenta has recorded this first\. If you have sent ¥12,000 too, ask the seller/,
  );
  // The refusal is a clear answer, so the page stops holding on to the paid order and its row
  // goes.
  expect(screen.queryByText(/Kettle/)).toBeNull();
});

test("a seller in Japan stays on the list until the money is sent, delivered or not", async () => {
  const onCount = vi.fn();
  render(
    <MemoryRouter>
      <AdminContextProvider>
        <JapanSellerParcels onCount={onCount} />
      </AdminContextProvider>
    </MemoryRouter>,
  );
  await screen.findByText("Japan sellers — parcels to receive (3)");
  expect(onCount).toHaveBeenLastCalledWith(3);
  expect(row("Cups").getByText(/^Seller pays part of the delivery/)).toBeDefined();
  // A delivery share of 0 counts as set, unlike null, so the row says ¥0 was taken off and doesn't
  // ask staff to deduct it.
  expect(row("Kettle").getByText("(¥0 delivery already taken off)")).toBeDefined();
  expect(await row("Dolls").findByText(/^No bank account in Japan saved yet/)).toBeDefined();
  expect(row("Dolls").queryByText(/delivery/)).toBeNull();

  await userEvent.click(await row("Cups").findByRole("button", { name: "Show number" }));
  // Showing the number affects one row: Kettle has the same seller and account, yet stays masked.
  expect(row("Cups").getByText(/番号 12345671/)).toBeDefined();
  expect(row("Kettle").getByText(/番号 •••• 671/)).toBeDefined();

  await userEvent.click(row("Cups").getByRole("button", { name: "Set the delivery" }));
  await userEvent.type(row("Cups").getByLabelText("Delivery to Bangladesh (৳)"), "3,500{Enter}");
  await row("Cups").findByText("Delivery to Bangladesh ৳3,500, set by Sadia");
  // The ¥2,000 equals sellerCoversJpy in the Cups listing; the order had no such amount until the
  // delivery was set.
  expect(row("Cups").getByText("(¥2,000 delivery already taken off)")).toBeDefined();

  await userEvent.click(row("Cups").getByRole("button", { name: "Arrived & checked" }));
  // Its seller hasn't marked it as shipped.
  await userEvent.click(row("Cups").getByRole("button", { name: "Yes, it is here" }));
  // Being checked doesn't end the wait for money, so Cups still counts as a parcel to pay.
  await row("Cups").findByText("Checked — pay the seller");
  await pressReady(row("Kettle").getByRole("button", { name: "Pay ¥12,000…" }));
  // Kettle's one payment was cash entered by Sadia, so the warning names the full ৳9,000.
  await row("Kettle").findByText(/^৳9,000 of the buyers’ payments was entered by hand/);
  await userEvent.type(row("Kettle").getByLabelText(/^Bank’s reference/), "MUFG-88120");
  await pressReady(row("Kettle").getByRole("button", { name: "I have sent ¥12,000" }));
  expect(await screen.findByText(/^¥12,000 to .+ is recorded, and .+ was told\.$/)).toBeDefined();
  // The count follows the live orders and may change after the success message, hence the wait.
  // Kettle leaves, and Cups and Dolls remain.
  await waitFor(() => expect(onCount).toHaveBeenLastCalledWith(2));
  expect(backend.store.get("v4Orders/Kettle")?.japanSale).toMatchObject({ payout: "paid" });
  expect(backend.store.get("v4OrderStaffNotes/Kettle")?.handPayments).toContainEqual(
    expect.objectContaining({ by: "Sadia", refTrx: "MUFG-88120" }),
  );

  await userEvent.click(screen.getByRole("button", { name: "Undo" }));
  await screen.findByText(/^Taken back/);
  await waitFor(() => expect(onCount).toHaveBeenLastCalledWith(3));
  // Undo goes back one step, to "checked" and not to an empty payout: the parcel is still here,
  // just unpaid, so the count returns to 3.
  expect(backend.store.get("v4Orders/Kettle")?.japanSale).toMatchObject({ payout: "checked" });
});
