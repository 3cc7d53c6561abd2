import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { type ESTree, parseSync, Visitor } from "vite";
import { expect, it } from "vitest";

/** English for everybody. Other texts that have no Bengali stand in an element with `lang="en"`. */
const ENGLISH_PAGES = [
  // Whoever works for Zemora works in English.
  "console/",
  "staff/",
  // Only staff change a coupon's discount.
  "shop/coupon-manager/CouponEditor",
  "auction/lot/StaffCancelPanel",
  // Articles, for people and search engines, and papers for offices and courts.
  "site/blog/",
  "site/landing/",
  "site/legal/",
  "order/invoice/Invoice",
  // Pages for orders of an older kind.
  "older/",
];

/** What keeps its Latin letters in Bengali, too. */
const NAMES = new RegExp(
  [
    "Zemora( Seller)?|Zem (Shop|Proxy|Auction|Bid|Wallet|Money|Lite|Affiliate)|Zemu|Seller Center",
    "Rudar'u Rovad|Deravu & Vizi|SiteStripe",
    "WhatsApp|Facebook|Messenger|IMO|Google Play|Android( \\(Chrome\\))?|iPhone( \\(Safari\\))?",
    "Mercari|Rakuten|Yahoo!|ZOZO|Seiko|Nintendo Switch|Node\\.js",
    "\\b(QR|API|GET|BD|JP|SKU|TrxID)\\b|https?:\\S+|\\S+@\\S+|\\S+=$|01X+|#AB12CD34|ZEM-AB12CD",
  ].join("|"),
  "gi",
);

const SHOWN =
  /^(placeholder|aria-label|title|alt|label|legend|heading|subtitle|text|hint|note|empty|busyText|closeLabel)$/;

/** Search engines read the first two, programmers the others. */
const UNREAD = ["SeoHead", "PrivateHead", "code", "InCode", "pre"];

/** What the browser's tab says is for search engines, too. */
const isTabTitle = (text: string): boolean => text.endsWith("— Zemora");

const isEnglish = (text: string): boolean =>
  /[a-z]{2}/i.test(text.replace(NAMES, "")) && !/[\u0980-\u09ff]/.test(text) && !isTabTitle(text);

type Place = { start: number; end: number };

type Found = Place & { text: string };

/** The texts that an expression can show, unless a call picks or makes them. */
function textsOf(node: ESTree.Node | null): Found[] {
  switch (node?.type) {
    case "Literal":
      return typeof node.value === "string" ? [{ ...node, text: node.value }] : [];
    case "TemplateLiteral":
      return [
        ...node.quasis.map((part) => ({ ...part, text: part.value.cooked ?? "" })),
        ...node.expressions.flatMap(textsOf),
      ];
    case "ConditionalExpression":
      return [...textsOf(node.consequent), ...textsOf(node.alternate)];
    case "LogicalExpression":
      return textsOf(node.right);
    case "JSXExpressionContainer":
      return textsOf(node.expression);
    case "JSXText":
      return [{ ...node, text: node.value }];
    default:
      return [];
  }
}

function englishTexts(file: string, source: string): Found[] {
  const found: Found[] = [];
  const elsewhere: Place[] = [];
  new Visitor({
    JSXElement(element) {
      const { name, attributes } = element.openingElement;
      const isForeign = attributes.some(
        (attribute) =>
          attribute.type === "JSXAttribute" &&
          attribute.name.name === "lang" &&
          attribute.value?.type === "Literal",
      );
      if (isForeign || (name.type === "JSXIdentifier" && UNREAD.includes(name.name)))
        elsewhere.push(element);
      found.push(...element.children.flatMap(textsOf));
    },
    JSXFragment: ({ children }) => void found.push(...children.flatMap(textsOf)),
    JSXAttribute({ name, value }) {
      if (SHOWN.test(String(name.name))) found.push(...textsOf(value));
    },
    // `bn ? <>…</> : <>…</>`, where a text has links in it.
    ConditionalExpression({ test, alternate }) {
      if (test.type === "Identifier" && test.name === "bn") elsewhere.push(alternate);
    },
  }).visit(parseSync(file, source).program);
  return found.filter(
    ({ start, text }) =>
      isEnglish(text) && !elsewhere.some((place) => place.start <= start && start < place.end),
  );
}

const root = import.meta.dirname;

const isEnglishPage = (file: string): boolean =>
  ENGLISH_PAGES.some((start) => file.startsWith(start));

const files = readdirSync(root, { recursive: true, encoding: "utf8" })
  .map((file) => file.replaceAll("\\", "/"))
  .filter((file) => file.endsWith(".tsx") && !file.includes(".test."));

const pages = files.filter((file) => !isEnglishPage(file));

it("knows where the pages lie that are English for everybody", () => {
  const gone = ENGLISH_PAGES.filter((start) => !files.some((file) => file.startsWith(start)));
  expect(gone).toEqual([]);
});

it("leaves no text on customers' pages without its Bengali", () => {
  const left = pages.flatMap((file) => {
    const source = readFileSync(join(root, file), "utf8");
    return englishTexts(file, source).map(({ start, text }) => {
      const line = source.slice(0, start).split("\n").length;
      return `src/${file}:${line} ${text.trim().replace(/\s+/g, " ")}`;
    });
  });
  expect(left).toEqual([]);
});
