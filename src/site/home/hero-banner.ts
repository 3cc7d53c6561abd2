import type { ServiceKind } from "../../base/services";
import { isOwnPath, safeHttpUrl } from "../../lib/links";
import {
  type Field,
  flag,
  number,
  oneOf,
  type ReadBy,
  record,
  text,
  time,
} from "../../lib/record-table";
import { asNumber, asRecord, asText } from "../../lib/records";

const address: Field<string> = (stored) =>
  isOwnPath(stored) ? stored : (safeHttpUrl(stored) ?? "");

/** A large picture with words that staff put at the top of a page, `heroBanners/{id}`. */
const HERO_BANNER = record({
  /** The page that shows it: "svc:shop", "cat:home-living", … */
  placement: text(),
  /** Its place among the banners of that page. */
  order: number(),
  active: flag,
  mediaUrl: address,
  /** The picture for phones, if there is another. */
  mobileUrl: address,
  headlineEn: text(),
  headlineBn: text(),
  subtextEn: text(),
  subtextBn: text(),
  ctaEn: text(),
  ctaBn: text(),
  ctaHref: address,
  /** "light" words stand on a dark picture. */
  tone: oneOf("light", "dark"),
  durationSec: (stored) => Math.min(30, Math.max(3, asNumber(stored) || 7)),
  /** 0 for no start and no end. */
  startAt: time,
  endAt: time,
});

export type HeroBanner = ReadBy<typeof HERO_BANNER> & { id: string };

/** Reads a stored banner; what is missing or unsafe is left out. */
export const normalizeBanner = (id: string, stored: unknown): HeroBanner => ({
  ...HERO_BANNER(stored),
  id,
});

export const serviceBannerPlacement = (service: ServiceKind): string => `svc:${service}`;

/** A subcategory's own banners, or else those of its department. */
export const categoryPlacements = (department: string, subcategory?: string): string[] => [
  ...(subcategory ? [`sub:${department}/${subcategory}`] : []),
  `cat:${department}`,
];

const isLive = ({ active, mediaUrl, startAt, endAt }: HeroBanner, now: number): boolean =>
  active && mediaUrl !== "" && startAt <= now && (endAt === 0 || now < endAt);

const MAX_SHOWN = 8;

/** What visitors see: the banners of the first placement that has any. */
export function selectLiveBanners(
  banners: readonly HeroBanner[],
  placements: readonly string[],
  now: number,
): HeroBanner[] {
  const live = banners.filter((banner) => isLive(banner, now));
  const chosen = placements.find((key) => live.some(({ placement }) => placement === key));
  return live
    .filter(({ placement }) => placement === chosen)
    .sort((a, b) => a.order - b.order || a.id.localeCompare(b.id))
    .slice(0, MAX_SHOWN);
}

const CACHE_PREFIX = "zemora.heroBanners.";

/** Where the browser keeps the banners of these placements. */
export const bannerCacheKey = (placements: readonly string[]): string =>
  CACHE_PREFIX + placements.join("|");

/** The banners as they were kept; null when there are none. */
export const bannersFromCache = (kept: unknown): HeroBanner[] | null =>
  Array.isArray(kept)
    ? kept.map((entry) => normalizeBanner(asText(asRecord(entry).id), entry))
    : null;
