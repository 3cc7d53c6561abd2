import { webAddress } from "../lib/links";
import { IS_LOCAL, MAIN_SITE_ORIGIN, PRODUCT_DOMAIN } from "../platform/settings";

/** A developer's machine serves the site under a name of its own. */
const DOMAINS = IS_LOCAL ? [PRODUCT_DOMAIN, "localhost"] : [PRODUCT_DOMAIN];

/** Whether an address lies on the site, on any of its hosts. */
export const isOnSite = ({ hostname }: URL): boolean =>
  DOMAINS.some((domain) => `.${hostname}`.endsWith(`.${domain}`));

export const isOnMainHost = ({ hostname }: URL): boolean =>
  DOMAINS.some((domain) => [domain, `www.${domain}`].includes(hostname));

/** A web address, or a path of the site; other words would read as a path too. */
export const siteAddress = (text: string): URL | null =>
  /^(\/|https?:)/i.test(text.trim()) ? webAddress(text, MAIN_SITE_ORIGIN) : null;
