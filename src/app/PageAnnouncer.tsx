import { useEffect, useRef } from "react";
import { useLocation } from "react-router";
import { announce, announcement } from "../base/announce";
import { focusElement, isFocusLost, pageHeading } from "../lib/focus";
import { useStore } from "../lib/hooks";

/** Some pages show their heading only after their record has loaded. */
const LATEST_HEADING_MS = 5_000;
const LOOK_EVERY_MS = 100;

/**
 * Moves the focus to the heading of a new page, so that screen readers announce it and the
 * keyboard starts there. An element that already has the focus, such as a search box, keeps it.
 */
export function PageAnnouncer() {
  const { pathname } = useLocation();
  const shown = useRef(pathname);
  const { text, at } = useStore(announcement);

  useEffect(() => {
    if (shown.current === pathname) return;
    shown.current = pathname;
    const latest = Date.now() + LATEST_HEADING_MS;
    const look = () => {
      const heading = pageHeading();
      if (!heading && Date.now() < latest) return;
      clearInterval(timer);
      if (isFocusLost()) focusElement(heading);
      else announce(heading?.textContent || document.title);
    };
    const timer = setInterval(look, LOOK_EVERY_MS);
    return () => clearInterval(timer);
  }, [pathname]);

  return (
    <div aria-live="polite" className="sr-only">
      <p key={at}>{text}</p>
    </div>
  );
}
