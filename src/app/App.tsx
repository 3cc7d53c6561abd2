/*
 * Puts the app together: the page of the current address, and around it the parts that stay
 * mounted on every page, such as toasts, notices and floating widgets. The path picks one row of
 * the route table, and the router sees only that row. Parts that load later have Suspense
 * boundaries of their own, so waiting for them doesn't replace the page with the page's fallback.
 */
import { lazy, Suspense, useEffect, useMemo } from "react";
import { useLocation, useRoutes } from "react-router";
import { completeRedirectSignIn } from "../account/redirect-sign-in";
import { isSellerHost } from "../base/app-links";
import { usePendingAction } from "../base/history-state";
import { useLazyModule } from "../lib/hooks";
import { isNativeApp } from "../platform/phone-app";
import { useEarlyInput } from "./early-input";
import { FloatingWidgets } from "./FloatingWidgets";
import { ServiceHostGuard } from "./host-redirects";
import { NewVersionNotice } from "./NewVersionNotice";
import { NoConnectionNotice } from "./NoConnectionNotice";
import { PageProgress } from "./PageProgress";
import { rowOf, toRoutes } from "./routes/rows";
import { siteRoutes } from "./routes/tables";
import { ScrollRestorer } from "./ScrollRestorer";
import { ToastHost } from "./ToastHost";

/** Loads shortly after the page. If loading fails, the page works without it. */
const DeferredWidgets = lazy(async () => {
  // A failed import becomes null, and the lazy component then renders nothing. A rejected promise
  // would be thrown during rendering instead.
  const module = await import("./DeferredWidgets").catch(() => null);
  return { default: module?.DeferredWidgets ?? (() => null) };
});

const NativeAppShell = lazy(async () => ({
  default: (await import("./NativeAppShell")).NativeAppShell,
}));

/**
 * Gives the router only the matching route. With all of them, it would compare every route at
 * each render.
 */
function Pages() {
  const { pathname } = useLocation();
  // Moving between two addresses of the same row finds that row again, so the routes below needn't
  // be rebuilt. Without a matching row the list is empty and nothing is rendered.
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
      <PendingActions />
      <PageProgress />
      <NoConnectionNotice />
      <NewVersionNotice />
      <ToastHost />
      <FloatingWidgets />
      {isNativeApp() && (
        <Suspense>
          <NativeAppShell />
        </Suspense>
      )}
      <Suspense>
        <DeferredWidgets />
      </Suspense>
    </>
  );
}

const loadPendingAction = () => import("../shop/buying/FinishPendingAction");

/** Finishes the action that a visitor started before signing in. */
function PendingActions() {
  const { key } = useLocation();
  const pendingAction = usePendingAction();
  // The module is requested only once an action is pending.
  const module = useLazyModule(loadPendingAction, pendingAction !== null);
  // The location's key changes with each navigation, so a later action gets a freshly mounted
  // component instead of the state of the one before.
  return (
    module &&
    pendingAction && <module.FinishPendingAction key={key} pendingAction={pendingAction} />
  );
}
