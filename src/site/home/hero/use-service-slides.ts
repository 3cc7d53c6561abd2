/*
 * Builds the content of the three hero slides on each render, in the visitor's language and
 * display currency. The texts go through t in an English and a Bangla form, the prices through the
 * currency formatter, and the links come from the shared path tables. Nothing is drawn here: the
 * carousel uses the service as key and colour, and the slide view lays out the rest.
 */
import { ArrowRight, Gavel, Link2, type LucideIcon } from "lucide-react";
import { useLang } from "../../../base/lang";
import { auctionPaths, proxyPaths, shopPaths, sitePaths } from "../../../base/paths";
import type { ServiceKind } from "../../../base/services";
import { formatYenRounded } from "../../../lib/money";
import { counted } from "../../../lib/words";
import { useFormatDisplayPrice } from "../../../pricing/display-currency";
import { useEffectiveYenRate } from "../../../pricing/stored-pricing";
import { guidePriceBdt } from "../guide-price";

/**
 * The path is given to the router's Link, so it must be a route within the app.
 */
type Action = { label: string; to: string };

/**
 * The two title parts are separate so that the view can put the second on a line of its own on
 * wide screens.
 */
export type ServiceSlide = {
  /**
   * Must differ between slides, because the carousel uses it as the React key. It also selects the
   * picture, the colours and the main button's look.
   */
  service: ServiceKind;
  chip: string;
  /** Two short sentences. */
  title: [string, string];
  body: string;
  /**
   * The icon stands after the label; the secondary action has none and gets the plain button.
   */
  primary: Action & { icon: LucideIcon };
  secondary: Action;
  /** An example product with its price. */
  example: { kicker: string; name: string; price: string; note: string };
};

/**
 * Used for both the price and the yen amount in the note of the proxy example, so the two can't
 * drift apart.
 */
const EXAMPLE_JPY = 30_000;

/** Returns the slides' content in display order. */
export function useServiceSlides(openLots: number): ServiceSlide[] {
  const { t } = useLang();
  // The proxy example follows this rate: its price is worked out from the yen amount at render.
  // The shop and auction examples are fixed amounts that a new rate leaves as they are.
  const { rate } = useEffectiveYenRate();
  // The fixed 41_500 and 18_500 go through the same formatter as the result of guidePriceBdt, so
  // they have to be in the same currency as that result.
  const format = useFormatDisplayPrice();
  // The order matters beyond display: the carousel starts at index 1 and so expects the proxy
  // slide in second place. The auction chip states the number of lots when it is above zero, and
  // with 0 it falls back to a general invitation, so that it never announces zero lots.
  return [
    {
      service: "shop",
      chip: t(
        "stock already in Bangladesh, delivered in 2–3 days",
        "বাংলাদেশে থাকা স্টক, ২–৩ দিনে ডেলিভারি",
      ),
      title: [t("Japanese products,", "জাপানি পণ্য,"), t("already in Bangladesh.", "এখন বাংলাদেশেই।")],
      body: t(
        "Cosmetics, audio, stationery and kitchenware that sellers already hold in Bangladesh. No waiting for a flight from Japan.",
        "বিক্রেতাদের কাছে বাংলাদেশেই থাকা কসমেটিকস, অডিও, স্টেশনারি আর কিচেনওয়্যার। জাপান থেকে আসার অপেক্ষা নেই।",
      ),
      primary: {
        label: t("Explore Zem Shop", "জেম শপ দেখুন"),
        icon: ArrowRight,
        to: shopPaths.home,
      },
      secondary: {
        label: t("Browse In-Stock Items", "স্টকের পণ্য দেখুন"),
        to: sitePaths.homeSection("zem-shop-section"),
      },
      example: {
        kicker: "Zem Shop · Example",
        name: "Sony WH-1000XM5",
        price: format(41_500),
        note: "Ready stock in BD",
      },
    },
    {
      service: "proxy",
      chip: t("we buy from any Japanese shop for you", "যেকোনো জাপানি শপ থেকে আমরা কিনে দিই"),
      title: [
        t("Send us a Japanese link.", "জাপানি লিংক পাঠান।"),
        t("We buy it and bring it home.", "আমরা কিনে দেশে পৌঁছে দিই।"),
      ],
      body: t(
        "Mercari, Rakuten, Yahoo! Shopping, ZOZOTOWN, Amazon Japan and more. You see the full price in Taka before you pay; we repack in Japan and deliver anywhere in Bangladesh.",
        "Mercari, Rakuten, Yahoo! Shopping, ZOZOTOWN আর Amazon Japan থেকে আমরা আপনার হয়ে কিনি। জাপানে যত্ন করে প্যাক করে বাংলাদেশের যেকোনো জায়গায় দরজায় পৌঁছে দিই।",
      ),
      primary: {
        label: t("Paste Japanese Link", "জাপানি লিংক দিন"),
        icon: Link2,
        to: proxyPaths.request,
      },
      secondary: {
        label: t("Get Sourcing Quote", "দাম জানুন"),
        to: sitePaths.homeSection("proxy-calculator"),
      },
      example: {
        kicker: "Mercari Japan · Example",
        name: "Porter Yoshida Tanker",
        price: format(guidePriceBdt(EXAMPLE_JPY, rate)),
        note: `${formatYenRounded(EXAMPLE_JPY)} · incl. service fee`,
      },
    },
    {
      service: "auction",
      chip:
        openLots > 0
          ? t(`${counted(openLots, "lot")} open for bids now`, `এখন ${openLots}টি লটে বিড চলছে`)
          : t("bid from Bangladesh", "বাংলাদেশ থেকে বিড করুন"),
      title: [
        t("Bid on Japanese auctions", "জাপানি নিলামে বিড করুন"),
        t("from Bangladesh.", "বাংলাদেশ থেকেই।"),
      ],
      body: t(
        "Bid on Zem Auction lots — or on Yahoo! Auctions and Mercari with Zem Bid: paste the lot link, set your max, and Zemora bids for you from Japan.",
        "Zem Auction-এ বিড করুন — অথবা Zem Bid দিয়ে Yahoo! Auctions আর Mercari-তে: লিংক দিন, ম্যাক্স বিড ঠিক করুন, Zemora জাপান থেকে আপনার হয়ে বিড করবে।",
      ),
      primary: {
        label: t("Join Live Auctions", "লাইভ নিলামে যান"),
        icon: Gavel,
        to: auctionPaths.home,
      },
      secondary: {
        label: t("Bid on Yahoo! Auctions", "Yahoo! Auctions-এ বিড"),
        to: auctionPaths.japan,
      },
      example: {
        kicker: "Zem Auction · Example lot",
        name: "Canonet QL17 G-III",
        price: format(18_500),
        note: "Guide price",
      },
    },
  ];
}
