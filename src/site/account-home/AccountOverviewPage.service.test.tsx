/*
 * Tests the account overview against stored documents: one customer with something in each
 * section, and one with nothing. The first test also changes a document while the page is open,
 * and the second checks what is shown before loading and after signing out.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { AccountOverviewPage } from "./AccountOverviewPage";

/**
 * Signs in before rendering. Documents the page should find must be written before this call.
 */
async function open(uid: string) {
  const email = `${uid}@example.com`;
  await backend.accounts.create({ uid, email, password: "secret" });
  await signInWithEmailAndPassword(auth, email, "secret");
  render(
    <MemoryRouter>
      <AccountOverviewPage />
    </MemoryRouter>,
  );
}

/**
 * Waits for a section by its accessible name, so that the same words elsewhere on the page don't
 * match.
 */
const region = (name: string) => screen.findByRole("region", { name });

afterEach(async () => {
  cleanup();
  await signOut(auth);
});

test("the overview follows all that a customer has", async () => {
  backend.store.write((batch) => {
    // The greeting leaves out the leading space and "Md.", and says "Mina".
    batch.set("v4Users/mina", { uid: "mina", fullName: " Md. Mina", isSellerApproved: true });
    batch.set("v4Addresses/home", { userId: "mina", label: "Home" });
    batch.set("v4Wallets/mina", { balanceBdt: 250, liteBdt: 40, referralCode: "ZEM-MINA" });
    // Months count from 0, so 2 is March. Noon in UTC is still 5 March in time zones less than 12
    // hours away.
    const entry = { pocket: "money", createdAt: Date.UTC(2026, 2, 5, 12) };
    batch.set("v4Wallets/mina/ledger/a", { ...entry, type: "withdraw_requested", amountBdt: -250 });
    // A type the page has no name for must still be listed, as "Wallet update", and an amount of 0
    // appears as +৳0.
    batch.set("v4Wallets/mina/ledger/b", { ...entry, type: "newer_kind", amountBdt: 0 });
    const order = { kind: "shop", buyerId: "mina", paymentMethod: "cod", itemTitle: "Kettle" };
    const unpaid = { status: "awaiting_bkash_confirmation", totalBdt: 900, createdAt: 1 };
    batch.set("v4Orders/kettle", { ...order, ...unpaid });
    // Another customer holds the highest bid, so Mina's bid below counts as outbid.
    batch.set("v4AuctionListings/lamp", { title: "Lamp", status: "open", currentBidderId: "rafi" });
    batch.set("v4AuctionBids/b", { listingId: "lamp", bidderId: "mina", amountBdt: 500 });
  });
  await open("mina");
  await screen.findByRole("heading", { name: "Welcome back, Mina" });
  await screen.findByText("You have 1 thing to look at.");
  await screen.findByText("You’ve been outbid");
  // The text of a link runs together without spaces: "Shop orders11 being confirmed" is the label,
  // the number 1, then "1 being confirmed". The wallet tile shows the balance of 250 and not the
  // 40 beside it.
  const tiles = within(await region("At a glance"));
  await waitFor(() =>
    expect(tiles.getAllByRole("link").map(({ textContent }) => textContent)).toEqual([
      "Shop orders11 being confirmed by phone",
      "Proxy requests0Buy from any Japanese store",
      "Auction bids11 outbid",
      "Zem Wallet৳250Referral code ZEM-MINA",
    ]),
  );
  const orders = within(await region("Recent orders"));
  // The order number is the document's id in capitals.
  expect(await orders.findByText("#KETTLE · ৳900 · Cash on Delivery")).toBeDefined();
  const entries = await within(await region("Zem Wallet")).findAllByRole("listitem");
  expect(entries.map(({ textContent }) => textContent)).toEqual([
    "Wallet update5 Mar+৳0",
    "Withdrawal5 Mar−৳250",
  ]);
  expect(screen.getByText("You are an approved Zem Shop seller.")).toBeDefined();

  // Once the lot is sold, the bid is shown as ended and the notice about it must go without a
  // reload.
  backend.store.write((batch) => batch.update("v4AuctionListings/lamp", { status: "sold" }));
  await within(await region("Auction bids")).findByText("Ended");
  await waitFor(() => expect(screen.queryByText("You’ve been outbid")).toBeNull());
});

test("nothing is called missing before it has been read, nor anybody's after signing out", async () => {
  await open("rafi");
  // Checked right after rendering: neither a missing address nor "All caught up" may be claimed
  // before the data has arrived.
  expect(screen.queryByText("Add a delivery address")).toBeNull();
  expect(screen.queryByText("All caught up")).toBeNull();
  // No address was stored for this customer, so the prompt is right once reading has finished.
  await screen.findByText("Add a delivery address");
  await signOut(auth);
  await screen.findByText("Sign in to view your Zemora account.");
  await waitFor(() => expect(screen.queryByText("Needs your attention")).toBeNull());
});
