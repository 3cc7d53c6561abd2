import { isOwnPath } from "../lib/links";

export type PhotoHosts = {
  /** Part of the address of every photo that is stored on this site. */
  kept: string;
  /**
   * Prefix for the address of all other photos: Japanese shops block their photos on other sites.
   */
  proxy: string;
};

export const photoFrom = ({ kept, proxy }: PhotoHosts, address = ""): string =>
  !address || address.includes(kept) || isOwnPath(address)
    ? address
    : proxy + encodeURIComponent(address);
