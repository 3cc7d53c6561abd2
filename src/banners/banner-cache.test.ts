// @vitest-environment jsdom

import { expect, test } from "vitest";
import { bannerCacheKey, rememberBanners, rememberedBanners } from "./banner-cache";
import { normalizeBanner } from "./hero-banner";

const banner = (id: string) => normalizeBanner(id, { mediaUrl: "/a.webp", headlineEn: id });
const shop = bannerCacheKey(["svc:shop"]);
const proxy = bannerCacheKey(["svc:proxy"]);

test("a page made ahead of the visit brings its banners, until the browser knows better", () => {
  // Each list is a JSON string inside the JSON object, so it is encoded twice. "[]" stands for a
  // page known to have no banners, which must stay distinct from a key that is absent.
  const seed = { [shop]: JSON.stringify([banner("Seed")]), [proxy]: "[]" };
  document.head.innerHTML = '<script type="application/json" id="zm-seed"></script>';
  document.head.firstElementChild?.append(JSON.stringify(seed));

  expect(rememberedBanners(shop)).toEqual([banner("Seed")]);
  expect(rememberedBanners(proxy)).toEqual([]);
  // The seed has no entry for this key, so the answer is null, not an empty list.
  expect(rememberedBanners(bannerCacheKey(["home"]))).toBeNull();

  rememberBanners(shop, [banner("Last visit")]);
  // The seed still holds its own banner for this key, but what the browser stored takes
  // precedence.
  expect(rememberedBanners(shop)).toEqual([banner("Last visit")]);
  localStorage.setItem(shop, "");
  expect(rememberedBanners(shop)).toBeNull();
});
