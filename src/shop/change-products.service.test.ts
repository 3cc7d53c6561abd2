/*
 * Runs the life of a shop product against a test backend: creating, reviewing, selling, editing
 * and reading it through the live hooks. Each test signs in as the person whose step comes next,
 * since the backend treats a seller, staff and visitors differently. Results are checked both in
 * the returned answers and in the stored document. Accounts and rights are set up once for the
 * whole file, and nothing here clears the products between tests; the first test expects an empty
 * shop, so it must not follow one that leaves a product on sale.
 */
import { cleanup, renderHook, waitFor } from "@testing-library/react";
import { signInWithEmailAndPassword, signOut } from "firebase/auth";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { toMillis } from "../lib/time";
import { auth } from "../platform/handles";
import { ALL_MANAGE_PERMISSIONS } from "../staff/rules";
import {
  approveShopProduct,
  createShopProduct,
  createShopProductDraft,
  newShopProductId,
  rejectShopProduct,
  resubmitShopProduct,
  saveShopProductDraft,
  setShopProductStatus,
  submitShopProduct,
  updateShopProductStock,
} from "./change-products";
import { useActiveV4ShopProducts } from "./live-catalogue";
import {
  useActiveV4ShopProductsBySeller,
  useAdminPendingV4ShopProducts,
  useSellerV4ShopProducts,
  useShopProductsById,
  useV4ShopProduct,
} from "./live-products";
import {
  PRODUCT_CONTENT,
  type ShopProduct,
  type ShopProductFields,
  toShopProduct,
} from "./shop-product";

/**
 * Plays the part of the product editor: it keeps just the names that the `fields` sample has, so
 * id, status and times never count as edits.
 */
const fieldsOf = (product: ShopProduct) =>
  Object.fromEntries(
    Object.entries(product).filter(([name]) => name in fields),
  ) as ShopProductFields;

const fields = PRODUCT_CONTENT({
  title: "Film camera",
  categorySummary: "Cameras & Photography",
  subcategory: "Film Cameras",
  condition: "Used",
  priceBdt: 18_500,
  stock: 2,
});

const signIn = (person: string) =>
  signInWithEmailAndPassword(auth, `${person}@example.com`, "secret");
const stored = (productId: string) => backend.store.get(`v4SellerProducts/${productId}`);
/**
 * What a reviewer has on the screen: the id and the time of the last change. It is read at the
 * moment of the call, so a value kept in a variable grows stale once the product changes.
 */
const seen = (id: string) => ({ id, updatedAt: toMillis(stored(id)?.updatedAt) });
const DONE = { ok: true };

for (const uid of ["seller", "staff", "colleague"]) {
  await backend.accounts.create({
    uid,
    email: `${uid}@example.com`,
    password: "secret",
    emailVerified: true,
  });
}
// Written straight to the store, because the tests need these rights before anybody signs in. The
// full name is the one that a later refusal shows to a colleague.
backend.store.write((batch) => {
  batch.set("v4Users/seller", { isSellerApproved: true });
  batch.set("v4Users/staff", { fullName: "Sadia Rahman" });
  for (const uid of ["staff", "colleague"]) {
    batch.set(`adminUsers/${uid}`, { status: "active", permissions: ALL_MANAGE_PERMISSIONS });
  }
});

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
});
// Unmounts the hooks before signing out, so that no listener of a finished test runs on as a
// visitor.
afterEach(async () => {
  cleanup();
  await signOut(auth);
});

test("a product goes from its seller past the staff to the shop, and back for each edit", async () => {
  const shop = renderHook(useActiveV4ShopProducts).result;
  expect(shop.current.loading).toBe(true);
  await waitFor(() => expect(shop.current).toMatchObject({ rows: [], loading: false }));

  await signIn("seller");
  const product = await createShopProduct("seller", fields);
  expect(stored(product)).toMatchObject({
    ...fields,
    sellerId: "seller",
    status: "pending_review",
  });
  // A seller can't list a product without the staff.
  expect(await approveShopProduct(seen(product))).toMatchObject({ ok: false });
  const own = renderHook(() => useSellerV4ShopProducts("seller")).result;
  await waitFor(() => expect(own.current.rows.map(({ id }) => id)).toEqual([product]));

  await signIn("staff");
  const queue = renderHook(useAdminPendingV4ShopProducts).result;
  await waitFor(() => expect(queue.current.rows.map(({ id }) => id)).toEqual([product]));
  // The time 1 doesn't match the stored one, as if the seller had saved after the reviewer opened
  // the product, so the approval is refused.
  expect(await approveShopProduct({ ...seen(product), updatedAt: 1 })).toMatchObject({
    reason: "This product has just been changed. Look at it again.",
  });
  expect(await approveShopProduct(seen(product))).toEqual(DONE);
  await waitFor(() => expect(queue.current.rows).toEqual([]));
  await waitFor(() => expect(shop.current.rows).toHaveLength(1));

  await signIn("seller");
  // No opened product is passed, so all fields are overwritten. The status goes back to
  // pending_review, which takes the product out of the shop.
  expect(await submitShopProduct(product, { ...fields, priceBdt: 19_000 })).toEqual(DONE);
  await waitFor(() => expect(shop.current.rows).toEqual([]));
  await signIn("staff");
  expect(await rejectShopProduct(seen(product), " Too dear ")).toEqual(DONE);
  await signIn("seller");
  expect(await resubmitShopProduct(product)).toEqual(DONE);
  // Resubmitting writes only the status. The new price and the trimmed note of the rejection are
  // therefore still there.
  expect(stored(product)).toMatchObject({
    priceBdt: 19_000,
    status: "pending_review",
    rejectionNote: "Too dear",
  });
});

