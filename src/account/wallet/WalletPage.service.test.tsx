/*
 * Runs the wallet page against a test back end, from the customer's clicks to the stored data. The
 * account is created once, while both wallets are written again and mina is signed in before each
 * test. Small helpers press buttons, type into fields and find named sections; the checks then
 * read either the screen or the store. Some tests lose the back end's answers on purpose, to prove
 * that money moves once.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { auth } from "../../platform/handles";
import { WalletPage } from "./WalletPage";

await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });

const set = (path: string, fields: object) =>
  backend.store.write((batch) => batch.set(path, { ...fields }));
/**
 * Reads the store directly, so a check on it doesn't depend on what the page shows.
 */
const storedWallet = (uid: string) => backend.store.get(`v4Wallets/${uid}`);

const open = () =>
  render(
    <MemoryRouter initialEntries={["/account/wallet"]}>
      <WalletPage />
    </MemoryRouter>,
  );

/**
 * Waits for the button to appear, so it also works right after a panel opens or a step changes.
 */
const press = async (name: string) => userEvent.click(await screen.findByRole("button", { name }));
/**
 * Finds a section by its aria-label and limits later queries to it. The name must match in full,
 * so "Zem Money" doesn't find "Withdraw Zem Money".
 */
const section = async (name: string) => within(await screen.findByRole("region", { name }));
/**
 * Adds to what the field already holds, which is why some tests clear it first.
 */
const type = (label: string, text: string) => userEvent.type(screen.getByLabelText(label), text);

beforeEach(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  set("v4Wallets/mina", {
    uid: "mina",
    balanceBdt: 2_000,
    liteBdt: 300,
    referralCode: "ZEM-MINA22",
    payoutAccount: { method: "bkash", number: "01711000001", name: "Mina Rahman" },
  });
  // The friend starts each test with no Zem Lite, so exact sums can be checked.
  set("v4Wallets/rafi", { uid: "rafi", liteBdt: 0, referralCode: "ZEM-RAFI33" });
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
});
afterEach(async () => {
  // Puts back the real fetch too, so answers lost in one test aren't lost in the next.
  vi.restoreAllMocks();
  // Takes the page down before signing out, so no mounted page reacts to the change.
  cleanup();
  await signOut(auth);
});

test("a customer withdraws money, waits for it, and takes it back", async () => {
  open();
  await press("Withdraw");
  const form = await section("Withdraw Zem Money");
  const review = form.getByRole<HTMLButtonElement>("button", { name: "Review" });
  expect(review.disabled).toBe(true);

  await type("Amount", "100.50");
  // Parts of a taka are refused, while the thousands comma in "1,500" below is accepted.
  expect(form.getByText("Type the amount in whole taka.")).toBeDefined();
  await userEvent.clear(form.getByLabelText("Amount"));
  await type("Amount", "1,500");
  // The saved number is for bKash.
  await userEvent.click(form.getByLabelText("Nagad"));
  expect(form.getByText("Type the Nagad number (01XXXXXXXXX).")).toBeDefined();
  await userEvent.click(form.getByLabelText("bKash"));
  await userEvent.click(review);
  // A changed method needs a new confirmation.
  await userEvent.click(form.getByLabelText("Nagad"));
  await userEvent.click(form.getByLabelText("bKash"));
  // Going back to bKash isn't enough: the confirm button stays away until Review is pressed again.
  expect(form.queryByRole("button", { name: "Confirm withdrawal" })).toBeNull();
  await press("Review");
  expect(form.getByText(/01711000001 \(Mina Rahman\)/)).toBeDefined();
  await press("Confirm withdrawal");
  await form.findByText("Done. Zemora will send ৳1,500 to your bKash within 1–2 working days.");

  // 2,000 less the 1,500 asked for leaves 500.
  expect((await section("Zem Money")).getByText("৳500")).toBeDefined();
  const list = await section("Withdrawals");
  expect(list.getByText("Waiting — Zemora will send it")).toBeDefined();
  // The form is still open after the first request, and a second one is refused while that waits.
  await type("Amount", "500");
  await form.findByText(/^You already have a withdrawal waiting/);
  await userEvent.click(list.getByRole("button", { name: "Cancel" }));
  await list.findByText("Cancelled — money back in Zem Money");
  const money = await section("Zem Money");
  await money.findByText("৳2,000");
  // The cancelled 1,500 counts in the balance again, but the card's note says it can't be used
  // until later.
  await money.findByText(/^You can use ৳1,500 of your Zem Money from /);
});

