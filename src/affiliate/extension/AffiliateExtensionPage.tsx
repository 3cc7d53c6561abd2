import { CircleCheck } from "lucide-react";
import type { ReactNode } from "react";
import { Link, useSearchParams } from "react-router";
import { accountPaths, affiliatePaths, sitePaths } from "../../base/paths";
import { SeoHead } from "../../base/SeoHead";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { MAIN_SITE_HOST } from "../../platform/settings";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { NumberedSteps } from "../../widgets/NumberedSteps";
import { SignInLink } from "../../widgets/SignInLink";
import { useAffiliateFacts } from "../use-affiliate-facts";
import { ConnectOutcome } from "./ConnectOutcome";
import { ExtensionDownload } from "./ExtensionDownload";
import { ExtensionsPageAddress } from "./ExtensionsPageAddress";
import { AFFILIATE_EXTENSION } from "./extensions";
import { type ExtensionConnection, useExtensionConnection } from "./use-extension-connection";
import { isOlderVersion, useInstalledVersion, useLatestVersion } from "./versions";

const APPLY = `${affiliatePaths.home}#apply`;

/** Explains the affiliates' own extension, and lets them connect it to their account. */
export function AffiliateExtensionPage() {
  const { user } = useAuthUser();
  const { facts, loading } = useAffiliateFacts();
  const affiliate = facts?.affiliate ?? null;
  const member = affiliate?.status === "approved" ? user : null;
  const installed = useInstalledVersion(AFFILIATE_EXTENSION);
  const latest = useLatestVersion(AFFILIATE_EXTENSION);
  const connection = useExtensionConnection(AFFILIATE_EXTENSION, {
    user: member,
    name: user?.displayName ?? "",
    isReady: installed !== "",
  });
  const [query] = useSearchParams();
  const isWelcome = query.get("welcome") === "1" && connection.step !== "connected";

  function panel(): ReactNode {
    if (loading) return <div className="h-28 animate-pulse rounded-card bg-alt" />;
    if (!user) return <SignedOut />;
    if (!affiliate || !member) return <NotApproved isPending={affiliate?.status === "pending"} />;
    if (connection.step === "connected") return <Connected connection={connection} />;
    if (!installed) return <NotFound />;
    return (
      <>
        <p>
          Extension found (v{installed}). Connect it to {member.email} · code {affiliate.code}.
        </p>
        <BusyButton
          busy={connection.step === "connecting"}
          busyText="Connecting…"
          onClick={connection.connect}
          className="mt-4"
        >
          Connect this account
        </BusyButton>
        <ConnectOutcome
          connection={connection}
          noAnswer="The extension didn’t answer. Reload it in chrome://extensions, refresh this page and try again."
        />
      </>
    );
  }

  return (
    <PageFrame>
      <SeoHead
        title="Zem Affiliate Chrome extension — your link in one click | Zemora"
        description="For Zem Affiliates: see your commission and get your short link, full link and share buttons on any Zemora product or Japanese shop item, in one click."
        canonical={affiliatePaths.affiliateExtension}
      />
      <div className="bg-accent-surface">
        <div className="mx-auto grid max-w-content items-center gap-8 px-4 py-8 md:px-6 md:py-14 lg:grid-cols-[minmax(0,1fr)_26rem] lg:gap-16">
          <div>
            <p className="inline-block rounded-full bg-accent px-3 py-1 font-semibold text-sm text-white">
              Chrome extension{latest && ` · v${latest}`}
            </p>
            <h1 className="mt-4 text-xl md:text-2xl">
              <span className="block">Your affiliate link,</span>{" "}
              <span className="block">one click away.</span>
            </h1>
            <p className="mt-3 max-w-xl text-muted">
              Like Amazon’s SiteStripe, in your browser toolbar: on any Zemora product — or any item
              on a Japanese shop — see what you earn and copy your link.
            </p>
            {isWelcome && (
              <p className="mt-4 font-semibold">Installed! One last step — connect your account.</p>
            )}
            {isOlderVersion(installed, latest) && (
              <Notice tone="info" className="mt-4">
                v{latest} is ready (you have v{installed}): download it, replace the files in your
                folder, then press the reload arrow on Zem Affiliate in chrome://extensions.
              </Notice>
            )}
          </div>
          <section
            aria-labelledby="connect"
            className="rounded-card border border-line bg-white p-5"
          >
            <h2 id="connect" className="mb-3 text-lg">
              Connect
            </h2>
            {panel()}
          </section>
        </div>
      </div>
      <div className="mx-auto w-full max-w-content px-4 py-10 md:px-6 md:py-14">
        <h2 className="text-lg md:text-xl">How it works</h2>
        <NumberedSteps steps={AFFILIATE_EXTENSION_STEPS} className="mt-5 lg:grid-cols-3" />
        <div className="mt-10 grid gap-10 md:mt-14 lg:grid-cols-[minmax(0,3fr)_minmax(0,2fr)] lg:gap-16">
          <section id="install" className="scroll-mt-4 md:scroll-mt-44">
            <h2 className="text-lg md:text-xl">Install (2 minutes, on a computer)</h2>
            <NumberedSteps steps={INSTALL_STEPS} className="mt-5 mb-6" />
            <ExtensionDownload extension={AFFILIATE_EXTENSION}>
              Download Zem Affiliate{latest && ` v${latest}`}
            </ExtensionDownload>
          </section>
          <Notes />
        </div>
      </div>
    </PageFrame>
  );
}

