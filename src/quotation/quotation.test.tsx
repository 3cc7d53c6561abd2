/*
 * Checks what becomes of a stored quotation outside its page: reading it into a `ProxyQuote`, then
 * turning that into the PDF's input, a share text and a new request draft. Most tests start from
 * `quote`, which sends a stored record through the real `toProxyQuote`, so defaults and
 * conversions apply as they do for the page. The last test covers the contact kept in local
 * storage.
 */
import { expect, test } from "vitest";
import { loadQuoteContact, saveQuoteContact } from "../proxy/quotation-contact";
import { discountName, type ProxyQuote, toProxyQuote } from "./quotation";
import { buildQuotationPdfInput, pdfSafeItemName } from "./quotation-document";
import { quotationToDraft } from "./quotation-to-draft";
import { quoteShareLinks, quoteShareText } from "./share-quotation";

/**
 * The total includes delivery: 9,000 + 1,500 + 900 = 11,400.
 */
const line = { itemBdt: 9_000, deliveryBdt: 1_500, feeBdt: 900, feePct: 10, totalBdt: 11_400 };
/**
 * Without a delivery price the total drops by 1,500 to 9,900.
 */
const pending = { ...line, deliveryBdt: null, totalBdt: 9_900 };
const item = {
  title: "Pen",
  url: "https://example.jp/1",
  marketplace: "Mercari",
  quantity: 2,
  line,
};

/**
 * The summary covers one item with delivery and one without: 18,000 + 1,500 + 1,800 = 21,300.
 * Given fields replace whole top-level fields. The creation time is 20:00 UTC, which is 02:00 on
 * the next day in Dhaka, so the document's date must be a day later than the UTC one.
 */
const quote = (stored: object = {}): ProxyQuote => {
  const read = toProxyQuote("q1", {
    quoteNumber: "ZQ-1",
    rate: 0.9,
    items: [item, { ...item, line: pending }],
    summary: { itemsBdt: 18_000, deliveryBdt: 1_500, feeBdt: 1_800, totalBdt: 21_300 },
    createdAt: { seconds: Date.UTC(2026, 2, 4, 20) / 1_000 },
    ...stored,
  });
  // Stops a test whose changes made the record unreadable, and narrows the type for the callers.
  if (!read) throw new Error("That is a quotation");
  return read;
};

test("only a numbered list with a sum is a quotation, and only a stored time is a time", () => {
  expect(toProxyQuote("q1", { quoteNumber: 1, items: [], summary: {} })).toBeNull();
  expect(toProxyQuote("q1", { quoteNumber: "1", items: [] })).toBeNull();
  // A bare 5 is no stored timestamp and gives 0, which means no end. A revision of 0 becomes 1,
  // and an amount that isn't a number becomes 0.
  expect(quote({ validUntil: 5, revision: 0, extras: [{ amountBdt: "x" }] })).toMatchObject({
    validUntilMs: 0,
    revision: 1,
    source: "website",
    extras: [{ label: "", amountBdt: 0 }],
  });
});

test("the document says what is still to be confirmed, and for whom it is", () => {
  const contact = { name: "Shila", phone: "017", address: "", email: "" };
  const document = buildQuotationPdfInput(
    quote({
      revision: 2,
      terms: "Half now.",
      extras: [{ label: "Thanks", amountBdt: -300 }],
      summary: { ...quote().summary, pendingDelivery: 1 },
    }),
    contact,
  );
  // The second item has no delivery price: it counts as 0 in the document and is marked, and the
  // notes explain the mark. The notes join the revision, the pending delivery and the terms in
  // that order.
  expect(document).toMatchObject({
    dateLabel: "5 March 2026",
    customer: { name: "Shila", mobile: "017" },
    items: [
      { carrierBDT: 1_500, isBig: false, serviceTier: "10%" },
      { carrierBDT: 0, isBig: true },
    ],
    extraRows: [{ label: "Thanks", amountBDT: -300 }],
    subtotalBDT: 21_300,
    grandTotalBDT: 21_300,
    discountLabel: "Discount",
    notes:
      "Revised quotation (version 2). Delivery for 1 item (marked †) is confirmed by the Zemora team and added before you pay. Half now.",
  });
  // `toMatchObject` ignores additional keys, so the absence of the address needs a check of its
  // own.
  expect(document.customer).not.toHaveProperty("address");
  const plain = buildQuotationPdfInput(quote(), null);
  expect(plain.customer).toEqual({ name: "Zemora customer", mobile: "-", email: "-" });
  expect(plain).not.toHaveProperty("notes");
});

