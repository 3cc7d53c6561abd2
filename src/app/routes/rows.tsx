import { type ComponentType, lazy, type ReactElement, useState } from "react";
import { matchRoutes, type RouteObject } from "react-router";
import { isMainHost } from "../../base/app-links";
import { fetchWhenOnline } from "../chunk-reload";
import { SellerHostRedirect } from "../host-redirects";

type View = ComponentType<object>;

export type Page = {
  name: string;
  load: () => Promise<unknown>;
  fetch: () => Promise<{ default: View }>;
  /** Returns the page's component. Before its module has loaded, this is a lazy one. */
  view: () => View;
};

export type PageRow = {
  path: string;
  page: Page;
  /** Props for the page, besides the parameters of the path. */
  props?: object;
  /** The main domain redirects this page to the seller host. */
  onSellerHost?: boolean;
};

export type RedirectRow = { path: string; redirect: ReactElement };

export type Row = PageRow | RedirectRow;

/** Creates a lazy page. `name` must be the export's name in its module. */
export function page<Name extends string>(
  name: Name,
  load: () => Promise<Record<Name, ComponentType<never>>>,
): Page {
  let fetched: View | undefined;

  async function fetch() {
    fetched = (await load())[name] as View;
    return { default: fetched };
  }

  const later = lazy(() => fetchWhenOnline(fetch));
  return { name, load, fetch, view: () => fetched ?? later };
}

function PageView({ page, props }: { page: Page; props?: object }) {
  const [View] = useState(page.view);
  return <View {...props} />;
}

export function elementOf(row: Row): ReactElement {
  if ("redirect" in row) return row.redirect;
  const element = <PageView key={row.page.name} page={row.page} props={row.props} />;
  return row.onSellerHost ? <SellerHostRedirect>{element}</SellerHostRedirect> : element;
}

export const toRoutes = (rows: Row[]): RouteObject[] =>
  rows.map((row) => ({ path: row.path, element: elementOf(row) }));

const firstPart = (path: string): string | undefined =>
  /^\/?([^/?#]*)/.exec(path)?.[1]?.toLowerCase();

/**
 * Returns the route that matches a path. The router prepares and compares every route it gets, so
 * it gets only those that begin like the path.
 */
export function rowOf<R extends Row>(rows: R[], path: string): R | undefined {
  const beginnings = ["*", firstPart(path)];
  const near = rows.filter((row) => beginnings.includes(firstPart(row.path)));
  return matchRoutes(near, path)?.at(-1)?.route;
}

/**
 * Loads the page of a path before it renders: React delays a page by a third of a second once it
 * has shown a loading state. Errors are handled when the page renders.
 */
export async function fetchPage(rows: Row[], path: string): Promise<void> {
  const row = rowOf(rows, path);
  if (!row || "redirect" in row) return;
  const isElsewhere = row.onSellerHost && isMainHost();
  if (!isElsewhere) await row.page.fetch().catch(() => {});
}
