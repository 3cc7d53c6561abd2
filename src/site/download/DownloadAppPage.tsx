/*
 * Lays out the download page: shortcuts by what the reader wants to do, one card for each app, the
 * steps for installing an APK and notes on its origin and on iPhones. Shortcuts and cards meet
 * through the app's kind, which is the link's hash on one side and the card's id on the other.
 * Texts are kept in both languages in constants or inline and chosen at render time.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { APP_VERSION } from "../../banners/app-downloads";
import { useLang } from "../../base/lang";
import { accountPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import type { Bilingual } from "../../lib/sentence";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { MAIN_SITE_HOST, SELLER_SITE_ORIGIN } from "../../platform/settings";
import { buttonClass } from "../../widgets/button-class";
import { NumberedSteps } from "../../widgets/NumberedSteps";
import { DownloadAppCard } from "./DownloadAppCard";
import { DOWNLOAD_APPS } from "./download-apps";

const sellerHost = new URL(SELLER_SITE_ORIGIN).host;
/**
 * Drops an empty trade name together with its comma: "Acme" gives "Acme, Japan", and no name gives
 * just "Japan".
 */
const publisher = [OPERATOR_DETAILS.tradeName, "Japan"].filter(Boolean).join(", ");

/**
 * Each kind must equal the kind of an entry in DOWNLOAD_APPS, because the link "#seller" looks for
 * the card with the id "seller". The type here is a plain string, so the compiler won't notice a
 * misspelt kind or a new app that has no shortcut.
 */
const WISHES: readonly (readonly [wish: Bilingual, kind: string])[] = [
  [{ en: "I want to buy", bn: "কিনতে চাই" }, "customer"],
  [{ en: "I want to sell", bn: "বিক্রি করতে চাই" }, "seller"],
  [{ en: "I want to earn", bn: "আয় করতে চাই" }, "affiliate"],
  [{ en: "My wallet", bn: "আমার Wallet" }, "wallet"],
];

/**
 * The first step quotes the label of the card's download button in both languages, so rewording
 * that button means changing this text too. Both languages stay in the data until render, since
 * the reader's choice is known only inside a component.
 */
const STEPS: readonly { title: Bilingual; text: Bilingual }[] = [
  {
    title: { en: "Download", bn: "ডাউনলোড করুন" },
    text: {
      en: "Tap “Download APK” (or scan the QR code with your phone).",
      bn: "“APK ডাউনলোড করুন” চাপুন (অথবা ফোন দিয়ে QR কোড স্ক্যান করুন)।",
    },
  },
  {
    title: { en: "Allow once", bn: "একবার অনুমতি দিন" },
    text: {
      en: "Android asks to allow installs from Chrome — tap Settings → Allow. You only do this once.",
      bn: "Android জানতে চাইবে Chrome থেকে ইনস্টল করা যাবে কি না। Settings → Allow চাপুন। একবার করলেই হবে।",
    },
  },
  {
    title: { en: "Install", bn: "ইনস্টল করুন" },
    text: {
      en: "Open the downloaded file and tap Install.",
      bn: "ডাউনলোড হওয়া ফাইলটি খুলে Install চাপুন।",
    },
  },
  {
    title: { en: "Sign in", bn: "সাইন ইন করুন" },
    text: {
      en: "Open the app and sign in with Google or email — the same account as the website.",
      bn: "অ্যাপ খুলে Google বা ইমেইল দিয়ে সাইন ইন করুন। ওয়েবসাইটের অ্যাকাউন্টই চলবে।",
    },
  },
];

/**
 * Takes a title that is already translated, or one such as "iPhone" that is the same in both
 * languages.
 */
const Topic = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <h2 className="text-lg">{title}</h2>
    {children}
  </section>
);

/**
 * Shows the full address for the reader to type or recognise, but links to the path alone so that
 * the router handles the click. The two strings are joined as they are, so the path must begin
 * with a slash: "/example" is shown as the host followed by "/example".
 */
const HostLink = ({ to }: { to: string }) => (
  <Link to={to} className="underline hover:no-underline">
    {MAIN_SITE_HOST + to}
  </Link>
);

