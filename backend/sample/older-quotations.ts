/*
 * Builds quotation documents and a list of collected items, both from products found by link. A
 * link becomes a form line, `quotation` prices the lines, totals them and turns the result into a
 * stored record, and `under` adds the collection to each id. All of it runs at load, so the
 * constants must stay above the samples that use them. Computed samples follow the current pricing
 * code, while the single-item one has its fields and total written out.
 */
import type { QuotationData } from "../../src/documents/quotation";
import { DAY_MS, dhakaDayKey, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { type QuotationPayment, quotationPaymentFields } from "../../src/older/quotation/bill";
import {
  newQuoteLine,
  priceQuoteLine,
  type QuoteFormLine,
  toQuotationLines,
  totalQuote,
} from "../../src/older/quotation/line-pricing";
import {
  DEFAULT_VALIDITY,
  type DeliveryMethod,
  QUOTATIONS,
  type QuoteSource,
  quotationRecordFields,
} from "../../src/older/quotation/quotation";
import { QUOTE_STAGING } from "../../src/older/quotation/staged-item";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { toProduct } from "../japan/to-product";
import { type Plain, Time } from "../platform/values";
import { findItem } from "../pretend-japan/find-item";
import { PEOPLE } from "./people";

const { effectiveRate: rate } = DEFAULT_FX_RATE;
/**
 * Shared by item lookups, quotations and payments, so that their ages are measured from the same
 * moment.
 */
const now = Date.now();

/**
 * These links are lookup keys: each must match an item that `findItem` knows, or loading the
 * module fails.
 */
const CAMERA = "https://jp.mercari.com/item/m38412075561";
const LENS = "https://www.yodobashi.com/product/100000001006543218/";
const WATCH = "https://www.amazon.co.jp/dp/B09ZRT5W1K";
const SHOES = "https://item.rakuten.co.jp/hashiru-shop/runner-24/";
const TEA = "https://item.rakuten.co.jp/uji-hanamura/matcha-30/";

function productAt(link: string) {
  const found = findItem(link, now);
  // Throws at once, so a changed link shows up here and not as a quotation without a price.
  if (!found) throw new Error(`There is no sample item at ${link}`);
  return toProduct(found);
}

/** A line for a product in Japan, with the name that staff typed. */
function line(link: string, name: string, more: Partial<QuoteFormLine> = {}): QuoteFormLine {
  const { images, priceJpy } = productAt(link);
  // The form keeps prices as text, hence `String`. `more` comes last, so a caller can replace any
  // of the values taken from the product, including its price or picture.
  return newQuoteLine({ link, name, priceJPY: String(priceJpy), imageUrl: images[0], ...more });
}

const payment = (
  id: string,
  daysAgo: number,
  amountBDT: number,
  method: QuotationPayment["method"],
  ref = "",
  note = "",
): QuotationPayment => ({
  id,
  amountBDT,
  method,
  ref,
  note,
  atMs: now - daysAgo * DAY_MS,
  by: "sadia",
});

type Sample = {
  /** The end of the quotation's number, shared by all its versions. */
  serial: number;
  /**
   * Sets the creation time and the day in the quotation's number, so changing it changes the
   * number too.
   */
  daysAgo: number;
  customer: QuotationData["customer"];
  source?: QuoteSource;
  lines: QuoteFormLine[];
  deliveryMethod?: DeliveryMethod;
  deliveryFee?: number;
  discount?: number;
  notes?: string;
  /**
   * A draft gets null in `sentAt`; a sent quotation uses its creation time.
   */
  status?: "draft" | "sent";
  /**
   * Left out, no payment fields are written. An empty list would still write them, because an
   * empty array is truthy.
   */
  payments?: QuotationPayment[];
  /**
   * Spread last into the record, so it can add fields or replace computed ones.
   */
  more?: Plain;
};

function quotation({
  serial,
  daysAgo,
  customer,
  source = "Messenger",
  lines,
  deliveryMethod = "hub_collect",
  deliveryFee: deliveryFeeBDT = 0,
  discount: discountBDT = 0,
  notes,
  status = "sent",
  payments,
  more,
}: Sample): Plain {
  const createdAt = new Time(now - daysAgo * DAY_MS);
  // Keeps the order of `lines`; both arrays go on together to the totals and to the stored items,
  // so don't sort or filter just one of them.
  const prices = lines.map((one) => priceQuoteLine(one, rate));
  const { subtotalBDT, grandTotalBDT } = totalQuote(lines, prices, {
    rate,
    deliveryFeeBDT,
    discountBDT,
  });
  // The day is taken in Dhaka's time zone, so a quotation made late in the evening UTC carries the
  // next day's date there.
  const day = dhakaDayKey(now - daysAgo * DAY_MS).replaceAll("-", "");
  const data: QuotationData = {
    quoteNumber: `ZR-${day}-${serial}`,
    dateLabel: "",
    customer,
    items: toQuotationLines(lines, prices),
    rate,
    deliveryFeeBDT,
    discountBDT,
    notes,
    subtotalBDT,
    grandTotalBDT,
    validityLabel: DEFAULT_VALIDITY,
  };
  return {
    ...quotationRecordFields(data, deliveryMethod, source),
    status,
    createdAt,
    createdBy: PEOPLE.staff.email,
    sentAt: status === "sent" ? createdAt : null,
    ...(payments && {
      payments,
      ...quotationPaymentFields(grandTotalBDT, payments),
      paymentsUpdatedAt: createdAt,
      paymentsUpdatedBy: "sadia",
    }),
    ...more,
  };
}

const padma = {
  name: "Padma Media Ltd.",
  mobile: "01713-440 218",
  email: "purchase@padmamedia.example",
  address: "Level 6, Gulshan Avenue, Dhaka 1212",
};
/**
 * The same line object goes into both versions of the quotation, so the second differs by the
 * added lenses and the discount, not by the cameras.
 */
const cameras = line(CAMERA, "Film camera with 50 mm lens, serviced", {
  category: "camera",
  qty: 4,
});
const lenses = line(LENS, "Portrait lens 85 mm", { category: "camera", qty: 2 });

/**
 * The two ids tie the versions together in both directions: the first names the second in
 * `supersededBy`, and the second names the first in `previousVersionId`.
 */
const FIRST = "sample-older-quote-padma-1";
const SECOND = "sample-older-quote-padma-2";

/**
 * Kept in a constant because the second version copies its `quoteNumber`. Computed on its own,
 * that number would contain a day two days later, as the versions are 6 and 4 days old, although
 * both use serial 4821.
 */
const first = quotation({
  serial: 4821,
  daysAgo: 6,
  customer: padma,
  lines: [cameras],
  source: "Phone",
  deliveryMethod: "courier_dhaka",
  deliveryFee: 120,
  payments: [payment("padmaold", 5, 15_000, "bkash", "BK7Q2X91AB", "To reserve the cameras")],
  more: { supersededBy: SECOND },
});

const QUOTATION_SAMPLES: Record<string, Plain> = {
  [FIRST]: first,
  [SECOND]: {
    ...quotation({
      serial: 4821,
      daysAgo: 4,
      customer: padma,
      lines: [cameras, lenses],
      source: "Phone",
      deliveryMethod: "courier_dhaka",
      deliveryFee: 120,
      discount: 5_000,
      notes: "Half in advance, the rest before delivery. VAT invoice on request.",
      payments: [
        payment("padmabank", 3, 60_000, "bank", "FT26-118204", "First instalment"),
        payment("padmabk", 1, 25_000, "bkash", "BK9M4T20QD"),
      ],
      more: {
        versionNumber: 2,
        previousVersionId: FIRST,
        revisionNote: "Two lenses added after the call",
      },
    }),
    quoteNumber: first.quoteNumber as string,
  },
  "sample-older-quote-draft": quotation({
    serial: 1174,
    daysAgo: 0.1,
    status: "draft",
    source: "WhatsApp",
    customer: { name: "Tania Sultana", mobile: "01811-552 019", email: "tania@example.com" },
    lines: [line(WATCH, "Solar diver's watch", { category: "watch" })],
  }),
  "sample-older-quote-revised": quotation({
    serial: 6630,
    daysAgo: 1.2,
    customer: {
      name: "রাশেদা বেগম",
      mobile: "01911-204 477",
      email: "rasheda@example.com",
      address: "বাড়ি ১২, রোড ৫, ধানমন্ডি, ঢাকা",
    },
    lines: [
      line(SHOES, "Running shoes, 24 cm", { category: "shoes" }),
      line(TEA, "মাচা চা, ৩০ গ্রাম", {
        category: "other",
        qty: 3,
        weightKg: "0.1",
        lengthCm: "8",
        widthCm: "8",
        heightCm: "10",
      }),
    ],
    notes: "ঈদের আগে পৌঁছে দেওয়ার চেষ্টা করব।",
    more: { revisionNote: "Shoes in 24 cm instead of 25" },
  }),
  "sample-older-quote-paid": quotation({
    serial: 2209,
    daysAgo: 9,
    source: "Other",
    customer: { name: "Arif Hossain", mobile: "01912-668540", email: "arif@example.com" },
    lines: [newQuoteLine({ name: "Game console", category: "gaming", priceJPY: "32000" })],
    discount: -350,
    payments: [
      payment("arif1", 8, 20_000, "nagad", "NG84KD02"),
      payment("arif2", 7, 16_770, "cash", "", "Paid at the office"),
    ],
  }),
  // Stored before quotations could have several items.
  "sample-older-quote-single": {
    quoteNumber: "ZR-20240811-3315",
    productName: "Used laptop, 14 inch",
    priceJPY: 48_000,
    qty: 1,
    categoryLabel: "💻 Laptop",
    link: "https://www.amazon.co.jp/dp/B0D1H6YPX3",
    customer: { name: "Hasib Mahmud", mobile: "01816-440921", email: "hasib@example.com" },
    rate: 0.82,
    deliveryFee: 0,
    discount: 0,
    grandTotal: 51_300,
    status: "sent",
    createdAt: new Time("2024-08-11T06:20:00Z"),
  },
};

/**
 * `minutesAgo` is the age of the item: `26 * 60` is 26 hours. The used sample has `usedAt` at 25
 * hours, one hour after it was collected.
 */
const staged = (link: string, category: string, minutesAgo: number): Plain => {
  const { title, images, priceJpy } = productAt(link);
  // The price stays a number here, unlike in a form line. `imageUrl` is left out altogether when
  // the product has no picture, so the field is never stored as undefined.
  return {
    productName: title,
    url: link,
    priceJPY: priceJpy,
    category,
    status: "staged",
    ...(images[0] && { imageUrl: images[0] }),
    createdAt: new Time(now - minutesAgo * MINUTE_MS),
  };
};

const STAGED_SAMPLES: Record<string, Plain> = {
  "sample-staged-camera": staged(CAMERA, "camera_body", 12),
  "sample-staged-lens": staged(LENS, "camera_lens", 15),
  "sample-staged-watch": staged(WATCH, "watch", 90),
  "sample-staged-shoes": staged(SHOES, "shoes", 200),
  "sample-staged-used": {
    ...staged(TEA, "default", 26 * 60),
    status: "used",
    usedAt: new Time(now - 25 * HOUR_MS),
  },
};

/**
 * Ids need to be unique only within a collection, since the collection becomes part of the key.
 */
const under = (collection: string, samples: Record<string, Plain>) =>
  Object.entries(samples).map(([id, data]) => [`${collection}/${id}`, data]);

/** Quotations at the older prices, and items collected for the next quotation. */
export const olderQuotationDocuments: Record<string, Plain> = Object.fromEntries([
  ...under(QUOTATIONS, QUOTATION_SAMPLES),
  ...under(QUOTE_STAGING, STAGED_SAMPLES),
]);
