import { useLang } from "../base/lang";
import { useStore } from "../lib/hooks";
import { buttonClass } from "../widgets/button-class";
import { needsReload } from "./chunk-reload";
import { TOP_LINE } from "./NoConnectionNotice";

/** Answers a button whose part of the site is gone since a new release. What was typed stays. */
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
