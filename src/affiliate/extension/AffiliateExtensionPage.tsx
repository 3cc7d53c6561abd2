/*
 * Presents the Chrome extension for affiliates and walks the visitor through connecting it. The
 * sign-in state, the affiliate's status, the installed version and the connection step together
 * select one panel for the Connect box, from signing in to being connected. Below it come the
 * usage steps, the installation steps with a download, and some notes. The connection itself lives
 * in `useExtensionConnection`; this page passes it the approved user and renders the step it
 * reports. Texts are chosen per language with `t`, or with `bn` where a sentence contains markup.
 */
import { CircleCheck } from "lucide-react";
import type { ReactNode } from "react";
import { Link, useSearchParams } from "react-router";
import { useLang } from "../../base/lang";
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
import { AFFILIATE_EXTENSION } from "../extensions";
import { useAffiliateFacts } from "../use-affiliate-facts";
import { isOlderVersion, useInstalledVersion, useLatestVersion } from "../versions";
import { ConnectOutcome } from "./ConnectOutcome";
import { ExtensionDownload } from "./ExtensionDownload";
import { ExtensionsPageAddress } from "./ExtensionsPageAddress";
import { type ExtensionConnection, useExtensionConnection } from "./use-extension-connection";

/**
 * Leads to the `#apply` anchor of the affiliate home page, used both for joining and for looking
 * at a pending request.
 */
const APPLY = `${affiliatePaths.home}#apply`;

