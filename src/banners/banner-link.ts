import { isOwnPath, webAddress } from "../lib/links";

/** Where a banner may lead: a page of this site or a safe address of another. Empty for all else. */
export function cleanBannerLink(link: string): string {
  const target = link.trim();
  if (isOwnPath(target) && !/\s/.test(target)) return target.slice(0, 300);
  const address = webAddress(target);
  return address?.protocol === "https:" ? address.href.slice(0, 300) : "";
}
