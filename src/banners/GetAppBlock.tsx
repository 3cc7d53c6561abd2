/*
 * Builds the card that offers the wallet or the affiliate app. The kind picks the texts and the
 * start page from APPS and is also passed to the manifest and download hooks, so that installing
 * from the browser and downloading the package concern the same app. The browser instructions
 * don't depend on either download; the store link appears only if APP_STORE_URLS has an address,
 * and the download link replaces the "coming soon" text once useAppDownload reports ready.
 */
import { Download, Play } from "lucide-react";
import { Link } from "react-router";
import { useLang } from "../base/lang";
import { accountPaths, sitePaths } from "../base/paths";
import { useAppManifest } from "../base/use-app-manifest";
import { useMediaQuery } from "../lib/hooks";
import { MAIN_SITE_HOST } from "../platform/settings";
import { buttonClass } from "../widgets/button-class";
import { ExternalLink } from "../widgets/ExternalLink";
import { APP_STORE_URLS, APP_VERSION, useAppDownload } from "./app-downloads";
import { DownloadCode } from "./DownloadCode";

/**
 * The keys are the accepted values of GetAppBlock's kind. They also end up in the icon's path,
 * such as /apps/wallet-192.png, and in the hash of the link to all apps, so renaming a key means
 * renaming those targets too.
 */
const APPS = {
  wallet: {
    name: "Zem Wallet",
    start: accountPaths.wallet,
    en: "Your balance, points and withdrawals — one tap from your Home Screen.",
    bn: "ব্যালান্স, পয়েন্ট আর টাকা তোলা — Home Screen থেকে এক ট্যাপে।",
  },
  affiliate: {
    name: "Zem Affiliate",
    start: accountPaths.affiliate,
    en: "Your link, clicks, orders and earnings — always in your pocket.",
    bn: "আপনার লিংক, ক্লিক, অর্ডার আর আয় — সবসময় পকেটে।",
  },
};

/**
 * Offers an app for one part of the site. While it is shown, the browser's own install menu
 * installs this app.
 */
export function GetAppBlock({ kind }: { kind: keyof typeof APPS }) {
  const { t } = useLang();
  // Has to stay in effect while the block is mounted, because browsers install what the page's
  // manifest link names; the menu steps described below would otherwise not lead to this app.
  useAppManifest(kind);
  // The url goes into both the download link and the QR code, and neither is rendered before ready
  // is true.
  const { url, ready } = useAppDownload(kind);
  // The QR code is meant for scanning with a second device. On screens narrower than 1024 pixels
  // it isn't rendered at all, rather than hidden with CSS.
  const isWide = useMediaQuery("(min-width: 1024px)");
  const { name, start, en, bn } = APPS[kind];
  // No separator is added, so the slash has to come from one of the two parts. The result is only
  // shown as text, not used as a link.
  const address = MAIN_SITE_HOST + start;
  return (
    <div
      id="app"
      className="flex scroll-mt-44 items-center gap-8 rounded-card border border-line bg-white p-5 md:p-8"
    >
      <div className="min-w-0 grow">
        <div className="flex items-center gap-4">
          <img
            src={`/apps/${kind}-192.png`}
            alt=""
            width={64}
            height={64}
            className="shrink-0 rounded-card"
          />
          <div className="min-w-0">
            <p className="font-semibold text-muted text-sm">{t("The app", "অ্যাপ")}</p>
            <h2 className="text-lg">{t(`Get the ${name} app`, `${name} অ্যাপ নিন`)}</h2>
          </div>
        </div>
        <p className="mt-3">{t(en, bn)}</p>
        <div className="mt-4 flex flex-wrap gap-2">
          {APP_STORE_URLS[kind] && (
            <ExternalLink href={APP_STORE_URLS[kind]} className={buttonClass()}>
              <Play size={18} aria-hidden="true" />
              Google Play
            </ExternalLink>
          )}
          {ready ? (
            <a href={url} className={buttonClass()}>
              <Download size={18} aria-hidden="true" />
              {t(
                `Download for Android · v${APP_VERSION}`,
                `Android-এর জন্য ডাউনলোড · v${APP_VERSION}`,
              )}
            </a>
          ) : (
            <p className="inline-flex min-h-11 items-center rounded-card border border-line-strong border-dashed px-4 text-muted text-sm">
              {t("Android app (APK) — coming soon", "Android অ্যাপ (APK) — শিগগির আসছে")}
            </p>
          )}
        </div>
        <div className="mt-4 rounded-card bg-alt p-4 text-sm">
          <p className="font-semibold">
            {t("Install it now from your browser", "এখনই ব্রাউজার থেকে ইনস্টল করুন")}
          </p>
          <p className="mt-2">
            <b>Android (Chrome):</b>{" "}
            {t(
              "on this page tap ⋮ → “Install app” or “Add to Home screen”.",
              "এই পেজে ⋮ → “Install app” বা “Add to Home screen” চাপুন।",
            )}
          </p>
          <p className="mt-1">
            <b>iPhone (Safari):</b>{" "}
            {t(
              "on this page tap Share → “Add to Home Screen”.",
              "এই পেজে Share → “Add to Home Screen” চাপুন।",
            )}
          </p>
          <p className="mt-2 text-muted">
            {t(
              `It installs as “${name}” and opens ${address}. Sign in once with your Zemora account.`,
              `“${name}” নামে ইনস্টল হবে, খুলবে ${address}। একবার আপনার Zemora অ্যাকাউন্টে সাইন ইন করুন।`,
            )}
          </p>
        </div>
        <Link
          to={`${sitePaths.download}#${kind}`}
          className="mt-2 inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline"
        >
          {t("All Zemora apps →", "Zemora-এর সব অ্যাপ →")}
        </Link>
      </div>
      {ready && isWide && (
        <DownloadCode url={url} size={120}>
          {t("Scan with your Android phone", "Android ফোনে স্ক্যান করুন")}
        </DownloadCode>
      )}
    </div>
  );
}
