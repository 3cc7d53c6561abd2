import { doc, getDocFromServer } from "firebase/firestore";
import { randomCharacters } from "../lib/random";
import { Refused } from "../lib/result";
import { db } from "../platform/handles";
import { DOWNLOAD_ORIGIN, IS_LOCAL } from "../platform/settings";
import { RIGHTS_GIVER } from "../platform/team-accounts";
import { CACHE_FOR_A_YEAR, deleteFile, uploadFile } from "../platform/upload-file";
import { BANNER_FOLDER, bannerFileExtension } from "./banner-file";
import { bannerFiles, normalizeBanner } from "./hero-banner";

export type BannerFile = { url: string; path: string };

/** Uploads a file under a new name. `onProgress` gets whole percentages. */
export async function uploadBannerFile(
  data: Blob,
  onProgress?: (percent: number) => void,
): Promise<BannerFile> {
  const name = `${Date.now()}-${randomCharacters(6)}.${bannerFileExtension(data.type)}`;
  const path = BANNER_FOLDER + name;
  try {
    const url = await uploadFile(path, data, onProgress, CACHE_FOR_A_YEAR);
    // The local server's port may change, so store a relative address.
    return { path, url: IS_LOCAL ? url.replace(DOWNLOAD_ORIGIN, "") : url };
  } catch (error) {
    if ((error as { code?: string }).code !== "storage/unauthorized") throw error;
    throw new Refused(
      `Your account can’t upload banner files. Only master admins can upload — ask ${RIGHTS_GIVER}.`,
    );
  }
}

/**
 * Deletes a file in the banner folder. Failures are ignored: usually the file no longer exists.
 */
export async function removeBannerFile(path: string): Promise<void> {
  if (path.startsWith(BANNER_FOLDER)) await deleteFile(path).catch(() => {});
}

/**
 * Deletes the files that the stored banner doesn't use. It checks the stored record, because a
 * save may have succeeded although its answer was lost. When the record can't be read, nothing is
 * deleted.
 */
export async function deleteUnusedFiles(bannerId: string, paths: readonly string[]): Promise<void> {
  if (paths.length === 0) return;
  const stored = await getDocFromServer(doc(db, "heroBanners", bannerId)).catch(() => null);
  if (!stored) return;
  const used = bannerFiles(normalizeBanner(bannerId, stored.data()));
  await Promise.all(paths.filter((path) => !used.includes(path)).map(removeBannerFile));
}
