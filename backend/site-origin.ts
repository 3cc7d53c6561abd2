import { MAIN_SITE_ORIGIN } from "../src/platform/settings";

let origin = MAIN_SITE_ORIGIN;

/** Where people open the site, for links in what the server writes to them. */
export const siteOrigin = (): string => origin;

export function setSiteOrigin(address: string): void {
  origin = address;
}
