import { useEffect } from "react";
import { useLocation } from "react-router";
import { consolePaths } from "../base/paths";
import { startTracking } from "../base/track-event";
import { localStore } from "../lib/browser-storage";

/** Tells the affiliate programme of the address, if it names an affiliate or one is remembered. */
function captureReferralFromQuery(search: string): void {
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
    if (!pathname.startsWith(consolePaths.home)) captureReferralFromQuery(search);
  }, [pathname, search]);

  return null;
}