export function DownloadAppPage() {
  const { t, say } = useLang();
  // The number of apps is written into the intro in both languages, and their names into the title
  // and description of SeoHead. Adding or removing an entry in DOWNLOAD_APPS changes the cards but
  // none of these texts. The iPhone list is also kept by hand, with one line for each app.
  return (
    <PageFrame>
      <SeoHead
        title="Download the Zemora apps — Zemora, Seller, Zem Affiliate, Zem Wallet | Zemora"
        description="Zemora for shoppers, Zemora Seller for sellers, Zem Affiliate to earn by sharing, and Zem Wallet for your Zemora money. Android apps; on iPhone add them to your Home Screen."
        canonical={sitePaths.download}
      />
      <div className="mx-auto w-full max-w-5xl px-4 pt-8 pb-16 md:px-6 md:pt-12">
        <p className="inline-block rounded-full border border-line-strong px-3 py-1 font-semibold text-sm">
          {t(`Android · version ${APP_VERSION}`, `Android · ভার্সন ${APP_VERSION}`)}
        </p>
        <h1 className="mt-4 text-xl md:text-2xl">{t("Get the Zemora apps", "Zemora অ্যাপ নিন")}</h1>
        <p className="mt-2 max-w-2xl text-muted">
          {t(
            "Buy from Japan, sell on Zemora, earn by sharing, and keep your Zemora money — four free apps, one account.",
            "জাপান থেকে কিনুন, Zemora-এ বিক্রি করুন, শেয়ার করে আয় করুন, আর Zemora-র টাকা এক জায়গায় রাখুন। চারটি ফ্রি অ্যাপ, একটিই অ্যাকাউন্ট।",
          )}
        </p>
        <nav aria-label={t("Apps", "অ্যাপ")} className="mt-5 grid grid-cols-2 gap-2 sm:flex">
          {WISHES.map(([wish, kind]) => (
            <Link key={kind} to={`#${kind}`} className={buttonClass("plain")}>
              {say(wish)}
            </Link>
          ))}
        </nav>
        <div className="mt-8 grid gap-4 lg:grid-cols-2 lg:gap-6">
          {DOWNLOAD_APPS.map((app) => (
            <DownloadAppCard key={app.kind} app={app} />
          ))}
        </div>
        <div className="mt-12 grid gap-10">
          <Topic title={t("Installing the APK on Android", "Android-এ APK ইনস্টল")}>
            <NumberedSteps
              steps={STEPS.map(({ title, text }) => ({ title: say(title), text: say(text) }))}
              className="mt-4 sm:grid-cols-2 lg:grid-cols-4"
            />
          </Topic>
          <div className="grid gap-10 md:grid-cols-2">
            <Topic title={t("Is the APK safe?", "APK কি নিরাপদ?")}>
              <p className="mt-2 text-muted">
                <strong className="text-ink">{t("Yes.", "হ্যাঁ।")}</strong>{" "}
                {t(
                  `It is published by Zemora (${publisher}), signed with our own key, and downloaded only from ${MAIN_SITE_HOST}. Google Play versions are coming soon.`,
                  `এটি Zemora-র নিজের অ্যাপ (${publisher}), আমাদের নিজস্ব কী দিয়ে সাইন করা। ডাউনলোড হয় শুধু ${MAIN_SITE_HOST} থেকে। Google Play-তেও শিগগির আসছে।`,
                )}
              </p>
            </Topic>
            <Topic title="iPhone">
              <p className="mt-2 text-muted">
                {t("Open the app’s page in Safari, tap", "Safari-তে অ্যাপের পেজ খুলুন, তারপর")}{" "}
                <strong lang="en">Share</strong> → <strong lang="en">Add to Home Screen</strong>
                {t(". It opens like an app.", " চাপুন। অ্যাপের মতোই খুলবে।")}
              </p>
              <ul className="mt-3 grid gap-2">
                <li>Zemora: {MAIN_SITE_HOST}</li>
                <li>Zemora Seller: {sellerHost}</li>
                <li>
                  Zem Affiliate: <HostLink to={accountPaths.affiliate} />
                </li>
                <li>
                  Zem Wallet: <HostLink to={accountPaths.wallet} />
                </li>
              </ul>
            </Topic>
          </div>
        </div>
      </div>
    </PageFrame>
  );
}
