import { collection, query, where } from "firebase/firestore";
import { useEffect, useMemo } from "react";
import type { ServiceKind } from "../../base/services";
import { localStore, readJson, writeJson } from "../../lib/browser-storage";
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
import { db } from "../../platform/handles";
import { type LiveList, useLiveQuery } from "../../platform/live";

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
const MAX_PLACEMENTS = 10;

const remembered = (key: string): HeroBanner[] | null => {
  const stored = readJson(localStore, key);
  return Array.isArray(stored)
    ? stored.map((entry) => normalizeBanner(asText(asRecord(entry).id), entry))
    : null;
};

/** The banners of these placements: those of the last visit until the present ones have come. */
export function useLiveBanners(placements: readonly string[]): LiveList<HeroBanner> {
  const key = CACHE_PREFIX + placements.join("|");
  const before = useMemo(() => remembered(key), [key]);
  const { rows, ...state } = useLiveQuery(
    placements.length > 0 &&
      query(
        collection(db, "heroBanners"),
        where("placement", "in", placements.slice(0, MAX_PLACEMENTS)),
        where("active", "==", true),
      ),
    (document) => normalizeBanner(document.id, document.data()),
    { tag: "[hero banners] read failed" },
  );
  const isKnown = placements.length > 0 && !state.loading && !state.failed;
  useEffect(() => {
    if (isKnown) writeJson(localStore, key, rows);
  }, [key, rows, isKnown]);
  return isKnown || !before ? { rows, ...state } : { ...state, rows: before, loading: false };
}
