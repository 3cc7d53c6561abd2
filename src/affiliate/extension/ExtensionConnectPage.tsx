import type { User } from "firebase/auth";
import { CircleCheck } from "lucide-react";
import type { ReactNode } from "react";
import { Link, useSearchParams } from "react-router";
import { useV4UserProfile } from "../../account/live-profile";
import { LogoMark } from "../../base/Logo";
import { PrivateHead } from "../../base/PrivateHead";
import { affiliatePaths, shopPaths } from "../../base/paths";
import { PageFrame } from "../../frame/PageFrame";
import { useAuthUser } from "../../platform/session";
import { MAIN_SITE_HOST } from "../../platform/settings";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { Notice } from "../../widgets/Notice";
import { SignInLink } from "../../widgets/SignInLink";
import { ConnectOutcome } from "./ConnectOutcome";
import { ExtensionDownload } from "./ExtensionDownload";
import { PRODUCT_EXTENSION } from "./extensions";
import { type ExtensionConnection, useExtensionConnection } from "./use-extension-connection";
import { isOlderVersion, useInstalledVersion, useLatestVersion } from "./versions";

const INSTALL = `${affiliatePaths.extension}#install`;
const LINK = "font-semibold underline hover:no-underline";

/** Where somebody lets the extension act as their account. */
export function ExtensionConnectPage() {
  const { user, loading } = useAuthUser();
  const profile = useV4UserProfile(user?.uid);
  const { fullName = "", isSellerApproved = false } = profile.value ?? {};
  const installed = useInstalledVersion(PRODUCT_EXTENSION);
  const latest = useLatestVersion(PRODUCT_EXTENSION);
  const connection = useExtensionConnection(PRODUCT_EXTENSION, {
    user,
    name: fullName || user?.displayName || "",
    isReady: installed !== "" && !profile.loading,
  });
  const [query] = useSearchParams();
  const isConnected = connection.step === "connected";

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
              Chrome extension{installed && ` · v${installed} installed`}
            </p>
          </div>
        </div>
        {isOlderVersion(installed, latest) && (
          <Notice tone="info" className="mt-5">
            v{latest} is ready (you have v{installed}).{" "}
            <Link to={INSTALL} className={LINK}>
              How to update
            </Link>
          </Notice>
        )}
        {query.get("welcome") === "1" && !isConnected && (
          <p className="mt-5 font-semibold">Installed! One last step — connect your account.</p>
        )}
        <div className="mt-5 rounded-card border border-line p-5">{card()}</div>
        <p className="mt-4 text-muted text-sm">
          Connecting lets the extension act as this account on this computer, and do nothing more
          than you can do on {MAIN_SITE_HOST}. Disconnect at any time in the extension’s Account
          tab.
        </p>
      </div>
    </PageFrame>
  );
}

const Connected = ({ connection }: { connection: ExtensionConnection }) => (
  <div role="status">
    <CircleCheck size={32} aria-hidden="true" className="text-success" />
    <h2 className="mt-2 text-lg">Connected</h2>
    <p className="mt-1">
      The extension now works as {connection.connectedEmail || "your account"}. Open a product page
      on any shop and click the purple Zemora button in Chrome’s toolbar. You can close this tab.
    </p>
    <button
      type="button"
      onClick={connection.disconnect}
      className={`mt-2 inline-flex min-h-11 items-center text-sm ${LINK}`}
    >
      Disconnect instead
    </button>
  </div>
);

const SignedOut = () => (
  <>
    <p>Sign in to the Zemora account the extension should use. Sellers: use your seller account.</p>
    <SignInLink to={affiliatePaths.connectExtension} className={`mt-4 w-full ${buttonClass()}`}>
      Sign in to connect
    </SignInLink>
  </>
);

const NotFound = () => (
  <>
    <p>
      We can’t see the Zemora extension in this browser yet. Install it, then come back to this page
      — it notices the extension by itself.
    </p>
    <div className="mt-4 flex flex-wrap items-start gap-x-5 gap-y-2">
      <ExtensionDownload extension={PRODUCT_EXTENSION}>Download the extension</ExtensionDownload>
      <Link to={INSTALL} className={`inline-flex min-h-11 items-center text-sm ${LINK}`}>
        How to install
      </Link>
    </div>
  </>
);

type ReadyToConnectProps = {
  user: User;
  fullName: string;
  isSeller: boolean;
  connection: ExtensionConnection;
};

function ReadyToConnect({ user, fullName, isSeller, connection }: ReadyToConnectProps) {
  const email = user.email ?? "";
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
            {email} · {isSeller ? "Approved seller" : "Buyer account"}
          </p>
        </div>
      </div>
      <ul className="mt-4 grid gap-1.5 text-sm">
        <li>✓ Send Zem Proxy requests</li>
        <li>
          {sellers} List Zem Shop products and Zem Auction lots
          {!isSeller && " (after your seller application is approved)"}
        </li>
        <li>
          {sellers} Add Japanese items to the Zem Proxy shop (Zemora checks them before they go
          live)
        </li>
      </ul>
      <BusyButton
        busy={connection.step === "connecting"}
        busyText="Connecting…"
        onClick={connection.connect}
        className="mt-5 w-full"
      >
        Connect this account
      </BusyButton>
      <ConnectOutcome
        connection={connection}
        noAnswer="The extension didn’t answer. Reload the Zemora extension in chrome://extensions, refresh this page and try again."
      />
      {!isSeller && (
        <p className="mt-3 text-sm">
          Want to sell?{" "}
          <Link to={shopPaths.sell} className={LINK}>
            Apply to sell on Zemora
          </Link>
        </p>
      )}
    </>
  );
}
