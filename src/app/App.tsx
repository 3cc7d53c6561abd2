import { lazy, Suspense, useEffect, useMemo } from "react";
import { useLocation, useRoutes } from "react-router";
import { completeRedirectSignIn } from "../account/redirect-sign-in";
import { isSellerHost } from "../base/app-links";
import { usePress } from "../base/way-back";
import { useModule } from "../lib/hooks";
import { isNativeApp } from "../platform/phone-app";
import { useEarlyInput } from "./early-input";
import { FloatingWidgets } from "./FloatingWidgets";
import { ServiceHostGuard } from "./host-redirects";
import { NeedsReloadLine } from "./NeedsReloadLine";
import { OutOfReachLine } from "./OutOfReachLine";
import { rowOf, toRoutes } from "./routes/rows";
import { siteRoutes } from "./routes/tables";
import { ScrollRestorer } from "./ScrollRestorer";

/** Comes a moment after the page; should it fail to come, the page is still a page. */
const Companions = lazy(async () => {
  const module = await import("./Companions").catch(() => null);
  return { default: module?.Companions ?? (() => null) };
});

const NativeAppShell = lazy(async () => ({
  default: (await import("./NativeAppShell")).NativeAppShell,
}));

/** The router gets the one row that answers: it would compare them all each time it draws. */
function Pages() {
  const { pathname } = useLocation();
  const row = useMemo(() => rowOf(siteRoutes, pathname), [pathname]);
  const routes = useMemo(() => toRoutes(row ? [row] : []), [row]);
  return useRoutes(routes);
}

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
      <NeedsReloadLine />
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

const loadPress = () => import("../shop/buying/PressGoesOn");

/** Lets the page go on with what a visitor had pressed before signing in. */
function PressBefore() {
  const { key } = useLocation();
  const press = usePress();
  const module = useModule(loadPress, press !== null);
  return module && press && <module.PressGoesOn key={key} press={press} />;
}
