import { useEffect, useState } from "react";
import { useLocation } from "react-router";
import { isSellerHost } from "../base/app-links";
import { useLazyModule, useMediaQuery } from "../lib/hooks";
import { SECOND_MS } from "../lib/time";
import { BottomNav } from "./BottomNav";
import { floatingWidgetsOf } from "./floating-widgets";
import { InstallBanner } from "./InstallBanner";

const loadAssistant = () => import("../site/zemu/AssistantLauncher");

/** What floats above the pages, each where its host and path allow. */
export function FloatingWidgets() {
  const { launcher, phoneChrome } = floatingWidgetsOf(useLocation().pathname, isSellerHost());
  const isWide = useMediaQuery("(min-width: 1024px)");
  const hasLauncher = launcher !== null && (launcher !== "wide" || isWide);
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

/** The page itself comes first, with its pictures. */
function useIsPageSettled(): boolean {
  const [isSettled, setIsSettled] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const settle = () => {
      timer = setTimeout(() => setIsSettled(true), SECOND_MS);
    };
    if (document.readyState === "complete") settle();
    else window.addEventListener("load", settle);
    return () => {
      window.removeEventListener("load", settle);
      clearTimeout(timer);
    };
  }, []);
  return isSettled;
}
