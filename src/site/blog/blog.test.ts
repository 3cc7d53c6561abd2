/*
 * Checks the blog from raw Markdown up to the lists and suggestions shown to readers. The first
 * tests feed small invented files to parseFrontMatter and toPosts, so their results follow from
 * the strings alone. Later ones run on the real articles through getAllPosts and getPostBySlug, so
 * adding, redating or recategorising an article can change the expected order, counts and
 * suggestions.
 */
import { expect, it, test } from "vitest";
import { getAllPosts, getPostBySlug, getPostCategories } from "./blog";
import { ALL_TOPICS, findPosts, relatedPosts } from "./find-posts";
import { formatPostDate, readingMinutes } from "./post-text";
import { parseFrontMatter, toPosts } from "./read-posts";

// Each row holds a file, then the fields and text expected from it. A field splits at its first
// colon, so "x: y" survives whole. The quotes at both ends need not match, but a lone quote stays.
// "---- T" closes the block with its first three hyphens and leaves "- T" as text. Without a block
// the file comes back untrimmed, as the last three rows show.
it.each<[what: string, file: string, fields: Record<string, string>, content: string]>([
  ["fields and text", "---\ntitle: A\n---\n\n Text \n", { title: "A" }, "Text"],
  ["line ends of Windows", "---\r\ntitle: A\r\n---\r\nText", { title: "A" }, "Text"],
  [
    "colons and quotes",
    '---\na: "x: y"\nb: "x\'\nc: "\n---\nT',
    { a: "x: y", b: "x", c: '"' },
    "T",
  ],
  ["the later of two", "---\na: 1\na: 2\nno field\n: 3\n---\nT", { a: "2" }, "T"],
  ["text on the closing line", "---\na: 1\n---- T\n---\nU", { a: "1" }, "- T\n---\nU"],
  ["an empty line for a block", "---\n\n---\nT\n---\n", {}, "T\n---"],
  ["no block between two lines", "---\n---\na: 1\n---\n", {}, "---\n---\na: 1\n---\n"],
  ["nothing after four hyphens", "----\na: 1\n---\nT", {}, "----\na: 1\n---\nT"],
  ["nothing without an end", "---\na: 1\n", {}, "---\na: 1\n"],
])("reads %s", (_what, file, fields, content) => {
  const read = parseFrontMatter(file);
  expect([Object.fromEntries(read.data), read.content]).toEqual([fields, content]);
});

it("names a post without fields after its file, and lists it last", () => {
  const named = (date: string) => `---\ndate: ${date}\ntitle: ""\n---\nT`;
  const posts = toPosts({
    "p/a.md": named("2026-01-02"),
    "p/b.md": named("2026-01-02"),
    "p/c.md": " T",
  });
  // Paths are sorted downwards first, and the stable sort by date keeps that order for b and a on
  // the same day. The empty date of c sorts below every real one.
  expect(posts.map(({ title }) => title)).toEqual(["b", "a", "c"]);
  expect(posts[2]).toEqual({
    title: "c",
    slug: "c",
    category: "General",
    content: " T",
    html: "<p> T</p>\n",
    description: "",
    date: "",
    keywords: "",
  });
});

it("refuses an article that names a figure which nobody keeps", () => {
  // Placeholders are filled while each post is built, so one unknown name stops the whole list.
  expect(() => toPosts({ "a.md": "It takes {noSuchDays} days." })).toThrow("noSuchDays");
});

const slugs = (posts: readonly { slug: string }[]) => posts.map(({ slug }) => slug);

test("the articles stand in their order", () => {
  expect(slugs(getAllPosts())).toEqual([
    "zemora-price-explained",
    "refunds-and-returns-at-zemora",
    "how-zemora-checks-your-order-in-japan",
    "how-to-track-your-zemora-order",
    "how-to-pay-zemora-safely",
    "buy-from-amazon-japan-bangladesh",
    "japan-bangladesh-shipping-guide",
    "what-is-proxy-shopping",
    "buy-from-rakuten-bangladesh",
    "japan-bangladesh-customs-rules",
    "japan-bangladesh-shipping-cost",
    "mercari-japan-buying-guide",
  ]);
  // Categories come in the order in which the list above first uses them.
  expect(getPostCategories()).toEqual([
    ...["How Zemora works", "Buying Guide", "Shipping Guide", "Customs & Legal"],
  ]);
});

it.each([
  [ALL_TOPICS, "  ", 12],
  [ALL_TOPICS, "customs", 3],
  ["Buying Guide", "Customs", 1],
  [ALL_TOPICS, "MERCARI", 1],
  [ALL_TOPICS, "Sendai", 0],
])("finds in %s by “%s” %d articles", (topic, search, count) => {
  // A blank search is trimmed to nothing and matches all 12. Case is folded on both sides.
  expect(findPosts(getAllPosts(), topic, search)).toHaveLength(count);
});

it.each([
  [
    "japan-bangladesh-shipping-guide",
    ["japan-bangladesh-shipping-cost", "zemora-price-explained", "refunds-and-returns-at-zemora"],
  ],
  [
    "japan-bangladesh-customs-rules",
    [
      ...["zemora-price-explained", "refunds-and-returns-at-zemora"],
      "how-zemora-checks-your-order-in-japan",
    ],
  ],
])("suggests after %s what is alike", (slug, next) => {
  const post = getPostBySlug(slug);
  // The same category moves to the front and the rest keep their order, so the customs article
  // simply gets the first three of the list. An unknown slug gives undefined and fails here.
  expect(post && slugs(relatedPosts(getAllPosts(), post))).toEqual(next);
});

it("tells date and reading time", () => {
  expect(["2026-06-19", ""].map(formatPostDate)).toEqual(["19 Jun 2026", ""]);
  // At 200 words a minute, 299 words make 1.495 and round to 1, while 300 make 1.5 and round to 2.
  // No words at all still count as one minute.
  expect([0, 299, 300].map((words) => readingMinutes("word ".repeat(words)))).toEqual([1, 1, 2]);
});

it("makes tables, lists and mail links of Markdown", () => {
  const html = (slug: string) => getPostBySlug(slug)?.html;
  expect(html("how-to-track-your-zemora-order")).toContain("<th>Order</th>");
  expect(html("how-to-pay-zemora-safely")).toMatch(/<li>Email: <a href="mailto:/);
  expect(html("japan-bangladesh-customs-rules")).toContain("<blockquote>");
});
