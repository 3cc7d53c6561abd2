import { webAddress } from "../lib/links";
import { IS_LOCAL, MAIN_SITE_ORIGIN, PRODUCT_DOMAIN } from "../platform/settings";

/** Local development uses "localhost". */
const DOMAINS = IS_LOCAL ? [PRODUCT_DOMAIN, "localhost"] : [PRODUCT_DOMAIN];

/** Whether a URL belongs to one of the site's hosts. */
export const isOnSite = ({ hostname }: URL): boolean =>
  DOMAINS.some((domain) => `.${hostname}`.endsWith(`.${domain}`));

export const isOnMainHost = ({ hostname }: URL): boolean =>
  DOMAINS.some((domain) => [domain, `www.${domain}`].includes(hostname));

/**
 * Reads a URL or a path of the site. Other words aren't accepted, although they would be valid
 * relative URLs.
 */
export const siteAddress = (text: string): URL | null =>
  /^(\/|https?:)/i.test(text.trim()) ? webAddress(text, MAIN_SITE_ORIGIN) : null;
