import { coming, page, type Row } from "./rows";

const categoryPage = coming("ShopCategoryPage");
const storefrontPage = coming("PublicStorefrontPage");

export const SHOP_ROUTES: Row[] = [
  { path: "/devivor", page: coming("ShopCatalogPage") },
  { path: "/devivor/categories", page: coming("AllCategoriesPage") },
  { path: "/devivor/category/:slug", page: categoryPage },
  { path: "/devivor/category/:slug/:sub", page: categoryPage },
  {
    path: "/devivor/products/:productId",
    page: page("ShopProductDetailPage", () => import("../../shop/ShopProductDetailPage")),
  },
  { path: "/devivor/cart", page: coming("RealShopCartPage") },
  { path: "/devivor/checkout", page: coming("RealShopCheckoutPage") },
  { path: "/devivor/order-placed", page: coming("ShopOrderPlacedPage") },
  { path: "/devivor/storefront-preview", page: storefrontPage },
  { path: "/store/:sellerId", page: storefrontPage },
];
