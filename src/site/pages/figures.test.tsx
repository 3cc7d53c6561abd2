// @vitest-environment node
import { renderToStaticMarkup } from "react-dom/server";
import { StaticRouter } from "react-router";
import { expect, test } from "vitest";
import { elementOf, rowOf } from "../../app/routes/rows";
import { SITE_ROUTES } from "../../app/routes/site";
import { AUCTION_BID_STEPS } from "../../auction/bid-steps";
import { sitePaths } from "../../base/paths";
import { formatTaka } from "../../lib/money";
import { latinDigits } from "../../lib/numbers";
import { FIGURES } from "./figures";

const PROMISED = new Set([
  ...Object.values(FIGURES).flatMap((group) => Object.values(group).map(String)),
  ...AUCTION_BID_STEPS.flatMap(({ belowBdt, stepBdt }) =>
    [belowBdt, belowBdt - 1, stepBdt].map(formatTaka),
  ),
]);

/** Sums, shares and times, in the languages of these pages. */
const FIGURE =
  /[৳¥]\d+(?:,\d+)*|[\d.]+%|\d[\d–]*(?= ?(?:(?:business |working )?(?:day|hour|minute|month|photo)|営業日|日以内|日間|日で|時間|か月|কর্মদিবস|দিন|ঘণ্টা|মাস))/g;

/** What a page says, without its tables, which are drawn from the rules themselves. */
async function textAt(path: string): Promise<string> {
  const row = rowOf(SITE_ROUTES, path);
  if (!row || "redirect" in row) throw new Error(`No page at ${path}`);
  await row.page.fetch();
  const html = renderToStaticMarkup(<StaticRouter location={path}>{elementOf(row)}</StaticRouter>);
  const [, main = ""] = /<main[^>]*>(.*)<\/main>/s.exec(html) ?? [];
  const text = main.replace(/<table.*?<\/table>/gs, "").replace(/<[^>]+>/g, " ");
  return latinDigits(text).replaceAll("〜", "–");
}

const { about, company, howItWorks, pricing, contact, help, faq, ...others } = sitePaths;
const { refundPolicy, cancellationPolicy, shippingPolicy, prohibited } = others;
const { privacy, terms, disclosure } = others;

test.each([
  ...[about, company, howItWorks, pricing, contact, help, faq],
  ...[refundPolicy, cancellationPolicy, shippingPolicy, prohibited],
  ...[privacy, terms, disclosure],
])("%s promises what the table of figures says", async (path) => {
  const text = await textAt(path);
  expect(text.length).toBeGreaterThan(0);
  const figures = text.match(FIGURE) ?? [];
  expect(figures.filter((figure) => !PROMISED.has(figure))).toEqual([]);
});
