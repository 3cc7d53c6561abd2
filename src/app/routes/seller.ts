import { messagesPage, SIGN_IN_ROUTES } from "./account";
import { MOVED_SELLER_ROUTES } from "./moved";
import { coming, type PageRow, type Row } from "./rows";

const welcomePage = coming("SellerWelcomePage");
const applyPage = coming("SellerOnboardingPage");
const editorPage = coming("SellerProductEditorPage");
const orderPage = coming("SellerOrderDetailPage");

/** The seller centre has the same paths on its own host and on a developer's machine. */
const SELLER_CENTER: PageRow[] = [
  { path: "/apply", page: applyPage },
  { path: "/seller", page: coming("SellerDashboardPage") },
  { path: "/seller/products", page: coming("SellerProductsPage") },
  { path: "/seller/products/new", page: editorPage },
  { path: "/seller/products/bulk", page: coming("SellerBulkUploadPage") },
  { path: "/seller/products/add-from-link", page: coming("SellerAddFromLinkPage") },
  { path: "/seller/products/:productId/edit", page: editorPage },
  { path: "/seller/inventory", page: coming("SellerInventoryPage") },
  { path: "/seller/returns", page: coming("SellerReturnsPage") },
  { path: "/seller/finance", page: coming("SellerFinancePage") },
  { path: "/seller/orders", page: coming("SellerOrdersPage") },
  { path: "/seller/orders/:orderId", page: orderPage },
  { path: "/seller/promotions", page: coming("SellerPromotionsPage") },
  { path: "/seller/coupons", page: coming("SellerCouponsPage") },
  { path: "/seller/store", page: coming("SellerStoreSettingsPage") },
];

/** All that the seller host serves itself; the rest lies on the main site. */
export const SELLER_HOST_PAGES: Row[] = [
  { path: "/", page: welcomePage },
  ...SIGN_IN_ROUTES,
  ...SELLER_CENTER,
  { path: "/account/messages", page: messagesPage },
  ...MOVED_SELLER_ROUTES,
];

const onSellerHost = (row: PageRow): PageRow => ({ ...row, onSellerHost: true });

export const SELLER_ROUTES: Row[] = [
  ...SELLER_CENTER.map(onSellerHost),
  onSellerHost({ path: "/seller-welcome", page: welcomePage }),
  onSellerHost({ path: "/devivor/sell", page: applyPage }),
  // The layout preview: an order page without an order.
  onSellerHost({ path: "/seller/orders/detail-preview", page: orderPage }),
  { path: "/seller-terms", page: coming("SellerTermsV2") },
];
