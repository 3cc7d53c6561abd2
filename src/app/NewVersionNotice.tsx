import { useLang } from "../base/lang";
import { useStore } from "../lib/hooks";
import { buttonClass } from "../widgets/button-class";
import { needsReload } from "./chunk-reload";
import { TOP_LINE } from "./NoConnectionNotice";

/**
 * Asks the visitor to reload when a new release has removed a module that this page needs. Typed
 * texts are kept.
 */
export function NewVersionNotice() {
  const { t } = useLang();
  return (
    useStore(needsReload) && (
      <div role="alert" className={TOP_LINE}>
        {t(
          "Zemora has a new version. Copy what you have typed, then load the page again.",
          "Zemora-র নতুন সংস্করণ এসেছে। যা লিখেছেন তা কপি করে রাখুন, তারপর পেজটি আবার লোড করুন।",
        )}
        <button
          type="button"
          onClick={() => location.reload()}
          className={`shrink-0 ${buttonClass("plain", "small")}`}
        >
          {t("Load again", "আবার লোড করুন")}
        </button>
      </div>
    )
  );
}