/** Introduces the affiliate extension, and connects it to the affiliate's account. */
export function AffiliateExtensionPage() {
  // Kept whole as well as taken apart, because the step builders further down receive the language
  // object as an argument instead of calling the hook.
  const language = useLang();
  const { t } = language;
  const { user } = useAuthUser();
  const { facts, loading } = useAffiliateFacts();
  // Null both while the facts are loading and when there is no affiliate account, which is why
  // `panel` looks at `loading` before anything else.
  const affiliate = facts?.affiliate ?? null;
  // The signed-in user, but only once the affiliate is approved. A pending or otherwise unapproved
  // affiliate gives null, so the connection hook gets no user to connect.
  const member = affiliate?.status === "approved" ? user : null;
  // This page treats an empty string as "no extension found in this browser".
  const installed = useInstalledVersion(AFFILIATE_EXTENSION);
  // The version on offer. It is left out of the badge and the download button as long as it is
  // empty.
  const latest = useLatestVersion(AFFILIATE_EXTENSION);
  // The hook is called on every render, as React requires, even for visitors who can't connect.
  // What holds it back are its arguments: `user` is null without approval, and `isReady` is false
  // until an installed version is known.
  const connection = useExtensionConnection(AFFILIATE_EXTENSION, {
    user: member,
    name: user?.displayName ?? "",
    isReady: installed !== "",
  });
  const [query] = useSearchParams();
  // Needs exactly `?welcome=1` in the address. The line that asks for the last step disappears as
  // soon as a connected email is known, even though the address still has the parameter.
  const isWelcome = query.get("welcome") === "1" && !connection.connectedEmail;

  // Picks the content of the Connect box; the first matching case wins, so the order of the checks
  // matters. It is called as a function, not rendered as a component: defined inside the page, it
  // would be a new component type on each render, and React would remount its content every time.
  function panel(): ReactNode {
    // Comes first so that an approved affiliate doesn't briefly see the request to join while the
    // facts are on their way.
    if (loading) return <div className="h-28 animate-pulse rounded-card bg-alt" />;
    if (!user) return <SignInToConnect />;
    // `member` is null for every status but approved, so this catches visitors without an account
    // as well as pending and turned-down ones. After it, both values are known to be set, and the
    // code below can read `member.email` and `affiliate.code`.
    if (!affiliate || !member) return <NotApproved isPending={affiliate?.status === "pending"} />;
    // Checked before the installed version, so an existing connection is shown even while no
    // version has been detected.
    if (connection.step === "connected") return <AffiliateConnected connection={connection} />;
    if (!installed) return <ExtensionNotFound />;
    // Reached by an approved affiliate whose extension was found but isn't connected. The text
    // names the account and code before the click, so that someone with several accounts can
    // notice the wrong one. After a failure or a disconnection this same branch stays, with the
    // outcome below the button, so another attempt needs no other screen.
    return (
      <>
        <p>
          {t(
            `Extension found (v${installed}). Connect it to ${member.email} · code ${affiliate.code}.`,
            `এক্সটেনশন পাওয়া গেছে (v${installed})। এই অ্যাকাউন্টে যুক্ত করুন: ${member.email} · কোড ${affiliate.code}।`,
          )}
        </p>
        <BusyButton
          busy={connection.step === "connecting"}
          busyText={t("Connecting…", "যুক্ত হচ্ছে…")}
          onClick={connection.connect}
          className="mt-4"
        >
          {t("Connect this account", "এই অ্যাকাউন্ট যুক্ত করুন")}
        </BusyButton>
        <ConnectOutcome
          connection={connection}
          noAnswer={{
            en: "The extension didn’t answer. Reload it in chrome://extensions, refresh this page and try again.",
            bn: "এক্সটেনশন থেকে সাড়া পাইনি। chrome://extensions-এ এটি রিলোড করুন, তারপর এই পেজ রিফ্রেশ করে আবার চেষ্টা করুন।",
          }}
        />
      </>
    );
  }

  // The update notice depends on `isOlderVersion`, not on the connection, so it can appear in the
  // introduction whichever panel is shown. The heading with id "connect" names its section for
  // screen readers through `aria-labelledby`, so the two ids must stay equal.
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
              {t("Chrome extension", "Chrome এক্সটেনশন")}
              {latest && ` · v${latest}`}
            </p>
            <h1 className="mt-4 text-xl md:text-2xl">
              <span className="block">{t("Your affiliate link,", "আপনার Zem Affiliate লিংক,")}</span>{" "}
              <span className="block">{t("one click away.", "এক ক্লিকেই।")}</span>
            </h1>
            <p className="mt-3 max-w-xl text-muted">
              {t(
                "Like Amazon’s SiteStripe, in your browser toolbar: on any Zemora product — or any item on a Japanese shop — see what you earn and copy your link.",
                "Amazon-এর SiteStripe-এর মতো, আপনার ব্রাউজারের টুলবারেই। Zemora-র পণ্য হোক বা জাপানি শপের, কত আয় হবে দেখুন আর লিংক কপি করুন।",
              )}
            </p>
            {isWelcome && (
              <p className="mt-4 font-semibold">
                {t(
                  "Installed! One last step — connect your account.",
                  "ইনস্টল হয়েছে! শেষ ধাপ: আপনার অ্যাকাউন্ট যুক্ত করুন।",
                )}
              </p>
            )}
            {isOlderVersion(installed, latest) && (
              <Notice tone="info" className="mt-4">
                {t(
                  `v${latest} is ready (you have v${installed}): download it, replace the files in your folder, then press the reload arrow on Zem Affiliate in chrome://extensions.`,
                  `নতুন v${latest} এসেছে (আপনার আছে v${installed})। ডাউনলোড করে ফোল্ডারের ফাইলগুলো বদলে দিন, তারপর chrome://extensions-এ Zem Affiliate-এর রিলোড চিহ্নে চাপুন।`,
                )}
              </Notice>
            )}
          </div>
          <section
            aria-labelledby="connect"
            className="rounded-card border border-line bg-white p-5"
          >
            <h2 id="connect" className="mb-3 text-lg">
              {t("Connect", "অ্যাকাউন্ট যুক্ত করুন")}
            </h2>
            {panel()}
          </section>
        </div>
      </div>
      <div className="mx-auto w-full max-w-content px-4 py-10 md:px-6 md:py-14">
        <h2 className="text-lg md:text-xl">{t("How it works", "কীভাবে কাজ করে")}</h2>
        <NumberedSteps steps={affiliateExtensionSteps(language)} className="mt-5 lg:grid-cols-3" />
        <div className="mt-10 grid gap-10 md:mt-14 lg:grid-cols-[minmax(0,3fr)_minmax(0,2fr)] lg:gap-16">
          <section id="install" className="scroll-mt-4 md:scroll-mt-44">
            <h2 className="text-lg md:text-xl">
              {t("Install (2 minutes, on a computer)", "ইনস্টল করুন (কম্পিউটারে, ২ মিনিট)")}
            </h2>
            <NumberedSteps steps={installSteps(language)} className="mt-5 mb-6" />
            <ExtensionDownload extension={AFFILIATE_EXTENSION}>
              {t("Download Zem Affiliate", "Zem Affiliate ডাউনলোড করুন")}
              {latest && ` v${latest}`}
            </ExtensionDownload>
          </section>
          <Notes />
        </div>
      </div>
    </PageFrame>
  );
}

