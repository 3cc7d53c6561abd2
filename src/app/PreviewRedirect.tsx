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

/** The site once stood under a preview address; screens that only existed there open the home. */
export function PreviewRedirect() {
  const { pathname, search } = useLocation();
  // Two slashes at the start would lead to another host.
  const path = pathname.slice(PREVIEW_PREFIX.length).replace(/^[/\\]*/, "/");
  const screen = path.split("/")[1] ?? "";
  const isGone = PREVIEW_ONLY_SCREENS.includes(screen) || path.startsWith(sellerPaths.orderPreview);
  return <Navigate replace to={(isGone ? "/" : path) + search} />;
}
