import { useLocation } from "react-router";
import { useLang } from "../base/lang";
import { useStore } from "../lib/hooks";
import { isPageLate } from "./chunk-reload";

/** Shows that an opened link is loading, while the previous page stays visible. */
export function PageProgress() {
  const { t } = useLang();
  const { pathname } = useLocation();
  // Another link may have been opened meanwhile, whose page was there at once.
  const isLate = useStore(isPageLate) && pathname !== window.location.pathname;
  return (
    isLate && (
      <div
        role="progressbar"
        aria-label={t("Opening the page", "পেজ খুলছে")}
        className="pointer-events-none fixed inset-x-0 top-0 z-60 h-1 animate-pulse bg-focus"
      />
    )
  );
}
