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
import type { LegalText } from "../legal/LegalSections";
import { PRIVACY_ENGLISH } from "../legal/privacy-english";
import { TERMS_ENGLISH } from "../legal/terms-english";
import { TOKUSHO_ROWS } from "../legal/tokusho-rows";
import { FIGURES } from "./figures";
import { SERVICE_STEPS } from "./service-steps";

/**
 * Figures that the pages may state, as strings in the form in which `FIGURE` finds them. Bid steps
 * add the limit, the amount one below it and the step: a limit of 1000 with a step of 50 allows
 * 1000, 999 and 50, each formatted as taka.
 */
const PROMISED = new Set([
  ...Object.values(FIGURES).flatMap((group) => Object.values(group).map(String)),
  ...AUCTION_BID_STEPS.flatMap(({ belowBdt, stepBdt }) =>
    [belowBdt, belowBdt - 1, stepBdt].map(formatTaka),
  ),
]);

/** Matches amounts, percentages and periods in the languages of these pages. */
const FIGURE =
  /[৳¥]\d+(?:,\d+)*|[\d.]+%|\d[\d–]*(?= ?(?:(?:business |working )?(?:day|hour|minute|month|photo)|営業日|日以内|日間|日で|時間|か月|কর্মদিবস|দিন|ঘণ্টা|মাস))/g;

/**
 * Tags become spaces so that digits from neighbouring elements do not join into one number.
 * Bengali digits and the Japanese range sign are brought to one form, so one set of promises
 * serves all languages.
 */
const textOf = (html: string): string =>
  latinDigits(html.replace(/<[^>]+>/g, " ")).replaceAll("〜", "–");

/**
 * The unit is only looked ahead at, so "within 3 days" yields "3", whereas "5%" keeps its sign.
 * `match` returns null when nothing is found, hence the empty list.
 */
const brokenPromises = (text: string): string[] =>
  (text.match(FIGURE) ?? []).filter((figure) => !PROMISED.has(figure));

/** Returns a page's text without its tables, which are generated from the rules. */
async function textAt(path: string): Promise<string> {
  const row = rowOf(SITE_ROUTES, path);
  if (!row || "redirect" in row) throw new Error(`No page at ${path}`);
  // The page has to be loaded first, because static rendering is synchronous and cannot wait for
  // it.
  await row.page.fetch();
  const html = renderToStaticMarkup(<StaticRouter location={path}>{elementOf(row)}</StaticRouter>);
  const [, main = ""] = /<main[^>]*>(.*)<\/main>/s.exec(html) ?? [];
  // The lazy match ends at the nearest closing tag, which keeps the text between two tables.
  return textOf(main.replace(/<table.*?<\/table>/gs, ""));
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
  // Without a `main` element the text is empty and would contain no broken promise, so this line
  // makes that case fail.
  expect(text.length).toBeGreaterThan(0);
  expect(brokenPromises(text)).toEqual([]);
});

const legalText = (sections: LegalText[]): string =>
  renderToStaticMarkup(sections.map(({ id, body }) => <section key={id}>{body}</section>));

/** Texts that appear only after a button was pressed. */
test.each([
  ["the English terms", legalText(TERMS_ENGLISH)],
  ["the English privacy policy", legalText(PRIVACY_ENGLISH)],
  ["the English disclosure", JSON.stringify(TOKUSHO_ROWS.en)],
  ["the Bengali disclosure", JSON.stringify(TOKUSHO_ROWS.bn)],
  ["the steps of all services", JSON.stringify(SERVICE_STEPS)],
])("so do %s", (_name, html) => {
  // Requires at least one figure, so that a text without any cannot pass unnoticed.
  expect(textOf(html)).toMatch(FIGURE);
  expect(brokenPromises(textOf(html))).toEqual([]);
});
