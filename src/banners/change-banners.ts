import { collection, doc, serverTimestamp } from "firebase/firestore";
import type { Edit } from "../lib/record-edit";
import { attempt, messageOr, Refused, type Result } from "../lib/result";
import { auth, db } from "../platform/handles";
import { withEdit } from "../platform/save-edit";
import { runTransaction } from "../platform/transaction";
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

// Staff actions on banners. Errors show the platform's own message.

export const changeBanners = <Data>(
  operation: string,
  work: () => Promise<Data>,
): Promise<Result<Data>> =>
  attempt(work, {
    tag: `[hero banners] ${operation} failed:`,
    fallback: messageOr("Could not save it. Try again."),
  });

/** Returns an id for the next new banner. Using it again makes a repeated save harmless. */
export const newBannerId = (): string => doc(collection(db, "heroBanners")).id;

export const bannerAt = (id: string) => doc(db, "heroBanners", id);

/**
 * The fields with the author and time of a change. Every visitor can read them, so they must not
 * include an e-mail address.
 */
export const signature = () => ({
  updatedAt: serverTimestamp(),
  updatedBy: auth.currentUser?.displayName || "Zemora",
});

/**
 * Saves a banner. `edit` has the changes to an existing banner, null for a new one. Files that
 * are no longer used are deleted afterwards.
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

/** Saves the order of all banners of a page. */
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

/** Adds missing edge colours to an old banner, without recording a change by staff. */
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
