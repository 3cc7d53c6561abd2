/*
 * Listens to the active banners of some placements and bridges the wait with a copy kept in the
 * browser.
 */
import { collection, query, where } from "firebase/firestore";
import { useEffect, useMemo } from "react";
import { localStore, readJson, writeJson } from "../../lib/browser-storage";
import { db } from "../../platform/handles";
import { type LiveList, useLiveQuery } from "../../platform/live";
import { bannerCacheKey, bannersFromCache, type HeroBanner, normalizeBanner } from "./hero-banner";

/**
 * Placements after the tenth are left out of the query.
 */
const MAX_PLACEMENTS = 10;

/** The banners of these placements: those of the last visit until the present ones have come. */
export function useLiveBanners(placements: readonly string[]): LiveList<HeroBanner> {
  const key = bannerCacheKey(placements);
  // Read once for each key, so the effect's later writes don't change it.
  const before = useMemo(() => bannersFromCache(readJson(localStore, key)), [key]);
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
  // Without placements no query runs, so its empty result says nothing.
  const isKnown = placements.length > 0 && !state.loading && !state.failed;
  useEffect(() => {
    // An empty result is stored too; otherwise banners since withdrawn would reappear on the next
    // visit.
    if (isKnown) writeJson(localStore, key, rows);
  }, [key, rows, isKnown]);
  // After a failed read the old banners stay, with the failure still reported.
  return isKnown || !before ? { rows, ...state } : { ...state, rows: before, loading: false };
}
