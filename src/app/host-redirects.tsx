import { type ReactNode, useEffect, useState } from "react";
import { useLocation } from "react-router";
import {
  isMainHost,
  isPathOnServiceHost,
  mainSiteUrl,
  sellerHostPath,
  serviceHostUrl,
  serviceOfHost,
  serviceOfPath,
} from "../base/app-links";
import { SELLER_SITE_ORIGIN } from "../platform/settings";
import { RedirectNotice } from "../widgets/RedirectNotice";
import { forgetCartLines, withCartLines } from "./japan-cart-hand-over";

function HandOver({ path }: { path: string }) {
  // Only the main site has a page for the cart.
  const takesCart = !serviceOfPath(path);
  const [href] = useState(() => {
    const address = serviceHostUrl(path);
    return takesCart ? withCartLines(address) : address;
  });
  useEffect(() => {
    if (takesCart) forgetCartLines();
  }, [takesCart]);
  return <RedirectNotice href={href} label="Opening Zemora" />;
}

/** A service's sub-host shows that service alone and hands every other path over to its own host. */
export function ServiceHostGuard({ children }: { children: ReactNode }) {
  const { pathname, search, hash } = useLocation();
  const kind = serviceOfHost();
  if (!kind || isPathOnServiceHost(kind, pathname)) return children;
  return <HandOver path={pathname + search + hash} />;
}

/** Around a page of the seller centre: the main domain sends its visitors to the seller host. */
export function SellerHostRedirect({ children }: { children: ReactNode }) {
  const { pathname, search } = useLocation();
  if (!isMainHost()) return children;
  const href = SELLER_SITE_ORIGIN + sellerHostPath(pathname) + search;
  return <RedirectNotice href={href} label="Opening Zemora Seller Center" />;
}

/** Answers every path that the seller host doesn't know. */
export function MainSiteRedirect() {
  const { pathname, search, hash } = useLocation();
  return <RedirectNotice href={mainSiteUrl(pathname + search + hash)} label="Opening Zemora" />;
}
