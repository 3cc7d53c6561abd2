import { collection } from "firebase/firestore";
import { wasForbidden } from "../lib/result";
import { db } from "../platform/handles";
import { type LiveList, type LiveState, useLiveQuery } from "../platform/live";
import { RIGHTS_GIVER } from "../platform/team-accounts";
import { type HeroBanner, normalizeBanner } from "./hero-banner";

/** Every banner in whatever state, for staff. */
export const useAllHeroBanners = (): LiveList<HeroBanner> =>
  useLiveQuery(
    collection(db, "heroBanners"),
    (document) => normalizeBanner(document.id, document.data()),
    { tag: "[hero banners] staff read failed:" },
  );

/** Why staff don't see them. */
export const bannersProblem = ({ error }: LiveState): string =>
  wasForbidden(error)
    ? `Your admin account can’t manage banners. Ask ${RIGHTS_GIVER} for the “hero” permission.`
    : (error?.message ?? "");
