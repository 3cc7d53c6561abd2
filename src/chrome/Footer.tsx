import { lazy, Suspense } from "react";
import { isSellerHost } from "../base/app-links";
import { SellerCenterFooter } from "../seller/SellerCenterFooter";

/** It lies below the page's content and may come later; without it the page is still a page. */
const MainFooter = lazy(async () => {
  const module = await import("./MainFooter").catch(() => null);
  return { default: module?.MainFooter ?? (() => null) };
});

/** Closes every customer page; the seller centre has a footer of its own. */
export const SiteFooter = () =>
  isSellerHost() ? (
    <SellerCenterFooter />
  ) : (
    // The footer fills the window too: what stands above stays where it is.
    <Suspense fallback={<div className="min-h-dvh" />}>
      <MainFooter />
    </Suspense>
  );
