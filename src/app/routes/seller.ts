/*
 * Builds two route lists from one set of seller pages: one for the seller host and one for the
 * main site. The seller centre's rows appear in both, but the main site's copies are marked, so
 * that elementOf wraps them in a redirect to the seller host and fetchPage does not load them on
 * the main domain. Page objects used at several addresses are created once at the top and shared,
 * as each one remembers its loaded component.
 */
import { accountPaths, sellerPaths, shopPaths, sitePaths } from "../../base/paths";
import { messagesPage, SIGN_IN_ROUTES } from "./account";
import { MOVED_SELLER_ROUTES } from "./moved";
import { type PageRow, page, type Row } from "./rows";

/**
 * Serves as the home page of the seller host and has an address of its own on the main site.
 */
const welcomePage = page(
  "SellerWelcomePage",
  () => import("../../seller/welcome/SellerWelcomePage"),
);
/**
 * On the main site's list shopPaths.sell also opens this page, while on the seller host that
 * address is a redirect to sellerPaths.apply.
 */
const applyPage = page(
  "SellerOnboardingPage",
  () => import("../../seller/apply/SellerOnboardingPage"),
);
/**
 * Serves both the new-product and the edit address; only the edit pattern supplies a productId.
 */
const editorPage = page(
  "SellerProductEditorPage",
  () => import("../../seller/edit/SellerProductEditorPage"),
);
const dashboardPage = page(
  "SellerDashboardPage",
  () => import("../../seller/dashboard/SellerDashboardPage"),
);
const productsPage = page(
  "SellerProductsPage",
  () => import("../../seller/products/SellerProductsPage"),
);
const bulkUploadPage = page(
  "SellerBulkUploadPage",
  () => import("../../seller/bulk/SellerBulkUploadPage"),
);
const addFromLinkPage = page(
  "SellerAddFromLinkPage",
  () => import("../../seller/add-from-link/SellerAddFromLinkPage"),
);
const inventoryPage = page(
  "SellerInventoryPage",
  () => import("../../seller/inventory/SellerInventoryPage"),
);
/**
 * On the main site the preview has its own row, and its fixed path outranks the ":orderId"
 * pattern. The seller host's list has no such row, so there "/seller/orders/detail-preview"
 * matches the order pattern, with "detail-preview" as the orderId.
 */
const orderPage = page(
  "SellerOrderDetailPage",
  () => import("../../seller/orders/SellerOrderDetailPage"),
);

const financePage = page(
  "SellerFinancePage",
  () => import("../../seller/finance/SellerFinancePage"),
);
const ordersPage = page("SellerOrdersPage", () => import("../../seller/orders/SellerOrdersPage"));
const returnsPage = page(
  "SellerReturnsPage",
  () => import("../../seller/returns/SellerReturnsPage"),
);
const couponsPage = page(
  "SellerCouponsPage",
  () => import("../../seller/coupons/SellerCouponsPage"),
);
const storePage = page(
  "SellerStoreSettingsPage",
  () => import("../../seller/store/SellerStoreSettingsPage"),
);
const promotionsPage = page(
  "SellerPromotionsPage",
  () => import("../../seller/promotions/SellerPromotionsPage"),
);

/** The seller centre has the same paths on its own host and in local development. */
const SELLER_CENTER: PageRow[] = [
  { path: sellerPaths.apply, page: applyPage },
  { path: sellerPaths.home, page: dashboardPage },
  { path: sellerPaths.products, page: productsPage },
  { path: sellerPaths.newProduct, page: editorPage },
  { path: sellerPaths.bulkUpload, page: bulkUploadPage },
  { path: sellerPaths.addFromLink, page: addFromLinkPage },
  { path: sellerPaths.editProduct(":productId"), page: editorPage },
  { path: sellerPaths.inventory, page: inventoryPage },
  { path: sellerPaths.returns, page: returnsPage },
  { path: sellerPaths.finance, page: financePage },
  { path: sellerPaths.orders, page: ordersPage },
  { path: sellerPaths.order(":orderId"), page: orderPage },
  { path: sellerPaths.coupons, page: couponsPage },
  { path: sellerPaths.promotions, page: promotionsPage },
  { path: sellerPaths.store, page: storePage },
];

/** The pages on the seller host. All other paths redirect to the main site. */
export const SELLER_HOST_PAGES: Row[] = [
  { path: sitePaths.home, page: welcomePage },
  ...SIGN_IN_ROUTES,
  ...SELLER_CENTER,
  { path: accountPaths.messages, page: messagesPage },
  ...MOVED_SELLER_ROUTES,
];

/**
 * Returns a copy, because SELLER_HOST_PAGES holds the same row objects. Setting the flag in place
 * would also wrap the seller host's own pages in the redirect.
 */
const onSellerHost = (row: PageRow): PageRow => ({ ...row, onSellerHost: true });

/**
 * The terms row is left unmarked, so that page is drawn on the main site itself.
 */
export const SELLER_ROUTES: Row[] = [
  ...SELLER_CENTER.map(onSellerHost),
  onSellerHost({ path: sellerPaths.welcome, page: welcomePage }),
  onSellerHost({ path: shopPaths.sell, page: applyPage }),
  // The layout preview: the order page without an order.
  onSellerHost({ path: sellerPaths.orderPreview, page: orderPage }),
  {
    path: sellerPaths.terms,
    page: page("SellerTermsV2", () => import("../../site/legal/SellerTermsV2")),
  },
];
