import { coming, page, type Row } from "./rows";

const categoryPage = page("ShopCategoryPage", () => import("../../shop/ShopCategoryPage"));
const storefrontPage = coming("PublicStorefrontPage");

export const SHOP_ROUTES: Row[] = [
  {
    path: "/devivor",
    page: page("ShopCatalogPage", () => import("../../shop/ShopCatalogPage")),
  },
  {
    path: "/devivor/categories",
    page: page("AllCategoriesPage", () => import("../../shop/AllCategoriesPage")),
  },
  { path: "/devivor/category/:slug", page: categoryPage },
  { path: "/devivor/category/:slug/:sub", page: categoryPage },
  {
    path: "/devivor/products/:productId",
    page: page("ShopProductDetailPage", () => import("../../shop/ShopProductDetailPage")),
  },
  {
    path: "/devivor/cart",
    page: page("RealShopCartPage", () => import("../../shop/ShopCartPage")),
  },
  {
    path: "/devivor/checkout",
    page: page("RealShopCheckoutPage", () => import("../../shop/ShopCheckoutPage")),
  },
  {
    path: "/devivor/order-placed",
    page: page("ShopOrderPlacedPage", () => import("../../order/ShopOrderPlacedPage")),
  },
  { path: "/devivor/storefront-preview", page: storefrontPage },
  { path: "/store/:sellerId", page: storefrontPage },
];
