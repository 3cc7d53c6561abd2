/*
 * Renders invoices, quotations and receipts to PDFs and checks the words that come out. `textsOf`
 * pulls the drawn strings from the raw PDF in their order, so the tests compare whole strings and
 * their sequence, not the layout. A test spreads its changes over a fixture, and an amount it
 * doesn't override keeps the fixture's value. Two tests need no PDF: one turns a quotation into an
 * invoice, the other breaks text into lines with a fake measuring function.
 */
import { expect, it, test, vi } from "vitest";
import type { InvoiceData } from "./invoice-data";
import { generateInvoicePdf } from "./invoice-pdf";
import type { Pdf } from "./pdf/page";
import { wrapCanvasText } from "./pdf/text-image";
import { generateQuoteNumber, type QuotationData, quotationToInvoiceData } from "./quotation";
import { generateQuotationPdf } from "./quotation-pdf";
import { generateReceiptPdf } from "./receipt-pdf";

/** The PDF codes of characters that Latin-1 lacks. */
const MARKS: Record<string, string> = { "\x86": "†", "\x97": "—" };

/** Returns the readable text of a PDF, line by line. */
const textsOf = (pdf: Pdf): string[] =>
  [...pdf.output().matchAll(/\(((?:\\.|[^\\)])*)\) Tj/g)].map(([, text = ""]) =>
    text.replace(/\\(.)/g, "$1").replace(/[\x80-\x9f]/g, (mark) => MARKS[mark] ?? mark),
  );

/**
 * The amounts add up, 1 × 900 + 100 = 1,000, and `INVOICE` repeats them as its totals for this
 * single line.
 */
const LINE = { name: "Teapot", qty: 1, unitBDT: 900, deliveryBDT: 100, lineTotalBDT: 1_000 };

const INVOICE: InvoiceData = {
  invoiceNumber: "INV-7",
  orderRef: "#AB12CD34",
  dateLabel: "20 December 2026",
  customer: { name: "Rina Akter" },
  items: [LINE],
  subtotalBDT: 900,
  deliveryBDT: 100,
  discountBDT: 0,
  grandTotalBDT: 1_000,
  amountPaidBDT: 0,
  amountDueBDT: 1_000,
  paymentStatusLabel: "Payment pending",
  isPaid: false,
  paymentInstructions: {},
};

/**
 * Both overrides keep paid plus due equal to the grand total of 1,000. Change the amounts
 * together.
 */
const PAID = { amountPaidBDT: 1_000, amountDueBDT: 0, isPaid: true };
const HALF = { amountPaidBDT: 400, amountDueBDT: 600 };

// Entries are compared with whole drawn strings, not parts of them. "PAID" in the last column
// therefore doesn't clash with a longer text such as "Paid in full" or "PARTIALLY PAID".
test.each<[string, Partial<InvoiceData>, there: string[], notThere: string[]]>([
  [
    "live and paid",
    { moneyBoxes: true, stamp: "paid", ...PAID },
    ["Paid in full", "Nothing to pay", "Balance"],
    ["PAID", "PAID IN FULL", "Balance due", "How to pay:"],
  ],
  [
    "live with nothing paid",
    { moneyBoxes: true },
    ["Nothing yet", "Payment pending", "- Tk 0", "Balance due"],
    ["AMOUNT DUE: Tk 1,000", "How to pay:"],
  ],
  [
    "cancelled",
    { moneyBoxes: true, items: [], amountDueBDT: 0, paymentStatusLabel: "Cancelled" },
    ["Every item of this order was cancelled or refunded.", "Cancelled", "Nothing to pay"],
    ["Nothing yet", "Line Total"],
  ],
  [
    "of a quotation, half paid",
    { orderRef: "ZR-20250114-4821", stamp: "partial", ...HALF },
    ["Quotation #:", "PARTIALLY PAID", "Due Tk 600", "BALANCE DUE: Tk 600", "How to pay:"],
    ["Order #:", "AMOUNT PAID"],
  ],
  [
    "of an older order",
    { orderRef: "ZR-ORD-20250114-4821", discountBDT: -300 },
    ["Order #:", "Additional Charge", "AMOUNT DUE: Tk 1,000"],
    ["Discount", "Paid"],
  ],
  [
    "for an advance",
    { moneyBoxes: true, kind: "advance", advance: { amountBDT: 500, pct: 50, balanceBDT: 500 } },
    ["ADVANCE INVOICE", "ADVANCE DUE NOW: Tk 500", "Advance to pay now (50%):"],
    ["Nothing yet"],
  ],
])("an invoice %s", async (_case, changes, there, notThere) => {
  const texts = textsOf(await generateInvoicePdf({ ...INVOICE, ...changes }));
  expect(texts).toEqual(expect.arrayContaining(there));
  for (const text of notThere) expect(texts).not.toContain(text);
});

