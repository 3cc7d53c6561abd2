/*
 * Confirms two orders from Japan, one before a rate is stored and one after, and checks what each
 * keeps.
 */
import { expect, test } from "vitest";
import { openShop } from "../../testing/shop";

test("an order from Japan keeps the market's rate of the day on which it was paid", async () => {
  const order = { kind: "proxy", status: "awaiting_bkash_confirmation", totalBdt: 900 };
  const shop = openShop({ "v4Orders/pen": order, "v4Orders/ink": order });
  const rateOf = (id: string) => shop.store.get(`v4Orders/${id}`)?.marketRate;
  const change = (path: string, fields: Record<string, unknown>) =>
    shop.store.write((batch) => batch.update(path, fields));

  // No rate is stored yet, so this order stays without one.
  change("v4Orders/pen", { status: "confirmed" });
  shop.documents.setAll([["config/fxRate", { liveRate: 0.83, effectiveRate: 0.9 }]]);
  change("v4Orders/ink", { status: "confirmed" });
  await expect.poll(() => rateOf("ink")).toBe(0.83);
  expect(rateOf("pen")).toBeUndefined();

  // A later rate and a further write must not replace the 0.83 of the payment day.
  change("config/fxRate", { liveRate: 0.7 });
  change("v4Orders/ink", { bkashTrxId: "9AF3XYZ123" });
  expect(rateOf("ink")).toBe(0.83);
  shop.close();
});
