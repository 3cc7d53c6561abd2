/*
 * Follows one seller's dashboard from an empty account to a working shop, using the test backend.
 * The page is rendered once and stays open while products, orders, questions and a notification
 * are written to the store, so each expectation also shows that the live data reaches the page.
 * The steps build on each other: later counts include the records written earlier.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { auth } from "../../platform/handles";
import { SellerDashboardPage } from "./SellerDashboardPage";

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
afterEach(cleanup);

/**
 * The id doubles as the title unless the given fields replace it.
 */
const product = (id: string, fields: object) =>
  backend.store.write((batch) =>
    batch.set(`v4SellerProducts/${id}`, { sellerId: "tanvir", title: id, ...fields }),
  );
/**
 * Each order is worth 1,500 taka and dated now, so it falls within the period of the sales
 * figures.
 */
const order = (id: string, status: string) =>
  backend.store.write((batch) =>
    batch.set(`v4Orders/${id}`, {
      sellerId: "tanvir",
      buyerId: "mina",
      kind: "shop",
      status,
      itemId: "lamp",
      itemTitle: "Lamp",
      quantity: 2,
      totalBdt: 1_500,
      createdAt: Date.now(),
    }),
  );
/**
 * Finds a tile by the start of its link name and searches only inside it, since a bare "1" could
 * appear in several tiles.
 */
const tile = (label: string) => within(screen.getByRole("link", { name: new RegExp(`^${label}`) }));

test("a seller's day begins with nothing, and every figure follows what happens", async () => {
  backend.store.write((batch) => batch.set("v4Users/tanvir", { isSellerApproved: true }));
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
  render(<SellerDashboardPage />, {
    wrapper: ({ children }) => <MemoryRouter initialEntries={["/seller"]}>{children}</MemoryRouter>,
  });
  await screen.findByText("List your first product");

  product("Draft", { status: "draft", stock: 0 });
  await screen.findByText("0 products live · 1 draft");
  await waitFor(() => tile("Drafts to finish").getByText("Add photos, then submit"));
  // A stock of 2 is expected to count as low and the sold-out product as out, while the delisted
  // one adds to neither despite its stock of 0.
  product("Lamp", { status: "active", stock: 2 });
  product("Fan", { status: "sold_out", stock: 0 });
  product("Old", { status: "delisted", stock: 0 });
  await waitFor(() => tile("Out of / low stock").getByText("1 out · 1 low"));

  order("a", "processing");
  order("b", "awaiting_shurjopay");
  order("c", "shipped");
  await waitFor(() => tile("Orders to ship").getByText("1"));
  await waitFor(() => tile("Awaiting payment").getByText("1"));
  expect(screen.getByText("1 order waiting to ship →")).toBeDefined();
  // Two of the three orders make 3,000: the one still awaiting payment is not a sale yet.
  expect(screen.getAllByText("৳3,000")).toHaveLength(4);

  backend.store.write((batch) => {
    const asked = { sellerId: "tanvir", askerId: "mina", answered: false };
    batch.set("v4ProductQuestions/q", { ...asked, productId: "Lamp", createdAt: 20 });
    // Older than the product question, which is why the tile is expected to link to this lot.
    batch.set("v4AuctionQuestions/q", { ...asked, listingId: "fan", createdAt: 10 });
    batch.set("v4Notifications/n", { userId: "tanvir", title: "Asked", link: "/seller/returns" });
  });
  await waitFor(() => tile("Questions to answer").getByText("2"));
  const pathOf = (name: RegExp) => {
    const { pathname, hash } = screen.getByRole<HTMLAnchorElement>("link", { name });
    return pathname + hash;
  };
  expect(pathOf(/^Questions to answer/)).toBe("/rudezizuze/items/fan#lot-questions");
  expect(pathOf(/^Asked/)).toBe("/seller/returns");

  await userEvent.click(screen.getByRole("button", { name: "Show as table" }));
  // One header row and a row for each of 30 days.
  expect(screen.getAllByRole("row")).toHaveLength(31);
});
