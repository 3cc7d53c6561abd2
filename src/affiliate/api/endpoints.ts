import { proxyPaths } from "../../base/paths";
import { formatNumber } from "../../lib/numbers";
import { MAIN_SITE_ORIGIN, PRODUCT_DOMAIN } from "../../platform/settings";
import { API_PER_DAY_LIMIT, API_PER_MINUTE_LIMIT, MOST_REPORT_DAYS } from "../partner-api";

type Endpoint = {
  path: string;
  what: string;
  parameters: [name: string, text: string][];
  /** What it answers, for example. */
  answer: object;
};

const PICK = MAIN_SITE_ORIGIN + proxyPaths.pick("AbC123");

export const API_ENDPOINT_DOCS: Endpoint[] = [
  {
    path: "/products",
    what: "Search live Zem Shop products and Rudar'u Rovad. Every item comes with your affiliate link and your %.",
    parameters: [
      ["q", "Words to search, e.g. seiko watch"],
      ["type", "all (default), shop or pick"],
      ["category", "Exact category name from /categories"],
      ["limit", "1–50, default 20"],
      ["offset", "Skip this many (for the next page)"],
      ["tag", "Added to every affiliate link, e.g. mysite"],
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
    what: "One product by its key (shop:… or pick:…).",
    parameters: [["tag", "Optional, added to the affiliate link"]],
    answer: { ok: true, item: "…same fields as above…" },
  },
  {
    path: "/categories",
    what: "Categories that have live products, with how many.",
    parameters: [],
    answer: { ok: true, items: [{ type: "shop", name: "Health & Beauty", products: 31 }] },
  },
  {
    path: "/links",
    what: `Your short links (${PRODUCT_DOMAIN}/r/…) with their clicks.`,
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
    what: "Your clicks, orders and earnings by day, your balance, and every order in the dates you ask (no customer details).",
    parameters: [
      ["from", "YYYY-MM-DD, default 30 days ago"],
      ["to", `YYYY-MM-DD, default today (at most ${MOST_REPORT_DAYS} days apart)`],
    ],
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

export const API_ERROR_DOCS: [codes: string, text: string][] = [
  ["401 no_key / bad_key", "No key, or the key is wrong or deleted."],
  ["403 api_off", "Zemora has not switched the API on for your account (or it is paused)."],
  ["404 not_found", "No such address or product."],
  [
    "429 rate_limited",
    `More than ${API_PER_MINUTE_LIMIT} requests a minute or ${formatNumber(API_PER_DAY_LIMIT)} a day. Wait (see Retry-After) and try again.`,
  ],
];
