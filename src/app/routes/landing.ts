import { landingPaths } from "../../base/paths";
import { coming, type Row } from "./rows";

export const LANDING_ROUTES: Row[] = [
  { path: landingPaths.amazonJapan, page: coming("BuyAmazonJapanV2") },
  { path: landingPaths.rakuten, page: coming("BuyRakutenJapanV2") },
  { path: landingPaths.mercari, page: coming("BuyMercariJapanV2") },
  { path: landingPaths.yahooAuctions, page: coming("BuyYahooAuctionsJapanV2") },
  { path: landingPaths.cosmetics, page: coming("JapaneseCosmeticsV2") },
  { path: landingPaths.skincare, page: coming("JapaneseSkincareV2") },
  { path: landingPaths.electronics, page: coming("JapaneseElectronicsV2") },
  { path: landingPaths.watches, page: coming("JapaneseWatchesV2") },
  { path: landingPaths.anime, page: coming("AnimeMerchandiseV2") },
  { path: landingPaths.supplements, page: coming("JapaneseSupplementsV2") },
  { path: landingPaths.autoParts, page: coming("JapaneseAutoPartsV2") },
  { path: landingPaths.toys, page: coming("JapaneseToysV2") },
  { path: landingPaths.dhaka, page: coming("DhakaV2") },
  { path: landingPaths.chittagong, page: coming("ChittagongV2") },
  { path: landingPaths.sylhet, page: coming("SylhetV2") },
  { path: landingPaths.rajshahi, page: coming("RajshahiV2") },
  { path: landingPaths.khulna, page: coming("KhulnaV2") },
  { path: landingPaths.buyFromJapan, page: coming("BuyFromJapanV2") },
  { path: landingPaths.electronicsFromJapan, page: coming("ElectronicsJapanV2") },
  { path: landingPaths.cosmeticsFromJapan, page: coming("CosmeticsJapanV2") },
  { path: landingPaths.industrialFromJapan, page: coming("IndustrialJapanV2") },
  { path: landingPaths.foodFromJapan, page: coming("FoodJapanV2") },
  { path: landingPaths.fashionFromJapan, page: coming("FashionJapanV2") },
];
