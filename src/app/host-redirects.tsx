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
import type { EntryState } from "../base/history-state";
import { asRecord } from "../lib/records";
import { SELLER_SITE_ORIGIN } from "../platform/settings";
import { RedirectNotice } from "../widgets/RedirectNotice";
import { forgetCartLines, withHostTransfer } from "./host-transfer";

function HandOver({ path }: { path: string }) {
  const { returnTarget } = asRecord(useLocation().state) as EntryState;
  const toMainSite = !serviceOfPath(path);
  const [href] = useState(() =>
    withHostTransfer(serviceHostUrl(path), { toMainSite, returnTarget }),
  );
  useEffect(() => {
    if (toMainSite) forgetCartLines();
  }, [toMainSite]);
  return <RedirectNotice href={href} name="Zemora" />;
}

/**
 * Shows only the service's own pages on its sub-host; redirects all other paths to their host.
 */
export function ServiceHostGuard({ children }: { children: ReactNode }) {
  const { pathname, search, hash } = useLocation();
  const kind = serviceOfHost();
  if (!kind || isPathOnServiceHost(kind, pathname)) return children;
  return <HandOver path={pathname + search + hash} />;
}

/** Wraps a seller centre page. On the main domain it redirects to the seller host. */
export function SellerHostRedirect({ children }: { children: ReactNode }) {
  const { pathname, search } = useLocation();
  if (!isMainHost()) return children;
  const href = SELLER_SITE_ORIGIN + sellerHostPath(pathname) + search;
  return <RedirectNotice href={href} name="Zemora Seller Center" />;
}

/** Redirects unknown paths of the seller host to the main site. */
export function MainSiteRedirect() {
  const { pathname, search, hash } = useLocation();
  return <RedirectNotice href={mainSiteUrl(pathname + search + hash)} name="Zemora" />;
}