/**
 * For visitors without a session. The sign-in link is given this page's own path as its target, so
 * the visitor can go on with connecting from here.
 */
function SignInToConnect() {
  const { t } = useLang();
  return (
    <>
      <p>
        {t(
          "Sign in with your Zem Affiliate account to connect the extension.",
          "এক্সটেনশন যুক্ত করতে আপনার Zem Affiliate অ্যাকাউন্টে সাইন ইন করুন।",
        )}
      </p>
      <SignInLink to={affiliatePaths.affiliateExtension} className={`mt-4 ${buttonClass()}`}>
        {t("Sign in", "সাইন ইন করুন")}
      </SignInLink>
    </>
  );
}

/**
 * Serves two situations with one layout. With `isPending` the visitor is told to wait and can look
 * at the request; otherwise the text invites them to join. A status that is neither approved nor
 * pending also gets the invitation. Both buttons lead to the same place.
 */
function NotApproved({ isPending }: { isPending: boolean }) {
  const { t } = useLang();
  return (
    <>
      <p>
        {isPending
          ? t(
              "Your Zem Affiliate request is waiting for Zemora. The extension works once you are approved.",
              "Zemora আপনার Zem Affiliate রিকোয়েস্ট যাচাই করছে। কনফার্ম হলেই এক্সটেনশন কাজ করবে।",
            )
          : t(
              "The extension is for Zem Affiliates. Join free — Zemora checks your request and gives you your code.",
              "এক্সটেনশনটি Zem Affiliate সদস্যদের জন্য। ফ্রি যোগ দিন, Zemora রিকোয়েস্ট দেখে আপনার কোড দেবে।",
            )}
      </p>
      <Link to={APPLY} className={`mt-4 ${buttonClass()}`}>
        {isPending
          ? t("See my request", "আমার রিকোয়েস্ট দেখুন")
          : t("Join Zem Affiliate", "Zem Affiliate-এ যোগ দিন")}
      </Link>
    </>
  );
}

/**
 * Replaces the connect button once the step is "connected". The email can be empty at that point,
 * and then the text says "your account" instead. Disconnecting changes the step, after which
 * `panel` falls through to the connect button again and `ConnectOutcome` confirms it there. The
 * `status` role lets screen readers announce the change, which happens without a page load.
 */
