/*
 * Checks how stored banner data is corrected and which banners visitors get from it, along with
 * the readers for links and YouTube addresses. Banners are built with normalizeBanner, so the
 * status cases exercise the field readers too. The current time is passed in as a small number, so
 * no result depends on the clock.
 */
import { expect, test } from "vitest";
import { cleanBannerLink } from "./banner-link";
import { bannerStatus, normalizeBanner, selectLiveBanners } from "./hero-banner";
import { categoryPlacements } from "./placements";
import { youtubeIdFrom } from "./youtube";

/**
 * The defaults make a live banner, so a case names only the fields it is about.
 */
const banner = (id: string, fields: Record<string, unknown> = {}) =>
  normalizeBanner(id, { placement: "cat:a", active: true, mediaUrl: "https://a.jp/1", ...fields });

const placements = categoryPlacements("a", "b");
const shown = (banners: ReturnType<typeof banner>[], now = 100) =>
  selectLiveBanners(banners, placements, now).map(({ id }) => id);

test("the first placement that has live banners is shown, in their order", () => {
  const department = [
    banner("z", { order: 1 }),
    banner("y", { order: 2 }),
    banner("x", { order: 1 }),
  ];
  // At 100 this banner hasn't started, so the search moves on to the department. At 101 it is live
  // and replaces all three, because placements are not mixed.
  const later = banner("own", { placement: "sub:a/b", startAt: 101 });
  expect(shown([...department, later])).toEqual(["x", "z", "y"]);
  expect(shown([...department, later], 101)).toEqual(["own"]);
  const many = Array.from({ length: 9 }, (_, order) => banner(String(order), { order }));
  expect(shown(many.reverse())).toHaveLength(8);
});

// Missing media outranks "off", and "off" outranks the dates. The start is inclusive and the end
// exclusive: at 100, an `endAt` of 100 has ended but 101 is still live.
test.each([
  [{}, "live"],
  [{ active: "true" }, "off"],
  [{ active: false, mediaUrl: "" }, "incomplete"],
  [{ startAt: 101 }, "scheduled"],
  [{ startAt: 100, endAt: 101 }, "live"],
  [{ endAt: 100 }, "ended"],
  [{ mediaUrl: "http://a.jp/1" }, "incomplete"],
  [{ mediaUrl: "javascript:alert(1)" }, "incomplete"],
  [{ mediaUrl: "/images/a.webp" }, "live"],
  [{ kind: "youtube" }, "incomplete"],
  [{ kind: "youtube", youtubeId: "a1B2c3D4_-e", mediaUrl: "" }, "live"],
  [{ youtubeId: "a1B2c3D4_-e", mediaUrl: "" }, "incomplete"],
  // The kind was changed after the upload.
  [{ kind: "video", mediaPath: "hero-banners/1.webp" }, "incomplete"],
  [{ kind: "image", mediaPath: "hero-banners/1.MP4" }, "incomplete"],
  [{ kind: "animation", mediaPath: "hero-banners/1.webm" }, "live"],
])("%o is %s", (fields, status) => {
  expect(bannerStatus(banner("a", fields), 100)).toBe(status);
});

// Numbers are clamped, so 45 becomes 30 and the text "1" becomes 3; null takes the default instead
// of counting as 0. The emoji needs two UTF-16 units after 39 letters, which passes the limit of
// 40, so it is dropped whole. Invalid colours are removed before the cut to twelve and use up no
// places.
test.each([
  [
    { durationSec: 45, overlay: 0.9, order: 5e6 },
    { durationSec: 30, overlay: 0.7, order: 1e6 },
  ],
  [
    { durationSec: "1", overlay: "x" },
    { durationSec: 3, overlay: 0.35, order: 0 },
  ],
  [
    { durationSec: "abc", overlay: null },
    { durationSec: 7, overlay: 0.35 },
  ],
  [
    { kind: "gif", fit: "cover", tone: "Dark" },
    { kind: "image", fit: "whole", tone: "light" },
  ],
  [
    { headlineEn: `  ${"x".repeat(130)}`, headlineBn: 7, ctaEn: `${"x".repeat(39)}🎁` },
    { headlineEn: "x".repeat(120), headlineBn: "", ctaEn: "x".repeat(39) },
  ],
  [
    { edgeL: ["red", "#12345", ...Array(15).fill("#aaBB00")] },
    { edgeL: Array(12).fill("#aaBB00") },
  ],
])("%o is read as %o", (stored, read) => {
  expect(normalizeBanner("a", stored)).toMatchObject(read);
});

// The limit of 300 characters includes the leading slash, which leaves 299 letters.
test.each([
  [" /devivor ", "/devivor"],
  ["//evil.example", ""],
  ["/a b", ""],
  ["http://a.jp", ""],
  ["javascript:alert(1)", ""],
  ["https://a.jp", "https://a.jp/"],
  [`/${"a".repeat(400)}`, `/${"a".repeat(299)}`],
])("a banner that is to lead to %j leads to %j", (typed, link) => {
  expect(cleanBannerLink(typed)).toBe(link);
});

const ID = "a1B2c3D4_-e";

// An address needs its scheme, and a host that merely begins with youtube.com is refused. In the
// embed case, the overlong `v` value leads to no id although the path holds a valid one.
test.each([
  [ID, ID],
  [`https://youtu.be/${ID}?si=1`, ID],
  [`https://m.youtube.com/watch?list=a&v=${ID}`, ID],
  [`https://music.youtube.com/watch?v=${ID}`, ID],
  [`https://www.youtube.com/shorts/${ID}`, ID],
  [`https://www.youtube-nocookie.com/embed/${ID}`, ID],
  [`youtube.com/watch?v=${ID}`, ""],
  [`https://www.youtube.com/embed/${ID}?v=${ID}x`, ""],
  [`https://youtube.com.example.com/watch?v=${ID}`, ""],
])("%s names the video %j", (text, id) => {
  expect(youtubeIdFrom(text)).toBe(id);
});
