import { webAddress } from "../lib/links";
import { IS_LOCAL, MAIN_SITE_ORIGIN, PRODUCT_DOMAIN } from "../platform/settings";

/** A developer's machine serves the site under a name of its own. */
const DOMAINS = IS_LOCAL ? [PRODUCT_DOMAIN, "localhost"] : [PRODUCT_DOMAIN];

/** Whether an address lies on the site, on any of its hosts. */
export const isOnSite = ({ hostname }: URL): boolean =>
  DOMAINS.some((domain) => `.${hostname}`.endsWith(`.${domain}`));

export const isOnMainHost = ({ hostname }: URL): boolean =>
  DOMAINS.some((domain) => [domain, `www.${domain}`].includes(hostname));

/** An address of the site, or a path on it. */
export const siteAddress = (text: string): URL | null => webAddress(text, MAIN_SITE_ORIGIN);
