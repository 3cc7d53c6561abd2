/*
 * Runs the wallet page with two withdrawals of one customer and checks both the screen and the
 * stored documents. Each test starts from the same wallet, then acts as staff through the page, or
 * as the customer or a colleague by writing to the store while the page is open. Balance and
 * pending amount are checked together, because every way of closing a withdrawal must move the
 * money exactly once.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Plain, Time } from "../../../../backend/platform/values";
import { openDesk, signInSadia } from "../../../../backend/testing/staff";
import { HOUR_MS } from "../../../lib/time";
import { ALL_MANAGE_PERMISSIONS, NO_PERMISSIONS } from "../../../staff/rules";
import { AdminWalletPage } from "./AdminWalletPage";

await signInSadia();

/**
 * Reads what was really saved, whatever the page says about it.
 */
const stored = (path: string) => backend.store.get(path);

/**
 * Returns a path with its data, the form that `setAll` takes. The defaults describe the bKash
 * withdrawal of 700.
 */
const withdrawal = (id: string, hoursAgo: number, more: Plain = {}): [string, Plain] => [
  `v4WalletWithdrawals/${id}`,
  {
    uid: "mina",
    amountBdt: 700,
    method: "bkash",
    status: "requested",
    account: { number: "01711000001", name: "Mina Rahman" },
    accountMasked: "••••0001",
    createdAt: new Time(Date.now() - hoursAgo * HOUR_MS),
    ...more,
  },
];

const staffMay = (permissions: Plain): [string, Plain] => [
  "adminUsers/sadia",
  { status: "active", permissions },
];

beforeEach(() => {
  // The tests reuse the same withdrawal ids, so nothing kept in the session for an id may reach
  // the next test.
  sessionStorage.clear();
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The pending 1,200 is the sum of both withdrawals, 700 + 500, and has to stay in step with
  // them.
  backend.documents.setAll([
    staffMay(ALL_MANAGE_PERMISSIONS),
    ["v4Wallets/mina", { uid: "mina", balanceBdt: 0, pendingWithdrawBdt: 1_200 }],
    withdrawal("young", 1, { amountBdt: 500, method: "paypal" }),
    withdrawal("old", 3),
  ]);
});
afterEach(cleanup);

const cards = () =>
  screen.getAllByRole("heading", { level: 2 }).map(({ textContent }) => textContent);
/**
 * Limits the queries to one card, for buttons and texts that several cards may have.
 */
const card = (name: RegExp) =>
  within(screen.getByRole("heading", { name }).closest("li") as HTMLElement);
/**
 * `getByRole` throws if two buttons have the name; pass a card as `part` in that case.
 */
const press = (name: string, part: Pick<typeof screen, "getByRole"> = screen) =>
  userEvent.click(part.getByRole("button", { name }));

async function open() {
  // Waits for the bKash card, so each test that calls this needs "old" to be on the first tab.
  openDesk("marketplace", <AdminWalletPage />);
  await screen.findByRole("heading", { name: /bKash/ });
}

test("staff send one withdrawal, and reject the other with its reason", async () => {
  await open();
  // Three hours of waiting come before one. A method without a label of its own shows under its
  // stored name.
  expect(cards()).toEqual(["৳700 → bKash", "৳500 → paypal"]);
  const confirm = screen.getByRole<HTMLButtonElement>("button", { name: "Mark ৳700 sent" });
  // Trimmed, this is 3 characters, one less than a TrxID needs, so blanks must not enable the
  // button.
  await userEvent.type(screen.getByLabelText("TrxID"), "  9AF ");
  expect(confirm.disabled).toBe(true);
  // Typing adds to what is there. The outer blanks are cut off and the inner one stays: "9AF
  // 3XYZ123".
  await userEvent.type(screen.getByLabelText("TrxID"), "3XYZ123");
  await userEvent.click(confirm);
  expect(await screen.findByText(/^৳700 to bKash is marked sent/)).toBeDefined();
  // The form of the next one is open already.
  expect(screen.getByRole("button", { name: "Mark ৳500 sent" })).toBeDefined();

  // The other card has gone, so there is one "Reject" on the page.
  await press("Reject");
  await userEvent.type(screen.getByLabelText("Reason"), "No such account");
  await press("Reject — money back");
  expect(await screen.findByText(/^Nothing to send/)).toBeDefined();
  expect(stored("v4WalletWithdrawals/young")).toMatchObject({ reason: "No such account" });
  // The rejected 500 is back in the balance, and 1,200 - 700 - 500 leaves nothing pending.
  expect(stored("v4Wallets/mina")).toMatchObject({ balanceBdt: 500, pendingWithdrawBdt: 0 });
  await userEvent.click(screen.getByRole("tab", { name: /^Sent/ }));
  expect(await screen.findByText(/^Sent .* · TrxID 9AF 3XYZ123$/)).toBeDefined();
});

