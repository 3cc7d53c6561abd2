/*
 * Builds the documents of picked items when the module is imported. An entry needs little more
 * than a link and an age: the link is looked up among the pretend shops, and the page found there
 * supplies the other details. Two fixed tables are joined by auction lots that are running now and
 * by one that has ended, and every entry then becomes a path and a document with calculated
 * prices. Ages, discounts and sales count from a single moment, so the dates stay as they were at
 * import for as long as the process runs.
 */
import { DAY_MS, dhakaDayKey, HOUR_MS } from "../../src/lib/time";
import { toDailyItem } from "../../src/picks/daily-item";
import { computePickOffer, pickPricingInputs, storedPrices } from "../../src/picks/pick-offer";
import { DEFAULT_FX_RATE } from "../../src/pricing/customer-rate";
import { MASTER_PRICING_DEFAULTS } from "../../src/pricing/master-pricing";
import { guessDraftCategory } from "../../src/proxy/guess-category";
import { toPickFields } from "../japan/to-pick";
import { toProduct } from "../japan/to-product";
import { type Plain, Time } from "../platform/values";
import { findItem, itemOfLot } from "../pretend-japan/find-item";
import { type Lot, previousLot, runningLots } from "../pretend-japan/lots/lot";
import { PEOPLE } from "./people";

/**
 * Read once, so that choosing the lots, looking up their links and dating the documents all refer
 * to the same moment. With separate readings, a lot could be chosen as running and looked up just
 * after its end.
 */
const now = Date.now();

/**
 * An entry before its page is looked up. The page gives the base values, and more has the last
 * word on them.
 */
type SamplePick = {
  /** The item's page in Japan, which provides the other details. */
  link: string;
  /**
   * Fractions stand for hours: 0.2 is 4.8 hours before now. Both addedAt and postDate come from
   * it.
   */
  daysAgo: number;
  /** Fields that the page lacks or that have changed since. */
  more?: Plain;
};

/**
 * Counts from now, not from the day the item was added, so the number has to be smaller than the
 * entry's daysAgo. The cap was added 13 days ago and sold 1 day ago, which is 12 days later.
 */
const soldDaysAgo = (days: number): Plain => ({
  status: "sold",
  soldAt: new Time(now - days * DAY_MS),
  soldBy: "manual",
});

/** The item was posted on the business's Facebook page. */
const posted = (daysAgo: number, facebookPostId: string): Plain => ({
  postedToFacebook: true,
  facebookPostId,
  postedAt: new Time(now - daysAgo * DAY_MS),
});

/**
 * The key becomes part of the document id, as in sample-tea-whisk. It must not occur again in
 * MORE_PICKS or among the auction entries, because joining them keeps only the last entry of a
 * key. Each link has to lead to an item of the pretend shops, or the import fails.
 */