test("of two who decide at once the second learns who was first, and who presses again is done", async () => {
  await signIn("seller");
  // Taken once and used for all the decisions below, like a page that two people opened at the
  // same time.
  const product = seen(await createShopProduct("seller", fields));
  await signIn("staff");
  expect(await approveShopProduct(product)).toEqual(DONE);
  // Pressing again succeeds although the product has changed since, because the same person
  // already made the same decision. The opposite decision is refused.
  expect(await approveShopProduct(product)).toEqual(DONE);
  expect(await rejectShopProduct(product)).toMatchObject({ reason: "You have already listed it." });
  await signIn("colleague");
  // Joins the full name from v4Users with the words that REVIEWED_PRODUCT has for "active".
  const reason = "Sadia Rahman has already listed it.";
  expect(await approveShopProduct(product)).toEqual({ ok: false, reason });
  expect(await rejectShopProduct(product)).toEqual({ ok: false, reason });
  expect(stored(product.id)?.status).toBe("active");
  await signIn("seller");
  // This change comes from the seller and not from a review, so the next refusal names nobody.
  expect(await setShopProductStatus(product.id, { status: "delisted" })).toEqual(DONE);
  await signIn("colleague");
  expect(await approveShopProduct(product)).toMatchObject({
    reason: "This product no longer waits for review.",
  });
});

test("stock decides whether a listed product is on sale", async () => {
  await signIn("seller");
  const draft = await createShopProductDraft("seller", fields);
  expect(await saveShopProductDraft(draft, { ...fields, title: "Lens" })).toEqual(DONE);
  // Hides the helper of the same name: here it is the stock that the seller saw when starting to
  // type.
  const seen = { id: draft, stock: 2, variantStock: {}, soldCount: 0 };
  // The product has no option "x", and counts are built from the stored options, so that entry is
  // dropped. A draft also stays a draft at 0, since stock moves only listed products between
  // statuses.
  expect(await updateShopProductStock(seen, { stock: 0, variantStock: { x: 1 } })).toEqual(DONE);
  expect(stored(draft)).toMatchObject({
    title: "Lens",
    stock: 0,
    variantStock: {},
    status: "draft",
  });

  // Lists the draft directly, without a review, so that the next change meets a listed product.
  backend.store.write((batch) => batch.update(`v4SellerProducts/${draft}`, { status: "active" }));
  expect(await updateShopProductStock(seen, { stock: 0, lowStockThreshold: 1 })).toEqual(DONE);
  expect(stored(draft)).toMatchObject({ stock: 0, lowStockThreshold: 1, status: "sold_out" });
  expect(await setShopProductStatus(draft, { status: "active", stock: 4 })).toEqual(DONE);
  // An undefined stock is left out of the update, so the 4 from the line before remains.
  expect(await setShopProductStatus(draft, { status: "delisted", stock: undefined })).toEqual(DONE);
  expect(stored(draft)).toMatchObject({ stock: 4, status: "delisted" });
});

test("a new title puts back neither the price nor the options that another device has saved", async () => {
  await signIn("seller");
  const id = await createShopProduct("seller", fields);
  // Kept from before both saves, so each later submit acts like a device that opened the product
  // at the start.
  const opened = { seen: toShopProduct(id, stored(id) ?? {}), fieldsOf };
  const red = { id: "red", color: "Red", size: "", sku: "", priceBdt: 900 };
  const theirs = { priceBdt: 900, variants: [red], variantStock: { red: 3 }, stock: 3 };
  expect(await submitShopProduct(id, { ...fields, ...theirs }, opened)).toEqual(DONE);
  // Compared with the opened product only the title differs, so only the title is written over.
  // The price of 900 stays, and red keeps its 3 because the typed fields have no count for it.
  expect(await submitShopProduct(id, { ...fields, title: "Lens" }, opened)).toEqual(DONE);
  expect(stored(id)).toMatchObject({ ...theirs, title: "Lens" });
  // The price was 18,500 when opened, is 900 now and is typed as 800. Both sides changed it, so
  // nothing is chosen silently and the answer carries the stored 900.
  expect(await submitShopProduct(id, { ...fields, priceBdt: 800 }, opened)).toMatchObject({
    meanwhile: { conflicts: [{ path: ["priceBdt"], value: 900 }] },
  });
});