test("the routing number of the saved bank account goes with no other account", async () => {
  const saved = { method: "bank", number: "1271014455667", name: "Mina Rahman" };
  const bank = { bankName: "Dutch-Bangla Bank", branch: "Dhanmondi", routing: "090261185" };
  set("v4Wallets/mina", { uid: "mina", balanceBdt: 2_700, payoutAccount: { ...saved, ...bank } });
  open();
  // Waits until the page has the wallet with the bank account, not the one from beforeEach.
  await (await section("Zem Money")).findByText("৳2,700");
  await press("Withdraw");
  await userEvent.clear(screen.getByLabelText("Account number"));
  await type("Account number", "20501770200");
  await type("Amount", "500");
  await press("Review");
  await press("Confirm withdrawal");
  await screen.findByText(/^Done\./);
  // The bank's name and branch stay with the new number, but the routing number must be gone:
  // toEqual fails on an extra field that has a value.
  expect(storedWallet("mina")?.payoutAccount).toEqual({
    method: "bank",
    number: "20501770200",
    name: "Mina Rahman",
    bankName: "Dutch-Bangla Bank",
    branch: "Dhanmondi",
  });
  // Leaves no withdrawal waiting for mina. A later test expects exactly one with the status
  // "requested".
  await press("Cancel");
  await screen.findByText("Cancelled — money back in Zem Money");
});

/** The back end completes the operation, but its first answers get lost. */
function loseAnswersOf(operation: string, count: number) {
  // Taken before the spy is set, because the replacement has to call the real fetch and not
  // itself.
  const ask = globalThis.fetch;
  let lost = 0;
  vi.spyOn(globalThis, "fetch").mockImplementation(async (address, request) => {
    // The real answer is awaited first, so the back end has finished its work by the time the
    // error is thrown.
    const answer = await ask(address, request);
    // With a count of 3, the first three matching calls fail and the fourth gets its answer. Calls
    // to other operations pass through untouched.
    if (lost >= count || !String(address).includes(operation)) return answer;
    lost++;
    // The kind of error that fetch gives when the network fails, so the page can't tell the
    // difference.
    throw new TypeError("Failed to fetch");
  });
}

test("Zem Lite reaches a friend once, though the answer was lost", async () => {
  loseAnswersOf("walletLiteSend", 3);
  open();
  await press("Send to a friend");
  await type("Their email or Zem Wallet ID", "zem-rafi33");
  await type("Amount", "120");
  await press("Review");
  await press("Send now");
  // The page retries before it gives up, which can take longer than the one second that findBy
  // waits by default.
  await screen.findByText(/so this may be done already/, {}, { timeout: 20_000 });
  expect(storedWallet("rafi")).toMatchObject({ liteBdt: 120 });
  await press("Review");
  await press("Send now");
  await screen.findByText("Sent ৳120 Zem Lite to ZEM-RAFI33.");
  // Still 120 and not 240: the second send was recognised as the same one.
  expect(storedWallet("rafi")).toMatchObject({ liteBdt: 120 });
});

test("a withdrawal is asked for once, though every answer is lost", async () => {
  // More than the page is expected to ask, so no answer to this operation gets through and the
  // success text must come about without one.
  loseAnswersOf("walletWithdrawRequest", 99);
  open();
  await press("Withdraw");
  await type("Amount", "500");
  await press("Review");
  await press("Confirm withdrawal");
  const done = "Done. Zemora will send ৳500 to your bKash within 1–2 working days.";
  await screen.findByText(done, {}, { timeout: 20_000 });
  const asked = backend.store.find({ collection: "v4WalletWithdrawals" });
  expect(asked.filter(({ data }) => data.status === "requested")).toHaveLength(1);
  expect(storedWallet("mina")).toMatchObject({ pendingWithdrawBdt: 500 });
});

