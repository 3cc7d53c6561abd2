import { isOwnPath } from "../lib/links";

export type PhotoHosts = {
  /** Part of the address of each photo that the site keeps itself. */
  kept: string;
  /** What the address of any other photo is put behind: shops in Japan don't let other sites show theirs. */
  proxy: string;
};

export const photoFrom = ({ kept, proxy }: PhotoHosts, address = ""): string =>
  !address || address.includes(kept) || isOwnPath(address)
    ? address
    : proxy + encodeURIComponent(address);
