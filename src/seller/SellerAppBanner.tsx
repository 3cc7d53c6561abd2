import { Download, Share2, Smartphone } from "lucide-react";
import { sitePaths } from "../base/paths";
import { useMediaQuery } from "../lib/hooks";
import { isNativeApp } from "../platform/phone-app";
import { MAIN_SITE_ORIGIN } from "../platform/settings";
import { APP_VERSION, useAppDownloadUrl } from "../site/app-downloads";
import { DownloadCode } from "../site/DownloadCode";
import { buttonClass } from "../widgets/button-class";

/** Offers the seller's app for Android. */
export function SellerAppBanner({ compact = false }: { compact?: boolean }) {
  const url = useAppDownloadUrl("seller");
  const isWide = useMediaQuery("(min-width: 768px)");
  if (isNativeApp()) return null;
  return (
    <section
      aria-label="Zemora Seller app"
      className={`flex items-center gap-6 rounded-card border border-line bg-alt ${compact ? "p-4" : "p-5 md:p-8"}`}
    >
      <div className="min-w-0 grow">
        <div className="flex items-center gap-3">
          <Smartphone size={compact ? 20 : 28} aria-hidden="true" className="shrink-0" />
          <h2 className={compact ? "text-base" : "text-lg"}>Get the Zemora Seller app</h2>
        </div>
        <p className={`mt-2 max-w-3xl ${compact ? "text-sm" : ""}`}>
          Add products straight from Mercari, Amazon or Rakuten with{" "}
          <b className="whitespace-nowrap">
            <Share2 size={14} aria-hidden="true" className="inline" /> Share → Zemora Seller
          </b>
          , get a notification for every order, and manage your shop from your phone.
        </p>
        <div className="mt-4 flex flex-wrap gap-2">
          <a href={url} className={buttonClass("action", compact ? "small" : "normal")}>
            <Download size={18} aria-hidden="true" />
            Download for Android · v{APP_VERSION}
          </a>
          <a
            href={`${MAIN_SITE_ORIGIN}${sitePaths.download}#seller`}
            className={buttonClass("plain", compact ? "small" : "normal")}
          >
            How to install · iPhone
          </a>
        </div>
      </div>
      {!compact && isWide && (
        <DownloadCode url={url} size={96}>
          Scan with your phone
        </DownloadCode>
      )}
    </section>
  );
}
