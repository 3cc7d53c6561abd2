import { useEffect, useMemo, useState } from "react";
import { useLocation } from "react-router";
import { categorySlug } from "../../base/category-slug";
import type { ShopDepartment } from "../../base/departments";
import { readJson, sessionStore } from "../../lib/browser-storage";
import { useNow } from "../../lib/hooks";
import { asList } from "../../lib/records";
import { attempt } from "../../lib/result";
import { OWN_ORIGIN } from "../../platform/settings";
import { useRequest } from "../../platform/use-request";
import { CATALOGUE_VIEW, catalogueViewAddress } from "../catalogue-address";
import { useActiveV4ShopProducts } from "../live-catalogue";
import { type CountsBeside, readView, type SentView, type ShopView, viewShop } from "./shop-view";
import { useBrowseAddress } from "./use-browse-address";

const askForView = (address: string) =>
  attempt(
    async () => {
      const response = await fetch(OWN_ORIGIN + address);
      if (!response.ok) throw new Error(`${address} was answered with ${response.status}.`);
      return readView(await response.json());
    },
    { tag: "[v4 shop] useShopView failed:", fallback: "" },
  );

/** Equal products stay the same objects, so that their cards aren't rendered again. */
const keepEqualProducts = (view: ShopView, shown: ShopView): ShopView => {
  const known = new Map(shown.results.map((product) => [JSON.stringify(product), product]));
  return {
    ...view,
    results: view.results.map((product) => known.get(JSON.stringify(product)) ?? product),
  };
};

/** What the page shell has already loaded for this address. */
const preloadedAnswer = (address: string) =>
  asList(readJson(sessionStore, address))[0] as SentView | undefined;

function preloadedView(address: string): ShopView | null {
  const answer = preloadedAnswer(address);
  return answer ? readView(answer) : null;
}

/** The counts with which the page shell has drawn a search; null if it hasn't. */
export function usePreloadedCounts(): CountsBeside | null {
  const { search } = useLocation();
  return useMemo(
    () => preloadedAnswer(catalogueViewAddress(CATALOGUE_VIEW, search))?.beside ?? null,
    [search],
  );
}

/** The back end's view. The last one stays while another filter of the same page loads. */
function useFirstView(path: string, search: string, isNeeded: boolean): ShopView | null {
  const address = catalogueViewAddress(path, search);
  const preloaded = useMemo(() => preloadedView(address), [address]);
  useEffect(() => sessionStore.remove(address), [address]);
  const { value } = useRequest(isNeeded && !preloaded ? address : null, askForView);
  const view = preloaded ?? value;
  const [last, setLast] = useState({ path, view });
  if (view && view !== last.view) setLast({ path, view });
  return view ?? (last.path === path ? last.view : null);
}

/** The department, and optionally the subcategory, of the page. */
export type ShopPlace = { department?: ShopDepartment; subcategory?: string };

/**
 * What a page shows from the products on sale. Until the browser has the whole list, the back end
 * computes it.
 */
export function useShopView({ department, subcategory }: ShopPlace = {}) {
  const { filters, pages, search, ...address } = useBrowseAddress({
    category: department,
    sub: subcategory,
  });
  const products = useActiveV4ShopProducts();
  const { rows, loading, failed, retry } = products;
  const isLocked = department !== undefined;
  const isLoaded = !loading && !failed;
  const now = useNow();
  const own = useMemo(
    () => (isLoaded ? viewShop(rows, { filters, pages, isLocked }, now) : null),
    [isLoaded, rows, filters, pages, isLocked, now],
  );
  const place = department ? `/${department.slug}` : "";
  const part = subcategory ? `/${categorySlug(subcategory)}` : "";
  const first = useFirstView(CATALOGUE_VIEW + place + part, search, !isLoaded);
  const view = useMemo(
    () => (own && first ? keepEqualProducts(own, first) : (own ?? first)),
    [own, first],
  );
  return {
    ...address,
    filters,
    isLocked,
    /** Null while loading and after a failure. */
    view,
    /** Empty until the browser has the whole list. */
    products: rows,
    loading: !view && !failed,
    failed: !view && failed,
    retry,
  };
}

export type ShownShop = ReturnType<typeof useShopView>;
