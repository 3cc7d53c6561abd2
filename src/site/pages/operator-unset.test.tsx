// @vitest-environment node
import { renderToStaticMarkup } from "react-dom/server";
import { StaticRouter } from "react-router";
import { expect, test, vi } from "vitest";
import { elementOf, rowOf } from "../../app/routes/rows";
import { SITE_ROUTES } from "../../app/routes/site";
import { sitePaths } from "../../base/paths";

/** Empties all settings, as in a new deployment. */
function unset(value: unknown): unknown {
  if (typeof value === "string") return "";
  if (Array.isArray(value)) return [];
  return Object.fromEntries(
    Object.entries(value as object).map(([name, inner]) => [name, unset(inner)]),
  );
}

vi.mock("../../platform/operator", async (original) => {
  const operator = await original<typeof import("../../platform/operator")>();
  return { ...operator, OPERATOR_DETAILS: unset(operator.OPERATOR_DETAILS) };
});

/**
 * Matches leftovers of missing values: empty brackets, a label or comma without text after it, a
 * link without address.
 */
const LEFT_OVER =
  /\(\s*\)|（\s*）|[:：·,]\s*(?:[,·]|<\/(?:span|li|dd)>)|undefined|mailto:"|href=""/g;

const { about, company, contact, download, privacy, terms, disclosure } = sitePaths;
const { refundPolicy, cancellationPolicy, shippingPolicy } = sitePaths;

test.each([
  ...[about, company, contact, download, privacy, `${privacy}?lang=en`, terms, disclosure],
  ...[refundPolicy, cancellationPolicy, shippingPolicy],
])("%s leaves out what is not set", async (path) => {
  const row = rowOf(SITE_ROUTES, path);
  if (!row || "redirect" in row) throw new Error(`No page at ${path}`);
  await row.page.fetch();
  const html = renderToStaticMarkup(<StaticRouter location={path}>{elementOf(row)}</StaticRouter>);
  const [head = ""] = html.split("<div");
  const [main = ""] = /<main.*<\/main>/s.exec(html) ?? [];
  expect(main).toContain("</h1>");
  expect((head + main).match(LEFT_OVER)).toBeNull();
});
