import { MAIN_SITE_ORIGIN } from "../src/platform/settings";

/**
 * The public address of the site, for links in letters and notices. The server sets it at its
 * start.
 */
export const siteOrigin = (): string => process.env.ZEMORA_ORIGIN || MAIN_SITE_ORIGIN;