function AffiliateConnected({ connection }: { connection: ExtensionConnection }) {
  // `bn` selects whole sentences where a bold name sits inside them, since its position differs
  // between the languages; plain strings go through `t`.
  const { bn, t } = useLang();
  return (
    <div role="status">
      <p className="flex items-start gap-2 font-semibold">
        <CircleCheck size={20} aria-hidden="true" className="mt-0.5 shrink-0 text-success" />
        <span className="min-w-0">
          {t(
            `Connected as ${connection.connectedEmail || "your account"}`,
            `যুক্ত হয়েছে: ${connection.connectedEmail || "আপনার অ্যাকাউন্ট"}`,
          )}
        </span>
      </p>
      <p className="mt-2">
        {bn ? (
          <>
            যেকোনো পণ্য খুলে Chrome-এর টুলবারে <b>Zem Affiliate</b> চাপুন। এই ট্যাব বন্ধ করতে পারেন।
          </>
        ) : (
          <>
            Open any product and click <b>Zem Affiliate</b> in Chrome’s toolbar. You can close this
            tab.
          </>
        )}
      </p>
      <button
        type="button"
        onClick={connection.disconnect}
        className="mt-2 inline-flex min-h-11 items-center font-semibold text-sm underline hover:no-underline"
      >
        {t("Disconnect instead", "সংযোগ বন্ধ করুন")}
      </button>
    </div>
  );
}

/**
 * Shown to an approved affiliate as long as the installed version is empty. It holds no state of
 * its own: when `useInstalledVersion` reports a version, the page renders again and `panel` moves
 * on to the connect button. That is what the promise in the text rests on.
 */
function ExtensionNotFound() {
  const { t } = useLang();
  return (
    <>
      <p className="mb-4">
        {t(
          "We can’t see the Zem Affiliate extension in this browser yet. Install it (steps below), then come back — this page notices it by itself.",
          "এই ব্রাউজারে এখনো Zem Affiliate এক্সটেনশন নেই। নিচের ধাপ দেখে ইনস্টল করে ফিরে আসুন, এই পেজ নিজেই বুঝে নেবে।",
        )}
      </p>
      <ExtensionDownload extension={AFFILIATE_EXTENSION}>
        {t("Download the extension", "এক্সটেনশন ডাউনলোড করুন")}
      </ExtensionDownload>
    </>
  );
}

/**
 * Derived from the hook, so the step builders keep matching whatever `useLang` returns.
 */
type Language = ReturnType<typeof useLang>;

/**
 * A plain function rather than a hook or a constant: the texts depend on the current language, so
 * the list is built anew on each render. The order of the array is the order of the steps. The
 * host in the examples comes from the settings, which keeps the product address and the short link
 * in line with the site.
 */
const affiliateExtensionSteps = ({ t }: Language) => [
  {
    title: t("Open any item", "যেকোনো পণ্য খুলুন"),
    text: t(
      `A product on ${MAIN_SITE_HOST}, or an item on amazon.co.jp, Mercari, Rakuten, Yahoo! or another Japanese shop.`,
      `${MAIN_SITE_HOST}-এর পণ্য, অথবা amazon.co.jp, Mercari, Rakuten, Yahoo! বা অন্য জাপানি শপের পণ্য।`,
    ),
  },
  {
    title: t("Click Zem Affiliate", "Zem Affiliate চাপুন"),
    text: t(
      `See your commission, and get your short link (${MAIN_SITE_HOST}/r/…) and your full link at once.`,
      `কত কমিশন তা দেখুন, সাথে সাথেই পাবেন ছোট লিংক (${MAIN_SITE_HOST}/r/…) আর পুরো লিংক।`,
    ),
  },
  {
    title: t("Share it", "শেয়ার করুন"),
    text: t(
      "Copy, or post to Facebook or WhatsApp. Japanese shop items open on Zem Proxy with the price in Taka.",
      "কপি করুন, বা Facebook কিংবা WhatsApp-এ দিন। জাপানি শপের পণ্য Zem Proxy-তে টাকায় দামসহ খুলবে।",
    ),
  },
];

/**
 * Here a step's `text` can be a string or markup, as the second step embeds the
 * `ExtensionsPageAddress` component. The folder name is read from `AFFILIATE_EXTENSION`, so the
 * instructions follow a change there. Chrome's own labels stay in English in both languages, and
 * `lang="en"` tells screen readers to pronounce them so within a Bangla sentence.
 */
