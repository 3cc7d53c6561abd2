/*
 * Tests the page on which owners record payouts to sellers, against a test backend. Each test
 * starts with one seller who is owed ৳800, opens the page as an owner and then changes the store
 * or presses buttons. The cases centre on what may go wrong with money: orders that arrive late, a
 * second owner, a lost answer and data that can't be read.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { newId } from "../../../../backend/store";
import { pressReady } from "../../../../backend/testing/press-ready";
import { openDesk, signInOwner, signInSadia } from "../../../../backend/testing/staff";
import { PAYOUT } from "../../../seller/payout";
import { AdminSellerPayoutsPage } from "./AdminSellerPayoutsPage";

/** Each test has another seller: at first, the page may still show what it knows of the last one. */
let sellerId = "";

const order = (id: string, more: Plain = {}): [string, Plain] => [
  `v4Orders/${id}`,
  {
    id,
    kind: "shop",
    status: "delivered",
    sellerId,
    itemTitle: id,
    totalBdt: 1_000,
    sellerPayoutBdt: 900,
    createdAt: 5,
    ...more,
  },
];

/**
 * The id is set last, so that the document's own id holds whatever the data says.
 */
const payouts = () =>
  backend.store.find({ collection: "v4Payouts" }).map(({ id, data }) => ({ ...PAYOUT(data), id }));
const write = ([path, data]: [string, Plain]) =>
  backend.store.write((batch) => batch.set(path, data));

beforeEach(() => {
  sessionStorage.clear();
  vi.spyOn(console, "error").mockImplementation(() => {});
  backend.store.write((batch) => {
    for (const { id } of payouts()) batch.delete(`v4Payouts/${id}`);
  });
  // Must come before the orders are built, since order() reads the variable when it is called. The
  // fixed order ids mean that the last test's orders are overwritten and pass to the new seller.
  sellerId = newId();
  // The lamp earns 900. The cup, paid in cash on delivery, takes off the fee of 1,000 − 900 = 100,
  // which leaves 800. The fan isn't delivered yet and doesn't count.
  backend.documents.setAll([
    [`v4Users/${sellerId}`, { fullName: "Tanvir Ahmed", isSellerApproved: true }],
    order("lamp"),
    order("cup", { payChoice: "cod" }),
    order("fan", { status: "shipped" }),
  ]);
});
afterEach(cleanup);

async function open() {
  await signInOwner();
  openDesk("marketplace", <AdminSellerPayoutsPage />);
  await screen.findByRole("heading", { name: "Tanvir Ahmed" });
}

const press = (name: string) => pressReady(screen.getByRole("button", { name }));
const begin = () => press("Record payout");
/**
 * Looked up anew at each call, because the page may have replaced the element since.
 */
const card = () =>
  within(screen.getByRole("heading", { name: "Tanvir Ahmed" }).closest("li") as HTMLElement);

test("an owner writes down exactly what the panel has shown since it was opened", async () => {
  await open();
  expect(card().getByText(/^Earned ৳900 − Zemora fee/)).toBeDefined();
  expect(screen.getByText("No payouts recorded yet.")).toBeDefined();
  await begin();
  // Delivered while the panel is open: the card rises to 800 + 900 = 1,700, but the payout must
  // keep to the 800 and the two orders that the panel began with.
  write(order("fan"));
  await card().findByText("৳1,700");
  await userEvent.type(screen.getByLabelText(/^bKash transaction ID/), "9KE2P40TRQ");
  await press("Confirm payout sent");
  expect(await screen.findByText(/^Saved — ৳800 to Tanvir Ahmed/)).toBeDefined();
  expect(payouts()).toMatchObject([
    { amountBdt: 800, orderIds: ["cup", "lamp"], note: "9KE2P40TRQ" },
  ]);
  expect(await card().findByText(/1 delivered order not yet settled/)).toBeDefined();
  expect(screen.getByRole("cell", { name: /9KE2P40TRQ$/ })).toBeDefined();
});

test("an owner is asked to look at customers whom coupons alone may have made", async () => {
  // Five buyers with a coupon of ৳100 each make up the ৳500 in the hint.
  for (const buyerId of ["a", "b", "c", "d", "e"]) {
    write(order(`bowl-${buyerId}`, { buyerId, zemoraDiscountBdt: 100 }));
  }
  await open();
  const hint = await card().findByText(/^Zemora’s own coupons have paid ৳500 of it. 5 of these/);
  expect(await within(hint).findByRole("link", { name: "Tanvir Ahmed" })).toBeDefined();
  backend.store.write((batch) => {
    for (const buyerId of ["a", "b", "c", "d", "e"]) batch.delete(`v4Orders/bowl-${buyerId}`);
  });
  await waitFor(() => expect(card().queryByText(/own coupons/)).toBeNull());
});

