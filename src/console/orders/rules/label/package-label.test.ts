/*
 * Checks how orders become parcel labels: the splitting of addresses, the cash to collect, the
 * joining of orders into one parcel, and the message about missing data. The sold helper runs raw
 * fields through toOrder, so the tests work on parsed orders, and labelOf takes one such order
 * through packageLabels.
 */
import { expect, test } from "vitest";
import { toOrder } from "../../../../order/order";
import { packageLabels, splitAddressLines } from "./package-label";

const sold = (fields: Record<string, unknown> = {}, id = "ab12cd34ef") =>
  toOrder(id, {
    kind: "shop",
    status: "confirmed",
    totalBdt: 2_400,
    itemTitle: "Kettle",
    buyerName: " Mina ",
    buyerPhone: "01711-000001",
    buyerAddress: "Road 5, Dhaka",
    ...fields,
  });

/**
 * Passes an empty list as the other orders, so the label rests on this one order alone.
 */
function labelOf(fields?: Record<string, unknown>) {
  const [label] = packageLabels([sold(fields)], []);
  if (!label) throw new Error("An order has a label.");
  return label;
}

// A comma at the very end of the text has nothing to separate and stays, as in "Dhaka,". With six
// parts, the fifth line takes the last two.
test.each<[string, string[]]>([
  ["House 4,  Road 5\r\n\nDhaka,", ["House 4", "Road 5", "Dhaka,"]],
  ["a, b, c, d, e, f", ["a", "b", "c", "d", "e, f"]],
  [" \n , ", [","]],
  ["", []],
])("an address of %j has the lines %j", (address, lines) => {
  expect(splitAddressLines(address)).toEqual(lines);
});

/**
 * The total is 2,400 and the wallet covers 400, so 2,000 is left; a recorded payment of 1,000
 * brings that down to 1,000.
 */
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

test("one label is for all of a parcel, and names the whole sum of cash", () => {
  const cash = { checkoutGroupId: "cart", sellerId: "akiba", paymentMethod: "cod" };
  const kettle = sold(cash, "kettle");
  const cup = sold({ ...cash, itemTitle: "Cup", quantity: 2, totalBdt: 600 }, "cup");
  const pen = sold({ ...cash, itemTitle: "Pen", sellerId: "ginza" }, "pen");
  // Has no checkoutGroupId, so it must not be joined with "another", which has none either.
  const alone = sold({ itemTitle: "Lamp" }, "lamp");
  const all = [pen, cup, kettle, alone, sold({}, "another")];
  // Adds up 2,400 + 600 Taka and 1 + 2 pieces. The pen has the same checkout but another seller,
  // so it gets its own label.
  const both = { item: "Kettle × 1\nCup × 2", quantity: 3, collectBdt: 3_000 };
  expect(packageLabels([kettle], all)).toMatchObject([both]);
  expect(packageLabels([kettle, cup, pen, alone], all)).toMatchObject([
    both,
    { item: "Pen", collectBdt: 2_400 },
    { item: "Lamp", collectBdt: 0 },
  ]);
  // Twelve items exceed the five lines: four are named, the fifth counts the other eight, and the
  // cash is still 12 × 2,400.
  const many = Array.from({ length: 12 }, (_, at) => sold(cash, `order ${at}`));
  expect(packageLabels(many, many)).toMatchObject([
    { item: expect.stringMatching(/^(Kettle × 1\n){4}and 8 more items$/), collectBdt: 28_800 },
  ]);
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
  // The title has 100 characters and the limit is 70, so the cut falls at the space after the 68
  // x's.
  expect(label).toMatchObject({ service: "Zem Bid", item: `${"x".repeat(68)}…`, kg: 1.24 });
  expect(label.addressLines).toEqual(["road".repeat(50)]);
  expect(label.trackUrl).toMatch(/\/track-order\?ref=AB12CD34$/);
});
