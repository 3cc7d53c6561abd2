/*
 * Draws the card of one app, from its coloured header and features down to the ways of getting it.
 * The app's kind ties the parts together: it is the card's anchor, and it looks up both the APK
 * download and the store address. Each route has its own fallback, so a card still offers the web
 * link when neither the APK nor the store page is available.
 */
import { Download, Play } from "lucide-react";
import { Link } from "react-router";
import { APP_STORE_URLS, APP_VERSION, useAppDownload } from "../../banners/app-downloads";
import { DownloadCode } from "../../banners/DownloadCode";
import { useLang } from "../../base/lang";
import type { Bilingual } from "../../lib/sentence";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import type { DOWNLOAD_APPS } from "./download-apps";

/**
 * Holds the shape shared by both store badges; StoreBadge adds the colours and the border style.
 */
const BADGE = "inline-flex min-h-12 items-center gap-3 rounded-card border px-4 py-1.5 text-left";

/**
 * Only the small upper line varies. Sharing the rest keeps the badge the same whether it is a link
 * or plain text.
 */
function BadgeText({ above }: { above: Bilingual }) {
  const { say } = useLang();
  return (
    <>
      <Play size={20} aria-hidden="true" />
      <span>
        <span className="block text-xs">{say(above)}</span>
        <span className="block font-semibold">Google Play</span>
      </span>
    </>
  );
}

/**
 * An empty address means the app is not in the store yet. The badge then becomes a dashed
 * paragraph, so there is nothing to click or focus.
 */
const StoreBadge = ({ url }: { url: string }) =>
  url ? (
    <ExternalLink href={url} className={`${BADGE} border-action bg-action text-action-on`}>
      <BadgeText above={{ en: "Get it on", bn: "ডাউনলোড করুন" }} />
    </ExternalLink>
  ) : (
    <p className={`${BADGE} border-line-strong border-dashed text-muted`}>
      <BadgeText above={{ en: "Coming soon on", bn: "শিগগির আসছে" }} />
    </p>
  );

function WebLink({ href, label }: { href: string; label: Bilingual }) {
  const { say } = useLang();
  const look =
    "inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline";
  // Full addresses get a plain anchor, which loads the other site; paths within this site go
  // through the router without a page load. The seller app's href starts with SELLER_SITE_ORIGIN
  // and takes the first way, while a path such as "/example" takes the second.
  return href.startsWith("http") ? (
    <a href={href} className={look}>
      {say(label)}
    </a>
  ) : (
    <Link to={href} className={look}>
      {say(label)}
    </Link>
  );
}

/** An app's description and all ways to install it. */
export function DownloadAppCard({ app }: { app: (typeof DOWNLOAD_APPS)[number] }) {
  // The bn flag keeps the Bengali tagline from appearing twice: Bengali readers already get it
  // from say(tagline), and other readers see it as an extra line.
  const { bn, t, say } = useLang();
  // Without an image the header draws Icon in white on the accent colour. The fields of web are
  // passed straight to WebLink, so their names must match its props.
  const { kind, name, tagline, accent, tint, image, Icon, features, web } = app;
  // One ready flag controls both the APK button and the QR code, so the code never appears without
  // a working button. When it is false, a note points to the web link further down, which
  // therefore has to stay below it. Small screens hide the code, as a phone can't scan its own
  // display.
  const { url, ready } = useAppDownload(kind);
  return (
    <section
      id={kind}
      className="flex scroll-mt-4 flex-col overflow-hidden rounded-card border border-line md:scroll-mt-44"
    >
      <header className="flex items-center gap-4 p-5" style={{ background: tint }}>
        {image ? (
          <img src={image} alt="" width={56} height={56} className="shrink-0 rounded-card" />
        ) : (
          <span
            className="flex size-14 shrink-0 items-center justify-center rounded-card text-white"
            style={{ background: accent }}
          >
            <Icon size={28} aria-hidden="true" />
          </span>
        )}
        <div className="min-w-0">
          <h2 className="text-lg">{name}</h2>
          <p className="text-sm">{say(tagline)}</p>
          {!bn && (
            <p lang="bn" className="text-muted text-sm">
              {tagline.bn}
            </p>
          )}
        </div>
      </header>
      <ul className="grid grow content-start gap-4 p-5">
        {features.map(([FeatureIcon, title, text]) => (
          <li key={title.en} className="flex gap-3">
            <FeatureIcon
              size={20}
              aria-hidden="true"
              className="mt-0.5 shrink-0"
              style={{ color: accent }}
            />
            <div>
              <h3 className="text-base">{say(title)}</h3>
              <p className="text-muted text-sm">{say(text)}</p>
            </div>
          </li>
        ))}
      </ul>
      <div className="flex items-center justify-between gap-4 border-line border-t p-5">
        <div className="flex min-w-0 grow flex-col items-start gap-3">
          {ready ? (
            <a href={url} className={`${buttonClass()} max-sm:w-full`}>
              <Download size={18} aria-hidden="true" />
              {t("Download APK", "APK ডাউনলোড করুন")} · v{APP_VERSION}
            </a>
          ) : (
            <p className="inline-flex min-h-11 items-center rounded-card border border-line-strong border-dashed px-4 py-2 text-muted text-sm">
              {t(
                "Android APK coming soon — use the web app below",
                "Android APK শিগগির আসছে। আপাতত নিচের লিংক থেকে ব্যবহার করুন",
              )}
            </p>
          )}
          <StoreBadge url={APP_STORE_URLS[kind]} />
          <WebLink {...web} />
        </div>
        {ready && (
          <div className="max-sm:hidden">
            <DownloadCode url={url} size={112}>
              {t("Scan with your phone", "ফোন দিয়ে স্ক্যান করুন")}
            </DownloadCode>
          </div>
        )}
      </div>
    </section>
  );
}
