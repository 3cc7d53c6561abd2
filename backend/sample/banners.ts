import { shopPaths } from "../../src/base/paths";
import { type Plain, Time } from "../platform/values";

const PICTURES = "/images/zemora-v4/home";

const banner = (fields: Plain): Plain => ({
  order: 0,
  active: true,
  kind: "image",
  tone: "dark",
  durationSec: 7,
  startAt: 0,
  endAt: 0,
  updatedAt: new Time(Date.now()),
  ...fields,
});

/** What staff have put at the top of some pages, keyed by document path. */
export const bannerDocuments: Record<string, Plain> = {
  "heroBanners/sample-shop": banner({
    placement: "svc:shop",
    mediaUrl: `${PICTURES}/hero-1.webp`,
    headlineEn: "From Japan, already in Dhaka",
    headlineBn: "জাপানের পণ্য, এখনই ঢাকায়",
    subtextEn: "Ready stock from checked sellers, at your door in 2–3 days.",
    subtextBn: "যাচাই করা সেলারদের রেডি স্টক, ২–৩ দিনে আপনার দরজায়।",
    ctaEn: "See today’s deals",
    ctaBn: "আজকের অফার দেখুন",
    ctaHref: `${shopPaths.home}?deal=1`,
  }),
  "heroBanners/sample-shop-fashion": banner({
    placement: "svc:shop",
    order: 1,
    mediaUrl: `${PICTURES}/hero-2.webp`,
    headlineEn: "Shoes and bags that last",
    headlineBn: "টেকসই জুতা ও ব্যাগ",
    ctaEn: "Shop bags",
    ctaBn: "ব্যাগ দেখুন",
    ctaHref: shopPaths.category("bags-wallets-travel"),
  }),
  "heroBanners/sample-cameras": banner({
    placement: "cat:cameras-photography",
    mediaUrl: `${PICTURES}/hero-3.webp`,
    headlineEn: "Film cameras, tested in Japan",
    headlineBn: "জাপানে পরীক্ষা করা ফিল্ম ক্যামেরা",
  }),
};
