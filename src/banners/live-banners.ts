import { collection, query, where } from "firebase/firestore";
import { useEffect, useState } from "react";
import { db } from "../platform/handles";
import { type LiveList, useLiveQuery } from "../platform/live";
import { bannerCacheKey, cacheBanners, cachedBanners } from "./banner-cache";
import { type HeroBanner, normalizeBanner } from "./hero-banner";

const MAX_PLACEMENTS = 10;

/**
 * Active banners of these placements, regardless of their schedule. Until they have loaded, it
 * returns those of the last visit. `loading` is true only when neither is available.
 */
export function useLiveBanners(placements: readonly string[]): LiveList<HeroBanner> {
  const key = bannerCacheKey(placements);
  const asked = placements.filter(Boolean).slice(0, MAX_PLACEMENTS);
  const { rows, ...state } = useLiveQuery(
    asked.length > 0 &&
      query(
        collection(db, "heroBanners"),
        where("placement", "in", asked),
        where("active", "==", true),
      ),
    (document) => normalizeBanner(document.id, document.data()),
    { tag: "[hero banners] read failed" },
  );
  const isAnswered = asked.length > 0 && !state.loading && !state.failed;
  useEffect(() => {
    if (isAnswered) cacheBanners(key, rows);
  }, [key, rows, isAnswered]);

  // After a failure, the last known banners stay.
  const [known, setKnown] = useState(() => ({ key, rows: cachedBanners(key) }));
  if (isAnswered && known.rows !== rows) setKnown({ key, rows });
  else if (known.key !== key) setKnown({ key, rows: cachedBanners(key) });
  return { ...state, rows: known.rows ?? [], loading: state.loading && !known.rows };
}
