/*
 * Builds the records of business customers: enquiries, accounts with their agreed terms, and
 * orders priced under those terms. A short key for each business ties the three tables together
 * and is also part of the enquiry and account ids. Orders look up the terms of their account and
 * are priced by the site's own quote function, so a change to the terms changes the totals as
 * well. Everything is computed on import, relative to one moment.
 */
import { DAY_MS, dhakaDayKey, endOfDhakaDay, HOUR_MS, MINUTE_MS } from "../../src/lib/time";
import { B2B_ACCOUNT } from "../../src/quotation/business/account";
import type { B2BEnquiryStatus } from "../../src/quotation/business/enquiry";
import {
  consultRequestOf,
  EMPTY_ENQUIRY,
  type EnquiryForm,
} from "../../src/quotation/business/enquiry-form";
import { B2B_ORDER, type B2BOrderStatus } from "../../src/quotation/business/order";
import {
  type B2BExtra,
  type B2BOrderLine,
  computeB2BQuote,
} from "../../src/quotation/business/quote";
import { type B2BTerms, DEFAULT_B2B_TERMS } from "../../src/quotation/business/terms";
import { type Plain, Time } from "../platform/values";

/**
 * Shared by all ages and validity dates below, so that the records keep their distance from each
 * other.
 */
const now = Date.now();
const BY = "owner";

/** End of the day in Bangladesh, this many days from now. */
const dayIn = (days: number): number => endOfDhakaDay(dhakaDayKey(now + days * DAY_MS));

/**
 * The details an enquiry form and an account have in common, picked from the form's type so that
 * the two can't drift apart.
 */
type Business = Pick<EnquiryForm, "company" | "name" | "phone" | "email" | "businessType" | "city">;

const business = (
  company: string,
  name: string,
  phone: string,
  businessType: string,
  city: string,
): Business => {
  const email = `${name.split(" ")[0]?.toLowerCase()}@${company.split(" ")[0]?.toLowerCase()}.example`;
  return { company, name, phone, email, businessType, city };
};

/**
 * Each call spreads two short arrays into the five arguments, so their order counts: company,
 * contact, phone, kind of business, city.
 */
const BUSINESSES = {
  cameras: business(
    ...["Karnaphuli Camera House", "Shahed Karim", "01711000201"],
    ...["Shop / showroom", "Chattogram"],
  ),
  tools: business(
    ...["Meghna Tools & Hardware", "Lutfor Rahman", "01811000202"],
    ...["Wholesaler / distributor", "Dhaka"],
  ),
  skincare: business(
    ...["Jonaki Skincare", "Tahmina Sultana", "01911000203"],
    ...["Online or Facebook seller", "Dhaka"],
  ),
  parts: business(
    ...["Rupsha Auto Parts", "Mizanur Rahman", "01711000204"],
    ...["Workshop / factory", "Khulna"],
  ),
  clinic: business(
    ...["Padma Dental Clinic", "Dr. Nasrin Chowdhury", "01811000205"],
    ...["Office / institution", "Rajshahi"],
  ),
  toys: business(
    ...["Shapla Toy Corner", "Ashraful Haque", "01911000206"],
    ...["Shop / showroom", "Sylhet"],
  ),
  kitchen: business(
    ...["Surma Kitchen & Living", "Rehana Parvin", "01711000207"],
    ...["Online or Facebook seller", "Sylhet"],
  ),
};

/**
 * Derived from the table, so a misspelt business in any list below is a type error.
 */
type Key = keyof typeof BUSINESSES;

/**
 * Any form field may be given here, and it replaces the empty value or the one from the business.
 */
type Enquiry = Partial<EnquiryForm> & {
  of: Key;
  /**
   * Age in milliseconds, subtracted from the time of import.
   */
  agoMs: number;
  status?: B2BEnquiryStatus;
  /**
   * Set only for a business that is also in ACCOUNTS, since it makes the enquiry link to that
   * account's id and the account link back.
   */
  hasAccount?: true;
};

