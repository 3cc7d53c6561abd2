import { useEffect, useState } from "react";
import { useI18n } from "../base/i18n";
import { type InstallOffer, showInstallOffer } from "../base/install-prompt";
import { LogoMark } from "../base/Logo";
import { localStore } from "../lib/browser-storage";
import { buttonClass } from "../widgets/button-class";
import { Floating } from "../widgets/Floating";

const DISMISSED_KEY = "zemora_pwa_install_dismissed";
const PHONE_WIDTH = 640;

/** Invites phone visitors, once, to install the site as an app when their browser offers it. */
export function InstallBanner() {
  const { t } = useI18n({ light: true });
  const [waiting, setWaiting] = useState(
    () => !localStore.get(DISMISSED_KEY) && window.innerWidth < PHONE_WIDTH,
  );
  const [offer, setOffer] = useState<InstallOffer | null>(null);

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

  const dismiss = () => {
    setWaiting(false);
    localStore.set(DISMISSED_KEY, "1");
  };
  const install = async () => {
    await showInstallOffer(offer);
    dismiss();
  };
  return (
    <Floating
      aside="up"
      className="right-21 bottom-[calc(4rem+env(safe-area-inset-bottom))] left-3 z-40 flex items-center gap-3 rounded-card bg-ink py-1 pl-3 text-white sm:hidden"
    >
      <LogoMark size={36} className="shrink-0" />
      <p className="min-w-0 flex-1 text-sm font-medium">{t("pwa.install")}</p>
      <button type="button" onClick={install} className={buttonClass("plain", "small")}>
        Install
      </button>
      <button
        type="button"
        onClick={dismiss}
        aria-label="Dismiss"
        className="-ml-2 grid size-11 place-items-center text-lg"
      >
        ×
      </button>
    </Floating>
  );
}
