import { buildAffiliateUrl } from "../../../src/affiliate/links";
import { normalizeLinkId } from "../../../src/affiliate/referral-click";
import { sitePaths } from "../../../src/base/paths";
import type { Service } from "../../http";
import type { Store } from "../../store";
import { sendPreview, wantsPreview } from "./link-preview";
import { storedAffiliate } from "./stored-affiliates";
import { SHORT_LINKS, type StoredLink, storedLink } from "./stored-links";

const SHORT_LINK = new RegExp(`^${SHORT_LINKS}([^/]*)/?$`);

type Read = Pick<Store, "get">;

/** The target of a short link. The page there reports the click. */
function targetOf(store: Read, { affiliateUid, path, tag, id }: StoredLink): string {
  const code = storedAffiliate(store, affiliateUid)?.code;
  if (!code) return sitePaths.home;
  const { pathname, search } = new URL(buildAffiliateUrl(path, code, { tag, link: id }));
  return pathname + search;
}

/**
 * Redirects short links such as "/r/K7Q2MX", on all of the site's hosts. Deleted links open the
 * home page.
 */
export const createShortLinkService = (store: Read): Service => ({
  matches: (path) => SHORT_LINK.test(path),
  handle({ request, response, url }) {
    const [, id = ""] = SHORT_LINK.exec(url.pathname) ?? [];
    const link = storedLink(store, normalizeLinkId(id));
    if (link && wantsPreview(request)) return sendPreview(response, link, store);
    const target = link ? targetOf(store, link) : sitePaths.home;
    // The affiliate may delete the link at any time, so browsers must not cache it.
    response.writeHead(302, { Location: target, "Cache-Control": "no-store" }).end();
  },
});
