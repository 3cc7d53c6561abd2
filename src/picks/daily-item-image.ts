import { proxiedImageUrl } from "../platform/proxied-image";
import { DOWNLOAD_ORIGIN } from "../platform/settings";
import { photoFrom } from "./photo-hosts";

const HOSTS = { kept: DOWNLOAD_ORIGIN, proxy: proxiedImageUrl("") };

/** The address under which a photo can be shown. */
export const dailyItemImageSrc = (address: string | null | undefined): string =>
  photoFrom(HOSTS, address ?? "");
