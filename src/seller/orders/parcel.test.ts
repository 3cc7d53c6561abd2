/*
 * Checks that the texts a seller and a courier read about a parcel agree with each other: the cash
 * summary, the checklists, the printed slip, the label and the links. The orders are made from raw
 * fields by one helper and pass through `toOrder`, so its defaults take part in the results. Many
 * expectations are exact English words, so rewording a text can break a test here.
 */
import { expect, test } from "vitest";
import { inEnglish } from "../../lib/sentence";
import { toOrder } from "../../order/order";
import { JAPAN_OFFICE } from "../../platform/operator";
import {
  addressProblem,
  buyerWhatsAppLink,
  shippingLabelText,
  shortAddress,
} from "./buyer-contact";
import { handoverChecklistFor, packingChecklistFor } from "./checklists";
import { buildPackingSlipHtml } from "./packing-slip";
import {
  cashSettlementText,
  codSummary,
  leastAdvanced,
  parcelOf,
  parcelsOf,
  signed,
} from "./parcel";

/**
 * A shop order that is ready to ship, at ৳1,000 with ৳900 for the seller. `fields` comes last and
 * can replace each value above it. The default id shows up in texts as "#AB12CD34".
 */
const sold = (fields: Record<string, unknown>, id = "ab12cd34ef") =>
  toOrder(id, {
    kind: "shop",
    status: "ready_to_ship",
    checkoutGroupId: "cart",
    itemTitle: "Kettle",
    totalBdt: 1_000,
    sellerPayoutBdt: 900,
    buyerName: "Mina",
    buyerPhone: "01711-000001",
    buyerAddress: "House 4, Road 5,\nDhanmondi, Dhaka",
    ...fields,
  });

const cod = { payChoice: "cod" };
/**
 * ৳600 of the ৳1,000 is paid, which leaves ৳400 for the courier. `paidBdt` and the list of
 * payments have to name the same sum.
 */
const half = { paidBdt: 600, payments: [{ id: "a", amountBdt: 600, method: "bkash", atMs: 1 }] };

// The debt to Zemora is the cash less the earning, but not below 0: 1,000 − 900 gives 100, while
// 1,000 − 1,200 and 400 − 900 both give 0.
test.each<[string, Record<string, unknown>, ReturnType<typeof codSummary>]>([
  ["cash at the door", cod, { collectBdt: 1_000, earningBdt: 900, owedToZemoraBdt: 100 }],
  [
    "cash, with a coupon of the service",
    { ...cod, sellerPayoutBdt: 1_200 },
    { collectBdt: 1_000, earningBdt: 1_200, owedToZemoraBdt: 0 },
  ],
  ["a part payment", half, { collectBdt: 400, earningBdt: 900, owedToZemoraBdt: 0 }],
  ["a payment before", {}, null],
])("tells the seller of the cash: %s", (_what, fields, cash) => {
  const order = sold(fields);
  expect(codSummary(order)).toEqual(cash);
  // A null summary stands for ৳0, which the checklist has to name for a prepaid order. The fixed
  // locale keeps the comma in "৳1,000" the same on each machine.
  const sum = `৳${(cash?.collectBdt ?? 0).toLocaleString("en-US")}`;
  expect(handoverChecklistFor([order], false)[1]?.label.en).toBe(
    `Cash-on-delivery amount set to ${sum}`,
  );
  // The sum and the ban on collecting exclude each other. "COLLECT ৳0" isn't found in the prepaid
  // slip, because "CASH" follows "COLLECT" there.
  const slip = buildPackingSlipHtml([order], "Akiba", 0);
  expect(slip.includes(`COLLECT ${sum}`)).toBe(cash !== null);
  expect(slip.includes("MUST NOT COLLECT CASH (COD ৳0)")).toBe(cash === null);
});

