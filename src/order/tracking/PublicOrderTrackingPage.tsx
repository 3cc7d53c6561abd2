/*
 * Lays out the public tracking page around a single search object. The form writes the typed text
 * into it and submits it, and the results section reads the outcome from the same object, so the
 * two blocks need no direct link. The section carries the search's `results` ref and a tabIndex of
 * -1, which lets code move focus to it while the Tab key skips it. It is a polite live region, so
 * screen readers announce a new outcome without interrupting.
 */
import { useLang } from "../../base/lang";
import { sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { PRODUCT_DOMAIN } from "../../platform/settings";
import { TrackingForm } from "./TrackingForm";
import { TrackingHelp } from "./TrackingHelp";
import { TrackingResults } from "./TrackingResults";
import { useOrderSearch } from "./use-order-search";

/** Tracks any order without an account. */
export function PublicOrderTrackingPage() {
  const { t } = useLang();
  // Shared by both children: the form uses its text, hint and input ref, the results its result
  // and phone.
  const search = useOrderSearch();
  return (
    <PageFrame>
      <SeoHead
        title={t("Track your order — Zemora", "আপনার অর্ডার ট্র্যাক করুন — Zemora")}
        description="Track any Zemora order with your phone number or order number — website, Messenger, WhatsApp or phone orders."
        canonical={sitePaths.trackOrder}
      />
      <div className="mx-auto w-full max-w-2xl px-4 py-8 sm:py-12">
        <h1 className="text-xl">{t("Track your order", "আপনার অর্ডার ট্র্যাক করুন")}</h1>
        <p className="mt-2 text-muted">
          {t(
            `Works for every Zemora order — placed on ${PRODUCT_DOMAIN}, Messenger, WhatsApp, Instagram or by phone.`,
            `Zemora-র যেকোনো অর্ডার এখানে দেখুন — ${PRODUCT_DOMAIN}, মেসেঞ্জার, হোয়াটসঅ্যাপ, ইনস্টাগ্রাম বা ফোন, যেখানেই করে থাকুন।`,
          )}
        </p>
        <TrackingForm search={search} />
        <section
          ref={search.results}
          tabIndex={-1}
          aria-live="polite"
          aria-label={t("Search result", "খোঁজার ফলাফল")}
          className="mt-8 scroll-mt-44 outline-none"
        >
          <TrackingResults search={search} />
        </section>
        <TrackingHelp />
      </div>
    </PageFrame>
  );
}