const PICKS: Record<string, SamplePick> = {
  "tea-whisk": {
    link: "https://item.rakuten.co.jp/uji-hanamura/matcha-30/",
    daysAgo: 0.2,
    more: {
      descriptionBn: "উজির মাচা, নারার তৈরি বাঁশের হুইস্ক আর মিনো বাটি। উপহার হিসেবেও দারুণ।",
    },
  },
  "diver-watch": {
    link: "https://www.amazon.co.jp/dp/B09ZRT5W1K",
    daysAgo: 0.6,
    more: {
      needsCustoms: true,
      ...posted(0.55, "100000000000000_1002"),
      postedToInstagram: true,
      bdMarketBDT: 36_000,
      keywords: ["seiko", "solar", "200 m"],
      descriptionBn: "সোলার ঘড়ি, ব্যাটারি বদলাতে হয় না। ২০০ মিটার পর্যন্ত পানিরোধী।",
    },
  },
  "film-camera": {
    link: "https://jp.mercari.com/item/m38412075561",
    daysAgo: 1,
    more: {
      withBox: true,
      ...posted(0.98, "100000000000000_1001"),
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
    // The shop has raised the price since.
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
  sunglasses: {
    link: "https://zozo.jp/shop/sabae-optic/goods/70264198/",
    daysAgo: 6.5,
    // The discount ended last week.
    more: { discount: { type: "pct", value: 15, endsAtMs: now - 6 * DAY_MS } },
  },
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
  // Staff set the delivery cost of these.
  laptop: {
    link: "https://www.amazon.co.jp/dp/B0D1H6YPX3",
    daysAgo: 1.7,
    more: { needsCustoms: true, bdMarketBDT: 165_000 },
  },
  "rice-cooker": { link: "https://www.biccamera.com/bc/item/11420563/", daysAgo: 3.2 },
  // Sold out since the last check.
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
  // Sold long ago, so the lists no longer show them.
  "clay-pot": {
    link: "https://www.nitori-net.jp/ec/product/8964417/",
    daysAgo: 60,
    more: soldDaysAgo(45),
  },
  // Not published yet, or no longer.
  "dress-watch": {
    link: "https://item.fril.jp/5d0c4b7e91a84f26b3e8f7a1c6d29e04",
    daysAgo: 0.1,
    more: { status: "draft", review: "pending", source: "extension", showOnWebsite: false },
  },
  drill: {
    link: "https://paypayfleamarket.yahoo.co.jp/item/z366504918",
    daysAgo: 0.15,
    more: {
      status: "draft",
      review: "pending",
      source: "automation",
      showOnWebsite: false,
      addedByName: PEOPLE.seller.name,
    },
  },
  sofa: {
    link: "https://item.rakuten.co.jp/kurashi-depot/sofa-2p-gray/",
    daysAgo: 0.4,
    more: { status: "draft", source: "automation", showOnWebsite: false },
  },
  scarf: {
    link: "https://www.uniqlo.com/jp/ja/products/E459780-000/00",
    daysAgo: 40,
    more: { active: false },
  },
};

/** More items for every category. */
const MORE_PICKS: Record<string, SamplePick> = {
  keyboard: { link: "https://www.amazon.co.jp/dp/B0CH4N9E42", daysAgo: 2.6 },
  "bento-box": {
    link: "https://store.shopping.yahoo.co.jp/hako-sakka/bento-wappa.html",
    daysAgo: 3.1,
    more: { bdMarketBDT: 9_500, bdMarketSource: "https://shop.example/bento" },
  },
  suitcase: {
    link: "https://store.shopping.yahoo.co.jp/tabi-kaban/carry-36.html",
    daysAgo: 3.6,
    more: { category: "bags", weightKg: 2.4, lengthCm: 55, widthCm: 36, heightCm: 23 },
  },
  "camera-lens": {
    link: "https://www.yodobashi.com/product/100000001006543218/",
    daysAgo: 4.1,
    more: { needsCustoms: true, bdMarketBDT: 52_000 },
  },
  "hair-dryer": {
    link: "https://www.edion.com/detail.html?p_cd=00072145310",
    daysAgo: 4.4,
    more: { needsCustoms: true },
  },
  "dash-camera": {
    link: "https://www.ksdenki.com/shop/g/g4967576513/",
    daysAgo: 4.9,
    more: { discount: { type: "bdt", value: 500, endsAtMs: null } },
  },
  smartphone: {
    link: "https://netmall.hardoff.co.jp/product/5307712/",
    daysAgo: 5.1,
    more: { needsCustoms: true, teamDeliveryBdt: 1_200 },
  },
  tablet: {
    link: "https://www.yodobashi.com/product/100000001008217460/",
    daysAgo: 5.3,
    more: { needsCustoms: true },
  },
  "game-controller": {
    link: "https://www.suruga-ya.jp/product/detail/602314587",
    daysAgo: 5.7,
    more: { category: "gaming_console", weightKg: 0.4 },
  },
  "phone-case": {
    link: "https://jp.mercari.com/shops/product/2JHfQvT8mNsR4xWbKcYp7D",
    daysAgo: 5.9,
  },
  charger: {
    link: "https://www.biccamera.com/bc/item/12038841/",
    daysAgo: 6.1,
    more: { category: "phone_accessories" },
  },
  microphone: {
    link: "https://netmall.hardoff.co.jp/product/5219846/",
    daysAgo: 6.2,
    more: { category: "musical_instruments" },
  },
  kendama: {
    link: "https://order.mandarake.co.jp/order/detailPage/item?itemCode=1284406715",
    daysAgo: 6.4,
    more: { category: "collectibles", condition: "fair" },
  },
  "brand-wallet": {
    link: "https://komehyo.jp/product/15120748/",
    daysAgo: 6.6,
    more: { category: "luxury_bags", needsCustoms: true },
  },
  vitamins: { link: "https://item.rakuten.co.jp/kenko-an/vitamin-c-30/", daysAgo: 6.8 },
  badminton: {
    link: "https://item.rakuten.co.jp/racket-pro/tsubame-7/",
    daysAgo: 7.1,
    more: { category: "sports_gear" },
  },
  diapers: {
    link: "https://www.amazon.co.jp/dp/B0BQ7YD3LN",
    daysAgo: 7.3,
    more: { weightKg: 2.1 },
  },
  lantern: { link: "https://store.shopping.yahoo.co.jp/yama-dougu/led-lantern.html", daysAgo: 7.6 },
  "yuzu-soap": {
    link: "https://www.muji.com/jp/ja/store/cmdty/detail/4550584021138",
    daysAgo: 7.8,
    more: { category: "health_care", bdMarketBDT: 2_400 },
  },
  perfume: { link: "https://zozo.jp/shop/kaori-do/goods/75518206/", daysAgo: 8.1 },
  "pet-blankets": { link: "https://www.nitori-net.jp/ec/product/7784120/", daysAgo: 8.3 },
  "card-bag": { link: "https://www.suruga-ya.jp/product/detail/607745190", daysAgo: 8.6 },
  "junk-cameras": {
    link: "https://netmall.hardoff.co.jp/product/5410093/",
    daysAgo: 8.8,
    more: { condition: "used", weightKg: 2.2 },
  },
  "wheel-wax": { link: "https://item.rakuten.co.jp/shako-garage/wheel-wax/", daysAgo: 9.1 },
  "bicycle-helmet": {
    link: "https://store.shopping.yahoo.co.jp/jitensha-ya/downhill-helmet.html",
    daysAgo: 9.3,
    more: { category: "bicycle_parts", weightKg: 1.1, lengthCm: 36, widthCm: 28, heightCm: 27 },
  },
  "battery-pack": { link: "https://joshinweb.jp/parts/4522771098342.html", daysAgo: 9.6 },
  "tackle-box": { link: "https://item.rakuten.co.jp/tsuri-umi/tackle-box-3/", daysAgo: 9.8 },
  "golf-umbrella": { link: "https://item.rakuten.co.jp/green-golf/umbrella-70/", daysAgo: 10.1 },
  "pruning-saw": {
    link: "https://store.shopping.yahoo.co.jp/niwa-shigoto/pruning-saw-240.html",
    daysAgo: 10.3,
  },
  "kids-t-shirt": {
    link: "https://www.uniqlo.com/jp/ja/products/E468102-000/00",
    daysAgo: 10.6,
    more: {
      description: [
        "A T-shirt that outlives the playground.",
        "",
        "Sizes:",
        "110 cm for about 5 years, 120 cm for about 6, 140 cm for about 10.",
        "",
        "Care:",
        "Wash it at 40 °C with similar colours.",
      ].join("\n"),
    },
  },
  "kimono-shawl": { link: "https://item.fril.jp/3b97e20c5f1d4a8896d2c7be40a1f583", daysAgo: 10.8 },
  "drone-charger": {
    link: "https://www.amazon.co.jp/dp/B0CX5RTP82",
    daysAgo: 11.1,
    // Delivery of drones depends on their weight, which isn't known yet.
    more: { category: "drone", isBig: true, needsCustoms: true },
  },
  "language-cds": { link: "https://shopping.bookoff.co.jp/used/0020981154", daysAgo: 11.3 },
};

/** Lots that end within the hour, today, and later. */
function auctionPicks(): Record<string, SamplePick> {
  // Keeps the order of runningLots, which decides the lot that find returns below.
  const lots = runningLots(now).filter(({ series }) => series.source === "yahoo-auctions");
  // The comparison is strict, so a lot with exactly this much time left doesn't count.
  const endsAfter = (ms: number) => (lot: Lot) => lot.endsAtMs - now > ms;
  // The least times left are 20 minutes, 4 hours, 1 day and 3 days. Each finds the first lot in
  // the list with more time than that, which needn't be the one that ends soonest. If the lots
  // have 10 minutes, 2 hours and 5 days left, in that order, the result is the second lot once and
  // then the third lot three times. Where no lot has enough time left, the result is undefined.
  const chosen = [HOUR_MS / 3, 4 * HOUR_MS, DAY_MS, 3 * DAY_MS].map((ms) =>
    lots.find(endsAfter(ms)),
  );
  // The Set removes a lot that was found more than once, and flatMap drops undefined. That can
  // only come last, because a lot with more than a long time left also has more than the shorter
  // ones, so the numbers have no gap: two different lots give auction-1 and auction-2, aged 0.3
  // and 1.3 days.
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

/** A lot that has ended, with its result. */
function endedAuction(): Record<string, SamplePick> {
  // Takes the first series with more than 12 bids from any source, as the filter on Yahoo auctions
  // isn't applied here.
  const running = runningLots(now).find(({ series }) => series.bids > 12);
  // The running lot only leads to the one before it, which the entry is made from. If no series
  // qualifies, undefined is passed on.
  const lot = running && previousLot(running, now);
  // The empty object adds nothing when the entries are joined, so the sample data then simply has
  // no auction-over item.
  if (!lot) return {};
  // Passed on as more, so these values win over those of the page. The last check and the sale
  // both carry the moment the lot ended. Each bid in the history gets the count of bids up to it,
  // so three bids are numbered 1, 2 and 3, and the last number agrees with auctionLive.bids.
  const ended = {
    auctionLive: {
      open: false,
      priceJpy: lot.priceJpy,
      bids: lot.bids.length,
      endsAtMs: lot.endsAtMs,
      checkedAtMs: lot.endsAtMs,
      buyNowJpy: 0,
    },
    auctionHistory: lot.bids.map((bid, at) => ({ ...bid, bids: at + 1 })),
    auctionEnded: true,
    status: "sold",
    soldAt: new Time(lot.endsAtMs),
  };
  return { "auction-over": { link: itemOfLot(lot).url, daysAgo: 5, more: ended } };
}

/**
 * The order of steps matters: the page gives the fields, more corrects them, and only then is the
 * offer calculated. That is why the ink-pen goes into the calculation with the 11,900 yen from its
 * entry and not with the price on its page.
 */
function documentOf([key, { link, daysAgo, more }]: [string, SamplePick]): [string, Plain] {
  // Uses the same now as the choice of the auction lots, so their links are looked up at the
  // moment they were chosen for.
  const item = findItem(link, now);
  // Stops the whole import instead of leaving the item out, so a mistyped link shows up at once.
  if (!item) throw new Error(`No page in Japan has the link ${link}`);
  // The guess works on a product, so the page's item is converted first. An entry can still store
  // its own category, as the suitcase does with "bags", but toPickFields receives the guess even
  // then.
  const category = guessDraftCategory(MASTER_PRICING_DEFAULTS, toProduct(item));
  // An age below one day can still fall on the previous calendar day, so postDate is derived from
  // this time and not from a count of whole days.
  const addedAt = now - daysAgo * DAY_MS;
  // Later keys win. The id, source and author replace what toPickFields may have returned, and
  // more comes last so that an entry can replace those too: the drill's source is "automation",
  // not "admin".
  const fields: Plain = {
    ...toPickFields(item, category),
    id: `sample-${key}`,
    source: "admin",
    addedBy: PEOPLE.staff.uid,
    addedAt: new Time(addedAt),
    postDate: dhakaDayKey(addedAt),
    ...more,
  };
  // Made after more has been applied, and used only for the calculation. The stored document is
  // built from fields.
  const pick = toDailyItem(key, fields);
  // The pricing inputs are spread after the pick and win where both have a value. The default
  // pricing and rate are the ones that pricingDocuments stores, so the prices of the items agree
  // with the stored settings.
  const offer = computePickOffer(
    MASTER_PRICING_DEFAULTS,
    { ...pick, ...pickPricingInputs(pick) },
    DEFAULT_FX_RATE.effectiveRate,
  );
  // Without an offer, the spread adds nothing and the item is stored without calculated prices.
  // With one, its prices come last and replace fields of the same name, even those set by more.
  return [`dailyItems/sample-${key}`, { ...fields, ...(offer && storedPrices(offer)) }];
}

/** Items in Japanese shops. */
export const pickDocuments: Record<string, Plain> = Object.fromEntries(
  Object.entries({ ...PICKS, ...MORE_PICKS, ...auctionPicks(), ...endedAuction() }).map(documentOf),
);
