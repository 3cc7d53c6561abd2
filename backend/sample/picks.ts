import { DAY_MS } from "../../src/lib/time";
import { type Plain, Time } from "../platform/values";
import { PEOPLE } from "./people";

const now = Date.now();

type SamplePick = {
  name: string;
  marketplace: string;
  category: string;
  condition?: string;
  priceJPY: number;
  photo: string;
  weightKg?: number;
  daysAgo: number;
  more?: Plain;
};

const PICKS: Record<string, SamplePick> = {
  "tea-whisk": {
    name: "Bamboo Tea Whisk and Bowl, Handmade in Nara",
    marketplace: "Rakuten",
    category: "kitchenware",
    priceJPY: 3_200,
    photo: "teapot",
    weightKg: 0.6,
    daysAgo: 1,
    more: { domesticShippingJpy: 600 },
  },
  "diver-watch": {
    name: "Solar Diver's Watch 200 m, Blue Dial",
    marketplace: "Amazon JP",
    category: "watch",
    priceJPY: 24_800,
    photo: "watch-blue",
    daysAgo: 2,
    more: { needsCustoms: true, bdMarketBDT: 36_000 },
  },
  "film-camera": {
    name: "Rangefinder Film Camera, Serviced",
    marketplace: "Mercari",
    category: "camera_body",
    condition: "good",
    priceJPY: 21_500,
    photo: "film-camera",
    daysAgo: 3,
    more: { withBox: true },
  },
  "running-shoes": {
    name: "Lightweight Running Shoes, Lilac, 24.5 cm",
    marketplace: "Rakuten",
    category: "shoes",
    priceJPY: 9_800,
    photo: "sneakers-lilac",
    weightKg: 0.8,
    daysAgo: 4,
    more: { discount: { type: "pct", value: 10, endsAtMs: now + 20 * DAY_MS } },
  },
  "ink-pen": {
    name: "14K Fountain Pen, Fine Nib",
    marketplace: "Amazon JP",
    category: "stationery",
    priceJPY: 12_400,
    photo: "fountain-pen",
    weightKg: 0.2,
    daysAgo: 6,
  },
  "leather-bag": {
    name: "Leather Handbag, Barely Used",
    marketplace: "Mercari",
    category: "bags",
    condition: "like_new",
    priceJPY: 15_000,
    photo: "handbag",
    weightKg: 0.9,
    daysAgo: 9,
    more: { status: "sold", soldAt: new Time(now - DAY_MS), soldBy: "manual" },
  },
  "game-console": {
    name: "Handheld Game Console, Limited Colour",
    marketplace: "Yahoo Auctions",
    category: "gaming_console",
    condition: "good",
    priceJPY: 27_000,
    photo: "game-controller",
    daysAgo: 5,
    more: { needsCustoms: true },
  },
};

const documentOf = ([key, pick]: [string, SamplePick]): [string, Plain] => {
  const { name, marketplace, category, condition = "new", priceJPY, photo, daysAgo } = pick;
  const image = `/images/products/${photo}.webp`;
  const addedAt = new Time(now - daysAgo * DAY_MS);
  return [
    `dailyItems/sample-${key}`,
    {
      id: `sample-${key}`,
      link: `https://shop.example/items/${key}`,
      name,
      marketplace,
      category,
      condition,
      priceJPY,
      images: [image],
      imagePaths: [""],
      imageUrl: image,
      imagePath: "",
      weightKg: pick.weightKg ?? 0,
      lengthCm: null,
      widthCm: null,
      heightCm: null,
      junk: false,
      withBox: false,
      teamDeliveryBdt: null,
      domesticShippingJpy: 0,
      needsCustoms: false,
      discount: null,
      bdMarketBDT: null,
      showBdCompare: true,
      active: true,
      showOnWebsite: true,
      status: "available",
      source: "admin",
      addedBy: PEOPLE.staff.uid,
      addedAt,
      ...pick.more,
    },
  ];
};

/** Things in Japanese shops, keyed by document path. */
export const pickDocuments: Record<string, Plain> = Object.fromEntries(
  Object.entries(PICKS).map(documentOf),
);
