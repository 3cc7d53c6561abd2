/*
 * Runs the master admin page against a test backend, signed in as an owner. Stored documents
 * supply the members, stores and check read, while the orders arrive through the console's work
 * context. The tests cover the numbers on the tiles, the jump from a tile to the member list, and
 * the state after a refused read.
 */
import { cleanup, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { Time } from "../../../../backend/platform/values";
import { toOrder } from "../../../order/order";
import { auth } from "../../../platform/handles";
import { OWNER_EMAILS } from "../../../platform/settings";
import { countWaiting, NO_WORK } from "../../counts";
import { ConsoleWorkContext } from "../../frame/console-work";
import { AdminMasterUsersPage } from "./AdminMasterUsersPage";

const [email = ""] = OWNER_EMAILS;
// The account is created once for the file; each test then signs in to it afresh.
await backend.accounts.create({ uid: "owner", email, password: "secret", emailVerified: true });

const delivered = {
  kind: "shop",
  status: "delivered",
  sellerId: "tanvir",
  totalBdt: 1_000,
  itemsSubtotalBdt: 1_000,
};
/**
 * The first two orders await payment and the delivered one doesn't, which gives the 2 on the
 * orders tile.
 */
const orders = [
  toOrder("a", { kind: "shop", status: "awaiting_bkash_confirmation" }),
  toOrder("b", { kind: "proxy", status: "awaiting_shurjopay" }),
  toOrder("c", delivered),
];

// Both members are active, but only the first may see the marketplace. The list therefore shows 2
// sub-admins while the marketplace tile shows 1.
beforeEach(async () => {
  await signInWithEmailAndPassword(auth, email, "secret");
  const member = { roleId: "", status: "active", createdAt: new Time("2026-03-14T04:30:00Z") };
  backend.documents.setAll([
    ["v4Orders/a", { buyerId: "mina" }],
    ["v4SellerStores/tanvir", { status: "published" }],
    ["adminUsers/a", { ...member, email: "a@example.com", permissions: { marketplace: "view" } }],
    ["adminUsers/b", { ...member, email: "b@example.com", permissions: { marketplace: "none" } }],
  ]);
});
// The page is unmounted before the sign-out, so it doesn't react to losing its user between tests.
afterEach(async () => {
  cleanup();
  vi.restoreAllMocks();
  await signOut(auth);
});

const open = () => {
  const work = { ...NO_WORK, payments: orders };
  render(
    <MemoryRouter>
      <ConsoleWorkContext value={{ work, counts: countWaiting(work), loading: false, pages: [] }}>
        <AdminMasterUsersPage />
      </ConsoleWorkContext>
    </MemoryRouter>,
  );
};

test("the owner sees what waits, and finds the members behind their number", async () => {
  open();
  // A tile's number and label are adjacent spans without a space, so the link's name reads
  // "2Orders…".
  await screen.findByRole("link", { name: "2Orders awaiting confirmation" });
  await screen.findByRole("link", { name: "1Active sellers (published stores)" });
  await screen.findByRole("link", { name: "0Seller stores awaiting review" });
  await screen.findByText("Sub-Admins (2)");
  screen.getByText("Marketplace: VIEW");
  expect(screen.getAllByText(/· added 14 Mar 2026$/)).toHaveLength(2);

  // The Roles tab removes the member list, so finding it again shows that the tile switched the
  // tab back.
  await userEvent.click(screen.getByRole("tab", { name: "Roles" }));
  expect(screen.queryByText("Sub-Admins (2)")).toBeNull();
  await userEvent.click(screen.getByRole("link", { name: "1Marketplace admin users" }));
  await screen.findByText("Sub-Admins (2)");
});

test("a 0 that can't be confirmed isn't shown", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Signing out before the page opens makes its check read fail. All eight tiles must then show
  // the failure, even those whose numbers come from the context.
  await signOut(auth);
  open();
  await screen.findByText(/^Couldn't confirm these numbers right now/);
  expect(screen.getAllByRole("link", { name: /^Couldn't load/ })).toHaveLength(8);
  expect(console.error).toHaveBeenCalledWith(
    "[master admin] operational overview canary read failed:",
    expect.anything(),
  );
});
