/*
 * Checks that breadcrumbs get positions from 1 and full addresses, and that an article's missing
 * fields are filled in.
 */
import { expect, test } from "vitest";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { DEFAULT_OG_IMAGE } from "./site-name";
import { articleJsonLd, breadcrumbJsonLd } from "./structured-data";

test("breadcrumbs are numbered and lead to full addresses", () => {
  const crumbs = [
    { name: "Home", url: "/" },
    { name: "Contact", url: "/contact" },
  ];
  expect(breadcrumbJsonLd(crumbs)).toEqual({
    "@context": "https://schema.org",
    "@type": "BreadcrumbList",
    itemListElement: [
      { "@type": "ListItem", position: 1, name: "Home", item: `${MAIN_SITE_ORIGIN}/` },
      { "@type": "ListItem", position: 2, name: "Contact", item: `${MAIN_SITE_ORIGIN}/contact` },
    ],
  });
});

test("an article without a later date, a picture or an author gets the site's own", () => {
  // Leaves out `dateModified`, `image` and `authorName`, the three fields with a fallback.
  const article = { title: "T", description: "D", url: "/blog/t", datePublished: "2026-01-02" };
  // Compares the named fields alone; the others, such as the publisher, may differ without failing
  // this test.
  expect(articleJsonLd(article)).toMatchObject({
    headline: "T",
    dateModified: "2026-01-02",
    image: DEFAULT_OG_IMAGE,
    author: { name: "Zemora Team" },
  });
});
