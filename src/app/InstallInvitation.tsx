/*
 * Draws the floating box that asks a phone visitor to install the app, and passes the answer on
 * through `onEnd`. It keeps no state of its own: the box disappears when the parent stops
 * rendering it.
 */
import type { InstallOffer } from "../base/install-offer";
import { showInstallOffer } from "../base/install-prompt";
import { LogoMark } from "../base/Logo";
import { useLang } from "../base/lang";
import { buttonClass } from "../widgets/button-class";
import { FloatingBox } from "../widgets/FloatingBox";

type InstallInvitationProps = {
  offer: InstallOffer;
  /** Called after either answer: the offer is made only once. */
  onEnd: () => void;
};

/**
 * Dismissing calls `onEnd` at once, while installing calls it after the promise of
 * `showInstallOffer` is fulfilled, so the box stays in place until then.
 */
export function InstallInvitation({ offer, onEnd }: InstallInvitationProps) {
  const { t } = useLang();
  return (
    <FloatingBox
      aside="up"
      className="right-21 bottom-[calc(4rem+env(safe-area-inset-bottom))] left-3 z-40 flex items-center gap-3 rounded-card bg-ink py-1 pl-3 text-white sm:hidden"
    >
      <LogoMark size={36} className="shrink-0" />
      <p className="min-w-0 flex-1 text-sm font-medium">
        {t("Install Zemora App", "Zemora অ্যাপ ইনস্টল করুন", "Zemoraアプリをインストール")}
      </p>
      <button
        type="button"
        onClick={() => showInstallOffer(offer).then(onEnd)}
        className={buttonClass("plain", "small")}
      >
        {t("Install", "ইনস্টল করুন")}
      </button>
      <button
        type="button"
        onClick={onEnd}
        aria-label={t("Dismiss", "বন্ধ করুন")}
        className="-ml-2 grid size-11 place-items-center text-lg"
      >
        ×
      </button>
    </FloatingBox>
  );
}
