/*
 * Tests the wishlist with a signed-in account and the stored documents behind it, then the two
 * ways of joining entries with products. The tests share one list and one back end, so the list is
 * emptied and the account signed out after each.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, expect, test } from "vitest";
import { auth } from "../platform/handles";
import {
  addToWishlist,
  clearWishlist,
  getWishlist,
  isInWishlist,
  removeFromWishlist,
  toggleWishlist,
  wishlistCountsByService,
} from "./wishlist";
import { resolveWishlistItems, useWishlistShopProducts } from "./wishlist-items";

const entry = (service: "shop" | "proxy" | "auction", id: string) => ({ service, id });
/**
 * Reads the account's stored document afresh on each call, which lets `waitFor` see a later write.
 */
const stored = () => backend.store.get("v4Wishlists/mina");

// Rendered hooks are unmounted first, so none is still following the list when it is cleared and
// the account changes.
afterEach(async () => {
  cleanup();
  clearWishlist();
  await signOut(auth);
});

test("a visitor's wishes give way to those of the account, which keeps every change", async () => {
  toggleWishlist("shop", "kettle");
  toggleWishlist("shop", "lens");
  // The second toggle of the kettle takes it out again, which leaves the lens.
  toggleWishlist("shop", "kettle");
  expect(getWishlist()).toEqual([entry("shop", "lens")]);

  await backend.accounts.create({ uid: "mina", email: "mina@example.com", password: "secret" });
  // The stored list also holds an entry with an unknown service and no id. It must be skipped
  // without losing the two beside it.
  const items = [entry("auction", "auc-canon-01"), entry("shop", "kettle")];
  backend.store.write((batch) =>
    batch.set("v4Wishlists/mina", { userId: "mina", items: [...items, { service: "car" }] }),
  );
  await signInWithEmailAndPassword(auth, "mina@example.com", "secret");
  await waitFor(() => expect(getWishlist()).toEqual(items));

  // The kettle is already saved, so this adds nothing. The removal below then leaves no second
  // copy behind.
  addToWishlist("shop", "kettle");
  addToWishlist("proxy", "pentax-k1000");
  removeFromWishlist("shop", "kettle");
  const changed = [entry("auction", "auc-canon-01"), entry("proxy", "pentax-k1000")];
  expect(getWishlist()).toEqual(changed);
  // The same id under another service is a different wish.
  expect(isInWishlist(getWishlist(), "shop", "pentax-k1000")).toBe(false);
  expect(wishlistCountsByService()).toEqual({ shop: 0, proxy: 1, auction: 1 });
  // The list changes at once, but the stored document may follow later, hence the wait.
  await waitFor(() => expect(stored()).toMatchObject({ userId: "mina", items: changed }));

  await signOut(auth);
  // Neither the account's wishes nor the visitor's earlier lens come back after signing out, and
  // the stored document keeps its entries.
  expect(getWishlist()).toEqual([]);
  expect(stored()?.items).toEqual(changed);
});

test("sample records are found by their ids", () => {
  const known = [
    entry("proxy", "pentax-k1000"),
    entry("auction", "auc-canon-01"),
    entry("shop", "shp-biore-01"),
  ];
  // The first id exists, but as an auction lot. The kettle isn't one of the sample products.
  const unknown = [entry("proxy", "auc-canon-01"), entry("auction", "x"), entry("shop", "kettle")];
  const found = resolveWishlistItems([...unknown, ...known]);
  expect(found.map((item) => item.entry)).toEqual(known);
});

test("shop products are followed until they are gone", async () => {
  const product = { title: "Kettle", status: "active" };
  backend.store.write((batch) => batch.set("v4SellerProducts/kettle", product));
  // Four entries give three rows: the sample product is dropped, and the kettle appears twice.
  const entries = [
    entry("shop", "kettle"),
    entry("shop", "shp-biore-01"),
    entry("shop", "missing"),
    entry("shop", "kettle"),
  ];
  const { result } = renderHook(() => useWishlistShopProducts(entries));
  const titles = () => result.current.rows.map(({ product }) => product.value?.title);
  expect(result.current.loading).toBe(true);

  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(titles()).toEqual(["Kettle", undefined, "Kettle"]);
  backend.store.write((batch) => batch.delete("v4SellerProducts/kettle"));
  // After the deletion the rows remain, but their products have no value.
  await waitFor(() => expect(titles()).toEqual([undefined, undefined, undefined]));
  expect(result.current.loading).toBe(false);
});
