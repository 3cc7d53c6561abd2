/*
 * Checks where cached banners come from: the browser's storage if it has an entry for the key,
 * otherwise the JSON that a prebuilt page carries in its head.
 */
import { expect, test } from "vitest";
import { bannerCacheKey, cacheBanners, cachedBanners } from "./banner-cache";
import { normalizeBanner } from "./hero-banner";

const banner = (id: string) => normalizeBanner(id, { mediaUrl: "/a.webp", headlineEn: id });
const shop = bannerCacheKey(["svc:shop"]);
const proxy = bannerCacheKey(["svc:proxy"]);

test("a page made ahead of the visit brings its banners, until the browser knows better", () => {
  const seed = { [shop]: JSON.stringify([banner("Seed")]), [proxy]: "[]" };
  // This must happen before the first read, because the seed is parsed once and then kept for the
  // life of the module.
  document.head.innerHTML = '<script type="application/json" id="zm-seed"></script>';
  document.head.firstElementChild?.append(JSON.stringify(seed));

  expect(cachedBanners(shop)).toEqual([banner("Seed")]);
  expect(cachedBanners(proxy)).toEqual([]);
  expect(cachedBanners(bannerCacheKey(["home"]))).toBeNull();

  cacheBanners(shop, [banner("Last visit")]);
  expect(cachedBanners(shop)).toEqual([banner("Last visit")]);
  localStorage.setItem(shop, "");
  // An entry in storage rules out the seed even when no list can be read from it.
  expect(cachedBanners(shop)).toBeNull();
});
