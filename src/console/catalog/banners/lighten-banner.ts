/*
 * Shrinks the PNG and JPEG pictures of an image banner that is already stored. Each picture is
 * downloaded, converted and uploaded as a new file; then one transaction points the banner at the
 * new files. Whatever happens, the uploaded paths go to `deleteUnusedFiles` at the end.
 */
import {
  BANNER_MAX_SIDE,
  PHONE_BANNER_MAX_SIDE,
  prepareBannerImage,
  readableAddress,
} from "../../../banners/banner-picture";
import { deleteUnusedFiles, uploadBannerFile } from "../../../banners/banner-storage";
import { bannerAt, changeBanners, signature } from "../../../banners/change-banners";
import { type HeroBanner, normalizeBanner } from "../../../banners/hero-banner";
import { Refused, type Result } from "../../../lib/result";
import { db } from "../../../platform/handles";
import { runTransaction } from "../../../platform/transaction";

/**
 * The slot names are also prefixes of banner fields, such as `mediaUrl` and `mobilePath`; `as
 * const` keeps them literal so that these built names pass type checking.
 */
const SLOTS = [
  { slot: "media", longest: BANNER_MAX_SIDE },
  { slot: "mobile", longest: PHONE_BANNER_MAX_SIDE },
] as const;

/** Pictures that are still stored as uploaded, without compression. */
export const slotsToLighten = (banner: HeroBanner) =>
  banner.kind === "image"
    ? SLOTS.filter(
        ({ slot }) => banner[`${slot}Url`] && /\.(png|jpe?g)$/i.test(banner[`${slot}Path`]),
      )
    : [];

async function download(address: string): Promise<File> {
  // `fetch` rejects only without a response, while an HTTP error arrives with `ok` false. Both end
  // in the same refusal, with "404" or "no connection" in brackets.
  const answer = await fetch(readableAddress(address)).catch(() => null);
  if (!answer?.ok) {
    const status = answer?.status ?? "no connection";
    throw new Refused(`Couldn’t read a banner picture (${status}). Try again.`);
  }
  const picture = await answer.blob();
  return new File([picture], "banner", { type: picture.type || "image/png" });
}

/**
 * Total bytes of the converted pictures; both stay 0 if no picture got smaller.
 */
export type Lightened = { before: number; after: number };

/** Fields of a compressed picture. */
type Replacement = { slot: (typeof SLOTS)[number]["slot"]; fields: Partial<HeroBanner> };

/** Replaces only pictures that haven't changed meanwhile. */
const replacePictures = (banner: HeroBanner, replacements: readonly Replacement[]) =>
  runTransaction(db, async (transaction) => {
    const place = bannerAt(banner.id);
    const stored = normalizeBanner(banner.id, (await transaction.get(place)).data());
    // Compares each slot by itself: if staff have exchanged the main picture since, only the phone
    // picture's fields are written.
    const current = replacements.filter(
      ({ slot }) => stored[`${slot}Path`] === banner[`${slot}Path`],
    );
    if (current.length === 0) return;
    // Fields of different slots have different prefixes, so none overwrites another.
    const fields = Object.assign({}, ...current.map((replacement) => replacement.fields));
    transaction.update(place, { ...fields, ...signature() });
  });

/** Converts a banner's pictures to WebP. Returns their size before and after. */
export const lightenBanner = (banner: HeroBanner): Promise<Result<Lightened>> =>
  changeBanners("lightenBanner", async () => {
    // Filled right after each upload, so that `finally` knows the first file even if the second
    // slot fails.
    const uploaded: string[] = [];
    const replacements: Replacement[] = [];
    const bytes = { before: 0, after: 0 };
    try {
      for (const { slot, longest } of slotsToLighten(banner)) {
        const heavy = await download(banner[`${slot}Url`]);
        const { data, width, height } = await prepareBannerImage(heavy, longest);
        // A picture that doesn't shrink stays as it is: 300 KB that would become 310 KB is never
        // uploaded.
        if (data.size >= heavy.size) continue;
        const { url, path } = await uploadBannerFile(data);
        uploaded.push(path);
        const size = { [`${slot}W`]: width, [`${slot}H`]: height };
        const fields = { [`${slot}Url`]: url, [`${slot}Path`]: path, ...size };
        replacements.push({ slot, fields });
        bytes.before += heavy.size;
        bytes.after += data.size;
      }
      // Runs after the loop, so an error in either slot leaves the stored banner unchanged.
      if (replacements.length > 0) await replacePictures(banner, replacements);
      return bytes;
    } finally {
      // Has to follow the transaction, since before it the stored banner doesn't refer to the new
      // files yet. It is needed after success too, because a slot may have been skipped.
      await deleteUnusedFiles(banner.id, uploaded);
    }
  });
