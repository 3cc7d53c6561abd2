/*
 * Compares the HTML that the built script `first-products` draws with what React renders from the
 * same data, because any difference would show when the page takes over. `productScript` builds
 * the script once for these tests, `viewOf` makes a list's answer from `PRODUCTS`, and `linesOf`
 * turns both results into comparable text. The script reads the address and the language of the
 * document, so tests that vary them set both before they call `drawProducts`.
 */
import { cleanup, render } from "@testing-library/react";
import { MemoryRouter } from "react-router";
import { afterEach, beforeAll, beforeEach, expect, it } from "vitest";
import { productScript } from "../../../tools/page-shell.mjs";
import { departmentBySlug, type ShopDepartment } from "../../base/departments";
import { LanguageContext } from "../../base/lang";
import { parseBrowseFilters } from "../../shop/browse/browse-filters";
import { ShopBrowse } from "../../shop/browse/ShopBrowse";
import { type SentView, viewShop } from "../../shop/browse/shop-view";
import { BestSellerSlides } from "../../shop/category/BestSellerSlides";
import { toShopProduct } from "../../shop/shop-product";

type Script = typeof import("./first-products");

let script: Script;

beforeAll(async () => {
  // Tests the production build itself, in which other modules replace React and the cart. It is
  // imported from a data address, where relative imports can't be resolved, so the build must be
  // self-contained. Encoding keeps characters such as `#` from ending the address early.
  const code = await productScript(process.cwd(), "production");
  script = await import(/* @vite-ignore */ `data:text/javascript,${encodeURIComponent(code)}`);
}, 90_000);
beforeEach(() => {
  // `drawProducts` replaces the parent of the `products` element, here the `div`. The `i` before
  // it stays, so the drawn list is then the last child of `main`.
  document.body.innerHTML =
    '<section><main><i></i><div><b data-early="products">Loading</b></div></main></section>';
});
afterEach(() => {
  cleanup();
  // The language would otherwise carry over into the next test.
  document.documentElement.lang = "";
});

const option = (id: string, priceBdt: number) => ({ id, color: id, size: "", priceBdt });
/**
 * The two times enclose the present, so the sale is on whenever the tests run.
 */
const sale = { percentOff: 20, startsAt: 1, endsAt: 9e12, promotionId: "eid" };

/**
 * The products cover cases that two renderers could write differently: markup and quotes in a
 * title, a sale, options with different prices, sold out goods, a blank title and a price of zero.
 * Their own fields come last and override the defaults. `createdAt` falls from 99 for `p0` to 92
 * for `p7`, so their order by age is fixed.
 */
const PRODUCTS = [
  { title: 'Kettle <b>"1.2 l"</b> & lid', brand: "Acme", soldCount: 1203, images: ["/a.webp?b&c"] },
  { title: "Cup", condition: "Used, like new", stock: 1, sale },
  {
    title: "Shirt",
    variants: [option("red", 900), option("blue", 1200)],
    variantStock: { red: 5 },
  },
  { title: "Gone", status: "sold_out", stock: 0 },
  { title: " ", priceBdt: 0 },
  ...["Pan", "Pot", "Jug"].map((title) => ({ title })),
].map((fields, at) =>
  toShopProduct(`p${at}`, {
    status: "active",
    priceBdt: 900,
    stock: 9,
    createdAt: 99 - at,
    categorySummary: "Home & Living",
    ...fields,
  }),
);

/**
 * A department is given as `cat`, which replaces one from the search and locks the filter, as on
 * the department's own page.
 */
function viewOf(search: string, cat?: string): SentView {
  const filters = { ...parseBrowseFilters(search), ...(cat && { cat }) };
  return viewShop(PRODUCTS, { filters, pages: 1, isLocked: Boolean(cat) }, Date.now());
}

/**
 * Passing the view through JSON drops undefined fields, as sending it would. `place` extends the
 * URL, from which the script tells a department from the whole catalogue.
 */
const listOf = (view: SentView, place = "") => ({
  preload: { url: `/catalogue/view${place}` },
  answer: Promise.resolve([JSON.parse(JSON.stringify(view))]),
});

