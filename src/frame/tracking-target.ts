import { sitePaths } from "../base/paths";
import { isPhoneQuery } from "../lib/phone";

/** Where the public tracking page looks up what was typed. A phone number stays out of the address. */
export function trackingTarget(typed: string): { to: string; state?: { q: string } } {
  const text = typed.trim().replace(/^#/, "");
  if (isPhoneQuery(text)) return { to: sitePaths.trackOrder, state: { q: text } };
  const query = text && `?ref=${encodeURIComponent(text)}`;
  return { to: sitePaths.trackOrder + query };
}
