import { cleanBannerLink } from "./banner-link";
import { bannerHasMedia, type HeroBanner, normalizeBanner, phoneMedia } from "./hero-banner";

/** A new banner for a page, shown as soon as it is saved. */
export const newBannerDraft = (id: string, placement: string, order: number): HeroBanner =>
  normalizeBanner(id, { placement, order, active: true });

const MAX_HEADLINE = 90;

const MISSING: Record<HeroBanner["kind"], string> = {
  image: "Upload an image.",
  animation: "Upload a video file.",
  video: "Upload a video file.",
  youtube: "Paste a YouTube link.",
};

/** What keeps a banner from being saved, the most important first. */
export function validateBanner(draft: HeroBanner): string[] {
  const { placement, kind, ctaEn, ctaBn, ctaHref, startAt, endAt, headlineEn } = draft;
  const wantsLink = Boolean(ctaEn || ctaBn || ctaHref.trim());
  const problems: [boolean, string][] = [
    [!placement, "Choose where this banner shows."],
    [!bannerHasMedia(draft), MISSING[kind]],
    [
      wantsLink && !cleanBannerLink(ctaHref),
      "The button needs a link (starting with / or https://).",
    ],
    [
      startAt !== 0 && endAt !== 0 && endAt <= startAt,
      "The end date must be after the start date.",
    ],
    [
      headlineEn.length > MAX_HEADLINE,
      "Keep the English headline under 90 characters so it fits on a phone.",
    ],
  ];
  return problems.filter(([isThere]) => isThere).map(([, text]) => text);
}

const NO_MEDIA = { mediaUrl: "", mediaPath: "", mediaW: 0, mediaH: 0 };
const NO_PHONE_MEDIA = { mobileUrl: "", mobilePath: "", mobileW: 0, mobileH: 0 };

/** What is stored of a draft: nothing that its kind doesn't show. */
export function bannerWriteFields(
  draft: HeroBanner,
): Omit<HeroBanner, "id" | "updatedAt" | "updatedBy"> {
  const { id, updatedAt, updatedBy, ...fields } = draft;
  const { kind, ctaHref } = fields;
  return {
    ...fields,
    ...(kind === "youtube" ? NO_MEDIA : { youtubeId: "" }),
    ...(!phoneMedia(draft) && NO_PHONE_MEDIA),
    ...(kind === "image" && { posterUrl: "", posterPath: "" }),
    ctaHref: cleanBannerLink(ctaHref),
  };
}

type Field = keyof HeroBanner;

/** What others change while an editor is open, by fields that only make sense together. */
const CHANGED_ELSEWHERE: Field[][] = [
  ["kind", "youtubeId", "mediaUrl", "mediaPath", "mediaW", "mediaH"],
  ["mobileUrl", "mobilePath", "mobileW", "mobileH"],
  ["posterUrl", "posterPath"],
  ["edgeL", "edgeR"],
  ["order"],
  ["active"],
];

/**
 * The draft with what is stored wherever its editor has left that alone: somebody else may have
 * replaced and deleted the files that were there when the editor was opened, or have moved the banner
 * or switched it off.
 */
export function withStoredChanges(
  draft: HeroBanner,
  opened: HeroBanner,
  stored: HeroBanner,
): HeroBanner {
  const untouched = CHANGED_ELSEWHERE.filter((fields) =>
    fields.every((field) => String(draft[field]) === String(opened[field])),
  );
  const kept = untouched.flat().map((field) => [field, stored[field]]);
  return { ...draft, ...Object.fromEntries(kept) };
}
