/*
 * Checks that a seller's products and store page leave the shop with the right to sell and come
 * back with it. Each test gets a new shop where tanvir has an active account, and the changes go
 * through the store so that the triggers run on them.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { checkout, openShop, type TestShop } from "../../testing/shop";

let shop: TestShop;
beforeEach(() => {
  shop = openShop({ "users/tanvir": { status: "active" } });
});
afterEach(() => shop.close());

const PAGE = "v4SellerStores/tanvir";

const change = (path: string, fields: object) =>
  shop.store.write((batch) => batch.update(path, { ...fields }));
/**
 * Kettle and lamp follow tanvir's right to sell. Soap stays active throughout, which shows that
 * other goods are left alone.
 */
const statuses = () =>
  ["kettle", "lamp", "soap"].map((id) => shop.store.get(`v4SellerProducts/${id}`)?.status);

test.each([
  ["is banned", "users/tanvir", { status: "banned" }, { status: "active" }],
  ["is suspended", "users/tanvir", { status: "suspended" }, { status: "active" }],
  ["may sell no longer", "v4Users/tanvir", { isSellerApproved: false }, { isSellerApproved: true }],
])(
  "the goods and the page of a seller who %s leave the shop, until it is taken back",
  async (...[, path, stop, resume]) => {
    // With no stock, the lamp has to come back as sold_out while the kettle comes back as active.
    change("v4SellerProducts/lamp", { stock: 0, status: "sold_out" });
    shop.documents.setAll([[PAGE, { status: "published" }]]);
    change(path, stop);
    expect(statuses()).toEqual(["delisted", "delisted", "active"]);
    expect(shop.store.get(PAGE)?.status).toBe("draft");
    change(path, resume);
    expect(statuses()).toEqual(["active", "sold_out", "active"]);
    expect(shop.store.get(PAGE)?.status).toBe("published");
  },
);

test("a product that the seller removed themselves stays removed", () => {
  shop.documents.setAll([[PAGE, { status: "draft" }]]);
  // The lamp is off sale before the ban, so the ban doesn't mark it as having left with the
  // seller, and the return skips it. The draft page stays a draft for the same reason.
  change("v4SellerProducts/lamp", { status: "delisted" });
  change("users/tanvir", { status: "banned" });
  change("users/tanvir", { status: "active" });
  expect(statuses()).toEqual(["active", "delisted", "active"]);
  expect(shop.store.get(PAGE)?.status).toBe("draft");
});

test("goods of a seller without the right to sell can't be ordered, whatever their status", async () => {
  shop.documents.setAll([["users/tanvir", { status: "banned" }]]);
  // Kettle is set to active after the ban, so its own status can't be what refuses the order.
  change("v4SellerProducts/kettle", { status: "active" });
  expect(await shop.call("mina", "placeV4ShopCartOrder", checkout())).toMatchObject({
    ok: false,
    itemIssues: [{ productId: "kettle", reason: "This product is not currently available." }],
  });
});