/** Enquiries from the public page. */
const ENQUIRIES: Enquiry[] = [
  {
    of: "clinic",
    agoMs: 25 * MINUTE_MS,
    contactBy: "Phone call",
    frequency: "One-time order",
    products:
      "2 dental hand-piece sets and a table-top autoclave from Japan, with manuals in English.\nPlease tell us which papers we need for the import.",
    volume: "৳5–20 lakh",
    delivery: "Fastest",
    services: ["Find products or suppliers", "Quality check with photos"],
  },
  {
    of: "toys",
    agoMs: 31 * HOUR_MS,
    frequency: "Every 2–3 months",
    volume: "৳1–5 lakh",
    products:
      "Model kits, capsule toys and character plush, 40 to 60 pieces of mixed stock each time",
    listUrl: "https://docs.example.com/spreadsheets/shapla-toys",
    services: ["Buy from my links", "Combine into one shipment", "Sample before bulk"],
  },
  {
    of: "parts",
    agoMs: 4 * DAY_MS,
    status: "contacted",
    hasAccount: true,
    products: "Used bumpers, head lamps and side mirrors for Axio, Allion and Noah",
    volume: "Over ৳20 lakh",
    frequency: "Every month",
    delivery: "Lowest cost",
    services: ["Find products or suppliers", "Quality check with photos"],
  },
  {
    of: "cameras",
    agoMs: 74 * DAY_MS,
    status: "agreed",
    hasAccount: true,
    products: "Film cameras and lenses, tested, 20 to 40 pieces a month",
    volume: "৳5–20 lakh",
    frequency: "Every month",
    services: ["Quality check with photos", "Regular monthly restock"],
  },
  {
    of: "kitchen",
    agoMs: 40 * DAY_MS,
    status: "not_now",
    volume: "Under ৳1 lakh",
    products: "Ceramic bowls and lacquered chopsticks for a first try",
  },
];

/**
 * Common base for several accounts, so a change here reaches the terms, the history and the order
 * totals of each one that spreads it.
 */
const SHOP_TERMS: B2BTerms = {
  ...DEFAULT_B2B_TERMS,
  yenRate: 0.83,
  rateValidUntilMs: dayIn(24),
  handlingFeePct: 6,
  handlingFeeMinBdt: 1_000,
  deliveryPerKgBdt: 1_150,
  minOrderBdt: 200_000,
  belowMinHandlingFeePct: 9,
  belowMinDeliveryPerKgBdt: 1_400,
  paymentTerms: "50% advance, rest before delivery",
};

/**
 * The age limits how many terms fit. They are dated 45 days apart from the first day on, so two
 * need an account older than 46 days, or the newer one would lie in the future.
 */
type Account = {
  of: Key;
  agoMs: number;
  status: "negotiating" | "active" | "paused";
  /** Agreed terms, newest first. */
  terms: B2BTerms[];
};

/**
 * One account per business, as the key makes the id. The list covers an account still negotiating
 * without terms, dates of validity ahead and behind, and a rate with no end date.
 */
const ACCOUNTS: Account[] = [
  { of: "parts", agoMs: 3 * DAY_MS, status: "negotiating", terms: [] },
  {
    of: "skincare",
    agoMs: 35 * DAY_MS,
    status: "active",
    terms: [
      {
        ...DEFAULT_B2B_TERMS,
        yenRate: 0.84,
        rateValidUntilMs: dayIn(4),
        handlingFeePct: 7.5,
        deliveryPerKgBdt: 1_250,
        minBasis: "weight",
        minOrderKg: 10,
        belowMinDeliveryPerKgBdt: 1_500,
        paymentTerms: "Full payment with the order",
        notes: "Asks for the expiry dates of every lot.",
      },
    ],
  },
  {
    of: "cameras",
    agoMs: 70 * DAY_MS,
    status: "active",
    terms: [SHOP_TERMS, { ...SHOP_TERMS, yenRate: 0.82, rateValidUntilMs: dayIn(-20) }],
  },
  {
    of: "tools",
    agoMs: 96 * DAY_MS,
    status: "active",
    terms: [
      {
        ...SHOP_TERMS,
        yenRate: 0.81,
        rateValidUntilMs: dayIn(-2),
        handlingFeePct: 5,
        minOrderBdt: 300_000,
      },
    ],
  },
  {
    of: "kitchen",
    agoMs: 130 * DAY_MS,
    status: "paused",
    terms: [{ ...SHOP_TERMS, rateValidUntilMs: null, minOrderBdt: 0 }],
  },
];

