/*
 * Holds back the browser's own install prompt on narrow screens and offers the site's invitation
 * instead. The event is kept as the offer, which in turn starts loading the invitation's module;
 * either answer ends the waiting and is remembered in local storage.
 */
import { useEffect, useState } from "react";
import type { InstallOffer } from "../base/install-offer";
import { localStore } from "../lib/browser-storage";
import { useLazyModule } from "../lib/hooks";

const DISMISSED_KEY = "zemora_pwa_install_dismissed";
const PHONE_WIDTH = 640;

const loadInvitation = () => import("./InstallInvitation");

/** Offers phone visitors once to install the site as an app, when their browser supports it. */
export function InstallBanner() {
  // Decided once, on the first render, so a window resized later neither gains nor loses the
  // banner.
  const [waiting, setWaiting] = useState(
    () => !localStore.get(DISMISSED_KEY) && window.innerWidth < PHONE_WIDTH,
  );
  const [offer, setOffer] = useState<InstallOffer | null>(null);
  const invitation = useLazyModule(loadInvitation, offer !== null);

  useEffect(() => {
    if (!waiting) return;
    const hold = (event: Event) => {
      event.preventDefault();
      setOffer(event as InstallOffer);
    };
    window.addEventListener("beforeinstallprompt", hold);
    return () => window.removeEventListener("beforeinstallprompt", hold);
  }, [waiting]);

  if (!waiting || !offer) return null;

  // Clearing `waiting` hides the banner and also removes the listener through the effect's
  // cleanup.
  const end = () => {
    setWaiting(false);
    localStore.set(DISMISSED_KEY, "1");
  };
  return invitation && <invitation.InstallInvitation offer={offer} onEnd={end} />;
}
