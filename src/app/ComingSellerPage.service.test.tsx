/*
 * Signs in an approved seller with three orders and checks which of them the page lists, and in
 * what order.
 */
import { cleanup, render, screen } from "@testing-library/react";
import { signInWithEmailAndPassword } from "firebase/auth";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { sellerPaths } from "../base/paths";
import { auth } from "../platform/handles";
import { ComingSellerPage } from "./ComingSellerPage";

await backend.accounts.create({ uid: "tanvir", email: "tanvir@example.com", password: "secret" });
afterEach(cleanup);

test("a seller finds the running orders, those to ship first", async () => {
  backend.store.write((batch) => {
    batch.set("v4Users/tanvir", { isSellerApproved: true });
    // The unpaid order is written first, so the expected list can't simply follow the order of
    // writing.
    for (const [id, status] of [
      ["unpaid00", "awaiting_bkash_confirmation"],
      ["packing0", "processing"],
      ["gone0000", "delivered"],
    ] as const) {
      // The id is also the title, which makes each link's text predictable.
      batch.set(`v4Orders/${id}`, { kind: "shop", sellerId: "tanvir", itemTitle: id, status });
    }
  });
  await signInWithEmailAndPassword(auth, "tanvir@example.com", "secret");
  render(
    <MemoryRouter initialEntries={[sellerPaths.orders]}>
      <ComingSellerPage />
    </MemoryRouter>,
  );
  await screen.findByRole("link", { name: /packing0/ });
  // The "#" before the order number tells the orders' links from the others.
  const names = screen.getAllByRole("link", { name: /#/ }).map(({ textContent }) => textContent);
  // The delivered order is no longer running and must be missing; the one to ship comes before the
  // unpaid one.
  expect(names).toEqual(["packing0#PACKING0 · To ship", "unpaid00#UNPAID00 · Awaiting payment"]);
});
