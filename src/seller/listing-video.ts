/*
 * Checks a seller's video and uploads it to a path of its own. videoFileError judges the file by
 * its stated type and its size alone, without reading the contents; uploadListingVideo repeats
 * that check before it sends anything and throws the reason as a Refused.
 */
import { Refused } from "../lib/result";
import type { Bilingual } from "../lib/sentence";
import { CACHE_FOR_A_YEAR, uploadFile } from "../platform/upload-file";
import { randomId } from "../platform/upload-images";
import { MAX_VIDEO_BYTES, VIDEO_FOLDER } from "../shop/product-video";

const MB = 1024 * 1024;

/** The accepted file types with their extensions. */
const ENDINGS: Readonly<Record<string, string>> = {
  "video/mp4": "mp4",
  "video/webm": "webm",
  "video/quicktime": "mov",
};

/**
 * Derived from the table, so a newly accepted type needs only one new entry there.
 */
export const LISTING_VIDEO_TYPES = Object.keys(ENDINGS);

export const PRODUCT_VIDEO_HINT = {
  en: "Optional. Paste a YouTube link, or upload one short video (MP4, WebM or MOV, up to 50 MB — about 1 minute). Show the real item: unboxing, sound, size in hand.",
  bn: "YouTube-এর লিংক পেস্ট করুন, বা একটি ছোট ভিডিও আপলোড করুন (MP4, WebM বা MOV, সর্বোচ্চ 50 MB, প্রায় ১ মিনিট)। আসল পণ্যটিই দেখান: প্যাকেট খোলা, শব্দ, হাতে কত বড়।",
};

/** Such as "12.3 MB". */
export const megabytes = (bytes: number, decimals = 1): string =>
  `${(bytes / MB).toFixed(decimals)} MB`;

type VideoFile = Pick<File, "name" | "type" | "size">;

/** Why a file can't be used as a product video; null when it can. */
export function videoFileError({ name, type, size }: VideoFile): Bilingual | null {
  // Browsers leave the type empty when they don't recognise a file, and such a file is refused
  // here too.
  if (!(type in ENDINGS))
    return {
      en: `"${name}" is not an MP4, WebM or MOV video.`,
      bn: `"${name}" MP4, WebM বা MOV ভিডিও নয়।`,
    };
  // A file of exactly the limit is accepted.
  return size > MAX_VIDEO_BYTES
    ? {
        en: `"${name}" is ${megabytes(size, 0)} — the limit is 50 MB. Trim it or upload it to YouTube and paste the link.`,
        bn: `"${name}" ${megabytes(size, 0)}, কিন্তু 50 MB-র বেশি নেওয়া যায় না। ভিডিওটি ছোট করুন, বা YouTube-এ তুলে লিংক দিন।`,
      }
    : null;
}

/** Uploads a product video; returns its URL. */
export async function uploadListingVideo(
  uid: string,
  file: File,
  onProgress: (percent: number) => void,
): Promise<string> {
  const error = videoFileError(file);
  if (error) throw new Refused(error);
  // The extension lookup relies on the check above; an unlisted type would give "undefined". The
  // random part gives each upload a new address, so a copy cached for a year is never a replaced
  // video.
  const path = `${VIDEO_FOLDER}${uid}/${randomId()}.${ENDINGS[file.type]}`;
  return uploadFile(path, file, onProgress, CACHE_FOR_A_YEAR);
}
