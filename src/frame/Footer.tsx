import { type ComponentType, lazy, Suspense } from "react";
import { isSellerHost } from "../base/app-links";

/** It lies below the page's content and may come later; without it the page is still a page. */
const later = (load: () => Promise<ComponentType>) =>
  lazy(async () => ({ default: await load().catch(() => () => null) }));

const MainFooter = later(async () => (await import("./MainFooter")).MainFooter);
const SellerCenterFooter = later(
  async () => (await import("./seller/SellerCenterFooter")).SellerCenterFooter,
);

/** Closes every customer page; the seller centre has a footer of its own. */
export const SiteFooter = () => (
  // The footer fills the window too: what stands above stays where it is.
  <Suspense fallback={<div className="min-h-dvh" />}>
    {isSellerHost() ? <SellerCenterFooter /> : <MainFooter />}
  </Suspense>
);
