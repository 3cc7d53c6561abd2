import type { ReactNode } from "react";
import { Link } from "react-router";
import { accountPaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { OPERATOR_DETAILS } from "../../platform/operator";
import { MAIN_SITE_HOST, SELLER_SITE_ORIGIN } from "../../platform/settings";
import { buttonClass } from "../../widgets/button-class";
import { NumberedSteps } from "../../widgets/NumberedSteps";
import { APP_VERSION } from "../app-downloads";
import { DownloadAppCard } from "./DownloadAppCard";
import { DOWNLOAD_APPS } from "./download-apps";

const sellerHost = new URL(SELLER_SITE_ORIGIN).host;
const publisher = [OPERATOR_DETAILS.tradeName, "Japan"].filter(Boolean).join(", ");

const WISHES = [
  ["I want to buy", "customer"],
  ["I want to sell", "seller"],
  ["I want to earn", "affiliate"],
  ["My wallet", "wallet"],
];

const STEPS = [
  { title: "Download", text: "Tap “Download APK” (or scan the QR code with your phone)." },
  {
    title: "Allow once",
    text: "Android asks to allow installs from Chrome — tap Settings → Allow. You only do this once.",
  },
  { title: "Install", text: "Open the downloaded file and tap Install." },
  {
    title: "Sign in",
    text: "Open the app and sign in with Google or email — the same account as the website.",
  },
];

const Topic = ({ title, children }: { title: string; children: ReactNode }) => (
  <section>
    <h2 className="text-lg">{title}</h2>
    {children}
  </section>
);

const HostLink = ({ to }: { to: string }) => (
  <Link to={to} className="underline hover:no-underline">
    {MAIN_SITE_HOST + to}
  </Link>
);

export const DownloadAppPage = () => (
  <PageFrame>
    <SeoHead
      title="Download the Zemora apps — Zemora, Seller, Zem Affiliate, Zem Wallet | Zemora"
      description="Zemora for shoppers, Zemora Seller for sellers, Zem Affiliate to earn by sharing, and Zem Wallet for your Zemora money. Android apps; on iPhone add them to your Home Screen."
      canonical={sitePaths.download}
    />
    <div className="mx-auto w-full max-w-5xl px-4 pt-8 pb-16 md:px-6 md:pt-12">
      <p className="inline-block rounded-full border border-line-strong px-3 py-1 font-semibold text-sm">
        Android · version {APP_VERSION}
      </p>
      <h1 className="mt-4 text-xl md:text-2xl">Get the Zemora apps</h1>
      <p className="mt-2 max-w-2xl text-muted">
        Buy from Japan, sell on Zemora, earn by sharing, and keep your Zemora money — four free
        apps, one account.
      </p>
      <nav aria-label="Apps" className="mt-5 grid grid-cols-2 gap-2 sm:flex">
        {WISHES.map(([wish, kind]) => (
          <Link key={kind} to={`#${kind}`} className={buttonClass("plain")}>
            {wish}
          </Link>
        ))}
      </nav>
      <div className="mt-8 grid gap-4 lg:grid-cols-2 lg:gap-6">
        {DOWNLOAD_APPS.map((app) => (
          <DownloadAppCard key={app.kind} app={app} />
        ))}
      </div>
      <div className="mt-12 grid gap-10">
        <Topic title="Installing the APK on Android">
          <NumberedSteps steps={STEPS} className="mt-4 sm:grid-cols-2 lg:grid-cols-4" />
        </Topic>
        <div className="grid gap-10 md:grid-cols-2">
          <Topic title="Is the APK safe?">
            <p className="mt-2 text-muted">
              <strong className="text-ink">Yes.</strong> It is published by Zemora ({publisher}),
              signed with our own key, and downloaded only from {MAIN_SITE_HOST}. Google Play
              versions are coming soon.
            </p>
          </Topic>
          <Topic title="iPhone">
            <p className="mt-2 text-muted">
              Open the app’s page in Safari, tap <strong>Share</strong> →{" "}
              <strong>Add to Home Screen</strong>. It opens like an app.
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
