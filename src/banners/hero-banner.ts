import { isOwnPath } from "../lib/links";
import {
  type FieldReader,
  flag,
  list,
  oneOf,
  type ReadBy,
  record,
  text,
  time,
} from "../lib/record-table";
import { asList, asText } from "../lib/records";
import { cleanBannerLink } from "./banner-link";
import { youtubeIdFrom, youtubeThumbnailUrl } from "./youtube";

export const BANNER_KINDS = ["image", "animation", "video", "youtube"] as const;
export const BANNER_FOCUSES = ["center", "left", "right", "top", "bottom"] as const;

const trimmed =
  (longest: number): FieldReader<string> =>
  (stored) =>
    text(longest)(asText(stored).trim());

const between =
  (least: number, most: number, otherwise = 0): FieldReader<number> =>
  (stored) => {
    const value = typeof stored === "string" && stored.trim() ? Number(stored) : stored;
    return typeof value === "number" && Number.isFinite(value)
      ? Math.min(most, Math.max(least, value))
      : otherwise;
  };

const fileAddress: FieldReader<string> = (stored) => {
  const address = trimmed(1_200)(stored);
  return address.startsWith("https://") || isOwnPath(address) ? address : "";
};

const moment: FieldReader<number> = (stored) => Math.max(0, time(stored));
const filePath = trimmed(300);
const side = between(0, 20_000);

const edgeColours: FieldReader<string[]> = (stored) =>
  list(text(), 12)(asList(stored).filter((colour) => /^#[\da-f]{6}$/i.test(asText(colour))));

/** A large picture or video at the top of a page, set by staff, `heroBanners/{id}`. */
export const HERO_BANNER = record({
  /** The page that shows the banner: see `placements.ts`. */
  placement: trimmed(120),
  /** The position among the page's banners. */
  order: between(-1_000_000, 1_000_000),
  active: flag,
  /** An "animation" is a muted video that loops; "video" and "youtube" start with a button. */
  kind: oneOf(...BANNER_KINDS),
  mediaUrl: fileAddress,
  mediaPath: filePath,
  mediaW: side,
  mediaH: side,
  /** A different file for phones; usually empty. */
  mobileUrl: fileAddress,
  mobilePath: filePath,
  mobileW: side,
  mobileH: side,
  /** Shown until the video plays. */
  posterUrl: fileAddress,
  posterPath: filePath,
  /** The colours along the picture's edges, from top to bottom. They fill the space around it. */
  edgeL: edgeColours,
  edgeR: edgeColours,
  youtubeId: (stored) => youtubeIdFrom(asText(stored)),
  headlineEn: trimmed(120),
  headlineBn: trimmed(160),
  subtextEn: trimmed(240),
  subtextBn: trimmed(320),
  ctaEn: trimmed(40),
  ctaBn: trimmed(60),
  ctaHref: (stored) => cleanBannerLink(asText(stored)),
  /** "light" text is for dark pictures. */
  tone: oneOf("light", "dark"),
  /** The opacity of the shade behind the text. */
  overlay: between(0, 0.7, 0.35),
  /** The part that stays visible when the picture is cropped. */
  focus: oneOf(...BANNER_FOCUSES),
  fit: oneOf("whole", "fill"),
  durationSec: between(3, 30, 7),
  /** 0 means no start or end. */
  startAt: moment,
  endAt: moment,
  updatedAt: time,
  updatedBy: trimmed(80),
});

export type HeroBanner = ReadBy<typeof HERO_BANNER> & { id: string };
export type BannerKind = HeroBanner["kind"];

/** Reads a stored banner and corrects missing, unsafe or invalid values. */
export const normalizeBanner = (id: string, stored: unknown): HeroBanner => ({
  ...HERO_BANNER(stored),
  id,
});

/**
 * Checks that a file has the right type for the banner's kind, which staff may change after the
 * upload.
 */
const suits = (kind: BannerKind, path: string): boolean =>
  !path || /\.(mp4|webm)$/i.test(path) === (kind !== "image");

/** The address of the picture or video; empty when it is missing. */
export const bannerMedia = ({ kind, mediaUrl, mediaPath }: HeroBanner): string =>
  kind !== "youtube" && suits(kind, mediaPath) ? mediaUrl : "";

/** The address of the phone version; usually empty. */
export const phoneMedia = ({ kind, mobileUrl, mobilePath }: HeroBanner): string =>
  (kind === "image" || kind === "animation") && suits(kind, mobilePath) ? mobileUrl : "";

/** The picture shown until a video plays. */
export const bannerCover = ({ kind, posterUrl, youtubeId }: HeroBanner): string =>
  posterUrl || (kind === "youtube" ? youtubeThumbnailUrl(youtubeId) : "");

/** The first picture that a banner shows; empty for a video without one. */
export const bannerPicture = (banner: HeroBanner, isPhone: boolean): string =>
  banner.kind === "image"
    ? (isPhone && phoneMedia(banner)) || bannerMedia(banner)
    : bannerCover(banner);

export const bannerHasMedia = (banner: HeroBanner): boolean =>
  Boolean(banner.kind === "youtube" ? banner.youtubeId : bannerMedia(banner));

/** The storage paths of the banner's files. */
export const bannerFiles = ({
  mediaPath,
  mobilePath,
  posterPath,
}: Pick<HeroBanner, "mediaPath" | "mobilePath" | "posterPath">): string[] =>
  [mediaPath, mobilePath, posterPath].filter(Boolean);

export type BannerStatus = "incomplete" | "off" | "scheduled" | "ended" | "live";

export function bannerStatus(banner: HeroBanner, now: number): BannerStatus {
  const { active, startAt, endAt } = banner;
  if (!bannerHasMedia(banner)) return "incomplete";
  if (!active) return "off";
  if (now < startAt) return "scheduled";
  return endAt !== 0 && now >= endAt ? "ended" : "live";
}

export const inBannerOrder = (a: HeroBanner, b: HeroBanner): number =>
  a.order - b.order || a.id.localeCompare(b.id);

const MAX_SHOWN = 8;

/** Returns the banners that visitors see now: those of the first placement that has any. */
export function selectLiveBanners(
  banners: readonly HeroBanner[],
  placements: readonly string[],
  now: number,
): HeroBanner[] {
  const live = banners.filter((banner) => bannerStatus(banner, now) === "live");
  const chosen = placements.find((key) => live.some(({ placement }) => placement === key));
  return live
    .filter(({ placement }) => placement === chosen)
    .sort(inBannerOrder)
    .slice(0, MAX_SHOWN);
}
