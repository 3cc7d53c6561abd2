/*
 * Tests which offers and messages the wallet box shows as payments fail and amounts due change.
 * The payment call, the user and the live wallet are replaced, while the sums are worked out by
 * the real code.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { toOrder } from "../order/order";
import { WalletPayBox } from "./WalletPayBox";
import { EMPTY_WALLET } from "./wallet";

/**
 * Hoisted because vi.mock is moved above the imports, and its factories need these values by then.
 */
const walletPayOrders = vi.hoisted(() => vi.fn());
const pockets = vi.hoisted(() => ({ liteBdt: 300, welcomeBdt: 0 }));
vi.mock("./change-wallet", () => ({ walletPayOrders }));
vi.mock("../platform/session", () => ({ useAuthUser: () => ({ user: { uid: "mina" } }) }));
vi.mock("./live-wallet", async (original) => ({
  ...(await original<object>()),
  // Spreads pockets on each call, so a test can change the balance before it renders.
  useV4Wallet: () => ({ value: { ...EMPTY_WALLET, ...pockets } }),
}));

afterEach(cleanup);

const UNPAID = { status: "awaiting_bkash_confirmation" };

const boxFor = (totalBdt: number, fields: object = {}) => (
  <MemoryRouter>
    <WalletPayBox orders={[toOrder("a", { ...UNPAID, totalBdt, ...fields })]} />
  </MemoryRouter>
);

test("a payment that failed can be tried again, and isn't called failed once its money is there", async () => {
  const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
  walletPayOrders.mockResolvedValue({ ok: false, reason: "Could not pay." });
  const { rerender } = render(boxFor(1_000));
  await press("Pay ৳300 from Zem Wallet");
  await press("Yes, pay ৳300");
  await screen.findByText("Could not pay.");

  await press("Try again");
  await press("Pay ৳300 from Zem Wallet");
  await press("Yes, pay ৳300");
  await screen.findByText("Could not pay.");
  // The drop from 1,000 to 700 equals the ৳300 payment, so the failure text must go.
  rerender(boxFor(700));
  expect(screen.queryByText("Could not pay.")).toBeNull();
  rerender(boxFor(0));
  expect(screen.queryByRole("status")).toBeNull();
});

test("a welcome credit that has paid its half of an order is offered for it no more", () => {
  // The change lasts for later tests too, as pockets is shared.
  Object.assign(pockets, { liteBdt: 60, welcomeBdt: 60 });
  const { rerender } = render(boxFor(80));
  expect(screen.getByRole("button", { name: "Pay ৳40 from Zem Wallet" })).toBeDefined();
  // Half of 80 is 40, and the welcome credit has already paid that, so the 20 left in it can't be
  // used here.
  rerender(boxFor(80, { walletAppliedBdt: 40, walletLiteBdt: 40, walletWelcomeBdt: 40 }));
  expect(screen.queryByRole("button")).toBeNull();
});