const SignedOut = () => (
  <>
    <p>Sign in with your Zem Affiliate account to connect the extension.</p>
    <SignInLink to={affiliatePaths.affiliateExtension} className={`mt-4 ${buttonClass()}`}>
      Sign in
    </SignInLink>
  </>
);

const NotApproved = ({ isPending }: { isPending: boolean }) => (
  <>
    <p>
      {isPending
        ? "Your Zem Affiliate request is waiting for Zemora. The extension works once you are approved."
        : "The extension is for Zem Affiliates. Join free — Zemora checks your request and gives you your code."}
    </p>
    <Link to={APPLY} className={`mt-4 ${buttonClass()}`}>
      {isPending ? "See my request" : "Join Zem Affiliate"}
    </Link>
  </>
);

const Connected = ({ connection }: { connection: ExtensionConnection }) => (
  <div role="status">
    <p className="flex items-start gap-2 font-semibold">
      <CircleCheck size={20} aria-hidden="true" className="mt-0.5 shrink-0 text-success" />
      <span className="min-w-0">Connected as {connection.connectedEmail || "your account"}</span>
    </p>
    <p className="mt-2">
      Open any product and click <b>Zem Affiliate</b> in Chrome’s toolbar. You can close this tab.
    </p>
    <button
      type="button"
      onClick={connection.disconnect}
      className="mt-2 inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline"
    >
      Disconnect instead
    </button>
  </div>
);

const NotFound = () => (
  <>
    <p className="mb-4">
      We can’t see the Zem Affiliate extension in this browser yet. Install it (steps below), then
      come back — this page notices it by itself.
    </p>
    <ExtensionDownload extension={AFFILIATE_EXTENSION}>Download the extension</ExtensionDownload>
  </>
);

const AFFILIATE_EXTENSION_STEPS = [
  {
    title: "Open any item",
    text: `A product on ${MAIN_SITE_HOST}, or an item on amazon.co.jp, Mercari, Rakuten, Yahoo! or another Japanese shop.`,
  },
  {
    title: "Click Zem Affiliate",
    text: `See your commission, and get your short link (${MAIN_SITE_HOST}/r/…) and your full link at once.`,
  },
  {
    title: "Share it",
    text: "Copy, or post to Facebook or WhatsApp. Japanese shop items open on Zem Proxy with the price in Taka.",
  },
];

const INSTALL_STEPS = [
  {
    title: "Download and unzip",
    text: `Download the zip and open it. You get a folder called ${AFFILIATE_EXTENSION.folder} — keep it somewhere safe.`,
  },
  {
    title: "Load it in Chrome",
    text: (
      <>
        Open <ExtensionsPageAddress />, turn on <b>Developer mode</b> (top right), press{" "}
        <b>Load unpacked</b> and choose the folder.
      </>
    ),
  },
  {
    title: "Pin it and connect",
    text: "Click the puzzle icon in Chrome’s toolbar and pin Zem Affiliate. Chrome then opens this page: press Connect.",
  },
];

const Notes = () => (
  <div className="grid content-start gap-4 text-sm">
    <p>
      <b>Safe?</b> It only reads the address of the tab you click it on, and only acts as the Zemora
      account you connect. Disconnect any time from the extension.
    </p>
    <p>
      <b>On a phone?</b> Product pages on {MAIN_SITE_HOST} show your SiteStripe bar. In the{" "}
      <Link
        to={`${sitePaths.download}#affiliate`}
        className="font-semibold underline hover:no-underline"
      >
        Zem Affiliate app
      </Link>
      , share a Mercari or Amazon item to Zem Affiliate and it makes your link.
    </p>
    <Link to={accountPaths.affiliate} className={`justify-self-start ${buttonClass("plain")}`}>
      Open my dashboard
    </Link>
  </div>
);
