import { Navigate, useLocation } from "react-router";
import { sellerPaths } from "../base/paths";

const PREVIEW_PREFIX = "/zemora-v4-preview";
const PREVIEW_ONLY_SCREENS = [
  "coupons",
  "account-design",
  "storefront-design",
  "seller-order-design",
  "admin-design",
];

/**
 * The site was once published under a preview address. Its old links open the same page here;
 * screens that existed only there open the home page.
 */
export function PreviewRedirect() {
  const { pathname, search } = useLocation();
  // Removes extra slashes: "//" at the start would lead to another host.
  const path = pathname.slice(PREVIEW_PREFIX.length).replace(/^[/\\]*/, "/");
  const screen = path.split("/")[1] ?? "";
  const isGone = PREVIEW_ONLY_SCREENS.includes(screen) || path.startsWith(sellerPaths.orderPreview);
  return <Navigate replace to={(isGone ? "/" : path) + search} />;
}
