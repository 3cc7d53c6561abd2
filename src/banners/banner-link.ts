import { isOwnPath, webAddress } from "../lib/links";

/**
 * Returns a banner's link if it is a page of this site or a safe web address, otherwise an empty
 * text.
 */
export function cleanBannerLink(link: string): string {
  const target = link.trim();
  if (isOwnPath(target) && !/\s/.test(target)) return target.slice(0, 300);
  const address = webAddress(target);
  return address?.protocol === "https:" ? address.href.slice(0, 300) : "";
}
