/*
 * Checks, converts and uploads the files picked in the banner editor and passes the resulting
 * fields to the draft. `pick` sends pictures to `keepPicture` and films to `keepFilm`; both upload
 * through `keep`, which records every path. When the editor closes, the recorded paths go to
 * `deleteUnusedFiles`, but only after a running save. Saves must therefore go through
 * `whileSaving`.
 */
import { useEffect, useRef, useState } from "react";
import {
  ANIMATION_WARN_BYTES,
  type BannerFileType,
  checkBannerFile,
} from "../../../banners/banner-file";
import type { MediaSize } from "../../../banners/banner-frame";
import {
  BANNER_MAX_SIDE,
  edgeColoursOfFile,
  PHONE_BANNER_MAX_SIDE,
  prepareBannerImage,
} from "../../../banners/banner-picture";
import {
  type BannerFile,
  deleteUnusedFiles,
  uploadBannerFile,
} from "../../../banners/banner-storage";
import { videoPosterFrame, videoSize } from "../../../banners/banner-video";
import { changeBanners } from "../../../banners/change-banners";
import type { HeroBanner } from "../../../banners/hero-banner";
import { Refused, type Result } from "../../../lib/result";

export type BannerSlot = "media" | "mobile" | "poster";

type EditorMessage = { isProblem: boolean; text: string } | null;

/** The kind of file for a slot. Only the films themselves aren't pictures. */
export const slotType = (slot: BannerSlot, kind: HeroBanner["kind"]): BannerFileType =>
  slot === "poster" || kind === "image" ? "image" : "video";

/**
 * Builds field names from the slot: "mobile" gives `mobileUrl`, `mobilePath`, `mobileW` and
 * `mobileH`. A poster gets no size fields, even if a size is passed.
 */
const slotFields = (slot: BannerSlot, { url, path }: BannerFile, size?: MediaSize) => ({
  [`${slot}Url`]: url,
  [`${slot}Path`]: path,
  ...(size && slot !== "poster" && { [`${slot}W`]: size.width, [`${slot}H`]: size.height }),
});

const megabytes = (bytes: number, digits: number): string => (bytes / 1024 / 1024).toFixed(digits);

/**
 * Uploads files for a banner. When the editor closes, all uploads that the saved banner doesn't
 * use are deleted, including one that is still running.
 */
export function useBannerUploads(
  { id, kind }: HeroBanner,
  onChange: (fields: Partial<HeroBanner>) => void,
) {
  const [progress, setProgress] = useState<{ slot: BannerSlot; percent: number } | null>(null);
  const [message, setMessage] = useState<EditorMessage>(null);
  // Refs rather than state, because the cleanup and running uploads need the current values, not
  // those of an earlier render.
  const paths = useRef<string[]>([]);
  const isOpen = useRef(true);
  // Starts out resolved, so closing without a save doesn't wait for anything.
  const saving = useRef<Promise<unknown>>(Promise.resolve());

  useEffect(() => {
    // React's Strict Mode runs the cleanup and the effect once more on the same refs during
    // development; without this line every upload would then be refused.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      // Wait for a running save: the saved banner may use these files.
      saving.current.then(() => deleteUnusedFiles(id, paths.current.splice(0)));
    };
  }, [id]);

  // Uploads one file and records its path. It checks `isOpen` twice, because the editor can close
  // during the upload: the cleanup can't know a path that arrives later, so that file is deleted
  // here.
  async function keep(data: Blob, onProgress?: (percent: number) => void): Promise<BannerFile> {
    // Throwing also stops the caller's next steps, so a closed editor gets no `onChange`.
    if (!isOpen.current) throw new Refused("");
    const file = await uploadBannerFile(data, onProgress);
    paths.current.push(file.path);
    if (isOpen.current) return file;
    // `splice(0)` empties the list as it returns it, so no path is handed over twice.
    await deleteUnusedFiles(id, paths.current.splice(0));
    throw new Refused("");
  }

  async function keepPicture(slot: BannerSlot, file: File, onProgress: (percent: number) => void) {
    const longest = slot === "mobile" ? PHONE_BANNER_MAX_SIDE : BANNER_MAX_SIDE;
    const { data, width, height, edgeL, edgeR } = await prepareBannerImage(file, longest);
    // The upload comes before `onChange`, so the draft never refers to a file that isn't there
    // yet.
    const kept = await keep(data, onProgress);
    // Edge colours come from the picture that loads first.
    const isFirst = slot === (kind === "image" ? "media" : "poster");
    onChange({
      ...slotFields(slot, kept, { width, height }),
      ...(isFirst && { edgeL, edgeR }),
    });
    // Reports only a clear saving: 1.1 MB turned into 1 MB stays silent, while 3 MB turned into 1
    // MB shows "Converted 3.0 MB → 1.0 MB".
    if (file.size <= data.size * 1.2) return;
    const [before, after] = [megabytes(file.size, 1), megabytes(data.size, 1)];
    const text = `Converted ${before} MB → ${after} MB (${width} × ${height}).`;
    setMessage({ isProblem: false, text });
  }

  // Uploads the film as it is and then takes a poster from it. The draft changes in two steps, so
  // the film is kept even if no frame can be had.
  async function keepFilm(slot: BannerSlot, file: File, onProgress: (percent: number) => void) {
    const size = await videoSize(file);
    onChange(slotFields(slot, await keep(file, onProgress), size));
    // A phone film ends here; the size warning and the poster belong to the main film.
    if (slot !== "media") return;
    if (kind === "animation" && file.size > ANIMATION_WARN_BYTES) {
      const text = `This animation is ${megabytes(file.size, 0)} MB — it will use a lot of mobile data. Under 10 MB is better (shorter clip, 720p).`;
      setMessage({ isProblem: true, text });
    }
    const frame = await videoPosterFrame(file);
    if (!frame) return;
    // Uploaded without `onProgress`, so the progress shown remains that of the film.
    const poster = await keep(frame);
    const edges = await edgeColoursOfFile(new File([frame], "poster", { type: frame.type }));
    onChange({ ...slotFields("poster", poster), ...edges });
  }

  return {
    progress,
    message,
    setMessage,

    async pick(slot: BannerSlot, file: File) {
      const type = slotType(slot, kind);
      // A file that fails the check returns before any progress is set, so nothing has to be
      // reset.
      const problem = checkBannerFile(file, type);
      if (problem) {
        setMessage({ isProblem: true, text: problem });
        return;
      }
      const onProgress = (percent: number) => setProgress({ slot, percent });
      setMessage(null);
      onProgress(0);
      const work = type === "image" ? keepPicture : keepFilm;
      const result = await changeBanners("upload", () => work(slot, file, onProgress));
      if (!result.ok) setMessage({ isProblem: true, text: String(result.reason) });
      setProgress(null);
    },

    /** Delays the deletion of unused files until the save has finished. */
    whileSaving(work: () => Promise<Result>): Promise<Result> {
      // The promise is stored before anything is awaited, so closing the editor right after a save
      // still waits for it. `work` should resolve with a failed `Result` rather than reject, as
      // the deletion follows only a fulfilled promise.
      const result = work();
      saving.current = result;
      return result;
    },
  };
}
