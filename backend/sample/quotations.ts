/*
 * Fills `quotationDocuments` by running the backend's own quotation operations against a small
 * batch in memory. First each customer request in `ASKED` is priced and written. Then `agree`
 * stores quotations as staff would type them: one is changed a day later, the other becomes an
 * order. The statements run at load and depend on their order, since later ones read through
 * `batch.get` what earlier ones have written. Each operation receives a time in the past, so the
 * documents look as if they had been written then.
 */
import { DAY_MS, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS as pricing } from "../../src/pricing/master-pricing";
import { guessDraftCategory } from "../../src/proxy/guess-category";
import { toProxyQuote } from "../../src/quotation/quotation";
import { defaultStudioState, type StudioQuoteState } from "../../src/quotation/studio-quote";
import { toProduct } from "../japan/to-product";
import { priceItems } from "../operations/proxy/price-items";
import { priceState, writeStudioQuote } from "../operations/proxy/save-studio-quote";
import { orderQuotation } from "../operations/proxy/studio-quote-to-order";
import { leadPath, quotePath, writeQuotation } from "../operations/proxy/write-quotation";
import type { Plain } from "../platform/values";
import { findItem } from "../pretend-japan/find-item";
import { PEOPLE } from "./people";

const { effectiveRate: rate } = DEFAULT_FX_RATE;
/**
 * Shared by all steps below, so the gaps between their times are exact.
 */
const now = Date.now();

/** Quotations, their leads, and staff notes about them. */
export const quotationDocuments: Record<string, Plain> = {};

/**
 * Stands in for a database batch, but writes take effect at once, so a `get` after a `set` sees
 * the new data.
 */
const batch = {
  // An unknown path gives null, not undefined.
  get: (path: string) => quotationDocuments[path] ?? null,
  // Replaces the whole document. Whoever wants to keep old fields must read them and spread them
  // first.
  set: (path: string, data: Plain) => {
    quotationDocuments[path] = data;
  },
};
/**
 * Each search comes back empty, so the operations find no earlier documents through the store.
 */
const store = { find: () => [] };

/**
 * Looks up a listing by its link and gives it the shape that the pricing takes. An unknown link
 * throws at load, so a typing error does not end up as an item without a price.
 */
function itemAt(link: string, quantity = 1) {
  const found = findItem(link, now);
  if (!found) throw new Error(`There is no sample item at ${link}`);
  const product = toProduct(found);
  return {
    title: product.title,
    url: product.url,
    marketplace: product.sourceLabel,
    imageUrl: product.images[0] ?? "",
    condition: product.conditionText,
    notes: "",
    category: guessDraftCategory(pricing, product),
    priceJpy: product.priceJpy,
    quantity,
  };
}

/**
 * The email comes last and may be left out, since customers entered by staff can have none.
 */
const person = (name: string, phone: string, address: string, email = "") => ({
  name,
  phone,
  address,
  email,
});

type Asked = {
  customer: ReturnType<typeof person>;
  items: ReturnType<typeof itemAt>[];
  /**
   * Age of the request in milliseconds.
   */
  agoMs: number;
  /**
   * Extra fields for the lead, such as its status or an admin's note.
   */
  lead?: Plain;
};

/** Customers' requests on the website. */
const ASKED: Record<string, Asked> = {
  tasnim: {
    customer: person(
      "Tasnim Chowdhury",
      "01755-210 334",
      "House 18, Road 7, Uttara, Dhaka",
      "tasnim@example.com",
    ),
    items: [
      itemAt("https://item.rakuten.co.jp/uji-hanamura/matcha-30/", 3),
      itemAt("https://www.amazon.co.jp/dp/B0C7KX2M4T"),
    ],
    agoMs: 35 * MINUTE_MS,
    lead: { marketingOptIn: true, emailSent: true },
  },
  nusrat: {
    customer: person(
      PEOPLE.customer.name,
      PEOPLE.customer.phone,
      "House 12, Road 5, Dhanmondi, Dhaka",
      PEOPLE.customer.email,
    ),
    items: [
      itemAt("https://jp.mercari.com/item/m38412075561"),
      itemAt("https://www.yodobashi.com/product/100000001006543218/"),
    ],
    agoMs: 15 * HOUR_MS,
    lead: { uid: PEOPLE.customer.uid, emailSent: true },
  },
  hasib: {
    customer: person("Hasib Mahmud", "02-4811 2093", "GEC Circle, Chattogram", "hasib@example.com"),
    items: [itemAt("https://www.amazon.co.jp/dp/B0D1H6YPX3")],
    agoMs: 8 * HOUR_MS,
    lead: { emailSent: false },
  },
  mitu: {
    customer: person("Mitu Barua", "01816-440921", "Kandirpar, Cumilla", "mitu@example.com"),
    items: [itemAt("https://www.amazon.co.jp/dp/B0B5NVR8QJ")],
    agoMs: 5 * DAY_MS,
    lead: {
      status: "contacted",
      adminNote: "Called on Sunday, will decide after Eid.",
      emailSent: true,
    },
  },
  jerin: {
    customer: person("Jerin Tasnim", "01670-118 245", "Boyra, Khulna", "jerin@example.com"),
    items: [itemAt("https://www.trefac.jp/store/3012748516902/c1184602/")],
    agoMs: 19 * DAY_MS,
    lead: { status: "contacted", adminNote: "No answer on the phone.", emailSent: true },
  },
  arif: {
    customer: person("Arif Hossain", "01912-668540", "Zindabazar, Sylhet", "arif@example.com"),
    items: [itemAt("https://komehyo.jp/product/14806237/")],
    agoMs: 16 * DAY_MS,
    lead: { status: "lost", adminNote: "Bought one in Dubai.", emailSent: true },
  },
  test: {
    customer: person("test test", "01700000000", "test test test", "test@example.com"),
    items: [itemAt("https://item.rakuten.co.jp/uji-hanamura/matcha-30/", 20)],
    agoMs: 3 * DAY_MS,
    lead: { status: "archived", emailSent: true },
  },
};

