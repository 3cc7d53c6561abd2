import { DOWNLOAD_ORIGIN, IS_LOCAL } from "./settings";

const DOWNLOAD = /^\/v0\/b\/[^/]+\/o\/([^?#]+)\?alt=media(?:&token=[A-Za-z\d-]+)?$/;

/** The local server has several host names, and its port may change. */
const LOCAL_ORIGIN = /^http:\/\/(?:[\w-]+\.)*(?:localhost|127\.0\.0\.1):\d+(?=\/)/;

function afterOrigin(address: string): string {
  if (IS_LOCAL) return address.replace(LOCAL_ORIGIN, "");
  return address.startsWith(`${DOWNLOAD_ORIGIN}/`) ? address.slice(DOWNLOAD_ORIGIN.length) : "";
}

/** Returns the storage path of a file on this site; null for any other address. */
export function storedFilePath(address: unknown): string | null {
  if (typeof address !== "string") return null;
  const name = DOWNLOAD.exec(afterOrigin(address))?.[1];
  try {
    return name ? decodeURIComponent(name) : null;
  } catch {
    return null;
  }
}

/** Applies to products and lots. */
export const MAX_LISTING_PHOTOS = 10;

export const listingPhotoFolder = (uid: string): string => `v4-listings/${uid}/`;

/**
 * True when the user uploaded this photo here. Photos on other sites could change after staff
 * have approved them.
 */
export const isListingPhotoOf = (uid: string | null, address: unknown): boolean =>
  uid !== null && (storedFilePath(address)?.startsWith(listingPhotoFolder(uid)) ?? false);
