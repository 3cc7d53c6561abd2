// @vitest-environment node
import { renderToStaticMarkup } from "react-dom/server";
import { StaticRouter } from "react-router";
import { expect, it, test } from "vitest";
import { LANDING_ROUTES } from "../../app/routes/landing";
import { elementOf, type PageRow } from "../../app/routes/rows";
import { landingPaths } from "../../base/paths";
import { MAIN_SITE_ORIGIN } from "../../platform/settings";
import { type LandingPageData, SeoLandingTemplate } from "./SeoLandingTemplate";

/**
 * There is no browser address in the node environment, so the router is told the location.
 */
const draw = (path: string, page: React.ReactElement): string =>
  renderToStaticMarkup(<StaticRouter location={path}>{page}</StaticRouter>);

/**
 * Awaited at the top level because test.each needs the finished rows while tests are still being
 * collected.
 */
const pages = await Promise.all(
  (LANDING_ROUTES as PageRow[]).map(async (row) => {
    // Must come before the drawing: renderToStaticMarkup is synchronous and can't wait for a page
    // to load.
    await row.page.fetch();
    return { path: row.path, html: draw(row.path, elementOf(row)) };
  }),
);

const mainOf = (html: string): string => /<main[^>]*>(.*)<\/main>/s.exec(html)?.[1] ?? "";

test.each(pages)("$path says of itself what search engines ask for", ({ path, html }) => {
  expect(html).toContain(`<link rel="canonical" href="${MAIN_SITE_ORIGIN}${path}"/>`);
  expect(/<title>([^<]+)/.exec(html)?.[1]).toContain("Zemora");
  // A missing tag gives an empty string, which then fails the length check.
  const [, description = ""] = /<meta name="description" content="([^"]+)"/.exec(html) ?? [];
  expect(description.length).toBeGreaterThan(80);
  expect(description.length).toBeLessThan(175);
  const kinds = [...html.matchAll(/"@context":"https:\/\/schema.org","@type":"(\w+)"/g)];
  // Only the last four blocks are compared, so others may stand before them.
  expect(kinds.map(([, kind]) => kind).slice(-4)).toEqual([
    ...["WebPage", "BreadcrumbList", "FAQPage", "HowTo"],
  ]);
});

it("has a page of its own for each address, and no sentence twice", () => {
  // Compares order too, so routes and landingPaths have to list the pages alike.
  expect(pages.map(({ path }) => path)).toEqual(Object.values(landingPaths));
  // Text after a nested tag isn't read. "No. You buy…" splits in two, and "No." is dropped for
  // having fewer than four words.
  const sentences = pages.flatMap(({ html }) =>
    [...mainOf(html).matchAll(/<p\b[^>]*>([^<]+)/g)]
      .flatMap(([, text = ""]) => text.split(/(?<=[.?!]) /))
      .filter((sentence) => sentence.split(" ").length > 3),
  );
  // Guards the next check, which an empty list would pass.
  expect(sentences.length).toBeGreaterThan(500);
  // Keeps second and later copies, so a failure prints the repeated sentences.
  expect(sentences.filter((one, at) => sentences.indexOf(one) !== at)).toEqual([]);
});

/**
 * Holds no steps, shows, heroEmoji or relatedLinks.
 */
const bare: LandingPageData = {
  seoTitle: "T",
  seoDescription: "D",
  canonical: "/t",
  breadcrumbLabel: "B",
  kicker: "K",
  h1: "Heading",
  intro: "I",
  sections: [],
  faqs: [],
  internalLinks: [],
  ctaLabel: "Go →",
  ctaHref: "https://wa.me/1",
};

it("leaves out what a page doesn't have", () => {
  const html = mainOf(draw("/t", <SeoLandingTemplate page={bare} />));
  expect(html).toMatch(/<h1[^>]*>Heading<\/h1>/);
  expect(html).toContain("Frequently Asked Questions");
  expect(html).not.toMatch(/Also available|<ol|<ul/);
  // The main link is on the first screen and at the end.
  const mainLink = expect.stringContaining('href="https://wa.me/1"');
  expect(html.match(/<a [^>]+>/g)).toEqual([mainLink, mainLink]);
});