// The three outcomes: an earning below the cash, equal to it and above it.
test.each([
  [900, "the Zemora fee of ৳100 is taken from your next payout."],
  [1_000, "Zemora takes no fee for this order."],
  [1_200, "Zemora pays you the other ৳200."],
])("of ৳1,000 in cash ৳%i are the seller's: %s", (earningBdt, rest) => {
  // The debt is worked out as in the summaries above, so that only the earning varies.
  const cash = { collectBdt: 1_000, earningBdt, owedToZemoraBdt: Math.max(0, 1_000 - earningBdt) };
  expect(cashSettlementText(cash).en).toBe(rest);
});

// The sign in front is a true minus "−" and not a hyphen, and zero gets no sign.
test.each([
  [-100, "−৳100"],
  [0, "৳0"],
  [20, "+৳20"],
])("%i is written %s", (amountBdt, text) => {
  expect(signed(amountBdt)).toBe(text);
});

test("orders of one checkout are one parcel until they have left separately", () => {
  // Shipped orders are grouped by tracking number: the two with SF-1 share a parcel, and SF-2 is
  // alone.
  const left = (trackingNumber: string) => ({ status: "shipped", tracking: { trackingNumber } });
  // All but one belong to the checkout "cart", so the other splits come from the status, the
  // tracking number or the sale from Japan. "new" is only confirmed and still joins the orders
  // that are ready to ship.
  const orders = [
    sold({ ...cod, totalBdt: 2_000 }, "own"),
    sold({ ...cod, ...left("SF-1") }, "sent"),
    sold({ ...cod, totalBdt: 1_200 }, "packed"),
    sold({ ...cod, totalBdt: 850, status: "confirmed" }, "new"),
    sold({ ...cod, ...left("SF-1") }, "sent too"),
    sold({ ...cod, ...left("SF-2") }, "sent alone"),
    sold({ ...cod, status: "cancelled" }, "cancelled"),
    sold({ ...cod, checkoutGroupId: "another" }, "another buyer's"),
    sold({ ...cod, kind: "auction", japanSale: {} }, "from Japan"),
  ];
  const parcels = parcelsOf(orders);
  // Parcels stand in the order of their first member, so "sent too" moves up to "sent".
  expect(parcels.map((parcel) => parcel.map(({ id }) => id))).toEqual([
    ["own", "packed", "new"],
    ["sent", "sent too"],
    ["sent alone"],
    ["cancelled"],
    ["another buyer's"],
    ["from Japan"],
  ]);
  const [first] = parcels;
  // 2,000 + 1,200 + 850 makes 4,050.
  expect(first && codSummary(...first)?.collectBdt).toBe(4_050);
  // "new" is confirmed, while the other two are ready to ship already.
  expect(first && leastAdvanced(first).id).toBe("new");
});

test("one slip lists all of a parcel, and tells the courier the whole sum", () => {
  // The totals make 3,480 + 5,200 = 8,680. The ৳80 for delivery is already within the kettle's
  // total and isn't added again.
  const kettle = sold({ ...cod, totalBdt: 3_480, deliveryFeeBdt: 80 });
  const cup = sold({ ...cod, totalBdt: 5_200, itemTitle: "Cup", quantity: 2 }, "cup");
  // The slip has to list the same things whichever order of the parcel it is opened from.
  for (const own of [kettle, cup]) {
    const slip = buildPackingSlipHtml(parcelOf(own, [cup, kettle]), "Akiba", 0);
    // The "<" of the closing tag proves that the sum ends there.
    expect(slip).toContain("COLLECT ৳8,680<");
    expect(slip).toContain("(includes ৳80 delivery)");
    expect(slip).toContain(`<td>Kettle</td><td class="count">1</td>`);
    expect(slip).toContain(`<td>Cup</td><td class="count">2</td>`);
  }
});

