/*
 * Checks that blogHtml escapes what it is given and puts a picture in front of the title when
 * there is one.
 */
import { expect, test } from "vitest";
import { blogHtml } from "./blog-html";

test("a title that looks like HTML stays a title", () => {
  // The link has an & to show that the address is escaped too. The > of the title stays, as it
  // can't open a tag.
  const link = "https://zemora.example/r/K7Q2MX?a=1&b=2";
  expect(blogHtml({ link, title: 'Bag <b> 12" & more', imageUrl: null })).toBe(
    '<a href="https://zemora.example/r/K7Q2MX?a=1&amp;b=2" target="_blank" rel="noopener">Bag &lt;b> 12&quot; &amp; more — Zemora</a>',
  );
  expect(blogHtml({ link, title: "Bag", imageUrl: "https://zemora.example/bag.jpg" })).toContain(
    '<img src="https://zemora.example/bag.jpg" alt="Bag" width="240" style="display:block;border-radius:8px"><br>Bag — Zemora</a>',
  );
});