// Covers Japanese and Bengali titles that stay, repeated spaces that shrink to one, full-width
// letters that become plain ones, and a blank title that is replaced by category and marketplace.
// The last title is cut to 89 characters and an ellipsis, 90 in all.
test.each([
  ["リーバイス 501 デニム W32", "リーバイス 501 デニム W32"],
  ["লাল শাড়ি  (red saree)", "লাল শাড়ি (red saree)".normalize("NFKC")],
  ["Ｃａｎｏｎ AE-1", "Canon AE-1"],
  [" ", "Stationery from Mercari"],
  ["x".repeat(100), `${"x".repeat(89)}…`],
])("%s is printed as %s", (title, name) => {
  expect(pdfSafeItemName(title, "Stationery", "Mercari")).toBe(name);
  expect(pdfSafeItemName("", "", "")).toBe("Item from Japan");
});

// A delivery discount has one fixed Bengali name. For the two kinds given by staff, only the
// standard phrase is translated, so "(5%)" stays, and a name of their own is the same in both
// languages.
test.each([
  ["delivery", "Multi-item saving (10% off delivery)", "একসাথে বেশি পণ্য নেওয়ায় সাশ্রয়"],
  ["pct", "Special discount (5%)", "বিশেষ ছাড় (5%)"],
  ["fixed", "Eid Mubarak", "Eid Mubarak"],
])("a discount of the kind %s, %s, is in Bengali %s", (kind, label, bn) => {
  expect(discountName({ kind, label })).toEqual({ en: label, bn });
});

test("others get its link with what it comes to", () => {
  const text = quoteShareText(quote({ items: [item] }));
  expect(text).toBe(
    "My Zemora quotation ZQ-1: 1 item from Japan, ৳21,300 delivered to Bangladesh.",
  );
  const { whatsapp, facebook } = quoteShareLinks("https://z.example/q?1", text);
  expect(decodeURIComponent(whatsapp)).toBe(`https://wa.me/?text=${text} https://z.example/q?1`);
  // The link has a "?" of its own, so it must be encoded to come back whole from the `u`
  // parameter.
  expect(new URL(facebook).searchParams.get("u")).toBe("https://z.example/q?1");
});

test("as many items as a request can hold go back to the request page", () => {
  // `fill` puts the same object in all 12 places, so nothing in the items tells them apart. The
  // category isn't one that pricing knows and falls back to "default".
  const draft = quotationToDraft(quote({ items: Array(12).fill({ ...item, category: "ufo" }) }));
  expect(draft).toHaveLength(10);
  expect(draft[0]).toMatchObject({
    state: "ready",
    title: "Pen",
    quantity: 2,
    category: "default",
  });
  // The keys must differ even for identical items, so they can't be derived from the content.
  expect(new Set(draft.map(({ key }) => key)).size).toBe(10);
});

test("whom it is for stays in the browser that asked", () => {
  expect(loadQuoteContact("q1")).toBeNull();
  saveQuoteContact("q1", { name: "Shila", phone: "017", address: "", email: "" });
  expect(loadQuoteContact("q1")).toMatchObject({ name: "Shila", emailSent: false });
  // The first value isn't valid JSON; the second parses, but its name is a number. Both must read
  // as no contact rather than throw.
  for (const stored of ["{", '{"name":1}']) {
    localStorage.setItem("zavovado.quote.q1", stored);
    expect(loadQuoteContact("q1")).toBeNull();
  }
});
