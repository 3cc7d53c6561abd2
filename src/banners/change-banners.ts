import { collection, doc, runTransaction, serverTimestamp } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { attempt, messageOr, Refused, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { withEdit } from "../platform/save-edit";
import { deleteNow, updateNow, writeNow } from "../platform/write-now";
import {
  type BannerForm,
  bannerWriteFields,
  fromBannerForm,
  toBannerForm,
  validateBanner,
} from "./banner-draft";
import type { MediaSize } from "./banner-frame";
import { removeBannerFile } from "./banner-storage";
import type { EdgeColours } from "./edge-colours";
import { bannerFiles, type HeroBanner, normalizeBanner } from "./hero-banner";

// What staff do with banners. They read the platform's own words when it refuses.

export const changeBanners = <Data>(
  operation: string,
  work: () => Promise<Data>,
): Promise<Result<Data>> =>
  attempt(work, {
    tag: `[hero banners] ${operation} failed:`,
    fallback: messageOr("Could not save it. Try again."),
  });

/** A name that the next new banner can have; it stays the same however often it is sent. */
export const newBannerId = (): string => doc(collection(db, "heroBanners")).id;

export const bannerAt = (id: string) => doc(db, "heroBanners", id);

/** Who changes a banner, and when. Every visitor can read it: no address by which somebody signs in. */
export const signature = () => ({
  updatedAt: serverTimestamp(),
  updatedBy: auth.currentUser?.displayName || "Zemora",
});

/**
 * Stores a banner under its id; `edit` is what was changed of a stored one, null for a new one. Files
 * that it no longer shows are deleted once that has succeeded.
 */
export const saveBanner = (draft: HeroBanner, edit: Edit<BannerForm> | null): Promise<Result> =>
  changeBanners("saveBanner", async () => {
    const place = bannerAt(draft.id);
    const replaced = await runTransaction(db, async (transaction) => {
      const found = await transaction.get(place);
      if (edit && !found.exists()) throw new Refused("Somebody has deleted this banner.");
      const stored = normalizeBanner(draft.id, found.data());
      const merged = edit
        ? fromBannerForm(withEdit(toBannerForm(stored), edit, stored.updatedBy))
        : draft;
      const [problem] = validateBanner(merged);
      if (problem) throw new Refused(problem);
      const fields = bannerWriteFields(merged);
      if (found.exists()) transaction.update(place, { ...fields, ...signature() });
      else transaction.set(place, { ...fields, ...signature(), createdAt: serverTimestamp() });
      return bannerFiles(stored).filter((path) => !bannerFiles(fields).includes(path));
    });
    await Promise.all(replaced.map(removeBannerFile));
  });

export const setBannerActive = (id: string, active: boolean): Promise<Result> =>
  changeBanners("setBannerActive", () => updateNow(bannerAt(id), { active, ...signature() }));

/** Gives all banners of a page their places, in this order. */
export const reorderBanners = (ids: readonly string[]): Promise<Result> =>
  changeBanners("reorderBanners", () =>
    writeNow((transaction) => {
      for (const [order, id] of ids.entries()) {
        transaction.update(bannerAt(id), { order, ...signature() });
      }
    }),
  );

export const deleteBanner = (banner: HeroBanner): Promise<Result> =>
  changeBanners("deleteBanner", async () => {
    await deleteNow(bannerAt(banner.id));
    await Promise.all(bannerFiles(banner).map(removeBannerFile));
  });

/** Adds what a banner from earlier days lacks; nobody has changed it. */
export const saveBannerEdges = (
  id: string,
  { edgeL, edgeR }: EdgeColours,
  size: MediaSize | null,
): Promise<Result> =>
  changeBanners("saveBannerEdges", () =>
    updateNow(bannerAt(id), {
      edgeL,
      edgeR,
      ...(size?.width && { mediaW: size.width, mediaH: size.height }),
    }),
  );
