import { DAY_MS, HOUR_MS } from "../../src/lib/time";
import { MASTER_PRICING_DEFAULTS } from "../../src/pricing/master-pricing";
import { guessDraftCategory } from "../../src/proxy/guess-category";
import { findItem, itemOfLot } from "../japan/find-item";
import { type Lot, runningLots } from "../japan/lots/lot";
import { toPickFields } from "../japan/to-pick";
import { toProduct } from "../japan/to-product";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

const now = Date.now();

type SamplePick = {
  /** The item's page in Japan, which tells the rest. */
  link: string;
  daysAgo: number;
  /** What the page doesn't tell, or tells otherwise by now. */
  more?: Plain;
};

const soldDaysAgo = (days: number): Plain => ({
  status: "sold",
  soldAt: new Time(now - days * DAY_MS),
  soldBy: "manual",
});

const PICKS: Record<string, SamplePick> = {
  "tea-whisk": {
    link: "https://item.rakuten.co.jp/uji-hanamura/matcha-30/",
    daysAgo: 0.2,
    more: {
      domesticShippingJpy: 600,
      descriptionBn: "উজির মাচা, নারার তৈরি বাঁশের হুইস্ক আর মিনো বাটি। উপহার হিসেবেও দারুণ।",
    },
  },
  "diver-watch": {
    link: "https://www.amazon.co.jp/dp/B09ZRT5W1K",
    daysAgo: 0.6,
    more: {
      needsCustoms: true,
      bdMarketBDT: 36_000,
      descriptionBn: "সোলার ঘড়ি, ব্যাটারি বদলাতে হয় না। ২০০ মিটার পর্যন্ত পানিরোধী।",
    },
  },
  "film-camera": {
    link: "https://jp.mercari.com/item/m38412075561",
    daysAgo: 1,
    more: {
      withBox: true,
      descriptionBn: "ওসাকায় সার্ভিসিং করা ফিল্ম ক্যামেরা। শাটার আর লাইট মিটার ঠিক আছে।",
    },
  },
  "running-shoes": {
    link: "https://item.rakuten.co.jp/hashiru-shop/runner-24/",
    daysAgo: 1.3,
    more: {
      weightKg: 0.8,
      discount: { type: "pct", value: 10, endsAtMs: now + 20 * DAY_MS },
      descriptionBn: "খুব হালকা, নরম সোলের জুতা। অনেকক্ষণ হাঁটলেও আরাম।",
    },
  },
  "ink-pen": {
    link: "https://www.amazon.co.jp/dp/B0C7KX2M4T",
    daysAgo: 2,
    // The shop has raised it since.
    more: {
      priceJPY: 11_900,
      weightKg: 0.2,
      bdMarketBDT: 17_500,
      descriptionBn: "১৪ ক্যারেট সোনার নিব, হাতে তৈরি। কনভার্টার ও গিফট বক্সসহ।",
    },
  },
  sunscreen: {
    link: "https://www.amazon.co.jp/dp/B08Q4ZLN7V",
    daysAgo: 2.2,
    more: {
      weightKg: 0.15,
      bdMarketBDT: 2_600,
      descriptionBn: "পানির মতো হালকা সানস্ক্রিন, সাদা ভাব থাকে না। মুখ ও শরীরের জন্য।",
    },
  },
  serum: {
    link: "https://item.rakuten.co.jp/tsubaki-an/serum-50/",
    daysAgo: 2.5,
    more: { discount: { type: "bdt", value: 300, endsAtMs: now + 4 * DAY_MS } },
  },
  headphones: {
    link: "https://www.amazon.co.jp/dp/B0B5NVR8QJ",
    daysAgo: 3,
    more: { needsCustoms: true, bdMarketBDT: 21_000 },
  },
  "t-shirt": {
    link: "https://www.uniqlo.com/jp/ja/products/E465185-000/00",
    daysAgo: 3.4,
    more: {
      weightKg: 0.25,
      descriptionBn: "ভারী সুতি কাপড়, ধোয়ার পরও আকার ঠিক থাকে।",
    },
  },
  teapot: {
    link: "https://item.rakuten.co.jp/nambu-kobo/tetsubin-065/",
    daysAgo: 4,
    more: { weightKg: 1.6, domesticShippingJpy: 880 },
  },
  backpack: { link: "https://zozo.jp/shop/machiaruki/goods/73810425/", daysAgo: 4.5 },
  "pearl-bracelet": { link: "https://jp.mercari.com/item/m19836270415", daysAgo: 5 },
  "kitchen-knife": {
    link: "https://item.rakuten.co.jp/seki-hamono/santoku-180/",
    daysAgo: 5.2,
    more: { weightKg: 0.5 },
  },
  "leather-bag": { link: "https://jp.mercari.com/item/m52970318846", daysAgo: 5.5 },
  telescope: {
    link: "https://jp.mercari.com/item/m64027719358",
    daysAgo: 6,
    more: { teamDeliveryBdt: 3_200 },
  },
  sunglasses: { link: "https://zozo.jp/shop/sabae-optic/goods/70264198/", daysAgo: 6.5 },
  "instant-camera": {
    link: "https://www.biccamera.com/bc/item/10987214/",
    daysAgo: 7,
    more: { needsCustoms: true },
  },
  "robot-kit": { link: "https://joshinweb.jp/hobby/4573102660178.html", daysAgo: 7.5 },
  "field-watch": {
    link: "https://komehyo.jp/product/14806237/",
    daysAgo: 8,
    more: { needsCustoms: true, condition: "like_new" },
  },
  "teddy-bear": {
    link: "https://order.mandarake.co.jp/order/detailPage/item?itemCode=1291750328",
    daysAgo: 8.5,
    more: { condition: "like_new" },
  },
  towels: { link: "https://store.shopping.yahoo.co.jp/imabari-ori/bath-towel-3.html", daysAgo: 9 },
  lipstick: { link: "https://www.qoo10.jp/g/974420816", daysAgo: 10 },
  "manga-set": { link: "https://paypayfleamarket.yahoo.co.jp/item/z358219407", daysAgo: 11 },
  helmet: {
    link: "https://www.2ndstreet.jp/goods/detail/goodsId/2340926187305/shopsId/30218",
    daysAgo: 12,
    more: { weightKg: 1.9 },
  },
  // Staff tell the delivery of these.
  laptop: {
    link: "https://www.amazon.co.jp/dp/B0D1H6YPX3",
    daysAgo: 1.7,
    more: { needsCustoms: true, bdMarketBDT: 165_000 },
  },
  "rice-cooker": { link: "https://www.biccamera.com/bc/item/11420563/", daysAgo: 3.2 },
  // Gone since somebody looked last.
  "game-console": {
    link: "https://jp.mercari.com/item/m71504429037",
    daysAgo: 4.2,
    more: { priceJPY: 27_000, needsCustoms: true },
  },
  cap: {
    link: "https://www.gu-global.com/jp/ja/products/E353906-000/00",
    daysAgo: 13,
    more: soldDaysAgo(1),
  },
  "brush-pens": {
    link: "https://shopping.bookoff.co.jp/used/0020417783",
    daysAgo: 16,
    more: soldDaysAgo(12),
  },
  speaker: {
    link: "https://www.trefac.jp/store/3012748516902/c1184602/",
    daysAgo: 18,
    more: { status: "unavailable", lastCheckedAt: new Time(now - 3 * DAY_MS) },
  },
  // On no page of the site yet, or no more.
  "dress-watch": {
    link: "https://item.fril.jp/5d0c4b7e91a84f26b3e8f7a1c6d29e04",
    daysAgo: 0.1,
    more: { status: "draft", review: "pending", source: "extension", showOnWebsite: false },
  },
  drill: {
    link: "https://paypayfleamarket.yahoo.co.jp/item/z366504918",
    daysAgo: 0.15,
    more: { status: "draft", review: "pending", source: "automation", showOnWebsite: false },
  },
  scarf: {
    link: "https://www.uniqlo.com/jp/ja/products/E459780-000/00",
    daysAgo: 40,
    more: { active: false },
  },
};

