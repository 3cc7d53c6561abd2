import { isOwnPath } from "../lib/links";
import { DOWNLOAD_ORIGIN, WORKER_URL } from "../platform/settings";

/** The address under which a photo can be shown: shops in Japan don't let other sites show theirs. */
export function dailyItemImageSrc(address: string | null | undefined): string {
  if (!address) return "";
  if (address.includes(DOWNLOAD_ORIGIN) || isOwnPath(address)) return address;
  return `${WORKER_URL}/img?url=${encodeURIComponent(address)}`;
}
