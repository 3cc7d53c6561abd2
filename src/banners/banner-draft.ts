import { cleanBannerLink } from "./banner-link";
import { bannerHasMedia, type HeroBanner, normalizeBanner, phoneMedia } from "./hero-banner";

/** Creates a banner that is visible as soon as it is saved. */
export const newBannerDraft = (id: string, placement: string, order: number): HeroBanner =>
  normalizeBanner(id, { placement, order, active: true });

const MAX_HEADLINE = 90;

const MISSING: Record<HeroBanner["kind"], string> = {
  image: "Upload an image.",
  animation: "Upload a video file.",
  video: "Upload a video file.",
  youtube: "Paste a YouTube link.",
};

/** Returns the reasons why a banner can't be saved, most important first. */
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

/** Returns the fields to store, without those that the banner's kind doesn't use. */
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

/**
 * These fields belong together: the file of one picture must not be combined with the size of
 * another.
 */
const PICTURE = [
  ...(["kind", "youtubeId", "mediaUrl", "mediaPath", "mediaW", "mediaH"] as const),
  ...(["posterUrl", "posterPath", "edgeL", "edgeR"] as const),
] as const;
const PHONE_PICTURE = ["mobileUrl", "mobilePath", "mobileW", "mobileH"] as const;

type Picture = (typeof PICTURE)[number];
type PhonePicture = (typeof PHONE_PICTURE)[number];

/**
 * A banner in its form. All fields of a picture are in one list, because lists are merged as one
 * value.
 */
export type BannerForm = Omit<HeroBanner, Picture | PhonePicture> & {
  picture: [Pick<HeroBanner, Picture>];
  phonePicture: [Pick<HeroBanner, PhonePicture>];
};

const pick = <Name extends keyof HeroBanner>(banner: HeroBanner, names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, banner[name]])) as Pick<HeroBanner, Name>;

const TOGETHER: readonly string[] = [...PICTURE, ...PHONE_PICTURE];

export function toBannerForm(banner: HeroBanner): BannerForm {
  const others = Object.entries(banner).filter(([name]) => !TOGETHER.includes(name));
  return {
    ...(Object.fromEntries(others) as Omit<HeroBanner, Picture | PhonePicture>),
    picture: [pick(banner, PICTURE)],
    phonePicture: [pick(banner, PHONE_PICTURE)],
  };
}

export const fromBannerForm = ({
  picture: [picture],
  phonePicture: [phonePicture],
  ...others
}: BannerForm): HeroBanner => ({ ...others, ...picture, ...phonePicture });