test("a newcomer gets a wallet ID, and a welcome for a friend's code", async () => {
  // Removes the wallet that beforeEach wrote, so opening the page has to create one.
  backend.store.write((batch) => batch.delete("v4Wallets/mina"));
  open();
  // The three are the two card balances and the "Bought so far" amount.
  await waitFor(() => expect(screen.getAllByText("৳0")).toHaveLength(3));
  await screen.findByText(/^ZEM-[A-Z0-9]{6}$/);
  const apply = screen.getByRole<HTMLButtonElement>("button", { name: "Apply" });
  await type("Friend's code", "zem-x");
  expect(apply.disabled).toBe(true);
  // Deletes the "x" and goes on typing, which gives "zem-rafi33".
  await type("Friend's code", "{Backspace}rafi33");
  await userEvent.click(apply);
  await screen.findByText("Done — ৳100 Zem Lite added.");
  await (await section("Zem Lite")).findByText("৳100");
  // The stored code takes the form away, while the message about the ৳100 stays.
  expect(screen.queryByLabelText("Friend's code")).toBeNull();
});

test("the history goes back to the first day, pocket by pocket", async () => {
  await backend.accounts.create({ uid: "old", email: "old@example.com", password: "secret" });
  await signInWithEmailAndPassword(auth, "old@example.com", "secret");
  backend.store.write((batch) => {
    for (let day = 1; day <= 190; day++) {
      // Date.UTC carries days past the end of January into later months, so day 190 is 9 July.
      // Midnight UTC is 6 in the morning in Dhaka, on the same date.
      batch.set(`v4Wallets/old/ledger/${day}`, {
        type: "admin_adjustment",
        pocket: day === 1 ? "lite" : "money",
        amountBdt: day,
        note: `Day ${day}`,
        createdAt: new Date(Date.UTC(2026, 0, day)),
      });
    }
  });
  open();
  const activity = await section("Activity");
  const notes = () => activity.getAllByText(/^Day \d/).map((note) => note.textContent);
  await activity.findByText("Day 190 · 9 Jul 2026");
  expect(notes()).toHaveLength(60);

  await userEvent.click(activity.getByRole("button", { name: "Zem Lite" }));
  // The single Zem Lite entry is from day 1, and the first read of 120 reaches back to day 71.
  expect(activity.getByText(/^Nothing here yet/)).toBeDefined();
  // The button is disabled while entries load, so each press waits for the read before it.
  const showOlder = async () => {
    const button = await waitFor(() => {
      const found = activity.getByRole<HTMLButtonElement>("button", { name: "Show older" });
      expect(found.disabled).toBe(false);
      return found;
    });
    await userEvent.click(button);
  };
  await showOlder();
  await showOlder();
  // After two presses the query asks for 240 entries, which covers all 190.
  await activity.findByText("Day 1 · 1 Jan 2026");
  expect(notes()).toHaveLength(1);
  await userEvent.click(activity.getByRole("button", { name: "All" }));
  // The two presses made under "Zem Lite" count here as well: 60 + 60 + 60.
  expect(notes()).toHaveLength(180);
  await showOlder();
  expect(notes()).toHaveLength(190);
  expect(notes().at(-1)).toBe("Day 1 · 1 Jan 2026");
});

test("who isn't signed in is asked to, and sees nothing", async () => {
  await signOut(auth);
  open();
  const link = await screen.findByRole("link", { name: "Sign In" });
  // The link carries the wallet's path in encoded form, so signing in can lead back here.
  expect(link.getAttribute("href")).toBe("/sign-in?returnTo=%2Faccount%2Fwallet");
  expect(document.title).toBe("Sign In Required — Zemora");
  expect(screen.queryByText("৳2,000")).toBeNull();
});
