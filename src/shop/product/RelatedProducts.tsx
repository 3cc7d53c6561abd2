/*
 * Suggests other products from the same department, but reads them only when the section comes
 * near the visible area. useIsSeen watches the section and its flag switches on the live query in
 * useRelatedProducts. What comes back is sorted, filtered and cut to a handful of cards.
 */
import { collection, limit, query, where } from "firebase/firestore";
import { useEffect, useRef, useState } from "react";
import { departmentByName } from "../../base/departments";
import { useLang } from "../../base/lang";
import { db } from "../../platform/handles";
import { useLiveQuery } from "../../platform/live";
import { ShopProductCard } from "../cards/ShopProductCard";
import { PRODUCTS, readProduct } from "../live-products";
import { isPurchasable, type ShopProduct } from "../shop-product";

/**
 * More are read than shown, because the current product and those that can't be bought are dropped
 * after reading. The sort sees only these 24, not the whole department.
 */
const READ = 24;
const SHOWN = 6;

/** Other products of the same department; those of the same subcategory come first. */
function useRelatedProducts({ id, categorySummary, subcategory }: ShopProduct, wanted: boolean) {
  // Products may be stored under an alias of the department, so the query accepts the name and its
  // aliases.
  const { name, aliases } = departmentByName(categorySummary);
  const isNear = (product: ShopProduct) => Number(product.subcategory === subcategory);
  // Until `wanted` is true the hook receives false in place of a query.
  const { rows } = useLiveQuery(
    wanted &&
      query(
        collection(db, PRODUCTS),
        where("status", "==", "active"),
        where("categorySummary", "in", [name, ...aliases]),
        limit(READ),
      ),
    readProduct,
    {
      tag: "[v4 shop] useRelatedProducts failed:",
      // The same subcategory outweighs sales: a near product with 2 sold comes before another with
      // 90. Sales decide only when both are near or both aren't.
      sort: (a, b) => isNear(b) - isNear(a) || b.soldCount - a.soldCount,
    },
  );
  // Filtering comes before the cut, so a dropped product doesn't use up one of the six places.
  return rows.filter((product) => product.id !== id && isPurchasable(product)).slice(0, SHOWN);
}

/** Loads when the visitor scrolls to it. */
export function RelatedProducts({ product }: { product: ShopProduct }) {
  const { place, isSeen } = useIsSeen();
  const products = useRelatedProducts(product, isSeen);
  const { t, named } = useLang();
  const { name } = departmentByName(product.categorySummary);
  // The section is rendered even without products, since the observer needs an element to watch.
  return (
    <section ref={place} aria-label={t("Related products", "এমন আরও পণ্য")}>
      {products.length > 0 && (
        <>
          <h2 className="mb-4 text-lg">{t(`More in ${name}`, `আরও দেখুন: ${named(name)}`)}</h2>
          <ul className="relative -mx-4 flex snap-x scroll-px-4 gap-3 overflow-x-auto px-4 pb-4 md:mx-0 md:grid md:grid-cols-4 md:px-0 xl:grid-cols-6">
            {products.map((related) => (
              <li key={related.id} className="w-44 shrink-0 snap-start md:w-auto">
                <ShopProductCard product={related} />
              </li>
            ))}
          </ul>
        </>
      )}
    </section>
  );
}

function useIsSeen() {
  const place = useRef<HTMLElement>(null);
  // In a browser without IntersectionObserver the section counts as seen at once, so the products
  // still load.
  const [isSeen, setIsSeen] = useState(!window.IntersectionObserver);
  useEffect(() => {
    if (isSeen || !place.current) return;
    // The margin makes the section count as seen from 600 pixels outside the viewport, which gives
    // the query a head start.
    const observer = new IntersectionObserver(
      (entries) => setIsSeen(entries.some(({ isIntersecting }) => isIntersecting)),
      { rootMargin: "600px" },
    );
    observer.observe(place.current);
    // When `isSeen` turns true the effect runs again: this disconnects the observer and the check
    // above creates no new one. The flag therefore stays true when the visitor scrolls away.
    return () => observer.disconnect();
  }, [isSeen]);
  return { place, isSeen };
}
