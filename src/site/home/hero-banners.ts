import { collection, query, where } from "firebase/firestore";
import { useEffect, useMemo } from "react";
import type { ServiceKind } from "../../base/services";
import { localStore, readJson, writeJson } from "../../lib/browser-storage";
import { isOwnPath, safeHttpUrl } from "../../lib/links";
import { asNumber, asRecord, asText } from "../../lib/records";
import { toMillis } from "../../lib/time";
import { db } from "../../platform/handles";
import { useLiveQuery } from "../../platform/live";

/** A large picture with words that staff put at the top of a page, `heroBanners/{id}`. */
export type HeroBanner = {
  id: string;
  /** The page that shows it: "svc:shop", "cat:home-living", … */
  placement: string;
  /** Its place among the banners of that page. */
  order: number;
  active: boolean;
  mediaUrl: string;
  /** The picture for phones, if there is another. */
  mobileUrl: string;
  headlineEn: string;
  headlineBn: string;
  subtextEn: string;
  subtextBn: string;
  ctaEn: string;
  ctaBn: string;
  ctaHref: string;
  /** "light" words stand on a dark picture. */
  tone: "light" | "dark";
  durationSec: number;
  /** Milliseconds; 0 for no start and no end. */
  startAt: number;
  endAt: number;
};

const safeAddress = (stored: unknown): string =>
  isOwnPath(stored) ? stored : (safeHttpUrl(stored) ?? "");

const secondsOn = (stored: unknown): number => Math.min(30, Math.max(3, asNumber(stored) || 7));

/** Reads a stored banner; what is missing or unsafe is left out. */
export function normalizeBanner(id: string, stored: unknown): HeroBanner {
  const data = asRecord(stored);
  return {
    id,
    placement: asText(data.placement),
    order: asNumber(data.order),
    active: data.active === true,
    mediaUrl: safeAddress(data.mediaUrl),
    mobileUrl: safeAddress(data.mobileUrl),
    headlineEn: asText(data.headlineEn),
    headlineBn: asText(data.headlineBn),
    subtextEn: asText(data.subtextEn),
    subtextBn: asText(data.subtextBn),
    ctaEn: asText(data.ctaEn),
    ctaBn: asText(data.ctaBn),
    ctaHref: safeAddress(data.ctaHref),
    tone: data.tone === "dark" ? "dark" : "light",
    durationSec: secondsOn(data.durationSec),
    startAt: toMillis(data.startAt),
    endAt: toMillis(data.endAt),
  };
}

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

/** The banners of these placements: those of the last visit at once, then live. */
export function useLiveBanners(placements: readonly string[]): {
  banners: HeroBanner[];
  loading: boolean;
  /** On a first visit nobody knows yet whether there are any. */
  isUnknown: boolean;
} {
  const key = CACHE_PREFIX + placements.join("|");
  const before = useMemo(() => remembered(key), [key]);
  const { rows, loading, failed } = useLiveQuery(
    placements.length > 0 &&
      query(
        collection(db, "heroBanners"),
        where("placement", "in", placements.slice(0, MAX_PLACEMENTS)),
        where("active", "==", true),
      ),
    (document) => normalizeBanner(document.id, document.data()),
    { tag: "[hero banners] read failed" },
  );
  const isKnown = placements.length > 0 && !loading && !failed;
  useEffect(() => {
    if (isKnown) writeJson(localStore, key, rows);
  }, [key, rows, isKnown]);
  return {
    banners: isKnown ? rows : (before ?? []),
    loading,
    isUnknown: loading && before === null,
  };
}