/**
 * Fills in an empty url, so that a line can be written without a link and still has every field.
 */
const line = (name: string, qty: number, unitJpy: number, weightKg: number, url = "") => ({
  name,
  url,
  qty,
  unitJpy,
  weightKg,
});

/**
 * Unlike the other tables, this one may name a business several times, because the id comes from
 * the ref.
 */
type Order = {
  /**
   * Must be unique, since it ends the document's path and a second order with the same ref would
   * replace the first.
   */
  ref: string;
  of: Key;
  agoMs: number;
  status: B2BOrderStatus;
  lines: B2BOrderLine[];
  extras?: B2BExtra[];
  /** The paid share of the total. */
  paidPart?: number;
  note?: string;
};

/**
 * Covers the statuses from quote to delivered, and a cancelled order. Those without a paidPart are
 * stored as unpaid.
 */
const ORDERS: Order[] = [
  {
    ref: "B2B-7K2A",
    of: "skincare",
    agoMs: 5 * HOUR_MS,
    status: "quote",
    lines: [
      line("Sunscreen SPF50+ 50 ml", 60, 980, 4.8),
      line("Sheet masks, box of 30", 24, 1_480, 9.6),
    ],
  },
  {
    ref: "B2B-M4XD",
    of: "cameras",
    agoMs: 5 * DAY_MS,
    status: "quote",
    lines: [
      line(
        "35 mm film camera, tested",
        12,
        14_800,
        8.4,
        "https://jp.mercari.com/item/m38412075561",
      ),
      line("50 mm f/1.8 lens", 10, 9_200, 2.5),
    ],
    extras: [{ label: "Test photos of every camera", bdt: 3_000 }],
  },
  {
    ref: "B2B-Q81C",
    of: "tools",
    agoMs: 9 * DAY_MS,
    status: "confirmed",
    paidPart: 0.5,
    lines: [
      line("Cordless impact driver", 20, 16_400, 34),
      line("Bit set, 32 pieces", 40, 1_850, 14),
    ],
    note: "Invoice to the Nawabpur branch.",
  },
  {
    ref: "B2B-T5ZE",
    of: "cameras",
    agoMs: 17 * DAY_MS,
    status: "buying",
    paidPart: 0.5,
    lines: [line("Digital compact camera", 25, 11_900, 6.3)],
    note: "18 of 25 bought.",
  },
  {
    ref: "B2B-9WFN",
    of: "skincare",
    agoMs: 22 * DAY_MS,
    status: "in_japan",
    paidPart: 1,
    lines: [line("Cleansing oil 200 ml", 18, 1_650, 4.9)],
  },
  {
    ref: "B2B-H3RV",
    of: "tools",
    agoMs: 28 * DAY_MS,
    status: "shipped",
    paidPart: 0.5,
    lines: [line("Digital caliper 150 mm", 30, 7_400, 9), line("Hand saw 240 mm", 50, 1_980, 16.5)],
    extras: [{ label: "Repacking for the shelf", bdt: 4_500 }],
  },
  {
    ref: "B2B-2BYG",
    of: "cameras",
    agoMs: 52 * DAY_MS,
    status: "delivered",
    paidPart: 1,
    lines: [line("35 mm film camera, tested", 20, 13_900, 14)],
  },
  {
    ref: "B2B-C6LP",
    of: "kitchen",
    agoMs: 118 * DAY_MS,
    status: "cancelled",
    lines: [line("Rice bowl, blue wave", 80, 640, 22)],
    note: "Found them cheaper in Dhaka.",
  },
];

