import { useEffect, useEffectEvent, useState } from "react";
import { useBackToClose } from "./back-to-close";
import { useLang } from "./lang";

/** Returns the page of this site that a click opens in this tab, or null. */
function pageOpenedBy({ target, button, ctrlKey, metaKey, shiftKey }: MouseEvent): URL | null {
  const link = (target as Element).closest<HTMLAnchorElement>("a[href]");
  if (!link || button !== 0 || ctrlKey || metaKey || shiftKey) return null;
  if ((link.target && link.target !== "_self") || link.hasAttribute("download")) return null;
  const page = new URL(link.href);
  return page.origin === location.origin ? page : null;
}

/**
 * While `isUnsaved`, asks before the page is left by a link, Back, a reload or closing the tab.
 * Use it only where `useDraftState` can't keep the input.
 */
export function useLeaveWarning(isUnsaved: boolean): void {
  const { t } = useLang();
  const [isLeaving, setIsLeaving] = useState(false);
  const isActive = isUnsaved && !isLeaving;

  const mayLeave = useEffectEvent(() =>
    window.confirm(
      t(
        "Leave this page? What isn’t saved yet will be lost.",
        "পেজ থেকে বের হবেন? যা এখনো সেভ হয়নি, তা হারিয়ে যাবে।",
      ),
    ),
  );

  useBackToClose(isActive, () => {
    if (!mayLeave()) return;
    setIsLeaving(true);
    // Back has only reached the page's own history entry.
    setTimeout(() => history.back());
  });

  useEffect(() => {
    if (!isActive) return;
    const onUnload = (event: BeforeUnloadEvent) => event.preventDefault();
    const onClick = (event: MouseEvent) => {
      const page = pageOpenedBy(event);
      if (!page || page.pathname === location.pathname || mayLeave()) return;
      event.preventDefault();
      event.stopPropagation();
    };
    window.addEventListener("beforeunload", onUnload);
    // Before the router hears the click.
    document.addEventListener("click", onClick, { capture: true });
    return () => {
      window.removeEventListener("beforeunload", onUnload);
      document.removeEventListener("click", onClick, { capture: true });
    };
  }, [isActive]);
}
