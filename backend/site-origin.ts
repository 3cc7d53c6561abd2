import { MAIN_SITE_ORIGIN } from "../src/platform/settings";

/** Where people open the site, for links in what the server writes to them. The server sets it. */
export const siteOrigin = (): string => process.env.ZEMORA_ORIGIN || MAIN_SITE_ORIGIN;
