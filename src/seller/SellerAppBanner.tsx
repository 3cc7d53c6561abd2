/*
 * Promotes the seller app with a download link for Android and a link to the installation guide,
 * which also covers iPhone. On wide screens a code to scan carries the same download address over
 * to a phone. The compact form has smaller text, icons and buttons, and leaves the code out.
 * Inside the native app nothing is rendered.
 */
import { Download, Share2, Smartphone } from "lucide-react";
import { APP_VERSION, useAppDownloadUrl } from "../banners/app-downloads";
import { DownloadCode } from "../banners/DownloadCode";
import { useLang } from "../base/lang";
import { sitePaths } from "../base/paths";
import { useMediaQuery } from "../lib/hooks";
import { isNativeApp } from "../platform/phone-app";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { buttonClass } from "../widgets/button-class";

export function SellerAppBanner({ compact = false }: { compact?: boolean }) {
  const { t } = useLang();
  const url = useAppDownloadUrl("seller");
  // Below this width the visitor is probably already on a phone, where a code to scan is of little
  // use.
  const isWide = useMediaQuery("(min-width: 768px)");
  // Comes after the hooks, because React needs them to run on every render. The check is repeated
  // here so that the banner doesn't depend on its parent having made it.
  if (isNativeApp()) return null;
  // The guide's link includes the main site's origin because this banner also appears on the
  // seller host, where a bare path would stay on that host.
  return (
    <section
      aria-label={t("Zemora Seller app", "Zemora Seller অ্যাপ")}
      className={`flex items-center gap-6 rounded-card border border-line bg-alt ${compact ? "p-4" : "p-5 md:p-8"}`}
    >
      <div className="min-w-0 grow">
        <div className="flex items-center gap-3">
          <Smartphone size={compact ? 20 : 28} aria-hidden="true" className="shrink-0" />
          <h2 className={compact ? "text-base" : "text-lg"}>
            {t("Get the Zemora Seller app", "Zemora Seller অ্যাপ নিন")}
          </h2>
        </div>
        <p className={`mt-2 max-w-3xl ${compact ? "text-sm" : ""}`}>
          {t(
            "Add products straight from Mercari, Amazon or Rakuten with",
            "Mercari, Amazon বা Rakuten থেকে সরাসরি পণ্য যোগ করুন:",
          )}{" "}
          <b className="whitespace-nowrap">
            <Share2 size={14} aria-hidden="true" className="inline" />{" "}
            {t("Share → Zemora Seller", "শেয়ার → Zemora Seller")}
          </b>
          {t(
            ", get a notification for every order, and manage your shop from your phone.",
            "। প্রতিটি অর্ডারের নোটিফিকেশন পান, ফোন থেকেই দোকান চালান।",
          )}
        </p>
        <div className="mt-4 flex flex-wrap gap-2">
          <a href={url} className={buttonClass("action", compact ? "small" : "normal")}>
            <Download size={18} aria-hidden="true" />
            {t(`Download for Android · v${APP_VERSION}`, `Android-এ ডাউনলোড · v${APP_VERSION}`)}
          </a>
          <a
            href={`${MAIN_SITE_ORIGIN}${sitePaths.download}#seller`}
            className={buttonClass("plain", compact ? "small" : "normal")}
          >
            {t("How to install · iPhone", "ইনস্টল করার নিয়ম · iPhone")}
          </a>
        </div>
      </div>
      {!compact && isWide && (
        <DownloadCode url={url} size={96}>
          {t("Scan with your phone", "ফোন দিয়ে স্ক্যান করুন")}
        </DownloadCode>
      )}
    </section>
  );
}
