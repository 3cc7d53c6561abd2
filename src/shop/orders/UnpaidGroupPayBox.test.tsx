/*
 * Renders the pay box for checkouts in different payment states and compares the texts that show
 * with an exact list. The session, the wallet and the payment settings are replaced by fixed
 * values, while the splitting of orders and the amounts are computed by the real code.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { EMPTY_WALLET } from "../../account/wallet";
import { toOrder } from "../../order/order";
import { groupShopOrders, type ShopOrderGroup } from "../../order/order-group";
import { UnpaidGroupPayBox } from "./UnpaidGroupPayBox";

vi.mock("../../platform/session", () => ({ useAuthUser: () => ({ user: { uid: "mina" } }) }));
// Keeps the rest of the module real and replaces only the hook, with ৳300 of Lite on an otherwise
// empty wallet.
vi.mock("../../account/live-wallet", async (original) => ({
  ...(await original<object>()),
  useV4Wallet: () => ({ value: { ...EMPTY_WALLET, liteBdt: 300 } }),
}));
vi.mock("../../order/report-payment", () => ({
  useOrderPaymentSettings: () => ({ value: null, loading: false, failed: false }),
}));

afterEach(cleanup);

/**
 * The starting state of each order below; a case overrides it with its own fields.
 */
const UNPAID = { status: "awaiting_bkash_confirmation" };

const CUSTOMS = /checking the customs/;
/**
 * For one open order of ৳1,000: 1,000 − 300 = 700. An order held at the customs beside it must not
 * raise the figure.
 */
const WALLET = "Use ৳300 from your Zem Wallet — then pay ৳700";
const PAY = "Pay ৳1,000";
const REPORTED = "We are checking 9AF3XYZ123, ৳1,000";
const CASH = /Pay the courier ৳1,000 in cash/;
const REST = "We received ৳400. The rest is paid before delivery.";

test.each<[string, object[], shown: (string | RegExp)[]]>([
  [
    "an open order beside one at the customs",
    [{ customsCheck: "pending" }, {}],
    [CUSTOMS, WALLET, PAY],
  ],
  ["an open order beside a reported one", [{ bkashTrxId: "9AF3XYZ123" }, {}], [PAY, REPORTED]],
  ["a reported order", [{ bkashTrxId: "9AF3XYZ123" }], [REPORTED]],
  ["cash on delivery", [{ payChoice: "cod" }], [CASH]],
  ["an order that began with an advance", [{ status: "confirmed", paidBdt: 400 }], [REST]],
  ["a paid order", [{ status: "confirmed" }], []],
])("%s", async (_case, orders, shown) => {
  // The shared checkoutGroupId puts the orders into a single group, which is why taking the first
  // one below is enough.
  const stored = orders.map((fields, at) =>
    toOrder(`o${at}`, { checkoutGroupId: "g", totalBdt: 1_000, ...UNPAID, ...fields }),
  );
  const [group] = groupShopOrders(stored) as [ShopOrderGroup];
  const { container } = render(<UnpaidGroupPayBox group={group} />, { wrapper: MemoryRouter });
  if (shown.length === 0) expect(container.textContent).toBe("");
  const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;
  // Checks absence as well as presence, since a text that shows without being expected makes the
  // lists differ. The filter keeps the order of this array, so each case must list its texts in
  // the same order.
  expect([CUSTOMS, WALLET, PAY, REPORTED, CASH, REST].filter(isShown)).toEqual(shown);
});
