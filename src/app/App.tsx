import { lazy, Suspense, useEffect } from "react";
import { useRoutes } from "react-router";
import { completeRedirectSignIn } from "../account/redirect-sign-in";
import { isSellerHost } from "../base/app-links";
import { isNativeApp } from "../platform/phone-app";
import { useEarlyInput } from "./early-input";
import { FloatingWidgets } from "./FloatingWidgets";
import { ServiceHostGuard } from "./host-redirects";
import { OutOfReachLine } from "./OutOfReachLine";
import { PressBefore } from "./PressBefore";
import { toRoutes } from "./routes/rows";
import { siteRoutes } from "./routes/tables";
import { ScrollRestorer } from "./ScrollRestorer";

const routes = toRoutes(siteRoutes);

/** Comes a moment after the page; should it fail to come, the page is still a page. */
const Companions = lazy(async () => {
  const module = await import("./Companions").catch(() => null);
  return { default: module?.Companions ?? (() => null) };
});

const NativeAppShell = lazy(async () => ({
  default: (await import("./NativeAppShell")).NativeAppShell,
}));

const Pages = () => useRoutes(routes);

export function App() {
  useEarlyInput();
  useEffect(() => {
    completeRedirectSignIn();
  }, []);

  return (
    <>
      <ScrollRestorer />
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
      <FloatingWidgets />
      {isNativeApp() && (
        <Suspense>
          <NativeAppShell />
        </Suspense>
      )}
      <Suspense>
        <Companions />
      </Suspense>
    </>
  );
}
