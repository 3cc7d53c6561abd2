/*
 * Maps the shop's addresses, from the catalogue through cart and checkout to the sellers'
 * storefronts, to pages that load on demand.
 */
import { shopPaths } from "../../base/paths";
import { page, type Row } from "./rows";

/**
 * Serves a category and its subcategory; ":sub" is absent from the parameters at the shorter
 * address.
 */
const categoryPage = page("ShopCategoryPage", () => import("../../shop/category/ShopCategoryPage"));
/**
 * The preview address supplies no sellerId, so this page is also drawn without one.
 */
const storefrontPage = page(
  "PublicStorefrontPage",
  () => import("../../shop/storefront/PublicStorefrontPage"),
);

/**
 * The first argument of page is the export's name, not the file's: ShopCartPage exports
 * RealShopCartPage. A wrong name would make the lookup in the loaded module yield undefined.
 */
export const SHOP_ROUTES: Row[] = [
  {
    path: shopPaths.home,
    page: page("ShopCatalogPage", () => import("../../shop/browse/ShopCatalogPage")),
  },
  {
    path: shopPaths.categories,
    page: page("AllCategoriesPage", () => import("../../shop/category/AllCategoriesPage")),
  },
  { path: shopPaths.category(":slug"), page: categoryPage },
  { path: shopPaths.category(":slug", ":sub"), page: categoryPage },
  {
    path: shopPaths.product(":productId"),
    page: page("ShopProductDetailPage", () => import("../../shop/product/ShopProductDetailPage")),
  },
  {
    path: shopPaths.cart,
    page: page("RealShopCartPage", () => import("../../shop/cart/ShopCartPage")),
  },
  {
    path: shopPaths.checkout,
    page: page("RealShopCheckoutPage", () => import("../../shop/checkout/ShopCheckoutPage")),
  },
  {
    path: shopPaths.orderPlaced,
    page: page("ShopOrderPlacedPage", () => import("../../shop/order-placed/ShopOrderPlacedPage")),
  },
  { path: shopPaths.storefrontPreview, page: storefrontPage },
  { path: shopPaths.storefront(":sellerId"), page: storefrontPage },
];
