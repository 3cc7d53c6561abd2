import { useEffect } from "react";
import { useLocation } from "react-router";
import { localStore } from "../lib/browser-storage";
import { trackPage } from "./track-event";

/** Hands an address with an affiliate's code to the affiliate programme, as a stored referral too. */
export function captureReferralFromQuery(search: string): void {
  if (!/[?&]aff=/.test(search) && !localStore.get("zmx_aff")) return;
  import("../affiliate/referral")
    .then(({ captureAffiliate }) => captureAffiliate(search))
    .catch(() => {});
}

/** Follows the visitor from page to page for analytics, advertising and referrals. */
export function RouteTracker() {
  const { pathname, search } = useLocation();

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is counted is the page shown now.
  useEffect(trackPage, [pathname]);

  useEffect(() => {
    if (!pathname.startsWith("/admin")) captureReferralFromQuery(search);
  }, [pathname, search]);

  return null;
}
