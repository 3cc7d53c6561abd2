/*
 * Builds the staff console's route tree and renders the route that matches the address. Each entry
 * of `CONSOLE_PAGES` gets its path and access from `routeOf`, and `guarded` wraps its element
 * accordingly. The pages then become children of one frame, so access is checked twice: by
 * `AdminGuard` around the frame and by the page's own guard inside it.
 */
import type { ReactElement } from "react";
import { type RouteObject, useRoutes } from "react-router";
import { consolePaths } from "../../base/paths";
import { AdminLayout } from "../../console/frame/AdminLayout";
import { type LoadedPage, type PageAccess, routeOf } from "../../console/pages";
import { AdminContextProvider } from "../../staff/context";
import { AdminGuard } from "../../staff/guard";
import { RequireActiveStaff, RequireMaster, RequireSection } from "../../staff/page-guards";
import { CONSOLE_PAGES } from "./console-pages";
import { MOVED_CONSOLE_ROUTES } from "./moved";
import { elementOf, type PageRow, toRoutes } from "./rows";
import { notFoundRoute } from "./site";

type ConsoleRow = PageRow & { guard: PageAccess };

/** The staff console's pages, under "/admin". */
export const CONSOLE_ROUTES = Object.entries(CONSOLE_PAGES).map(([name, page]): ConsoleRow => {
  // `Object.entries` types its keys as plain strings. The cast holds because the map's type allows
  // no keys but those of `LoadedPage`.
  const { path, access } = routeOf(name as LoadedPage);
  // Makes the path relative by cutting the home path and the slash after it. With "/admin",
  // "/admin/orders" loses 7 characters and becomes "orders", while "/admin" itself becomes an
  // empty path. `Console` must therefore be mounted under a route that has already matched the
  // home path.
  return { path: path.slice(consolePaths.home.length + 1), page, guard: access };
});

function guarded({ guard, ...row }: ConsoleRow): ReactElement {
  const element = elementOf(row);
  if (guard === "master") return <RequireMaster>{element}</RequireMaster>;
  if (guard === "active member") return <RequireActiveStaff>{element}</RequireActiveStaff>;
  // Any other value is taken as the name of a section, so a new special kind of access needs its
  // own branch above.
  return <RequireSection section={guard}>{element}</RequireSection>;
}

/**
 * The first route has no path and just wraps its children. Moved addresses lie inside it too,
 * behind `AdminGuard` but without a page guard. The not-found route stands outside, so it renders
 * without the guard, the context and the frame.
 */
const routes: RouteObject[] = [
  {
    element: (
      <AdminGuard>
        <AdminContextProvider>
          <AdminLayout />
        </AdminContextProvider>
      </AdminGuard>
    ),
    children: [
      ...CONSOLE_ROUTES.map((row) => ({ path: row.path, element: guarded(row) })),
      ...toRoutes(MOVED_CONSOLE_ROUTES),
    ],
  },
  ...toRoutes([notFoundRoute]),
];

export const Console = () => useRoutes(routes);
