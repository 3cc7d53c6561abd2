/*
 * Checks how a banner frame gets its aspect ratio and how edge colours become a CSS background.
 * The test pictures go through normalizeBanner, so the ratios come from the same cleaned fields
 * that the site reads.
 */
import { expect, test } from "vitest";
import { type BannerVariant, bannerFrameAspect, edgeBackground } from "./banner-frame";
import { normalizeBanner } from "./hero-banner";

const picture = (mediaW: number, mediaH: number, phone = {}) =>
  normalizeBanner(`${mediaW}`, { mediaUrl: "/a.webp", mediaW, mediaH, ...phone });
const square = { mobileUrl: "/b.webp", mobileW: 900, mobileH: 900 };

// With two ratios, 2 and 3, index floor(2 / 2) = 1 takes the larger. The phone limits for "home"
// start at 4/5, so 50 / 100 = 0.5 is raised to 0.8.
test.each<[string, ReturnType<typeof picture>[], BannerVariant, boolean, number]>([
  [
    "the middle of three",
    [picture(300, 100), picture(150, 100), picture(200, 100)],
    "home",
    false,
    2,
  ],
  ["the wider one of two", [picture(300, 100), picture(200, 100)], "home", false, 3],
  ["no narrower than a phone allows", [picture(50, 100)], "home", true, 0.8],
  ["the phone's own picture", [picture(300, 100, square)], "category", true, 1],
  ["never that of phones elsewhere", [picture(300, 100, square)], "category", false, 3],
  ["what the first picture turned out to be", [picture(0, 0)], "home", false, 2.4],
])("the frame is as wide as %s", (_, banners, variant, isPhone, ratio) => {
  // The measured size gives 2.4, which counts only when no banner has a known ratio.
  expect(bannerFrameAspect(banners, variant, isPhone, { width: 1920, height: 800 })).toBe(ratio);
});

test("the colours of an edge go from top to bottom", () => {
  expect(["", "#111111"].map((colour) => edgeBackground(colour ? [colour] : []))).toEqual([
    "",
    "#111111",
  ]);
  expect(edgeBackground(["#1", "#2", "#3", "#4"])).toBe(
    "linear-gradient(to bottom, #1 0%, #2 33%, #3 67%, #4 100%)",
  );
});
