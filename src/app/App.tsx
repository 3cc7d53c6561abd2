import { lazy, Suspense, useEffect } from "react";
import { useRoutes } from "react-router";
import { AccountStatusLayer } from "../account/AccountStatusNotice";
import { completeRedirectSignIn } from "../account/redirect-sign-in";
import { isSellerHost, serviceOfHost } from "../base/app-links";
import { SeoHead } from "../base/SeoHead";
import {
  mainSectionsJsonLd,
  organizationJsonLd,
  serviceJsonLd,
  websiteJsonLd,
} from "../base/structured-data";
import { isNativeApp } from "../platform/phone-app";
import { FloatingWidgets } from "./FloatingWidgets";
import { ServiceHostGuard } from "./host-redirects";
import { OutOfReachLine } from "./OutOfReachLine";
import { PressBefore } from "./PressBefore";
import { RouteTracker } from "./RouteTracker";
import { toRoutes } from "./routes/rows";
import { siteRoutes } from "./routes/tables";
import { ScrollRestorer } from "./ScrollRestorer";
import { ToastHost } from "./ToastHost";

/** What the site as a whole tells search engines; a sub-host names the company alone. */
const siteData =
  isSellerHost() || serviceOfHost()
    ? organizationJsonLd()
    : [organizationJsonLd(), websiteJsonLd(), mainSectionsJsonLd(), serviceJsonLd()];

const routes = toRoutes(siteRoutes);

const NativeAppShell = lazy(async () => ({
  default: (await import("./NativeAppShell")).NativeAppShell,
}));

const Pages = () => useRoutes(routes);

export function App() {
  useEffect(() => {
    completeRedirectSignIn();
  }, []);

  return (
    <>
      <ScrollRestorer />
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
      <PressBefore />
      <OutOfReachLine />
      <ToastHost />
      <FloatingWidgets />
      {isNativeApp() && (
        <Suspense>
          <NativeAppShell />
        </Suspense>
      )}
      <RouteTracker />
    </>
  );
}
