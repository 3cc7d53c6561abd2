import { useEffect } from "react";
import { AccountStatusLayer } from "../account/AccountStatusNotice";
import { keepLanguage } from "../account/keep-language";
import { isSellerHost, serviceOfHost } from "../base/app-links";
import { usePanelHistory } from "../base/back-to-close";
import { useLang } from "../base/lang";
import { SeoHead } from "../base/SeoHead";
import { organizationJsonLd, siteJsonLd } from "../base/structured-data";
import { claimDrafts } from "../platform/drafts";
import { subscribeAuthState } from "../platform/session";
import { PageAnnouncer } from "./PageAnnouncer";
import { RouteTracker } from "./RouteTracker";

/** Structured data about the site for search engines; sub-hosts have only the company's. */
const siteData = isSellerHost() || serviceOfHost() ? organizationJsonLd() : siteJsonLd();

/** Parts of every page that aren't needed for the first paint. */
export function DeferredWidgets() {
  usePanelHistory();
  const { bn } = useLang();
  useEffect(() => subscribeAuthState((user) => claimDrafts(user?.uid ?? null)), []);
  useEffect(() => subscribeAuthState((user) => user && keepLanguage(user, bn ? "bn" : "en")), [bn]);
  return (
    <>
      <SeoHead jsonLd={siteData} />
      <AccountStatusLayer />
      <RouteTracker />
      <PageAnnouncer />
    </>
  );
}
