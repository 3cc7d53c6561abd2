import type { ReactNode } from "react";
import { departmentBySlug } from "../../base/departments";
import { LanguageContext, pageLanguage } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { countActiveFilters, parseBrowseFilters } from "../../shop/browse/browse-filters";
import { ShopBrowse } from "../../shop/browse/ShopBrowse";
import { readView, type SentView } from "../../shop/browse/shop-view";
import { CATALOGUE_VIEW } from "../../shop/catalogue-address";
import { BestSellerSlides } from "../../shop/category/BestSellerSlides";
import { readScope } from "../../shop/search-address";
import type { ShopProduct } from "../../shop/shop-product";
import { SearchFrame, SearchLists } from "../../site/search/SearchFrame";
import { LotShelf, PickShelf } from "../../site/search/Shelves";
import { toHtml } from "./plain-react";

/*
 * A script of its own that draws the products of a list before the site's scripts have loaded. It
 * uses the page's components, so that the page changes nothing when it takes over. The build puts
 * `plain-react` in the place of React, and `no-cart` in that of the cart.
 */

const nothing = () => {};

function productsOf(view: SentView, isLocked: boolean) {
  const filters = parseBrowseFilters(location.search);
  // The names of Bengali filters aren't loaded yet, nor is what a page says without products.
  const isLater = pageLanguage() === "bn" && countActiveFilters(filters, isLocked) > 0;
  return isLater || view.total === 0 ? null : (
    <ShopBrowse
      shop={{
        view,
        filters,
        isLocked,
        products: [],
        loading: false,
        failed: false,
        retry: nothing,
        change: nothing,
        showMore: nothing,
      }}
    />
  );
}

const htmlOf = (content: ReactNode): string =>
  toHtml(
    <LanguageContext value={{ lang: pageLanguage(), setLang: nothing }}>{content}</LanguageContext>,
  );

/** The search page around the products; null where it lists no products. */
function searchPage({ beside }: SentView, products: ReactNode) {
  const address = new URLSearchParams(location.search);
  const scope = readScope(address.get("in"));
  if (!beside || (scope && scope !== "shop")) return null;
  return (
    // The search box is hidden until it works.
    <SearchFrame address={address} form={<div className="h-11" />}>
      <SearchLists
        isFromProxy={address.get("from") === "proxy"}
        lots={!scope && <LotShelf count={beside.lots} cards={null} />}
        picks={!scope && <PickShelf count={beside.picks} cards={null} />}
      >
        {products}
      </SearchLists>
    </SearchFrame>
  );
}

/** The best sellers of a department; null with fewer than two, beside which the page has examples. */
function bestSellersOf({ bestSellers }: SentView, slug: string | undefined) {
  const department = departmentBySlug(slug);
  if (!department || bestSellers.length < 2) return null;
  const [first, ...others] = bestSellers;
  // Only the first photo is visible.
  const seen = [first as ShopProduct, ...others.map((product) => ({ ...product, images: [] }))];
  return <BestSellerSlides department={department} bestSellers={seen} />;
}

type List = { preload: { url: string }; answer: Promise<unknown[]> };

/** Draws the preloaded list into the page's frame, once the styles have loaded. */
export async function drawProducts(
  frame: Element,
  { preload, answer: asked }: List,
  styled: Promise<unknown>,
): Promise<void> {
  const [[answer]] = await Promise.all([asked, styled]);
  if (!answer) return;
  const view = readView(answer as SentView);
  const products = productsOf(view, preload.url !== CATALOGUE_VIEW);
  if (!products) return;
  if (location.pathname === sitePaths.search) {
    const main = frame.querySelector("main");
    const page = searchPage(view, products);
    if (main && page) main.innerHTML = htmlOf(page);
  } else {
    const [, slug] = preload.url.slice(CATALOGUE_VIEW.length).split("/");
    const spotlight = frame.querySelector("[data-early=best-sellers]");
    const bestSellers = spotlight && bestSellersOf(view, slug);
    if (bestSellers) spotlight.outerHTML = htmlOf(bestSellers);
    const loading = frame.querySelector("[data-early=products]");
    if (loading?.parentElement) loading.parentElement.outerHTML = htmlOf(products);
  }
}
