import { photoFrom } from "./photo-hosts";
import { proxiedImageUrl } from "./proxied-image";
import { DOWNLOAD_ORIGIN } from "./settings";

const HOSTS = { kept: DOWNLOAD_ORIGIN, proxy: proxiedImageUrl("") };

/** Returns the address under which a photo can be shown. */
export const dailyItemImageSrc = (address: string | null | undefined): string =>
  photoFrom(HOSTS, address ?? "");
