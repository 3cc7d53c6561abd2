/*
 * Gathers what is known about the visitor and the browser, and picks from it the one card that the
 * page shows. The signed-in user, their profile and the installed version go into
 * useExtensionConnection, and the object that it returns drives the rest: its step chooses between
 * the cards, and the buttons in those cards call its connect and disconnect. The cards keep no
 * state of their own, so a change in a hook's value is what moves the page from one card to the
 * next. Around the card stand notices that depend on the versions and on the query string.
 */
import type { User } from "firebase/auth";
import { CircleCheck } from "lucide-react";
import type { ReactNode } from "react";
import { Link, useSearchParams } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import { LogoMark } from "../../base/Logo";
import { useLang } from "../../base/lang";
import { PrivateHead } from "../../base/PrivateHead";
import { affiliatePaths, shopPaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { MAIN_SITE_HOST } from "../../platform/settings";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { SignInLink } from "../../widgets/SignInLink";
import { PRODUCT_EXTENSION } from "../extensions";
import { isOlderVersion, useInstalledVersion, useLatestVersion } from "../versions";
import { ConnectOutcome } from "./ConnectOutcome";
import { ExtensionDownload } from "./ExtensionDownload";
import { type ExtensionConnection, useExtensionConnection } from "./use-extension-connection";

/**
 * The fragment is the id that ExtensionPage gives its installation section, so the two have to
 * change together or the link stops scrolling to the steps.
 */
const INSTALL = `${affiliatePaths.extension}#install`;
const LINK = "font-semibold underline hover:no-underline";

/** The page that connects an extension to the signed-in account. */
export function ExtensionConnectPage() {
  const { t } = useLang();
  const { user, loading } = useAuthUser();
  // Signed out, the uid is undefined, and the hook is still called because React needs the same
  // hooks in the same order on each render.
  const profile = useV4UserProfile(user?.uid);
  // Without a profile value, the name is empty and the account counts as a buyer's. Seller wording
  // therefore appears only once a profile says that the seller is approved, not while it is still
  // loading.
  const { fullName = "", isSellerApproved = false } = profile.value ?? {};
  const installed = useInstalledVersion(PRODUCT_EXTENSION);
  const latest = useLatestVersion(PRODUCT_EXTENSION);
  // The connection may start only when an extension has been found and the profile has stopped
  // loading. Without the second condition, an account with a full name could be handed over under
  // its displayName, or under no name, because the fallback is taken while fullName is still
  // empty. An account that has neither passes an empty string as its name.
  const connection = useExtensionConnection(PRODUCT_EXTENSION, {
    user,
    name: fullName || user?.displayName || "",
    isReady: installed !== "" && !profile.loading,
  });
  const [query] = useSearchParams();
  // Read from the connection and not from the signed-in user, since the extension can go on using
  // an account after the visitor has signed out here.
  const isConnected = connection.step === "connected";

  // The order of the checks matters. The placeholder comes first, so that a visitor whose session
  // is still loading isn't told to sign in. The connected card comes before the check for a user:
  // if mina connects and then signs out, the page still shows her connection and the button that
  // ends it. Signing in comes before installing, so a visitor who lacks both sees the sign-in card
  // first. After these checks, user is not null and installed is not empty, which ReadyToConnect
  // relies on.
  function card(): ReactNode {
    if (loading) return <div className="h-40 animate-pulse rounded-card bg-alt" />;
    if (isConnected) return <Connected connection={connection} />;
    if (!user) return <SignedOut />;
    if (!installed) return <NotFound />;
    return (
      <ReadyToConnect
        user={user}
        fullName={fullName}
        isSeller={isSellerApproved}
        connection={connection}
      />
    );
  }

  // The welcome line needs both welcome=1 in the query and an empty connectedEmail, so it goes
  // away once an account is connected although the address still holds the parameter. The header
  // adds the version only when one is installed: "1.2" gives "Chrome extension · v1.2 installed",
  // and an empty string leaves just "Chrome extension".
  return (
    <PageFrame>
      <PrivateHead
        title="Connect the Zemora extension — Zemora"
        description="Connect the Zemora Deravu & Vizi extension to your Zemora account."
      />
      <div className="mx-auto w-full max-w-lg px-4 py-8 md:py-14">
        <div className="flex items-center gap-3">
          <LogoMark size={48} intro />
          <div>
            <h1 className="text-lg">Zemora — Deravu & Vizi</h1>
            <p className="text-muted text-sm">
              {t("Chrome extension", "Chrome এক্সটেনশন")}
              {installed && t(` · v${installed} installed`, ` · v${installed} ইনস্টল আছে`)}
            </p>
          </div>
        </div>
        {isOlderVersion(installed, latest) && (
          <Notice tone="info" className="mt-5">
            {t(
              `v${latest} is ready (you have v${installed}).`,
              `নতুন v${latest} এসেছে (আপনার আছে v${installed})।`,
            )}{" "}
            <Link to={INSTALL} className={LINK}>
              {t("How to update", "কীভাবে আপডেট করবেন")}
            </Link>
          </Notice>
        )}
        {query.get("welcome") === "1" && !connection.connectedEmail && (
          <p className="mt-5 font-semibold">
            {t(
              "Installed! One last step — connect your account.",
              "ইনস্টল হয়েছে! শেষ ধাপ: আপনার অ্যাকাউন্ট যুক্ত করুন।",
            )}
          </p>
        )}
        <div className="mt-5 rounded-card border border-line p-5">{card()}</div>
        <p className="mt-4 text-muted text-sm">
          {t(
            `Connecting lets the extension act as this account on this computer, and do nothing more than you can do on ${MAIN_SITE_HOST}. Disconnect at any time in the extension’s Account tab.`,
            `যুক্ত করলে এই কম্পিউটারে এক্সটেনশনটি এই অ্যাকাউন্ট দিয়ে কাজ করবে; ${MAIN_SITE_HOST}-এ আপনি যা করতে পারেন, তার বেশি কিছু নয়। যেকোনো সময় এক্সটেনশনের Account ট্যাব থেকে সংযোগ বন্ধ করতে পারেন।`,
          )}
        </p>
      </div>
    </PageFrame>
  );
}

/**
 * Names the account by connectedEmail and takes no user, because someone else may have signed in
 * to the site since the connection was made. An empty address falls back to "your account". The
 * role of status lets screen readers announce the result, which replaces the former card without
 * moving the focus.
 */
function Connected({ connection }: { connection: ExtensionConnection }) {
  const { t } = useLang();
  return (
    <div role="status">
      <CircleCheck size={32} aria-hidden="true" className="text-success" />
      <h2 className="mt-2 text-lg">{t("Connected", "যুক্ত হয়েছে")}</h2>
      <p className="mt-1">
        {t(
          `The extension now works as ${connection.connectedEmail || "your account"}. Open a product page on any shop and click the purple Zemora button in Chrome’s toolbar. You can close this tab.`,
          `এক্সটেনশন এখন এই অ্যাকাউন্টে কাজ করছে: ${connection.connectedEmail || "আপনার অ্যাকাউন্ট"}। যেকোনো শপে পণ্যের পেজ খুলে Chrome-এর টুলবারে বেগুনি Zemora বাটন চাপুন। এই ট্যাব বন্ধ করতে পারেন।`,
        )}
      </p>
      <button
        type="button"
        onClick={connection.disconnect}
        className={`mt-2 inline-flex min-h-11 items-center text-sm ${LINK}`}
      >
        {t("Disconnect instead", "সংযোগ বন্ধ করুন")}
      </button>
    </div>
  );
}

/**
 * The link carries this page's plain path as the place to return to, so query parameters such as
 * welcome aren't kept through the sign-in.
 */
function SignedOut() {
  const { t } = useLang();
  return (
    <>
      <p>
        {t(
          "Sign in to the Zemora account the extension should use. Sellers: use your seller account.",
          "যে Zemora অ্যাকাউন্টে এক্সটেনশন চালাবেন, সেটিতে সাইন ইন করুন। বিক্রেতা হলে বিক্রেতার অ্যাকাউন্টে।",
        )}
      </p>
      <SignInLink to={affiliatePaths.connectExtension} className={`mt-4 w-full ${buttonClass()}`}>
        {t("Sign in to connect", "সাইন ইন করুন")}
      </SignInLink>
    </>
  );
}

/**
 * Has no button to check again: the card is replaced when useInstalledVersion yields a version and
 * the page renders anew. The download button and the link to the steps are both here because
 * downloading alone doesn't install the extension.
 */
function NotFound() {
  const { t } = useLang();
  return (
    <>
      <p>
        {t(
          "We can’t see the Zemora extension in this browser yet. Install it, then come back to this page — it notices the extension by itself.",
          "এই ব্রাউজারে এখনো Zemora এক্সটেনশন নেই। ইনস্টল করে এই পেজে ফিরে আসুন, পেজ নিজেই বুঝে নেবে।",
        )}
      </p>
      <div className="mt-4 flex flex-wrap items-start gap-x-5 gap-y-2">
        <ExtensionDownload extension={PRODUCT_EXTENSION}>
          {t("Download the extension", "এক্সটেনশন ডাউনলোড করুন")}
        </ExtensionDownload>
        <Link to={INSTALL} className={`inline-flex min-h-11 items-center text-sm ${LINK}`}>
          {t("How to install", "কীভাবে ইনস্টল করবেন")}
        </Link>
      </div>
    </>
  );
}

type ReadyToConnectProps = {
  user: User;
  fullName: string;
  isSeller: boolean;
  connection: ExtensionConnection;
};

/**
 * Shows whose account is about to be handed over and what the extension may do with it, before the
 * button that does so. The button is busy during the "connecting" step alone, and ConnectOutcome
 * below it receives the same connection, with this extension's own wording for the case that no
 * answer comes.
 */
function ReadyToConnect({ user, fullName, isSeller, connection }: ReadyToConnectProps) {
  const { t } = useLang();
  // Firebase gives null for an account without an email address, and the texts below need a
  // string.
  const email = user.email ?? "";
  // One mark serves both rows that need a seller's approval. Sending Zem Proxy requests is open to
  // buyers too, so that row has a fixed tick.
  const sellers = isSeller ? "✓" : "—";
  return (
    <>
      <div className="flex items-center gap-3">
        <span
          aria-hidden="true"
          className="flex size-11 shrink-0 items-center justify-center rounded-full bg-ink font-semibold text-white"
        >
          {(fullName || email || "?").charAt(0).toUpperCase()}
        </span>
        <div className="min-w-0">
          <p className="font-semibold">{fullName || user.displayName || email}</p>
          <p className="text-muted text-sm">
            {email} ·{" "}
            {isSeller ? t("Approved seller", "যাচাই করা বিক্রেতা") : t("Buyer account", "ক্রেতার অ্যাকাউন্ট")}
          </p>
        </div>
      </div>
      <ul className="mt-4 grid gap-1.5 text-sm">
        <li>✓ {t("Send Zem Proxy requests", "Zem Proxy রিকোয়েস্ট পাঠানো")}</li>
        <li>
          {sellers}{" "}
          {t(
            "List Zem Shop products and Zem Auction lots",
            "Zem Shop-এ পণ্য আর Zem Auction-এ লট দেওয়া",
          )}
          {!isSeller &&
            t(" (after your seller application is approved)", " (বিক্রেতার আবেদন কনফার্ম হলে)")}
        </li>
        <li>
          {sellers}{" "}
          {t(
            "Add Japanese items to the Zem Proxy shop (Zemora checks them before they go live)",
            "Zem Proxy শপে জাপানি পণ্য যোগ করা (সাইটে দেখানোর আগে Zemora যাচাই করে)",
          )}
        </li>
      </ul>
      <BusyButton
        busy={connection.step === "connecting"}
        busyText={t("Connecting…", "যুক্ত হচ্ছে…")}
        onClick={connection.connect}
        className="mt-5 w-full"
      >
        {t("Connect this account", "এই অ্যাকাউন্ট যুক্ত করুন")}
      </BusyButton>
      <ConnectOutcome
        connection={connection}
        noAnswer={{
          en: "The extension didn’t answer. Reload the Zemora extension in chrome://extensions, refresh this page and try again.",
          bn: "এক্সটেনশন থেকে সাড়া পাইনি। chrome://extensions-এ Zemora এক্সটেনশন রিলোড করুন, তারপর এই পেজ রিফ্রেশ করে আবার চেষ্টা করুন।",
        }}
      />
      {!isSeller && (
        <p className="mt-3 text-sm">
          {t("Want to sell?", "বিক্রি করতে চান?")}{" "}
          <Link to={shopPaths.sell} className={LINK}>
            {t("Apply to sell on Zemora", "Zemora-এ বিক্রির আবেদন করুন")}
          </Link>
        </p>
      )}
    </>
  );
}
