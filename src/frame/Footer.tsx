import { type ComponentType, lazy, Suspense } from "react";
import { isSellerHost } from "../base/app-links";

/** The footer is below the content, so it loads later. Without it the page still works. */
const later = (load: () => Promise<ComponentType>) =>
  lazy(async () => ({ default: await load().catch(() => () => null) }));

const MainFooter = later(async () => (await import("./MainFooter")).MainFooter);
const SellerCenterFooter = later(
  async () => (await import("./seller/SellerCenterFooter")).SellerCenterFooter,
);

/** The footer of all customer pages; the seller centre has its own. */
export const SiteFooter = () => (
  // Reserves a full window height, so that the content above doesn't move when the footer
  // arrives.
  <Suspense fallback={<div className="min-h-dvh" />}>
    {isSellerHost() ? <SellerCenterFooter /> : <MainFooter />}
  </Suspense>
);
