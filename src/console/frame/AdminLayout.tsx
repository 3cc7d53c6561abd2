/*
 * Chooses what a staff member sees: a loading state, a sign-in card, or the console frame with the
 * routed page inside. The frame first narrows the navigation to the member's rights, then derives
 * flat rows, waiting counts and desk totals. Sidebar, drawer, top bar, tabs and page are fed from
 * these same values, so they cannot drift apart. Hooks for presence, alerts and the app badge run
 * beside the layout.
 */
import { type ReactNode, Suspense, useState } from "react";
import { Outlet, useLocation } from "react-router";
import { useAlertTokenRefresh } from "../../account/device-alerts";
import { LanguageContext } from "../../base/lang";
import { consolePaths } from "../../base/paths";
import { useAppManifest } from "../../base/use-app-manifest";
import { localStore } from "../../lib/browser-storage";
import { useAdminContext } from "../../staff/context";
import { ConsoleLoading, LoadingRing } from "../../staff/kit/LoadingRing";
import { hasPermission } from "../../staff/rules";
import { LookContext } from "../../widgets/look";
import { CONTENT_ID, SkipLink } from "../../widgets/SkipLink";
import { countWaiting, useWaitingWork } from "../counts";
import { normalizeAdminPath } from "../desks";
import { AdminMenuDrawer } from "./AdminMenuDrawer";
import { AdminSidebar } from "./AdminSidebar";
import { AdminTopBar } from "./AdminTopBar";
import { useAppBadge, useClearedNotifications } from "./alerts/delivered-notifications";
import { TeamAlertsBell } from "./alerts/TeamAlertsBell";
import { useForegroundAlerts } from "./alerts/use-foreground-alerts";
import { usePresenceHeartbeat } from "./alerts/use-presence-heartbeat";
import { ConsoleWorkContext } from "./console-work";
import { deskTotals, matchNavItem, rowsOf, visibleGroups } from "./navigation";
import { OwnPages } from "./OwnPages";
import { SectionTabs } from "./SectionTabs";
import { SignInCard } from "./SignInCard";
import { useDesk } from "./use-desk";

/**
 * Holds "1" for the narrow sidebar and "0" for the full one. A missing or different value counts
 * as full.
 */
const COLLAPSED_KEY = "zm_admin_collapsed";

/** The console is always in English, whatever language the member uses on the site. */
const ENGLISH = { lang: "en", setLang: () => {} } as const;

/** Frame of the staff console. Its navigation shows only pages that the member may open. */
export function AdminLayout() {
  const { loading, user } = useAdminContext();
  // Returning here keeps ConsoleFrame unmounted, so its hooks start only once loading is over and
  // there is a user.
  if (loading) return <ConsoleLoading />;
  return (
    <LanguageContext value={ENGLISH}>
      <LookContext value="staff">{user ? <ConsoleFrame /> : <SignInCard />}</LookContext>
    </LanguageContext>
  );
}

function ConsoleFrame() {
  const rights = useAdminContext();
  const { pathname, search } = useLocation();
  const groups = visibleGroups(rights);
  const rows = rowsOf(groups);
  const { work, loading } = useWaitingWork();
  const counts = countWaiting(work);
  const { desk, pick } = useDesk(groups);
  // A master counts as active whatever the status says. The hooks below take this as an argument,
  // because React needs them called in the same order on every render.
  const isActive = rights.isMaster || rights.status === "active";
  usePresenceHeartbeat(isActive);
  useForegroundAlerts(isActive);
  useAlertTokenRefresh(isActive ? rights.user?.uid : null);
  useAppManifest("team");
  useClearedNotifications();
  // Passed as a function, so storage is read on the first render only.
  const [rail, setRail] = useState(() => localStore.get(COLLAPSED_KEY) === "1");
  const [isMenuOpen, setIsMenuOpen] = useState(false);

  // Undefined when no visible row matches the address; the top bar and the page window then leave
  // the name out.
  const label = matchNavItem(rows, pathname, search)?.label;
  const isHome = normalizeAdminPath(pathname) === consolePaths.home;
  // Home has two forms: with this right the page stands alone, without it OwnPages appears above
  // the page inside PageWindow.
  const isDashboard = isHome && hasPermission(rights, "dashboard", "view");
  const totals = deskTotals(groups, counts);
  // Follows the chosen desk, not the whole console: picking another desk changes this number and
  // the one on the bell.
  useAppBadge(totals[desk.key]);
  const navigation = { groups, counts, desk, totals, onPickDesk: pick };
  const toggleRail = () => {
    // Here rail still has its old value, so the opposite is stored: going from narrow (true) to
    // full writes "0" and then sets false.
    localStore.set(COLLAPSED_KEY, rail ? "0" : "1");
    setRail(!rail);
  };
  // The Suspense boundary sits inside the frame, so the menus stay on screen while a page loads.
  const page = (
    <Suspense fallback={<LoadingRing className="py-24 text-console-faint" />}>
      <ConsoleWorkContext value={{ work, counts, loading, pages: rows }}>
        <Outlet />
      </ConsoleWorkContext>
    </Suspense>
  );

  return (
    <div lang="en" className="flex min-h-dvh bg-console">
      <SkipLink />
      <aside
        className={`sticky top-0 hidden h-dvh shrink-0 lg:block print:hidden ${rail ? "w-20" : "w-64"}`}
      >
        <AdminSidebar {...navigation} rail={rail} onToggleRail={toggleRail} />
      </aside>
      <AdminMenuDrawer {...navigation} open={isMenuOpen} onClose={() => setIsMenuOpen(false)} />
      <div className="flex min-w-0 grow flex-col">
        <AdminTopBar groups={groups} label={label} onOpenMenu={() => setIsMenuOpen(true)}>
          <TeamAlertsBell waiting={totals[desk.key]} />
        </AdminTopBar>
        <SectionTabs rows={rows} counts={counts} />
        <main
          id={CONTENT_ID}
          data-clarity-mask="true"
          className="flex grow scroll-mt-bar flex-col max-lg:has-data-thumb-bar:pb-36"
        >
          {isDashboard ? (
            page
          ) : (
            <PageWindow label={label}>
              {isHome && <OwnPages rows={rows} counts={counts} />}
              {page}
            </PageWindow>
          )}
        </main>
      </div>
    </div>
  );
}

/** The light area that holds the page. */
function PageWindow({ label, children }: { label: string | undefined; children: ReactNode }) {
  const { pathname } = useLocation();
  // The added slash makes whole path segments match. If the inbox were at "/a/inbox", then
  // "/a/inbox" and "/a/inbox/7" would match, but "/a/inbox-old" would not.
  const isInbox = `${pathname}/`.startsWith(`${consolePaths.inbox}/`);
  return (
    <div
      className={`flex grow flex-col bg-alt lg:rounded-2xl print:m-0 ${isInbox ? "lg:mr-1 lg:mb-1" : "lg:mr-3 lg:mb-3"}`}
    >
      {label && !isInbox && (
        <p className="hidden border-line border-b px-6 py-2 font-semibold text-console-muted text-xs print:hidden [@media(min-width:64rem)_and_(min-height:60rem)]:block">
          {label}
        </p>
      )}
      {children}
    </div>
  );
}
