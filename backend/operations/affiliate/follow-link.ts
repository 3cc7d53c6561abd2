import { buildAffiliateUrl } from "../../../src/affiliate/links";
import { normalizeLinkId } from "../../../src/affiliate/referral-click";
import { sitePaths } from "../../../src/base/paths";
import type { Service } from "../../http";
import type { Store } from "../../store";
import { storedAffiliate } from "./stored-affiliates";
import { storedLink } from "./stored-links";

const SHORT_LINK = /^\/r\/([^/]*)\/?$/;

/** Where a short link leads: the page then reports the click. One that is gone opens the home page. */
function targetOf(store: Pick<Store, "get">, sentId: string): string {
  const link = storedLink(store, normalizeLinkId(sentId));
  const code = link && storedAffiliate(store, link.affiliateUid)?.code;
  if (!code) return sitePaths.home;
  const { path, tag, id } = link;
  const { pathname, search } = new URL(buildAffiliateUrl(path, code, { tag, link: id }));
  return pathname + search;
}

/** Answers "/r/K7Q2MX", on whichever of the site's hosts. */
export const createShortLinkService = (store: Pick<Store, "get">): Service => ({
  matches: (path) => SHORT_LINK.test(path),
  handle({ response, url }) {
    const [, id = ""] = SHORT_LINK.exec(url.pathname) ?? [];
    // Its affiliate may delete it at any time.
    response.writeHead(302, { Location: targetOf(store, id), "Cache-Control": "no-store" }).end();
  },
});
