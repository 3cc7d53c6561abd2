/*
 * Decides whether a visitor to the seller site is offered an installation, and in which form.
 * Android visitors get the banner for the downloadable app, iOS visitors get written steps, and
 * others get a button when the browser can prompt. Nothing is shown inside an app that is already
 * installed.
 */
import { useState, useSyncExternalStore } from "react";
import { isSellerHost } from "../base/app-links";
import {
  canPromptInstall,
  isAndroid,
  isIos,
  promptInstall,
  subscribeInstallPrompt,
} from "../base/install-prompt";
import { useLang } from "../base/lang";
import { isStandaloneApp } from "../lib/installed-app";
import { isNativeApp } from "../platform/phone-app";
import { buttonClass } from "../widgets/button-class";
import { SellerAppBanner } from "./SellerAppBanner";

/** Offers to install the seller centre as an app, with the steps for the visitor's device. */
export function InstallSellerApp({ compact = false }: { compact?: boolean }) {
  const { t } = useLang();
  // The browser may offer its prompt after the first render, so the component subscribes to it and
  // renders again when that changes.
  const canInstall = useSyncExternalStore(subscribeInstallPrompt, canPromptInstall);
  const [isAccepted, setIsAccepted] = useState(false);
  // These returns must stay below the hooks, which React needs to run in the same order on every
  // render.
  if (!isSellerHost() || isNativeApp() || isStandaloneApp() || isAccepted) return null;
  if (isAndroid()) return <SellerAppBanner compact={compact} />;
  // iOS visitors can follow the steps by hand, but elsewhere the panel is useful only with a
  // prompt to open.
  if (!isIos() && !canInstall) return null;
  return (
    <section
      aria-label={t("Install Zemora Seller", "Zemora Seller ইনস্টল করুন")}
      className={`rounded-card border border-line bg-alt ${compact ? "p-4" : "p-5 md:p-6"}`}
    >
      <h2 className="text-base">
        {t("Put Zemora Seller on your phone", "ফোনে Zemora Seller রাখুন")}
      </h2>
      <p className="mt-1 text-sm">{isIos() ? <StepsForIos /> : <StepsForOthers />}</p>
      {canInstall && (
        <button
          type="button"
          onClick={async () => setIsAccepted(await promptInstall())}
          className={`mt-3 ${buttonClass("action", "small")}`}
        >
          {t("Install Zemora Seller", "Zemora Seller ইনস্টল করুন")}
        </button>
      )}
    </section>
  );
}

/**
 * The names of Safari's buttons stay in English in the Bangla text and are marked as such, so
 * screen readers can pronounce them properly.
 */
function StepsForIos() {
  const { bn } = useLang();
  return bn ? (
    <>
      Safari-তে <b lang="en">Share</b>, তারপর <b lang="en">Add to Home Screen</b> চাপুন। এরপর Seller
      Center অ্যাপের মতো খুলবে, পণ্যের লিংক সরাসরি <b>লিংক থেকে যোগ</b> পেজে পেস্ট করতে পারবেন।
    </>
  ) : (
    <>
      In Safari, tap <b>Share</b> then <b>Add to Home Screen</b>. Seller Center then opens like an
      app, and you can paste a product link straight into <b>Add from link</b>.
    </>
  );
}

function StepsForOthers() {
  const { bn } = useLang();
  return bn ? (
    <>
      একবার ইনস্টল করুন। এরপর Mercari, Amazon বা Rakuten অ্যাপে <b lang="en">Share → Zemora Seller</b>{" "}
      চাপলেই পণ্যের ফর্ম নিজে থেকে পূরণ হবে।
    </>
  ) : (
    <>
      Install it once, then in the Mercari, Amazon or Rakuten app tap <b>Share → Zemora Seller</b>{" "}
      and the product form fills itself.
    </>
  );
}