// The key becomes part of the id, for example "sample-quote-tasnim", so renaming a key moves the
// documents.
for (const [key, { customer, items, agoMs, lead }] of Object.entries(ASKED)) {
  // `now` is shifted back by the age: the request of "mitu" is written as if the clock stood five
  // days ago.
  writeQuotation(batch, store, `sample-quote-${key}`, {
    ...priceItems(pricing, items, rate),
    source: "website",
    customer,
    rate,
    now: now - agoMs,
    lead,
  });
}

/**
 * A complete studio state with nothing filled in, so `agree` needs only the fields that differ.
 */
const NOTHING_TYPED = defaultStudioState(rate);

/** Stores the state of a quotation at a past time. */
function agree(id: string, agoMs: number, changes: Partial<StudioQuoteState>): void {
  // The merge is shallow: `items`, `extras` or `discount` in `changes` replace the default as a
  // whole.
  const state = { ...NOTHING_TYPED, ...changes };
  writeStudioQuote(batch, store, id, state, priceState(pricing, state), now - agoMs);
}

/**
 * Takes the untouched overrides from the default state's first item. The cast asserts that there
 * is one; with an empty list this line would throw.
 */
const [{ overrides }] = NOTHING_TYPED.items as [StudioQuoteState["items"][number]];

/**
 * `itemAt` gives no overrides, but an item of a studio state has them, so they are added here.
 */
const camera = { ...itemAt("https://jp.mercari.com/item/m38412075561"), overrides };
const lens = { ...itemAt("https://www.yodobashi.com/product/100000001006543218/"), overrides };
const studio = person("Studio Rangdhanu", "01711-902 115", "Elephant Road, Dhaka");

const NEGOTIATED = "sample-quote-negotiated";
agree(NEGOTIATED, 2 * DAY_MS, { customer: studio, channel: "messenger", items: [camera, lens] });
// The same id again, 28 hours after the first version. `agree` starts from the defaults and not
// from the stored quotation, so customer and channel have to be repeated. Spreading `overrides`
// changes the fee of the camera and the delivery of the lens and leaves their other overrides
// alone.
agree(NEGOTIATED, 20 * HOUR_MS, {
  customer: studio,
  channel: "messenger",
  items: [
    { ...camera, notes: "With its strap", overrides: { ...overrides, feePct: 7.5 } },
    { ...lens, overrides: { ...overrides, delivery: 1_800 } },
  ],
  extras: [{ label: "Packing", amountBdt: 350 }],
  discount: { mode: "fixed", value: 1_000, label: "For our regular customer" },
  validDays: 7,
  terms: "50% advance, rest on delivery.\nPrice fixed for Studio Rangdhanu.",
  internalNote: "Third order this year. Sadia agreed on the phone.",
});
// Reads the lead before writing it, because `set` would drop its other fields. It has to follow
// both calls of `agree`.
batch.set(leadPath(NEGOTIATED), { ...batch.get(leadPath(NEGOTIATED)), status: "contacted" });

const ORDERED = "sample-quote-ordered";
agree(ORDERED, 30 * HOUR_MS, {
  customer: person("Farhana Islam", "01731-557 802", "House 3, Road 2, Khulshi, Chattogram"),
  items: [{ ...itemAt("https://item.rakuten.co.jp/uji-hanamura/matcha-30/", 6), overrides }],
  terms: "Paid in full before we buy.",
});
/**
 * Reads back what `agree` has just stored, so the order is made from the saved quotation and not
 * from the typed state.
 */
const ordered = toProxyQuote(ORDERED, batch.get(quotePath(ORDERED)));
// The quotation is 30 hours old and the order 24, so the customer took six hours to decide. The
// order is written through the same batch and lands in `quotationDocuments` too.
if (ordered) orderQuotation(batch, ordered, now - DAY_MS);