/** React numbers these, or writes them only for itself. The sort order is hidden until it works. */
const UNSEEN = ["id", "for", "data-discover", "value"];

/** What people see and use of an element, line by line. */
function linesOf(element: Element): string[] {
  // Writes colours in the same way, whoever has set them.
  if (element instanceof HTMLElement && element.style.length > 0) {
    element.setAttribute("style", element.style.cssText);
  }
  const attributes = [...element.attributes]
    .filter(({ name }) => !UNSEEN.includes(name))
    .map(({ name, value }) => `${name}=${value.trim()}`);
  const children = [...element.childNodes].flatMap((node) =>
    node instanceof Element ? linesOf(node) : (node.textContent ?? ""),
  );
  // Attributes are sorted because their order has no effect on the page, while the order of
  // children is kept.
  return [`${element.tagName} ${attributes.sort().join(" ")}`, children.join("\n")];
}

it.each([
  ["en", ""],
  ["bn", ""],
  ["en", "?q=kettle"],
  ["en", "?stock=1&sort=price-asc&min=500"],
])("draws in %s for “%s” exactly what the page shows afterwards", async (lang, search) => {
  history.replaceState(null, "", `/devivor${search}`);
  document.documentElement.lang = lang;
  const answer = viewOf(search);
  const frame = document.querySelector("section") as Element;
  frame.className = "frame";
  // The resolved promise stands for styles that have already loaded; the script waits for them
  // before it draws.
  await script.drawProducts(frame, listOf(answer), Promise.resolve());
  const drawn = frame.querySelector("main")?.lastElementChild as Element;

  const filters = parseBrowseFilters(search);
  const nothing = () => {};
  const shop = { view: answer, filters, isLocked: false, products: [], loading: false };
  const { container } = render(
    <MemoryRouter initialEntries={[`/devivor${search}`]}>
      <LanguageContext value={{ lang, setLang: nothing }}>
        <ShopBrowse
          shop={{ ...shop, failed: false, retry: nothing, change: nothing, showMore: nothing }}
        />
      </LanguageContext>
    </MemoryRouter>,
  );
  // React makes separate text nodes for neighbouring pieces of text, whereas parsed HTML has one.
  // Joining them keeps `linesOf` from seeing a difference.
  container.normalize();
  const page = container.firstElementChild as Element;
  // Two empty lists would be equal as well, so this makes sure that products were drawn.
  expect(drawn.querySelectorAll("article").length).toBeGreaterThan(0);
  expect(linesOf(drawn)).toEqual(linesOf(page));
});

it("draws a department's best sellers exactly as the page shows them", async () => {
  // The script replaces this element itself, not its parent. There is no `products` element, so
  // the best sellers are all that it draws.
  document.body.innerHTML = '<main><div data-early="best-sellers"></div></main>';
  const answer = viewOf("", "home-living");
  await script.drawProducts(document.body, listOf(answer, "/home-living"), Promise.resolve());
  const drawn = document.querySelector("main > *") as Element;

  const { container } = render(
    <MemoryRouter>
      <BestSellerSlides
        department={departmentBySlug("home-living") as ShopDepartment}
        bestSellers={answer.bestSellers}
      />
    </MemoryRouter>,
  );
  container.normalize();
  // Shows that the slides have content, with the 1203 sales of the first product written out.
  expect(drawn.textContent).toContain("1,203 sold");
  expect(linesOf(drawn)).toEqual(linesOf(container.firstElementChild as Element));
});

// The first search finds nothing, and the second has an active filter in Bengali. In both cases
// `productsOf` returns null and the frame keeps its loading text.
it.each([
  ["en", "?q=nothing-like-it"],
  ["bn", "?stock=1"],
])("leaves to the page in %s what it can't draw for “%s”", async (lang, search) => {
  history.replaceState(null, "", `/devivor${search}`);
  document.documentElement.lang = lang;
  await script.drawProducts(document.body, listOf(viewOf(search)), Promise.resolve());
  expect(document.body.textContent).toBe("Loading");
});
