/*
 * Decides which floating elements appear and when the assistant is loaded. Path and host give the
 * kind of launcher and whether the phone's bars are shown; the screen's width and the page's
 * loading state then hold the launcher back where needed.
 */
import { useEffect, useState } from "react";
import { useLocation } from "react-router";
import { isSellerHost } from "../base/app-links";
import { useLazyModule, useMediaQuery } from "../lib/hooks";
import { SECOND_MS } from "../lib/time";
import { BottomNav } from "./BottomNav";
import { floatingWidgetsOf } from "./floating-widgets";
import { InstallBanner } from "./InstallBanner";

const loadAssistant = () => import("../site/zemu/AssistantLauncher");

/** The floating elements above the pages: which ones appear depends on host and path. */
export function FloatingWidgets() {
  const { launcher, phoneChrome } = floatingWidgetsOf(useLocation().pathname, isSellerHost());
  const isWide = useMediaQuery("(min-width: 1024px)");
  // A "wide" launcher needs at least 1024 pixels; the other kinds appear at any width.
  const hasLauncher = launcher !== null && (launcher !== "wide" || isWide);
  // The hook stands before `&&` so that it runs at each render, whatever `hasLauncher` is.
  const assistant = useLazyModule(loadAssistant, useIsPageSettled() && hasLauncher);
  return (
    <div className="print:hidden">
      {assistant && hasLauncher && <assistant.AssistantLauncher compact={launcher !== "full"} />}
      {phoneChrome && (
        <>
          <BottomNav />
          <InstallBanner />
        </>
      )}
    </div>
  );
}

/** Returns true after the page and its pictures have loaded. */
function useIsPageSettled(): boolean {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const settle = () => {
      // Waits a little longer after loading, so that the assistant's code doesn't compete with the
      // page.
      timer = setTimeout(() => setIsSettled(true), SECOND_MS);
    };
    // If the page has already loaded, the event won't come again, and a listener alone would wait
    // forever.
    if (document.readyState === "complete") settle();
    else window.addEventListener("load", settle);
    return () => {
      window.removeEventListener("load", settle);
      clearTimeout(timer);
    };
  }, []);
  return isSettled;
}
