/*
 * Drives the seller's promotions page against the test backend, and checks both what the page says
 * and which sale ends up on the stored products. The account and products are written once, when
 * the module loads. Before each test the tab's storage is cleared, the seller signs in and the
 * page is rendered anew.
 */
import { cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { connection } from "../../../backend/testing/network-faults";
import { sellerPaths } from "../../base/paths";
import { auth } from "../../platform/handles";
import { toShopProduct } from "../../shop/shop-product";
import { SellerPromotionsPage } from "./SellerPromotionsPage";

// Vitest hoists this call above the imports, so the factory imports its helper itself instead of
// using a name from the top of the module.
vi.mock("../../platform/transaction", async (importOriginal) =>
  (await import("../../../backend/testing/network-faults")).dropResponses(importOriginal),
);

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
backend.store.write((batch) => {
  batch.set("v4Users/tanvir", { isSellerApproved: true });
  // One product for each case: the active Lamp and the sold-out Fan can be put on sale, the draft
  // Old must not be offered.
  for (const [title, status] of Object.entries({ Lamp: "active", Fan: "sold_out", Old: "draft" })) {
    batch.set(`v4SellerProducts/${title}`, { sellerId: "tanvir", title, status, priceBdt: 1_500 });
  }
});

beforeEach(async () => {
  // The promotion draft is kept in the tab, so without this one test's unfinished form could fill
  // in the next one's.
  sessionStorage.clear();
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
  render(
    <MemoryRouter initialEntries={[sellerPaths.promotions]}>
      <SellerPromotionsPage />
    </MemoryRouter>,
  );
});
afterEach(cleanup);

/**
 * Reads the stored product rather than the screen; null means that it has no sale.
 */
const saleOf = (id: string) =>
  toShopProduct(id, backend.store.get(`v4SellerProducts/${id}`) ?? {}).sale;

const press = (name: string) => userEvent.click(screen.getByRole("button", { name }));
/**
 * Climbs from the bold name to its row, so that a query for “End now” can't hit another
 * promotion's button.
 */
const entry = (name: string) =>
  within(screen.getByText(name, { selector: "b" }).closest("li") as HTMLElement);

/**
 * Expects the form to be closed. `percent` is the name of a preset button such as “25%”, not text
 * to type, and the start is left at now.
 */
async function promote(name: string, percent: string, ...products: string[]) {
  await userEvent.click(await screen.findByRole("button", { name: "New discount" }));
  await userEvent.type(await screen.findByLabelText(/^Name/), name);
  await press(percent);
  for (const product of products) {
    // The checkbox's name goes on after the title with the prices, so only its beginning is
    // matched.
    await userEvent.click(screen.getByRole("checkbox", { name: new RegExp(`^${product}`) }));
  }
  await press("Start promotion");
}

test("a promotion takes over products, and gives back only those that it still has", async () => {
  await screen.findByText("No promotions yet");
  await promote("Eid sale", "25%", "Lamp", "Fan");
  await screen.findByText("“Eid sale” is live — 2 products now 25% off.");
  expect(saleOf("Lamp")).toMatchObject({ percentOff: 25, label: "Eid sale" });
  // The draft ends seven days after it was made; a moment later slightly less is left, hence 6d
  // 23h.
  await waitFor(() => entry("Eid sale").getByText(/2 products · 2 on sale now · ends in 6d 23h/));

  await promote("Flash", "50%", "Lamp");
  // Flash has replaced the sale on Lamp, so only Fan still carries the id of Eid sale.
  await waitFor(() => entry("Eid sale").getByText(/2 products · 1 on sale now/));
  await userEvent.click(entry("Eid sale").getByRole("button", { name: "End now" }));
  await waitFor(() => entry("Eid sale").getByText("Ended early"));
  // The pressed button is gone, so the focus has to be on the row itself, whose text starts with
  // the discount and the name.
  await waitFor(() => expect(document.activeElement?.textContent).toMatch(/^−25%Eid sale/));
  // Ending Eid sale frees Fan, but must leave Lamp alone because its sale now belongs to Flash.
  expect([saleOf("Fan"), saleOf("Lamp")]).toEqual([
    null,
    expect.objectContaining({ percentOff: 50, label: "Flash" }),
  ]);
  await userEvent.click(entry("Flash").getByRole("button", { name: "End now" }));
  await waitFor(() => expect(saleOf("Lamp")).toBeNull());
});

test("says what is missing, and sells what is planned only later", async () => {
  await userEvent.click(await screen.findByRole("button", { name: "New discount" }));
  const percent = await screen.findByLabelText("Percent off");
  expect(screen.queryByRole("checkbox", { name: /^Old/ })).toBeNull();
  await userEvent.clear(percent);
  await userEvent.type(percent, "95");
  // Unticked, the start becomes the draft's own, one day ahead, and the submit button reads
  // “Schedule promotion”.
  await userEvent.click(screen.getByRole("checkbox", { name: "Start now" }));
  await press("Schedule promotion");
  // There is no name, 95 is not an accepted discount and no product is chosen: all three messages
  // must appear at once.
  expect(screen.getAllByText(/^Give the|^Discount must|^Choose at least/)).toHaveLength(3);

  await userEvent.type(screen.getByLabelText(/^Name/), "Weekend");
  await userEvent.clear(percent);
  // Bengali digits for 20; the stored sale below must hold the number 20.
  await userEvent.type(percent, "২০");
  await press("Choose all");
  await press("Schedule promotion");
  await screen.findByText(/^“Weekend” is scheduled for/);
  // The sale is written to the product when it is scheduled, before it begins, so cancelling has
  // to take it off again.
  expect(saleOf("Fan")).toMatchObject({ percentOff: 20 });
  await waitFor(() => entry("Weekend").getByText(/2 products · starts in 23h/));
  await userEvent.click(entry("Weekend").getByRole("button", { name: "Cancel" }));
  await waitFor(() => expect(saleOf("Fan")).toBeNull());
});

test("a promotion that has arrived is done, though its answer was lost", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The write still arrives but its answer doesn't, so the page has to find out in another way
  // that the promotion exists.
  connection.dropsResponses = true;
  await promote("Night sale", "10%", "Lamp");
  await screen.findByText("“Night sale” is live — 1 product now 10% off.");
  connection.dropsResponses = false;
  await userEvent.click(screen.getByRole("button", { name: "New discount" }));
  // An empty name shows that the finished draft was not carried over into the next form.
  expect(await screen.findByLabelText<HTMLInputElement>(/^Name/)).toHaveProperty("value", "");
});
