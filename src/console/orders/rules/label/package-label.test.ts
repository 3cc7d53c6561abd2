import { expect, test } from "vitest";
import { toOrder } from "../../../../order/order";
import { packageLabel, splitAddressLines } from "./package-label";

const labelOf = (fields: Record<string, unknown> = {}) =>
  packageLabel(
    toOrder("ab12cd34ef", {
      kind: "shop",
      status: "confirmed",
      totalBdt: 2_400,
      itemTitle: "Kettle",
      buyerName: " Mina ",
      buyerPhone: "01711-000001",
      buyerAddress: "Road 5, Dhaka",
      ...fields,
    }),
  );

test.each<[string, string[]]>([
  ["House 4,  Road 5\r\n\nDhaka,", ["House 4", "Road 5", "Dhaka,"]],
  ["a, b, c, d, e, f", ["a", "b", "c", "d", "e, f"]],
  [" \n , ", [","]],
  ["", []],
])("an address of %j has the lines %j", (address, lines) => {
  expect(splitAddressLines(address)).toEqual(lines);
});

const unpaid = { status: "awaiting_bkash_confirmation", walletAppliedBdt: 400 };

test.each<[string, Record<string, unknown>, collectBdt: number]>([
  ["a paid order", {}, 0],
  ["an unpaid one, apart from the wallet's part", unpaid, 2_000],
  ["the rest", { ...unpaid, payments: [{ id: "a", amountBdt: 1_000, atMs: 1 }] }, 1_000],
  ["cash at the door", { paymentMethod: "cod" }, 2_400],
  ["what the real weight costs", { weighIn: { outcome: "extra", amountBdt: 300 } }, 300],
])("collects for %s", (_what, fields, collectBdt) => {
  expect(labelOf(fields).collectBdt).toBe(collectBdt);
});

test("says what an order still lacks", () => {
  expect(labelOf().problem).toBe("");
  expect(labelOf({ buyerPhone: " " }).problem).toBe("Add the customer's phone before printing.");
  expect(labelOf({ buyerName: "", buyerAddress: "\n" }).problem).toBe(
    "Add the customer's name, address before printing.",
  );
});

test("keeps long texts short except for the address, and names the service, the weight and the way to track", () => {
  const label = labelOf({
    kind: "deposit",
    itemTitle: `${"x".repeat(68)} ${"y".repeat(31)}`,
    weighIn: { chargedKg: 1.236 },
    buyerAddress: "road".repeat(50),
  });
  expect(label).toMatchObject({ service: "Zem Bid", item: `${"x".repeat(68)}…`, kg: 1.24 });
  expect(label.addressLines).toEqual(["road".repeat(50)]);
  expect(label.trackUrl).toMatch(/\/track-order\?ref=AB12CD34$/);
});
