import { useEffect } from "react";
import { useLocation } from "react-router";
import { localStore } from "../lib/browser-storage";
import { startTracking } from "./track-event";

/** Tells the affiliate programme of the address, if it names an affiliate or one is remembered. */
export function captureReferralFromQuery(search: string): void {
  if (!/[?&]aff=/.test(search) && !localStore.get("zmx_aff")) return;
  import("../affiliate/referral")
    .then(({ captureAffiliate }) => captureAffiliate(search))
    .catch(() => {});
}

/** Follows the visitor from page to page for analytics, advertising and referrals. */
export function RouteTracker() {
  const { pathname, search } = useLocation();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the next page may allow it.
  useEffect(startTracking, [pathname]);

  useEffect(() => {
    if (!pathname.startsWith("/admin")) captureReferralFromQuery(search);
  }, [pathname, search]);

  return null;
}
