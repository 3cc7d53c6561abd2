/*
 * Checks how the stored daily cart is read, priced, limited and emptied, using real localStorage
 * entries instead of a mock. Each test starts from an empty store because the previous one is
 * cleared afterwards.
 */
import { afterEach, expect, test, vi } from "vitest";
import { toDailyItem } from "../../../picks/daily-item";
import { clearDailyCart, itemIdsOf, priceDailyCart, readDailyCart } from "./daily-cart";

const keep = (cart: unknown) => localStorage.setItem("zemora_daily_cart", JSON.stringify(cart));

afterEach(() => localStorage.clear());

test("whatever is stored, a cart comes out that can be counted with", () => {
  expect(readDailyCart()).toEqual({ items: [], updatedAt: "" });
  const quantities = [9, 0, -2, "3", "many", undefined];
  // JSON drops the undefined quantity, so that line is read back without one and gets 1. The last
  // entry has no dailyItemId and disappears.
  keep({ items: [...quantities.map((quantity) => ({ dailyItemId: "pen", quantity })), { id: 1 }] });
  expect(readDailyCart().items.map(({ quantity }) => quantity)).toEqual([5, 1, 1, 3, 1, 1]);
});

test("only what can be had is priced", () => {
  const stock = {
    pen: { totalBDT: 1_000 },
    sold: { totalBDT: 900, status: "sold" },
    unpriced: {},
  };
  const ids = ["pen", "sold", "unpriced", "missing"];
  keep({ items: ids.map((dailyItemId) => ({ dailyItemId, quantity: 2 })) });
  // An id without stock gives null, like an item that no longer exists.
  const lines = priceDailyCart(readDailyCart(), (id) =>
    id in stock ? toDailyItem(id, stock[id as keyof typeof stock]) : null,
  );
  expect(lines).toMatchObject([{ itemId: "pen", qty: 2, lineBDT: 2_000 }]);
});

test("30 items are looked up at most, each once", () => {
  // Ids i0 to i34 are 35 different ones, and i0 to i4 come twice.
  const items = Array.from({ length: 40 }, (_, at) => ({ dailyItemId: `i${at % 35}` }));
  keep({ items });
  expect(itemIdsOf(readDailyCart())).toHaveLength(30);
});

test("an emptied cart is announced", () => {
  const heard = vi.fn();
  addEventListener("daily-cart-updated", heard, { once: true });
  keep({ items: [{ dailyItemId: "pen" }] });
  clearDailyCart();
  expect(heard).toHaveBeenCalledOnce();
  expect(readDailyCart().items).toEqual([]);
});