/**
 * Used for the account's own path and for every link to it, so they can't come apart.
 */
const accountId = (of: Key): string => `sample-${of}`;

/**
 * Takes the first terms in the list, which is why the newest must stand there. A business without
 * an account, or one still negotiating with an empty list, gets the default terms.
 */
const agreedWith = (of: Key): B2BTerms =>
  ACCOUNTS.find((account) => account.of === of)?.terms[0] ?? DEFAULT_B2B_TERMS;

/**
 * Takes the status, age and account flag out first, so that only form fields are left to be
 * merged.
 */
function enquiryDocument({ of, agoMs, status = "new", hasAccount, ...form }: Enquiry): Plain {
  // Later values win: empty form, then the business, then what this enquiry says. A field left out
  // everywhere keeps its empty value.
  const typed = { ...EMPTY_ENQUIRY, ...BUSINESSES[of], ...form };
  return {
    ...consultRequestOf(typed, "guest"),
    status,
    createdAt: new Time(now - agoMs),
    ...(hasAccount && { accountId: accountId(of) }),
  };
}

/**
 * Works out the dates of the agreed terms and the link to the enquiry, neither of which stands in
 * the table.
 */
function accountDocument({ of, agoMs, status, terms }: Account): Plain {
  // The business calls its contact name, while the account stores it as contactName, so it is
  // renamed here.
  const { name: contactName, ...about } = BUSINESSES[of];
  const createdAtMs = now - agoMs;
  // The oldest terms are dated a day after the account was made, and each newer one 45 days later.
  // For the camera shop, with two terms and an account 70 days old, the newest falls on day 46,
  // which is 24 days ago, and the older on day 1.
  const termsHistory = terms.map((agreed, at) => ({
    atMs: createdAtMs + (1 + (terms.length - 1 - at) * 45) * DAY_MS,
    by: BY,
    terms: agreed,
  }));
  // The kitchen shop has both an enquiry and an account, but without the flag the two stay
  // unlinked.
  const hasAsked = ENQUIRIES.some((enquiry) => enquiry.of === of && enquiry.hasAccount);
  // The last update is the date of the newest terms, or the date of creation if nothing has been
  // agreed.
  return B2B_ACCOUNT({
    ...about,
    contactName,
    status,
    terms: agreedWith(of),
    termsHistory,
    enquiryId: hasAsked ? `sample-${of}` : "",
    createdBy: BY,
    createdAtMs,
    updatedAtMs: termsHistory[0]?.atMs ?? createdAtMs,
  });
}

/**
 * Prices an order when the samples are built, so no total has to be kept in the table.
 */
function orderDocument({ of, agoMs, paidPart = 0, extras = [], ...order }: Order): Plain {
  const terms = agreedWith(of);
  // Must run before the record is made, as the paid amount is a share of this total.
  const quote = computeB2BQuote(terms, order.lines, extras);
  // The paid amount is rounded to whole Taka, so half of ৳10,001 is stored as ৳5,001. The last
  // update lies halfway between creation and now: an order 28 days old was changed 14 days ago.
  return B2B_ORDER({
    ...order,
    extras,
    terms,
    quote,
    paidBdt: Math.round(quote.totalBdt * paidPart),
    accountId: accountId(of),
    company: BUSINESSES[of].company,
    createdAtMs: now - agoMs,
    updatedAtMs: now - agoMs / 2,
    createdBy: BY,
  });
}

/** Business customers: enquiries, agreed prices and orders. */
export const businessDocuments: Record<string, Plain> = Object.fromEntries([
  ...ENQUIRIES.map((one) => [`consultRequests/sample-${one.of}`, enquiryDocument(one)]),
  ...ACCOUNTS.map((one) => [`b2bAccounts/${accountId(one.of)}`, accountDocument(one)]),
  ...ORDERS.map((one) => [`b2bOrders/sample-${one.ref}`, orderDocument(one)]),
]);
