/*
 * Loads the sample data into fresh backends that have no folder and reads it back through the
 * program's own order, payout and statement functions. The tests compare records with each other
 * rather than with fixed values: pictures must exist, payments must add up, written documents must
 * still be there, and seller balances must match statements. Each test that needs a backend makes
 * its own and closes it, so no state passes between them. The size checks keep a comparison from
 * passing on an empty list. The last test covers a load that fails and is then repeated.
 */
import { existsSync } from "node:fs";
import { expect, it, vi } from "vitest";
import { CATEGORY_TREE, SHOP_DEPARTMENT_NAMES } from "../../src/base/category-tree";
import { sumOf } from "../../src/lib/numbers";
import { newestFirst } from "../../src/lib/time";
import { toOrder } from "../../src/order/order";
import { orderMoney } from "../../src/order/order-money";
import { buildSellerStatement } from "../../src/seller/finance/statement";
import { PAYOUT } from "../../src/seller/payout";
import { heldSales, sellerBalances } from "../../src/seller/seller-balance";
import { createBackend } from "../backend";
import { lacksSampleData } from "../local-backend";
import { createOperations } from "../operations";
import { person } from "../testing/access";
import { emailOf } from "../testing/shop";
import { addSampleData } from ".";
import { PEOPLE } from "./people";
import { productDocuments } from "./products";

it("refers only to existing pictures", async () => {
  const backend = createBackend({ folder: null, passwordCost: 2 });
  let written = "";
  // The listener has to be in place before the data is added, because it collects changes as they
  // are committed. Joined into one string, they can be searched for pictures whatever field a path
  // stands in.
  backend.documents.onCommit((changes) => {
    written += JSON.stringify(changes);
  });
  await addSampleData(backend);
  backend.close();
  // The Set drops repeated paths. Without a match it is empty, and the size check fails before the
  // file check could pass on nothing.
  const pictures = new Set(written.match(/\/images\/[\w./-]+/g));
  expect(pictures.size).toBeGreaterThan(100);
  // Picture paths begin with a slash, so "/images/products/teapot.webp" is looked up as
  // "public/images/products/teapot.webp", relative to the working directory of the test run.
  expect([...pictures].filter((path) => !existsSync(`public${path}`))).toEqual([]);
});

it("has orders whose payments add up", async () => {
  const { store, close, ...backend } = createBackend({ folder: null, passwordCost: 2 });
  await addSampleData({ store, close, ...backend });
  const orders = store.find({ collection: "v4Orders" });
  expect(orders.length).toBeGreaterThan(100);
  for (const { id, data } of orders) {
    const order = toOrder(id, data);
    const { receivedBdt, refundableBdt, dueBdt } = orderMoney(order);
    const { walletAppliedBdt, weighIn, refundedBdt, refunds, itemTitle } = order;
    // Money comes from the wallet, from payments and from an extra charge after weighing. With
    // 500, 1,500 and 200 that makes 2,200; if 300 was refunded, exactly 1,900 must still be
    // refundable.
    const cameBdt = walletAppliedBdt + receivedBdt + (weighIn?.extraPaidBdt ?? 0);
    expect(cameBdt - refundedBdt - refundableBdt, itemTitle).toBe(0);
    expect(
      sumOf(refunds, ({ amountBdt }) => amountBdt),
      itemTitle,
    ).toBe(refundedBdt);
    // An order without a stored due amount passes here, since the computed one is then compared
    // with itself. A stored amount must equal the computed one.
    expect(data.dueBdt ?? dueBdt, itemTitle).toBe(dueBdt);
  }
  close();
});

it("has nothing that the back end deletes at once, such as commissions on an affiliate's own orders", async () => {
  const backend = createBackend({ folder: null, passwordCost: 2 });
  // The spy still calls the real method, so the documents are written while their paths are
  // recorded.
  const setAll = vi.spyOn(backend.documents, "setAll");
  await addSampleData(backend);
  const paths = Array.from(setAll.mock.lastCall?.[0] ?? [], ([path]) => path);
  expect(paths.length).toBeGreaterThan(1_000);
  // Reads each path back after loading. A document that a reaction of the back end removed is
  // listed here by its path.
  expect(paths.filter((path) => !backend.store.get(path))).toEqual([]);
  backend.close();
});

it("owes each seller the same as the seller's own statement", async () => {
  const { store, close, ...backend } = createBackend({ folder: null, passwordCost: 2 });
  await addSampleData({ store, close, ...backend });
  const orders = store.find({ collection: "v4Orders" }).map(({ id, data }) => toOrder(id, data));
  const payouts = store
    .find({ collection: "v4Payouts" })
    .map(({ id, data }) => ({ ...PAYOUT(data), id }));
  const balances = sellerBalances(orders, payouts);
  expect(balances.length).toBeGreaterThan(2);
  for (const { sellerId, outstandingBdt } of balances) {
    const isOwn = (record: { sellerId: string }) => record.sellerId === sellerId;
    const { rows, summary } = buildSellerStatement(orders.filter(isOwn), payouts.filter(isOwn));
    const { readyBdt, paidOutBdt, paidToZemoraBdt } = summary;
    expect(readyBdt, sellerId).toBe(outstandingBdt);
    // Settled rows cover the payouts less what sellers paid back: with 10,000 paid out and 500
    // returned, the rows must sum to 9,500.
    expect(sumOf(rows, ({ settledBdt }) => settledBdt)).toBe(paidOutBdt - paidToZemoraBdt);
  }
  const run = createOperations({ store, ...backend });
  const view = { payouts: 3, after: "" };
  // The expected object is built after the operation has finished. Its sort calls reorder the
  // arrays in place, so heldSales also gets the orders newest first, and the slice takes the 3
  // payouts that the view asks for.
  expect(await run("sellerBalances", view, person("owner", emailOf("owner")))).toEqual({
    balances: sellerBalances(orders.sort(newestFirst), payouts),
    held: heldSales(orders, payouts, Date.now()),
    payouts: payouts.sort(newestFirst).slice(0, 3),
    payoutCount: payouts.length,
  });
  close();
});

it("has goods in all departments and categories that it names", () => {
  const products = Object.values(productDocuments);
  for (const { title, categorySummary, subcategory } of products) {
    const shelves = CATEGORY_TREE[String(categorySummary)] ?? [];
    // An empty subcategory is allowed everywhere. A category that the tree doesn't know has no
    // shelves, so any other subcategory fails there.
    expect(["", ...shelves], String(title)).toContain(subcategory);
  }
  // Comparing sets works in both directions: a department without goods fails, and so does a
  // product in an unlisted department.
  expect(new Set(products.map(({ categorySummary }) => categorySummary))).toEqual(
    new Set(SHOP_DEPARTMENT_NAMES),
  );
});

it("is completed after an interrupted first start", async () => {
  const backend = createBackend({ folder: null, passwordCost: 2 });
  // Only the first call throws; the second one reaches the real method, which lets the repeated
  // load finish.
  const setAll = vi.spyOn(backend.documents, "setAll").mockImplementationOnce(() => {
    throw new Error("killed");
  });
  await expect(addSampleData(backend)).rejects.toThrow("killed");
  expect(lacksSampleData(backend)).toBe(true);
  await addSampleData(backend);
  expect(setAll).toHaveBeenCalledTimes(2);
  // Counts accounts after two attempts. One that was created twice would make the list longer than
  // PEOPLE.
  expect(backend.accounts.list()).toHaveLength(Object.keys(PEOPLE).length);
  expect(lacksSampleData(backend)).toBe(false);
  backend.close();
});
