import { AccountStatusLayer } from "../account/AccountStatusNotice";
import { isSellerHost, serviceOfHost } from "../base/app-links";
import { usePanelHistory } from "../base/back-to-close";
import { SeoHead } from "../base/SeoHead";
import { organizationJsonLd, siteJsonLd } from "../base/structured-data";
import { PageAnnouncer } from "./PageAnnouncer";
import { RouteTracker } from "./RouteTracker";
import { ToastHost } from "./ToastHost";

/** What the site as a whole tells search engines; a sub-host names the company alone. */
const siteData = isSellerHost() || serviceOfHost() ? organizationJsonLd() : siteJsonLd();

/** What every page has, but doesn't need for its first paint. */
export function DeferredWidgets() {
  usePanelHistory();
  return (
    <>
      <SeoHead jsonLd={siteData} />
      <AccountStatusLayer />
      <ToastHost />
      <RouteTracker />
      <PageAnnouncer />
    </>
  );
}
