import { DOWNLOAD_ORIGIN, IS_LOCAL } from "./settings";

const DOWNLOAD = /^\/v0\/b\/[^/]+\/o\/([^?#]+)\?alt=media(?:&token=[A-Za-z\d-]+)?$/;

/** One local server answers under several names, and on another port tomorrow. */
const LOCAL_ORIGIN = /^http:\/\/(?:[\w-]+\.)*(?:localhost|127\.0\.0\.1):\d+(?=\/)/;

function afterOrigin(address: string): string {
  if (IS_LOCAL) return address.replace(LOCAL_ORIGIN, "");
  return address.startsWith(`${DOWNLOAD_ORIGIN}/`) ? address.slice(DOWNLOAD_ORIGIN.length) : "";
}

/** The path under which this site keeps the file that an address opens; null for any other address. */
export function storedFilePath(address: unknown): string | null {
  if (typeof address !== "string") return null;
  const name = DOWNLOAD.exec(afterOrigin(address))?.[1];
  try {
    return name ? decodeURIComponent(name) : null;
  } catch {
    return null;
  }
}

/** For a product or a lot. */
export const MAX_LISTING_PHOTOS = 10;

/** Where somebody's photos of goods are kept. */
export const listingPhotoFolder = (uid: string): string => `v4-listings/${uid}/`;

/** Whether somebody has uploaded a photo here: what lies elsewhere can change once staff have seen it. */
export const isListingPhotoOf = (uid: string | null, address: unknown): boolean =>
  uid !== null && (storedFilePath(address)?.startsWith(listingPhotoFolder(uid)) ?? false);