test("the courier collects the fee that an auction's winner pays, and no more", () => {
  // Paid in full, so there is no cash summary, yet the courier may still be owed a fee.
  const won = sold({ kind: "auction", paidBdt: 1_000 });
  expect(handoverChecklistFor([won], true)[1]?.label.en).toContain("the courier’s fee");
  expect(buildPackingSlipHtml([won], "", 0)).toContain("NOT COLLECT MORE THAN THE DELIVERY FEE");
});

test("the slip shows all that people typed as text", () => {
  // The quantity of 0 tests that the slip prints at least 1, and the blank name below tests the
  // dash.
  const typed = { buyerNote: `<b>"Ring" & wait</b>`, variantLabel: "Red / M", quantity: 0 };
  // `Date.UTC` counts months from 0, so 11 is December. Midnight UTC is already morning in Dhaka,
  // on the same date.
  const slip = buildPackingSlipHtml(
    [sold({ ...typed, buyerName: " " })],
    "",
    Date.UTC(2026, 11, 19),
  );
  for (const text of [
    "<title>Packing slip #AB12CD34</title>",
    "Packing slip · 19 Dec 2026",
    "<b>—</b>",
    "Option: Red / M",
    "&lt;b&gt;&quot;Ring&quot; &amp; wait&lt;/b&gt;",
    `<td class="count">1</td>`,
    "From: Zemora seller via Zemora · ",
  ]) {
    expect(slip).toContain(text);
  }
  // This title contains the variant already, so a line with the option would repeat it.
  const named = sold({ variantLabel: "Red / M", itemTitle: "T-shirt (Red / M)" });
  expect(buildPackingSlipHtml([named], "", 0)).not.toContain("Option:");
  const withDelivery = buildPackingSlipHtml([sold({ ...cod, deliveryFeeBdt: 120 })], "", 0);
  expect(withDelivery).toContain("from the buyer (includes ৳120 delivery).");
});

test("what is sold from Japan is packed for our office there, which sends it on", () => {
  const order = sold({ kind: "auction", japanSale: {}, paidBdt: 1_000 });
  const slip = buildPackingSlipHtml([order], "", 0);
  expect(slip).toContain(JAPAN_OFFICE.address);
  // Looks for a piece of the buyer's name, phone and address, none of which belongs on a slip for
  // the office.
  expect(slip).not.toMatch(/Mina|01711|Dhanmondi/);
  const helps = packingChecklistFor(order).map(({ help }) => help.en);
  // The checklist mustn't ask for the buyer's name either, since the seller doesn't see it for
  // such a sale.
  expect(helps.filter((help) => help.includes("buyer name"))).toEqual([]);
  expect(helps.join()).toContain("Zemora Japan office");
});

test("the buyer can be written to, and the parcel labelled", () => {
  // Without a name the label starts with the phone and not with an empty line.
  const order = sold({ buyerName: "" });
  expect(shippingLabelText(order)).toBe(
    "01711-000001\nHouse 4, Road 5,\nDhanmondi, Dhaka\nZemora order #AB12CD34",
  );
  expect(shortAddress(order.buyerAddress)).toBe("Dhanmondi, Dhaka");
  expect(addressProblem(order)).toBe("");
  expect(inEnglish(addressProblem(sold({ buyerAddress: " " })))).toMatch(/^No address entered/);
  // The text for an auction differs from the one for a shop order: it tells the seller not to ship
  // yet. A sale from Japan has no address problem, as its parcel goes to the office.
  expect(inEnglish(addressProblem(sold({ buyerAddress: "", kind: "auction" })))).toMatch(
    /Do not ship until/,
  );
  expect(addressProblem(sold({ buyerAddress: "", japanSale: {} }))).toBe("");
  // The plus, the blank and the hyphen are taken out of the number, and the blank in the text
  // becomes %20.
  expect(buyerWhatsAppLink("+880 1711-000001", "Hi you")).toBe(
    "https://wa.me/8801711000001?text=Hi%20you",
  );
  expect(buyerWhatsAppLink("1234567", "Hi")).toBeNull();
});