const installSteps = ({ bn, t }: Language) => [
  {
    title: t("Download and unzip", "ডাউনলোড করে আনজিপ করুন"),
    text: t(
      `Download the zip and open it. You get a folder called ${AFFILIATE_EXTENSION.folder} — keep it somewhere safe.`,
      `জিপ ফাইলটি ডাউনলোড করে খুলুন। ${AFFILIATE_EXTENSION.folder} নামে একটি ফোল্ডার পাবেন, এমন জায়গায় রাখুন যেন মুছে না যায়।`,
    ),
  },
  {
    title: t("Load it in Chrome", "Chrome-এ যোগ করুন"),
    text: bn ? (
      <>
        <ExtensionsPageAddress /> খুলুন। উপরে ডান পাশে <b lang="en">Developer mode</b> চালু করুন, তারপর{" "}
        <b lang="en">Load unpacked</b> চেপে ফোল্ডারটি বেছে নিন।
      </>
    ) : (
      <>
        Open <ExtensionsPageAddress />, turn on <b lang="en">Developer mode</b> (top right), press{" "}
        <b lang="en">Load unpacked</b> and choose the folder.
      </>
    ),
  },
  {
    title: t("Pin it and connect", "পিন করে যুক্ত করুন"),
    text: t(
      "Click the puzzle icon in Chrome’s toolbar and pin Zem Affiliate. Chrome then opens this page: press Connect.",
      "Chrome-এর টুলবারে পাজল আইকনে চেপে Zem Affiliate পিন করুন। Chrome এই পেজ খুলবে, তখন অ্যাকাউন্ট যুক্ত করুন।",
    ),
  },
];

/**
 * Closing remarks beside the installation steps: what the extension reads, what to use on a phone,
 * and a way to the dashboard. It is shown to everyone, whatever the state of the connection.
 */
function Notes() {
  const { bn, t } = useLang();
  // Built once and placed in both versions of the phone note, because the link falls at a
  // different point in the Bangla and the English sentence. Its own label is translated as well.
  const app = (
    <Link
      to={`${sitePaths.download}#affiliate`}
      className="font-semibold underline hover:no-underline"
    >
      {t("Zem Affiliate app", "Zem Affiliate অ্যাপ")}
    </Link>
  );
  // `content-start` keeps the notes together at the top when the installation column next to them
  // is taller, and `justify-self-start` stops the dashboard button from stretching across the
  // grid.
  return (
    <div className="grid content-start gap-4 text-sm">
      <p>
        <b>{t("Safe?", "নিরাপদ তো?")}</b>{" "}
        {t(
          "It only reads the address of the tab you click it on, and only acts as the Zemora account you connect. Disconnect any time from the extension.",
          "যে ট্যাবে চাপবেন, শুধু তার ঠিকানা পড়ে। কাজ করে শুধু আপনার যুক্ত করা Zemora অ্যাকাউন্ট দিয়ে। যেকোনো সময় এক্সটেনশন থেকেই সংযোগ বন্ধ করতে পারেন।",
        )}
      </p>
      <p>
        {bn ? (
          <>
            <b>ফোনে?</b> {MAIN_SITE_HOST}-এ পণ্যের পেজেই আপনার SiteStripe বার আছে। {app} থাকলে Mercari বা
            Amazon-এর পণ্য Zem Affiliate-এ শেয়ার করলেই লিংক তৈরি হবে।
          </>
        ) : (
          <>
            <b>On a phone?</b> Product pages on {MAIN_SITE_HOST} show your SiteStripe bar. In the{" "}
            {app}, share a Mercari or Amazon item to Zem Affiliate and it makes your link.
          </>
        )}
      </p>
      <Link to={accountPaths.affiliate} className={`justify-self-start ${buttonClass("plain")}`}>
        {t("Open my dashboard", "আমার ড্যাশবোর্ড খুলুন")}
      </Link>
    </div>
  );
}