it("numbers the pages of a long invoice, and prints amounts for English readers", async () => {
  // Makes Bengali the default locale. Code that calls `toLocaleString` without naming a locale
  // would then print Bengali digits, and the search for "Tk 1,250" would fail.
  vi.spyOn(Number.prototype, "toLocaleString").mockImplementation(function (this: number, locale) {
    return new Intl.NumberFormat(locale ?? "bn-BD").format(this);
  });
  // The unit price of 1,249.5 must be printed rounded up, as 1,250. No other amount in the data is
  // near it, so 60 items give exactly 60 matches.
  const items = Array.from({ length: 60 }, () => ({ ...LINE, unitBDT: 1_249.5 }));
  const pdf = await generateInvoicePdf({ ...INVOICE, items });
  const texts = textsOf(pdf);
  expect(pdf.getNumberOfPages()).toBe(3);
  expect(texts.filter((text) => text.includes(" · Page "))).toEqual([
    "INV-7 · Page 1 of 3",
    "INV-7 · Page 2 of 3",
    "INV-7 · Page 3 of 3",
  ]);
  expect(texts.filter((text) => text === "Tk 1,250")).toHaveLength(60);
});

it("never leaves how to pay alone on a page", async () => {
  // Each further item pushes the end of the table down, so the run covers many positions of the
  // payment block relative to the page's end.
  for (let count = 1; count <= 30; count++) {
    const items = Array.from({ length: count }, () => LINE);
    const texts = textsOf(await generateInvoicePdf({ ...INVOICE, items }));
    // The string drawn just before the heading must be the end of the billing sentence; anything
    // drawn between them fails the test. If the heading is missing, `indexOf` gives -1, the entry
    // at -2 is undefined, and the match fails too.
    const before = texts[texts.indexOf("How to pay:") - 1];
    expect(before, `${count} items`).toMatch(/billing question\.$/);
  }
});

it("prints an item's text to its end, however many pages it takes", async () => {
  // The words are numbered so that a lost, repeated or swapped one shows up when the list is
  // compared.
  const words = Array.from({ length: 900 }, (_, at) => `word-${at}`);
  const items = [{ ...LINE, name: words.join(" ") }, LINE];
  const pdf = await generateInvoicePdf({ ...INVOICE, items });
  const texts = textsOf(pdf);
  expect(texts.join(" ").match(/word-\d+/g)).toEqual(words);
  // The data holds 900 three times: two unit prices and the subtotal. Printing the long item's
  // price again on a following page would raise the count.
  expect(texts.filter((text) => text === "Tk 900")).toHaveLength(3);
  expect(pdf.getNumberOfPages()).toBe(3);
});

/**
 * `itemBDT` is for both units together: 2,001 + 0 + 160 = 2,161. The odd amount makes the price of
 * one unit a fraction, which tests the rounding.
 */
const QUOTED = {
  name: "Camera",
  categoryLabel: "📷 Cameras",
  qty: 2,
  itemBDT: 2_001,
  carrierBDT: 0,
  serviceFeeBDT: 160,
  serviceTier: "8%",
  lineTotalBDT: 2_161,
  needsCustoms: false,
  isBig: true,
};

const QUOTATION: QuotationData = {
  quoteNumber: "ZR-20250114-4821",
  dateLabel: "14 January 2025",
  customer: { name: "Rina Akter", email: "rina@example.com" },
  items: [QUOTED, { ...QUOTED, carrierBDT: 500, isBig: false, serviceTier: "—" }],
  rate: 0.9432,
  deliveryFeeBDT: 300,
  discountBDT: 0,
  extraRows: [
    { label: "🎁 Returning customer", amountBDT: -200 },
    { label: "Saved as they travel in one parcel to Dhaka", amountBDT: -150 },
  ],
  validityLabel: "Valid for 3 days",
  subtotalBDT: 4_822,
  grandTotalBDT: 4_922,
};

