import { collection } from "firebase/firestore";
import { wasForbidden } from "../lib/result";
import { db } from "../platform/handles";
import { type LiveList, type LiveState, useLiveQuery } from "../platform/live";
import { RIGHTS_GIVER } from "../platform/team-accounts";
import { type HeroBanner, normalizeBanner } from "./hero-banner";

/** All banners, including hidden ones. For staff. */
export const useAllHeroBanners = (): LiveList<HeroBanner> =>
  useLiveQuery(
    collection(db, "heroBanners"),
    (document) => normalizeBanner(document.id, document.data()),
    { tag: "[hero banners] staff read failed:" },
  );

/** Explains why the banners could not be loaded. */
export const bannersProblem = ({ error }: LiveState): string =>
  wasForbidden(error)
    ? `Your admin account can’t manage banners. Ask ${RIGHTS_GIVER} for the “hero” permission.`
    : (error?.message ?? "");
