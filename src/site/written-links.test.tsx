/*
 * Collects the inner links of all articles and looks each up in the app's route table.
 */
import { expect, it } from "vitest";
import { rowOf } from "../app/routes/rows";
import { mainRoutes } from "../app/routes/tables";
import { getAllPosts, getPostBySlug } from "./blog/blog";

const rows = mainRoutes(null);

/** One route matches all articles, including missing ones. */
function leadsNowhere(path: string): boolean {
  const row = rowOf(rows, path);
  // `slug` stays undefined for paths other than a single article's, so those need just a route.
  const [, slug] = /^\/blog\/([^/]+)$/.exec(path) ?? [];
  return !row || row.path === "*" || (slug !== undefined && !getPostBySlug(slug));
}

it("sends readers of an article only to pages that exist", () => {
  const links = getAllPosts().flatMap(({ html }) =>
    [...html.matchAll(/href="(\/[^"]*)"/g)].map(([, path = ""]) => path),
  );
  // Guards against a pattern that stops matching.
  expect(links.length).toBeGreaterThan(40);
  expect(links.filter(leadsNowhere)).toEqual([]);
});
