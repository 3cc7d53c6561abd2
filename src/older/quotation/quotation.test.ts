/*
 * Checks how stored quotations are read, converted for documents and grouped by version, and how a
 * change is summarised. Records pass through `toQuotation` first, so the defaults for absent or
 * unknown fields take part in the conversion and grouping tests.
 */
import { expect, test } from "vitest";
import { quotationRecordFields, quotationToQuotationData, toQuotation } from "./quotation";
import { groupQuotationVersions, quotationChangeSummary } from "./versions";

/**
 * Imitates the two members of a Firestore snapshot that `toQuotation` uses.
 */
const stored = (id: string, data: object) => toQuotation({ id, data: () => data });

test("a quotation from before there were several items has one line", () => {
  const quotation = stored("old", {
    quoteNumber: "ZR-1",
    productName: "Used laptop",
    grandTotal: 5_000,
    status: "done",
    customer: { name: "Hasib" },
    createdAt: Date.UTC(2024, 7, 11),
  });
  // "done" isn't a listed status, so it reads as "draft"; an absent version number reads as 1.
  expect(quotation).toMatchObject({ status: "draft", versionNumber: 1, payments: [] });
  const data = quotationToQuotationData(quotation);
  expect(data).toMatchObject({ dateLabel: "August 11, 2024", subtotalBDT: 5_000 });
  expect(data.items).toMatchObject([
    { name: "Used laptop", qty: 1, itemBDT: 5_000, carrierBDT: 0, lineTotalBDT: 5_000 },
  ]);
});

test("what a document says is stored, and read again as it was", () => {
  const line = {
    name: "Pen",
    categoryLabel: "📦 Other",
    qty: 1,
    itemBDT: 900,
    priceJPY: 1_000,
    carrierBDT: 100,
    serviceFeeBDT: 90,
    serviceTier: "10%",
    lineTotalBDT: 1_090,
    needsCustoms: false,
    isBig: false,
  };
  const data = {
    quoteNumber: "ZR-1",
    dateLabel: "August 11, 2024",
    items: [line],
    rate: 0.9,
    customer: { name: "Rafi", mobile: "017", email: "rafi@example.com" },
    deliveryFeeBDT: 120,
    discountBDT: -50,
    subtotalBDT: 1_090,
    grandTotalBDT: 1_260,
    validityLabel: "Valid for 3 days",
  };
  const fields = quotationRecordFields(data, "courier_dhaka", "Phone");
  expect(fields.customer).toMatchObject({ address: null, source: "Phone" });
  expect(fields.items[0]).toMatchObject({ imageUrl: null, link: null, weightKg: null });
  const createdAt = Date.UTC(2024, 7, 11);
  // The subtotal isn't stored but worked out backwards: 1,260 − 120 + (−50) = 1,090. The date
  // label comes from `createdAt`, so both must name the same day. Fields stored as null are left
  // out again, which `toEqual` needs here.
  expect(quotationToQuotationData(stored("new", { ...fields, createdAt }))).toEqual(data);
});

/**
 * An empty `supersededBy` means that no later version is known.
 */
const version = (id: string, versionNumber: number, createdAt: number, supersededBy = "") =>
  stored(id, { quoteNumber: "ZR-1", versionNumber, createdAt, supersededBy });

// The highest version without a successor is current. In the last case each version names one, so
// the highest number wins although "gone" isn't in the list.
test.each([
  [[version("c", 3, 3), version("b", 2, 2, "c"), version("a", 1, 1, "b")], "c", ["b", "a"]],
  // The old version has no link to the new one.
  [[version("b", 2, 2), version("a", 1, 1)], "b", ["a"]],
  [[version("b", 2, 2, "gone"), version("a", 1, 1, "b")], "b", ["a"]],
])("versions stand behind the current one", (versions, current, history) => {
  // Its `createdAt` of 9 is later than that of the other current versions, so its chain comes
  // first.
  const other = stored("other", { quoteNumber: "ZR-2", createdAt: 9 });
  const chains = groupQuotationVersions([...versions, other]);
  expect(chains.map((chain) => chain.current.id)).toEqual(["other", current]);
  expect(chains[1]?.history.map(({ id }) => id)).toEqual(history);
});

/**
 * The summary reads only the length, so empty objects will do.
 */
const items = [{}, {}, {}] as never[];

// Totals are compared after rounding, so 1,400.3 equals 1,400. Without a baseline there is nothing
// to compare, and a blank note adds nothing.
test.each([
  [{ items: 2, grandTotal: 900 }, " a lens ", "items 2→3, total ৳900→৳1,400 — “a lens”"],
  [{ items: 3, grandTotal: 1_400.3 }, "", "minor edits"],
  [null, "", "minor edits"],
])("the log tells what changed since %j", (before, note, summary) => {
  expect(quotationChangeSummary({ items, grandTotalBDT: 1_400 }, before, note)).toBe(summary);
});