test("a customer who cancels while the money is sent keeps it only once", async () => {
  await open();
  // What a cancellation leaves behind: the 700 moves from pending to the balance while the form is
  // open.
  backend.store.write((batch) => {
    batch.update("v4WalletWithdrawals/old", { status: "cancelled" });
    batch.update("v4Wallets/mina", { balanceBdt: 700, pendingWithdrawBdt: 500 });
  });
  expect(await card(/bKash/).findByText(/^The customer has cancelled this/)).toBeDefined();
  await userEvent.type(screen.getByLabelText("TrxID"), "9AF3XYZ123");
  await press("Mark ৳700 sent");
  await waitFor(() => expect(stored("v4WalletWithdrawals/old")).toMatchObject({ status: "paid" }));
  // Marking it sent takes the 700 out of the balance again. The pending 500 belongs to the other
  // withdrawal and must not change.
  expect(stored("v4Wallets/mina")).toMatchObject({ balanceBdt: 0, pendingWithdrawBdt: 500 });
});

test("whoever sends what a colleague has sent reads it, and can't mark it again", async () => {
  await open();
  await userEvent.type(screen.getByLabelText("TrxID"), "9AF3XYZ123");
  const closing = { status: "paid", refTrx: "9BBBXYZ123", doneBy: "Rafi", doneAt: new Time(5) };
  // Arrives after the TrxID was typed, so the open form has to react to it.
  backend.store.write((batch) => batch.update("v4WalletWithdrawals/old", closing));
  expect((await screen.findByRole("alert")).textContent).toMatch(
    / by Rafi · TrxID 9BBBXYZ123\. If/,
  );
  const confirm = screen.getByRole<HTMLButtonElement>("button", { name: "Mark ৳700 sent" });
  // The typed TrxID is long enough, so it is the colleague's closing that disables the button.
  expect(confirm.disabled).toBe(true);
});

test("who gets no answer reads that it is done, and isn't asked to try again", async () => {
  await open();
  await userEvent.type(screen.getByLabelText("TrxID"), "9AF3XYZ123");
  // Kept before the spy replaces it; otherwise the mock would call itself.
  const send = globalThis.fetch;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (...request) => {
    const answer = await send(...request);
    // The request has reached the backend by now and just its answer is lost. This hits every
    // attempt that carries the TrxID, while other requests pass, so the page can learn the outcome
    // from the stored withdrawal alone.
    if (String(request[1]?.body).includes("9AF3XYZ123")) throw new TypeError("Failed to fetch");
    return answer;
  });
  await press("Mark ৳700 sent");
  await waitFor(() => {
    // Ends the pause before the last attempt.
    window.dispatchEvent(new Event("online"));
    expect(screen.getByRole("alert").textContent).toMatch(/^Sent .* TrxID 9AF3XYZ123/);
  });
});

test("staff release the money of a cancelled withdrawal that they didn't send", async () => {
  // The cancelled 700 is in the balance but held for another hour, in case staff have already sent
  // it.
  const held = [{ source: "old", amountBdt: 700, untilMs: Date.now() + HOUR_MS }];
  backend.store.write((batch) => {
    batch.update("v4WalletWithdrawals/old", { status: "cancelled" });
    batch.update("v4Wallets/mina", { balanceBdt: 700, pendingWithdrawBdt: 500, held });
  });
  await open();
  expect(card(/bKash/).getByText(/^Don’t send this any more/)).toBeDefined();
  await press("I didn’t send it", card(/bKash/));
  expect(await screen.findByText("The customer can use the ৳700 again.")).toBeDefined();
  // Releasing removes the hold and leaves the balance at 700: the money was back already.
  expect(stored("v4Wallets/mina")).toMatchObject({ balanceBdt: 700, held: [] });
  // Without a hold, a cancelled withdrawal no longer belongs under "To send".
  expect(cards()).toEqual(["৳500 → paypal"]);
});

test("who may only look has no button", async () => {
  // Replaces the staff document and nothing else; the withdrawals must stay, because `open` waits
  // for one.
  backend.documents.setAll([staffMay({ ...NO_PERMISSIONS, marketplace: "view" })]);
  await open();
  // Waits for the text about the missing right, so the absent button isn't just a page that is
  // still loading.
  await screen.findByText(/^You may look at withdrawals/);
  expect(screen.queryByRole("button", { name: "I sent it" })).toBeNull();
});
