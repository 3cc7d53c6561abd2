/*
 * Covers a banner's way from the staff form to storage: which problems block saving, which fields
 * are kept for each kind, and how an edit is merged with a banner that changed in the meantime.
 * The cases start from one valid draft and change only the fields in question.
 */
import { expect, test } from "vitest";
import { editOf, mergeEdit } from "../lib/record-edit";
import {
  bannerWriteFields,
  fromBannerForm,
  newBannerDraft,
  toBannerForm,
  validateBanner,
} from "./banner-draft";
import type { HeroBanner } from "./hero-banner";

const picture = { mediaUrl: "/a.webp", mediaPath: "hero-banners/a.webp", mediaW: 9, mediaH: 3 };
const draft = (fields: Partial<HeroBanner> = {}): HeroBanner => ({
  ...newBannerDraft("new", "home", 3),
  ...picture,
  ...fields,
});

// Limits are tested at their edges: 90 characters pass and 91 don't, and an end equal to the start
// is refused. A label in either language is enough to require a link. The last case shows that
// problems are listed in the order of the checks.
test.each<[Partial<HeroBanner>, string[]]>([
  [{}, []],
  [{ headlineEn: "x".repeat(90), ctaEn: "Go", ctaHref: " /devivor" }, []],
  [{ mediaUrl: "" }, ["Upload an image."]],
  [{ kind: "video" }, ["Upload a video file."]],
  [{ kind: "youtube" }, ["Paste a YouTube link."]],
  [{ ctaBn: "কিনুন" }, ["The button needs a link (starting with / or https://)."]],
  [{ ctaHref: "zemora.example" }, ["The button needs a link (starting with / or https://)."]],
  [{ startAt: 5, endAt: 5 }, ["The end date must be after the start date."]],
  [
    { placement: "", headlineEn: "x".repeat(91) },
    [
      "Choose where this banner shows.",
      "Keep the English headline under 90 characters so it fits on a phone.",
    ],
  ],
])("a banner with %o has the problems %j", (fields, problems) => {
  expect(validateBanner(draft(fields))).toEqual(problems);
});

/**
 * Fills the media fields of all kinds at once, so that each case below can show which ones are
 * dropped.
 */
const everything = draft({
  mobileUrl: "/b.webp",
  mobilePath: "hero-banners/b.webp",
  mobileW: 5,
  mobileH: 5,
  posterUrl: "/c.webp",
  posterPath: "hero-banners/c.webp",
  youtubeId: "a1B2c3D4_-e",
  ctaHref: "https://a.jp",
});

test.each<[HeroBanner["kind"], Partial<HeroBanner>]>([
  ["image", { ...picture, mobileW: 5, posterUrl: "", youtubeId: "", ctaHref: "https://a.jp/" }],
  ["youtube", { mediaUrl: "", mediaW: 0, mobilePath: "", mobileW: 0, posterUrl: "/c.webp" }],
  // Phones would show a picture instead of the video.
  ["animation", { mobileUrl: "", posterPath: "hero-banners/c.webp", youtubeId: "" }],
])("of a draft of the kind %s only what it shows is stored", (kind, fields) => {
  expect(bannerWriteFields({ ...everything, kind })).toMatchObject(fields);
});

test("a banner's pictures are changed as one", () => {
  expect(fromBannerForm(toBannerForm(everything))).toEqual(everything);
  // `opened` is what the form loaded, and `stored` is what someone else has saved since with
  // another picture.
  const opened = toBannerForm(draft());
  const stored = draft({ mediaUrl: "/new.webp", mediaPath: "hero-banners/new.webp", mediaW: 8 });
  const change = (changes: Partial<HeroBanner>) =>
    mergeEdit(toBannerForm(stored), editOf(opened, toBannerForm(draft(changes))));
  // The edit didn't touch the picture, so the stored one survives whole, with its path and width.
  expect(fromBannerForm(change({ headlineEn: "Mine", endAt: 5 }).record)).toEqual({
    ...stored,
    headlineEn: "Mine",
    endAt: 5,
  });
  // The stored banner differs in three picture fields, yet there is one conflict, because the
  // picture is a list with a single entry and is merged as one value.
  expect(change({ mediaPath: "hero-banners/mine.webp" }).conflicts).toHaveLength(1);
});