/** The lot behind each ends within the hour, today, and later. */
function auctionPicks(): Record<string, SamplePick> {
  const lots = runningLots(now).filter(({ series }) => series.source === "yahoo-auctions");
  const endsAfter = (ms: number) => (lot: Lot) => lot.endsAtMs - now > ms;
  const chosen = [HOUR_MS / 3, 4 * HOUR_MS, DAY_MS, 3 * DAY_MS].map((ms) =>
    lots.find(endsAfter(ms)),
  );
  return Object.fromEntries(
    [...new Set(chosen)].flatMap((lot, at) =>
      lot
        ? [
            [
              `auction-${at + 1}`,
              { link: itemOfLot(lot).url, daysAgo: 0.3 + at, more: { auctionEnded: false } },
            ],
          ]
        : [],
    ),
  );
}

function documentOf([key, { link, daysAgo, more }]: [string, SamplePick]): [string, Plain] {
  const item = findItem(link, now);
  if (!item) throw new Error(`No page in Japan has the link ${link}`);
  const category = guessDraftCategory(MASTER_PRICING_DEFAULTS, toProduct(item));
  const addedAt = new Time(now - daysAgo * DAY_MS);
  return [
    `dailyItems/sample-${key}`,
    {
      ...toPickFields(item, category),
      id: `sample-${key}`,
      source: "admin",
      addedBy: PEOPLE.staff.uid,
      addedAt,
      ...more,
    },
  ];
}

/** Things in Japanese shops, keyed by document path. */
export const pickDocuments: Record<string, Plain> = Object.fromEntries(
  Object.entries({ ...PICKS, ...auctionPicks() }).map(documentOf),
);