it("prints a quotation, and its photos as far as they come", async () => {
  const png =
    "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";
  const photo = new Blob([Buffer.from(png, "base64")], { type: "image/png" });
  // The answers are handed out in this order, one per request. The second is a web page instead of
  // an image, so its item has to be printed without a photo.
  const answers = [photo, new Blob(["<html>"], { type: "text/html" })];
  vi.stubGlobal("fetch", async () => ({ ok: true, blob: async () => answers.shift() }));

  const withoutPhotos = textsOf(await generateQuotationPdf(QUOTATION));
  // The emoji in the category and in the discount label are expected to be gone from the printed
  // text.
  expect(withoutPhotos).toEqual(
    expect.arrayContaining([
      "Camera †",
      "Cameras",
      "TBC",
      "(8%)",
      "Returning customer",
      "- Tk 200",
      "Saved as they travel in one parcel to",
      "Dh",
    ]),
  );
  expect(withoutPhotos).not.toContain("Photo");

  const items = QUOTATION.items.map((item) => ({ ...item, imageUrl: "/images/camera.png" }));
  const pdf = await generateQuotationPdf({ ...QUOTATION, items });
  expect(textsOf(pdf)).toContain("Photo");
  // Counts the PDF operators that draw an image. Two items ask for a photo, but only the PNG may
  // be drawn.
  expect(pdf.output().match(/\/I\d+ Do/g)).toHaveLength(1);
});

it("makes the invoice of a quotation", () => {
  // One unit costs 2,001 / 2 = 1,000.5, rounded to 1,001, yet the subtotal is 2 × 2,001 = 4,002
  // and not a sum of rounded prices. Carrier and service fee become the item's delivery: 0 + 160 =
  // 160 and 500 + 160 = 660. With the fee of 300 that makes 1,120, and 4,002 + 1,120 - 200 = 4,922
  // is due.
  expect(quotationToInvoiceData(QUOTATION)).toMatchObject({
    invoiceNumber: "INV-ZR-20250114-4821",
    items: [{ unitBDT: 1_001, deliveryBDT: 160, lineTotalBDT: 2_161 }, { deliveryBDT: 660 }],
    subtotalBDT: 4_002,
    deliveryBDT: 1_120,
    amountDueBDT: 4_922,
  });
  expect(quotationToInvoiceData({ ...QUOTATION, rate: 0 }).grandTotalJPYRef).toBeUndefined();
  // Midnight at +06:00 is still 18:00 on 13 January in UTC. The number must carry the 14th, so a
  // date taken in UTC would fail.
  vi.setSystemTime(new Date("2025-01-14T00:00+06:00"));
  expect(generateQuoteNumber()).toMatch(/^ZR-20250114-[1-9]\d{3}$/);
  vi.useRealTimers();
});

// Undefined stands for a receipt without totals. With 4,000 due, 8,000 of 12,000 is paid to date;
// with -100 it is 12,100, and the overpayment must show as a balance of Tk 0 instead of a negative
// amount.
test.each([
  [undefined, ["PAID", "Payment received — thank you!"], ["Balance"]],
  [4_000, ["RECEIVED", "Balance Tk 4,000", "Balance due"], ["PAID"]],
  [-100, ["PAID", "Balance", "Tk 0"], ["Balance due"]],
])("a receipt after which Tk %s are due", async (balanceBDT, there, notThere) => {
  const pdf = await generateReceiptPdf({
    receiptNumber: "RCPT-1",
    orderRef: "ZR-20250114-4821",
    dateLabel: "14 January 2025",
    customer: { name: "Rina Akter", mobile: "01711000001" },
    amountPaidBDT: 5_000,
    paymentMethodLabel: "bKash",
    summaryLabel: "2 cameras",
    totals:
      balanceBDT === undefined
        ? undefined
        : { grandTotalBDT: 12_000, paidToDateBDT: 12_000 - balanceBDT, balanceBDT },
  });
  const texts = textsOf(pdf);
  expect(texts).toEqual(expect.arrayContaining(there));
  for (const text of notThere) expect(texts).not.toContain(text);
  expect(texts).not.toContain("Transaction Ref");
});

/**
 * Gives every code point a width of 1, so the widths below can be counted by hand.
 */
const measure = { measureText: (text: string) => ({ width: [...text].length }) as TextMetrics };

// "one two" takes 7 of 8, and adding " three" would make 13. Text without spaces is cut at the
// width, but the Bengali cluster is three code points and must stay whole: two need 6, more than
// 4, so each gets its own line. An empty line in the text is kept.
test.each([
  ["one two three", 8, ["one two", "three"]],
  ["Sonyの 時計です", 6, ["Sonyの", "時計です"]],
  ["日本語の長い題名", 3, ["日本語", "の長い", "題名"]],
  ["https://shop.example/1", 10, ["https://sh", "op.example", "/1"]],
  ["ক্ষক্ষক্ষ", 4, ["ক্ষ", "ক্ষ", "ক্ষ"]],
  ["one\n\ntwo", 8, ["one", "", "two"]],
])("%j is broken into lines of at most %i letters", (text, width, lines) => {
  expect(wrapCanvasText(measure, text, width)).toEqual(lines);
});
