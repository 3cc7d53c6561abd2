import { Suspense, useEffect } from "react";
import { useRoutes } from "react-router";
import { AccountStatusLayer } from "./AccountStatusNotice";
import { isSellerHost, serviceOfHost } from "./app-links";
import { ServiceHostGuard } from "./host-redirects";
import { completeRedirectSignIn } from "./redirect-sign-in";
import { toRoutes } from "./routes/rows";
import { siteRoutes } from "./routes/tables";
import { SeoHead } from "./SeoHead";
import {
  mainSectionsJsonLd,
  organizationJsonLd,
  serviceJsonLd,
  websiteJsonLd,
} from "./structured-data";

/** What the site as a whole tells search engines; a sub-host names the company alone. */
const siteData =
  isSellerHost() || serviceOfHost()
    ? organizationJsonLd()
    : [organizationJsonLd(), websiteJsonLd(), mainSectionsJsonLd(), serviceJsonLd()];

const routes = toRoutes(siteRoutes);

const Pages = () => useRoutes(routes);

export function App() {
  useEffect(() => {
    completeRedirectSignIn();
  }, []);

  return (
    <>
      <SeoHead jsonLd={siteData} />
      <AccountStatusLayer />
      <Suspense fallback={<div className="min-h-dvh bg-cream" />}>
        {isSellerHost() ? (
          <Pages />
        ) : (
          <ServiceHostGuard>
            <Pages />
          </ServiceHostGuard>
        )}
      </Suspense>
    </>
  );
}
