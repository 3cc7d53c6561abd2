import { useEffect } from "react";
import { useLocation } from "react-router";
import { consolePaths } from "../base/paths";
import { startTracking } from "../base/track-event";
import { localStore } from "../lib/browser-storage";

/**
 * Reports the page's address to the affiliate programme when it contains a referral or one is
 * stored.
 */
function captureReferralFromQuery(search: string): void {
  if (!/[?&]aff=/.test(search) && !localStore.get("zmx_aff")) return;
  import("../affiliate/referral")
    .then(({ captureAffiliate }) => captureAffiliate(search))
    .catch(() => {});
}

/** Reports each page change to analytics, advertising and the affiliate programme. */
export function RouteTracker() {
  const { pathname, search } = useLocation();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the next page may allow it.
  useEffect(startTracking, [pathname]);

  useEffect(() => {
    if (!pathname.startsWith(consolePaths.home)) captureReferralFromQuery(search);
  }, [pathname, search]);

  return null;
}
