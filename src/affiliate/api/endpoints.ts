/*
 * Holds the texts and sample answers of the partner API guide as plain data, which
 * AffiliateApiPage turns into sections, navigation entries and tables. Limits, status labels and
 * site addresses are taken from shared constants, so the guide quotes the same values as the code
 * that imports them. The remaining wording and the samples are written by hand and have to be
 * updated along with the API.
 */
import { proxyPaths } from "../../base/paths";
import { formatNumber } from "../../lib/numbers";
import type { Sentence } from "../../lib/sentence";
import { MAIN_SITE_ORIGIN, PRODUCT_DOMAIN } from "../../platform/settings";
import { EARNING_STATUS_LABELS } from "../earnings";
import { API_PER_DAY_LIMIT, API_PER_MINUTE_LIMIT, MAX_REPORT_DAYS } from "../partner-api";

/**
 * One section of the guide. Its path is used as heading and React key, and its letters a to z form
 * the section's anchor, so both the path and those letters must be unique.
 */
type Endpoint = {
  path: string;
  what: Sentence;
  /**
   * Pairs in the order they are shown. An endpoint without parameters has an empty array, and its
   * table is then hidden.
   */
  parameters: [name: string, text: Sentence][];
  /** The values that an order's status can have. */
  statuses?: typeof EARNING_STATUS_LABELS;
  /** An example response. */
  answer: object;
};

/**
 * Sample address shared by url and affiliateUrl in the first answer. Its id is repeated by hand in
 * the item's key, "pick:AbC123", so change both together. affiliateUrl appends "?aff=…" to it,
 * which works only while the address has no query of its own.
 */
const PICK = MAIN_SITE_ORIGIN + proxyPaths.pick("AbC123");

/**
 * The array order is the order of both the sections and the navigation. The answers are printed
 * with JSON.stringify, so 26_500 appears as 26500, and a field set to undefined would vanish from
 * the sample. To read the paging parameters together: with the default limit of 20, the second
 * page is offset=20 and the third offset=40.
 */
