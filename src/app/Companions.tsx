import { AccountStatusLayer } from "../account/AccountStatusNotice";
import { isSellerHost, serviceOfHost } from "../base/app-links";
import { SeoHead } from "../base/SeoHead";
import {
  mainSectionsJsonLd,
  organizationJsonLd,
  serviceJsonLd,
  websiteJsonLd,
} from "../base/structured-data";
import { RouteTracker } from "./RouteTracker";
import { ToastHost } from "./ToastHost";

/** What the site as a whole tells search engines; a sub-host names the company alone. */
const siteData =
  isSellerHost() || serviceOfHost()
    ? organizationJsonLd()
    : [organizationJsonLd(), websiteJsonLd(), mainSectionsJsonLd(), serviceJsonLd()];

/** What goes along with every page and isn't needed for its first picture. */
export const Companions = () => (
  <>
    <SeoHead jsonLd={siteData} />
    <AccountStatusLayer />
    <ToastHost />
    <RouteTracker />
  </>
);