test("what is sold while its seller types stays sold", async () => {
  await signIn("seller");
  const option = { color: "Red", size: "", sku: "", priceBdt: 900 };
  const variants = [
    { ...option, id: "red" },
    { ...option, id: "blue", color: "Blue" },
  ];
  const counts = { stock: 7, variantStock: { red: 4, blue: 3 } };
  const seen = { ...counts, soldCount: 0 };
  const id = await createShopProduct("seller", { ...fields, ...counts, variants });
  const opened = { seen: toShopProduct(id, stored(id) ?? {}), fieldsOf };
  // Two blue ones are sold: blue goes from 3 to 1 and the total from 7 to 5.
  const sold = { variantStock: { red: 4, blue: 1 }, stock: 5, soldCount: 2, status: "active" };
  backend.store.write((batch) => batch.update(`v4SellerProducts/${id}`, sold));

  // Only red is typed. Blue falls back to the 3 that the seller saw, which must not replace the
  // stored 1; with 6 red the total is 7.
  expect(await updateShopProductStock({ id, ...seen }, { variantStock: { red: 6 } })).toEqual(DONE);
  expect(stored(id)).toMatchObject({ variantStock: { red: 6, blue: 1 }, stock: 7 });

  // Sends the old counts of 4 and 3 along with a new title. They equal what was opened, so they
  // aren't an edit, and the stored 6 and 1 win.
  const edited = { ...fields, ...counts, title: "Better camera", variants };
  expect(await submitShopProduct(id, edited, opened)).toEqual(DONE);
  expect(stored(id)).toMatchObject({
    title: "Better camera",
    variantStock: { red: 6, blue: 1 },
    stock: 7,
    status: "pending_review",
  });
});

test("a product that is sent twice is there once, as it was sent last", async () => {
  await signIn("seller");
  // Made before the first save, so that both calls mean the same document. The second call finds
  // it and updates it, leaving sellerId as it was.
  const id = newShopProductId();
  await createShopProduct("seller", fields, id);
  await createShopProduct("seller", { ...fields, title: "Tripod" }, id);
  expect(stored(id)).toMatchObject({ title: "Tripod", sellerId: "seller" });
  await signIn("staff");
  // createShopProduct returns a plain id and not a Result, so a refusal arrives as a rejected
  // promise.
  await expect(createShopProduct("staff", fields, id)).rejects.toThrow();
});

test("a product that is gone says so", async () => {
  await signIn("staff");
  // Nothing is stored under this id, so the reviewer's time is read from a missing document.
  const answer = await approveShopProduct(seen("gone"));
  expect(answer).toEqual({ ok: false, reason: expect.stringContaining("gone") });
  const { result } = renderHook(() => useV4ShopProduct("gone"));
  // Null alone doesn't mean that the product is missing; only null with loading false does.
  expect(result.current).toMatchObject({ value: null, loading: true });
  await waitFor(() => expect(result.current).toMatchObject({ value: null, loading: false }));
  expect(renderHook(() => useV4ShopProduct("")).result.current.loading).toBe(false);
});

test("visitors see what a seller has on sale, and read others once by id", async () => {
  // Belongs to a seller without an account here, and nobody signs in during this test, so all
  // reads are those of a visitor.
  const product = (status: string) => ({ ...fields, sellerId: "other", status });
  backend.store.write((batch) => {
    batch.set("v4SellerProducts/a", product("active"));
    batch.set("v4SellerProducts/b", product("draft"));
  });
  const { result } = renderHook(() => useActiveV4ShopProductsBySeller("other"));
  await waitFor(() => expect(result.current.rows.map(({ id }) => id)).toEqual(["a"]));

  // The repeated "a" gives one entry. The draft "b" can't be read by a visitor and is kept as
  // null, which tells it apart from an id that hasn't been answered yet.
  const known = renderHook(useShopProductsById, { initialProps: ["b", "a", "", "a"] });
  expect(known.result.current.size).toBe(0);
  await waitFor(() => expect([...known.result.current.keys()].sort()).toEqual(["a", "b"]));
  expect(known.result.current.get("b")).toBeNull();
  // The product is gone from the store, but the hook still returns it: each id is read once and
  // isn't followed afterwards.
  backend.store.write((batch) => batch.delete("v4SellerProducts/a"));
  known.rerender(["a"]);
  expect(known.result.current.get("a")?.title).toBe("Film camera");
});
