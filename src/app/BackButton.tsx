/*
 * Decides what the phone's back button does and shows the hint before the app closes. The
 * plug-in's listener is added once on mounting and passes each press to `goBack`, which tries
 * three things in order: an open panel, an earlier page, closing the app. A ref holds the time of
 * the last hint for that decision, while the state only drives what is drawn.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { isPanelOnTop } from "../base/back-to-close";
import { useLang } from "../base/lang";
import { sellerPaths, sitePaths } from "../base/paths";
import { SECOND_MS } from "../lib/time";
import { isNativePluginAvailable } from "../platform/phone-app";
import { FloatingBox } from "../widgets/FloatingBox";

/** On these pages, pressing the back button twice closes the app. */
const DOUBLE_BACK_EXIT_PATHS = [sitePaths.home, sellerPaths.home];

const EXIT_WINDOW_MS = 2 * SECOND_MS;

/** The number of earlier pages of the site in this tab, as counted by the router. */
const historyIndex = (): number => Number(history.state?.idx) || 0;

/** Handles the phone's back button. */
export function BackButton() {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const { t } = useLang();
  const [hinting, setHinting] = useState(false);
  const hintedAt = useRef(0);

  // An effect event sees the current path at each press, although the listener is added only once.
  const goBack = useEffectEvent((closeApp: () => void) => {
    if (isPanelOnTop()) history.back();
    else if (!DOUBLE_BACK_EXIT_PATHS.includes(pathname)) {
      // Index 0 means that the tab has no earlier page of the site. Home then replaces the page,
      // so that no entry for it stays behind.
      if (historyIndex() > 0) navigate(-1);
      else navigate("/", { replace: true });
    } else if (Date.now() - hintedAt.current < EXIT_WINDOW_MS) {
      // With a window of 2 seconds, a second press after 1.5 seconds closes the app; one after
      // exactly 2 seconds only shows the hint again.
      closeApp();
    } else {
      hintedAt.current = Date.now();
      setHinting(true);
      setTimeout(() => setHinting(false), EXIT_WINDOW_MS);
    }
  });

  useEffect(() => {
    if (!isNativePluginAvailable("App")) return;
    const listening = import("@capacitor/app").then(({ App }) =>
      App.addListener("backButton", () => goBack(() => App.exitApp())),
    );
    listening.catch(() => {
      // Without the plug-in, the phone's default behaviour stays.
    });
    return () => {
      // The handle exists only after the import, so removal waits for it, even if the component is
      // gone by then.
      listening.then((handle) => handle.remove()).catch(() => {});
    };
  }, []);

  return (
    hinting && (
      <FloatingBox aside="up" className="inset-x-0 bottom-24 z-60 mx-auto w-max">
        <output className="block rounded-full bg-ink px-4 py-2 font-medium text-sm text-white">
          {t("Press back again to close Zemora", "Zemora বন্ধ করতে আবার ব্যাক চাপুন")}
        </output>
      </FloatingBox>
    )
  );
}
