/*
 * Connects the landing addresses with their pages: marketplaces, kinds of goods, cities and goods
 * bought from Japan. Each page has a separate module behind an import callback, so a visitor who
 * opens one needn't load the others. The paths are plain values without placeholders, so the
 * address alone decides what is shown.
 */
import { landingPaths } from "../../base/paths";
import { page, type Row } from "./rows";

/**
 * Some rows look alike but are separate pages. `electronics` opens `JapaneseElectronicsV2` from
 * the folder "electronics", whereas `electronicsFromJapan` opens `ElectronicsJapanV2` from
 * "electronics-from-japan"; `cosmetics` and `cosmeticsFromJapan` differ in the same way. When
 * adding or moving a row, check the path, the page name and the folder together, since the name
 * can't be derived from the folder: "anime" holds `AnimeMerchandiseV2`, for example. Keep each
 * import path a literal string, so that a bundler can find the module and split it off.
 */
export const LANDING_ROUTES: Row[] = [
  {
    path: landingPaths.amazonJapan,
    page: page("BuyAmazonJapanV2", () => import("../../site/landing/amazon-japan")),
  },
  {
    path: landingPaths.rakuten,
    page: page("BuyRakutenJapanV2", () => import("../../site/landing/rakuten")),
  },
  {
    path: landingPaths.mercari,
    page: page("BuyMercariJapanV2", () => import("../../site/landing/mercari")),
  },
  {
    path: landingPaths.yahooAuctions,
    page: page("BuyYahooAuctionsJapanV2", () => import("../../site/landing/yahoo-auctions")),
  },
  {
    path: landingPaths.cosmetics,
    page: page("JapaneseCosmeticsV2", () => import("../../site/landing/cosmetics")),
  },
  {
    path: landingPaths.skincare,
    page: page("JapaneseSkincareV2", () => import("../../site/landing/skincare")),
  },
  {
    path: landingPaths.electronics,
    page: page("JapaneseElectronicsV2", () => import("../../site/landing/electronics")),
  },
  {
    path: landingPaths.watches,
    page: page("JapaneseWatchesV2", () => import("../../site/landing/watches")),
  },
  {
    path: landingPaths.anime,
    page: page("AnimeMerchandiseV2", () => import("../../site/landing/anime")),
  },
  {
    path: landingPaths.supplements,
    page: page("JapaneseSupplementsV2", () => import("../../site/landing/supplements")),
  },
  {
    path: landingPaths.autoParts,
    page: page("JapaneseAutoPartsV2", () => import("../../site/landing/auto-parts")),
  },
  {
    path: landingPaths.toys,
    page: page("JapaneseToysV2", () => import("../../site/landing/toys")),
  },
  { path: landingPaths.dhaka, page: page("DhakaV2", () => import("../../site/landing/dhaka")) },
  {
    path: landingPaths.chittagong,
    page: page("ChittagongV2", () => import("../../site/landing/chittagong")),
  },
  { path: landingPaths.sylhet, page: page("SylhetV2", () => import("../../site/landing/sylhet")) },
  {
    path: landingPaths.rajshahi,
    page: page("RajshahiV2", () => import("../../site/landing/rajshahi")),
  },
  { path: landingPaths.khulna, page: page("KhulnaV2", () => import("../../site/landing/khulna")) },
  {
    path: landingPaths.buyFromJapan,
    page: page("BuyFromJapanV2", () => import("../../site/landing/buy-from-japan")),
  },
  {
    path: landingPaths.electronicsFromJapan,
    page: page("ElectronicsJapanV2", () => import("../../site/landing/electronics-from-japan")),
  },
  {
    path: landingPaths.cosmeticsFromJapan,
    page: page("CosmeticsJapanV2", () => import("../../site/landing/cosmetics-from-japan")),
  },
  {
    path: landingPaths.industrialFromJapan,
    page: page("IndustrialJapanV2", () => import("../../site/landing/industrial-from-japan")),
  },
  {
    path: landingPaths.foodFromJapan,
    page: page("FoodJapanV2", () => import("../../site/landing/food-from-japan")),
  },
  {
    path: landingPaths.fashionFromJapan,
    page: page("FashionJapanV2", () => import("../../site/landing/fashion-from-japan")),
  },
];