test("an owner is warned of earnings that the buyer needn't pay", async () => {
  // The buyer pays 100 and the seller still gets 900, so Zemora bears the 800 between them.
  write(order("lamp", { totalBdt: 100, zemoraFeeBdt: -800 }));
  await open();
  await card().findByText(/^Staff have lowered prices for buyers, and Zemora pays ৳800 of them/);
});

test("a seller who has often been paid is paid again, and old payouts are shown on request", async () => {
  backend.documents.setAll(
    Array.from({ length: 32 }, (_, at) => [
      `v4Payouts/p${at}`,
      { sellerId, orderIds: [`o${at}`], note: `PAID${at}`, createdAt: new Time(at + 1) },
    ]),
  );
  await open();
  await screen.findByRole("cell", { name: /PAID31$/ });
  // The page starts with the newest 30 of 32, so PAID1 and PAID0 are hidden. The $ keeps PAID1
  // from matching PAID10 to PAID19.
  expect(screen.queryByRole("cell", { name: /PAID1$/ })).toBeNull();
  await begin();
  await press("Show more (2 left)");
  await screen.findByRole("cell", { name: /PAID0$/ });
  // Older payouts that load while the panel is open must not be taken for somebody else settling
  // the balance.
  expect(screen.queryByRole("alert")).toBeNull();
  await press("Confirm payout sent");
  await screen.findByText(/^Saved — ৳800 to Tanvir Ahmed/);
  expect(payouts()).toHaveLength(33);
});

test("an owner who has recorded the wrong payout takes it back", async () => {
  await open();
  await begin();
  await press("Confirm payout sent");
  await screen.findByText("No seller currently has an outstanding balance.");
  await press("Undo");
  await press("It was not sent");
  expect(await screen.findByText("Tanvir Ahmed is owed the ৳800 again.")).toBeDefined();
  expect(await screen.findByRole("heading", { name: "Tanvir Ahmed" })).toBeDefined();
  // Undoing removes the record itself, which is why the orders are owed again.
  expect(payouts()).toEqual([]);
});

test("whoever comes second learns of it, though the balance has gone", async () => {
  await open();
  await begin();
  const createdAt = new Time(Date.now());
  const first = { sellerId, orderIds: ["lamp", "cup"], amountBdt: 800, createdAt };
  // Written straight to the store, as if another owner had settled the same orders meanwhile. The
  // panel has to stay open to say so, even though its seller is no longer owed anything.
  write(["v4Payouts/first", first]);
  expect((await screen.findByRole("alert")).textContent).toMatch(/^Somebody has settled/);
  const confirm = screen.getByRole<HTMLButtonElement>("button", { name: "Confirm payout sent" });
  expect(confirm.disabled).toBe(true);
  await press("Cancel");
  await waitFor(() =>
    expect(screen.getByText("No seller currently has an outstanding balance.")).toBeDefined(),
  );
});

test("a lost answer leaves the payout as it is, and no button to pay again", async () => {
  await open();
  await begin();
  // Kept from before the spy is set; calling the global one inside the mock would call the mock
  // again.
  const { fetch } = globalThis;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    const answer = await fetch(...request);
    // The page may be reading something else at the same time.
    if (!String(request[0]).endsWith("/createV4Payout")) return answer;
    // The request has already reached the backend here, so the payout exists although the page
    // sees an error. Restoring first lets later requests through.
    vi.mocked(globalThis.fetch).mockRestore();
    throw new TypeError("The connection was lost");
  });
  await press("Confirm payout sent");
  expect(await screen.findByText("No seller currently has an outstanding balance.")).toBeDefined();
  // The balance disappears because the page reads the stored payout, not because of the answer.
  expect(payouts()).toHaveLength(1);
});

test("nothing is called owed, or settled, that could not be read", async () => {
  // With her account disabled the page can't read the figures, and an empty result must not pass
  // for "nothing owed".
  backend.documents.setAll([["adminUsers/sadia", { status: "disabled" }]]);
  await signInSadia();
  render(<AdminSellerPayoutsPage />, { wrapper: MemoryRouter });
  expect(await screen.findByText("Could not work out what sellers are owed.")).toBeDefined();
  expect(screen.queryByText(/^No seller currently/)).toBeNull();
  expect(screen.queryByRole("button", { name: "Record payout" })).toBeNull();
});