export const API_ENDPOINT_DOCS: Endpoint[] = [
  {
    path: "/products",
    what: {
      en: "Search live Zem Shop products and Rudar'u Rovad. Every item comes with your affiliate link and your %.",
      bn: "Zem Shop আর Rudar'u Rovad-এর পণ্য খুঁজুন। প্রতিটির সাথে আপনার লিংক আর % থাকে।",
    },
    parameters: [
      ["q", { en: "Words to search, e.g. seiko watch", bn: "যা খুঁজবেন, যেমন seiko watch" }],
      ["type", { en: "all (default), shop or pick", bn: "all (না দিলে এটিই), shop বা pick" }],
      [
        "category",
        { en: "Exact category name from /categories", bn: "/categories-এ ক্যাটাগরির নাম যেমন আছে" },
      ],
      ["limit", { en: "1–50, default 20", bn: "1–50, না দিলে 20" }],
      [
        "offset",
        { en: "Skip this many (for the next page)", bn: "শুরু থেকে এতগুলো বাদ (পরের পেজের জন্য)" },
      ],
      [
        "tag",
        {
          en: "Added to every affiliate link, e.g. mysite",
          bn: "আপনার প্রতিটি লিংকে যোগ হবে, যেমন mysite",
        },
      ],
    ],
    answer: {
      ok: true,
      total: 1,
      limit: 20,
      offset: 0,
      items: [
        {
          key: "pick:AbC123",
          type: "pick",
          title: "Seiko 5 Sports automatic",
          imageUrl: "https://…",
          priceBdt: 26_500,
          priceNote: "Delivered price to Bangladesh at today’s rate",
          category: "watch",
          inStock: true,
          url: PICK,
          affiliateUrl: `${PICK}?aff=YOURCODE&tag=mysite`,
          commissionPct: 5,
        },
      ],
    },
  },
  {
    path: "/products/{key}",
    what: {
      en: "One product by its key (shop:… or pick:…).",
      bn: "একটি পণ্য, তার key দিয়ে (shop:… বা pick:…)।",
    },
    parameters: [
      [
        "tag",
        { en: "Optional, added to the affiliate link", bn: "আপনার লিংকে যোগ হবে, না দিলেও চলে" },
      ],
    ],
    answer: { ok: true, item: "…same fields as above…" },
  },
  {
    path: "/categories",
    what: {
      en: "Categories that have live products, with how many.",
      bn: "যেসব ক্যাটাগরিতে পণ্য আছে, আর কয়টি।",
    },
    parameters: [],
    answer: { ok: true, items: [{ type: "shop", name: "Health & Beauty", products: 31 }] },
  },
  {
    path: "/links",
    what: {
      en: `Your short links (${PRODUCT_DOMAIN}/r/…) with their clicks.`,
      bn: `আপনার ছোট লিংক (${PRODUCT_DOMAIN}/r/…), সাথে ক্লিকের হিসাব।`,
    },
    parameters: [],
    answer: {
      ok: true,
      items: [
        {
          id: "K7Q2MX",
          shortUrl: `${MAIN_SITE_ORIGIN}/r/K7Q2MX`,
          kind: "product",
          tag: "facebook",
          clicks: 120,
        },
      ],
    },
  },
  {
    path: "/report",
    what: {
      en: "Your clicks, orders and earnings by day, your balance, and every order in the dates you ask (no customer details).",
      bn: "প্রতিদিনের ক্লিক, অর্ডার ও আয়, আপনার ব্যালান্স, আর চাওয়া তারিখের সব অর্ডার (কাস্টমারের তথ্য থাকে না)।",
    },
    parameters: [
      ["from", { en: "YYYY-MM-DD, default 30 days ago", bn: "YYYY-MM-DD, না দিলে ৩০ দিন আগে" }],
      [
        "to",
        {
          en: `YYYY-MM-DD, default today (at most ${MAX_REPORT_DAYS} days apart)`,
          bn: `YYYY-MM-DD, না দিলে আজ (সর্বোচ্চ ${MAX_REPORT_DAYS} দিনের হিসাব)`,
        },
      ],
    ],
    statuses: EARNING_STATUS_LABELS,
    answer: {
      ok: true,
      from: "2026-10-01",
      to: "2026-10-29",
      balance: { pendingBdt: 2_350, payableBdt: 1_875, requestedBdt: 0, paidBdt: 4_200 },
      daily: [{ date: "2026-10-28", clicks: 31, orders: 1, earnedBdt: 750 }],
      orders: [
        {
          date: "2026-10-28",
          orderRef: "AB12CD34",
          title: "Seiko 5 Sports automatic",
          status: "open",
          ratePct: 5,
          amountBdt: 750,
          tag: "facebook",
          linkId: "K7Q2MX",
        },
      ],
    },
  },
];

/**
 * Each pair starts with the HTTP status, followed by the values that error.code can have, so one
 * row may cover two codes, as with no_key and bad_key. The first string is also the React key and
 * must be unique. The rate limits come from the same constants that ErrorsAndLimits prints above
 * this table, so the two statements on the page agree. They are put into the text once, when the
 * module loads.
 */
export const API_ERROR_DOCS: [codes: string, text: Sentence][] = [
  [
    "401 no_key / bad_key",
    { en: "No key, or the key is wrong or deleted.", bn: "Key নেই, ভুল, বা মুছে ফেলা হয়েছে।" },
  ],
  [
    "403 api_off",
    {
      en: "Zemora has not switched the API on for your account (or it is paused).",
      bn: "আপনার অ্যাকাউন্টে API চালু হয়নি, বা আপাতত বন্ধ আছে।",
    },
  ],
  ["404 not_found", { en: "No such address or product.", bn: "এই ঠিকানা বা পণ্য নেই।" }],
  [
    "429 rate_limited",
    {
      en: `More than ${API_PER_MINUTE_LIMIT} requests a minute or ${formatNumber(API_PER_DAY_LIMIT)} a day. Wait (see Retry-After) and try again.`,
      bn: `মিনিটে ${API_PER_MINUTE_LIMIT}টি বা দিনে ${formatNumber(API_PER_DAY_LIMIT)}টির বেশি রিকোয়েস্ট হয়েছে। একটু পরে (Retry-After দেখুন) আবার চেষ্টা করুন।`,
    },
  ],
];
