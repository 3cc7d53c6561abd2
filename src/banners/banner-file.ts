const MEGABYTE = 1024 * 1024;

/** The folder of all banner files. File names are unique, and files never change. */
export const BANNER_FOLDER = "hero-banners/";

export const BANNER_IMAGE_FILE_LIMIT = 40 * MEGABYTE;
export const BANNER_VIDEO_FILE_LIMIT = 80 * MEGABYTE;
/** The maximum size of a stored picture. */
export const BANNER_IMAGE_TARGET_BYTES = 8 * MEGABYTE;
/** Above this size, staff see a warning: every visitor downloads a muted video. */
export const ANIMATION_WARN_BYTES = 12 * MEGABYTE;

const PICTURES = ["jpeg", "png", "webp", "gif", "avif", "heic", "heif", "bmp"];

const FILES = {
  image: {
    types: PICTURES.map((type) => `image/${type}`),
    unknown: "Use a JPG, PNG, WebP, GIF or iPhone (HEIC) photo.",
    limit: BANNER_IMAGE_FILE_LIMIT,
    large: "That image is over 40 MB — export a smaller copy first.",
  },
  video: {
    types: ["video/mp4", "video/webm"],
    unknown: "Use an MP4 or WebM video.",
    limit: BANNER_VIDEO_FILE_LIMIT,
    large: "Videos must be under 80 MB — shorten or compress it first.",
  },
};

export type BannerFileType = keyof typeof FILES;

/** Returns the reason why a file can't be used; null when it can. */
export function checkBannerFile({ type, size }: Blob, slot: BannerFileType): string | null {
  const { types, unknown, limit, large } = FILES[slot];
  if (!types.includes(type)) return unknown;
  return size > limit ? large : null;
}

const ENDINGS = ["webp", "png", "gif", "webm", "mp4"];

export const bannerFileExtension = (type: string): string =>
  ENDINGS.find((ending) => type.endsWith(`/${ending}`)) ?? "jpg";

/** "2.4 MB", "312 KB" */
export const formatFileSize = (bytes: number): string =>
  bytes >= MEGABYTE
    ? `${(bytes / MEGABYTE).toFixed(1)} MB`
    : `${Math.max(1, Math.round(bytes / 1024))} KB`;
