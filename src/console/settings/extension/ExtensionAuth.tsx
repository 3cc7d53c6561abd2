/*
 * Shows the page that links the browser extension to a team member's sign-in. The outer component
 * draws the card and gets Google ready, while the inner one asks useExtensionHandoff for the
 * current state and draws one view for it. Control goes back through the hook's functions: the
 * buttons start a sign-in, change the account or return to the sign-in view, and the hook's next
 * state replaces what is shown.
 */
import { CircleCheck, CircleX, type LucideIcon, TriangleAlert } from "lucide-react";
import { type ReactNode, useEffect } from "react";
import { prepareGoogle } from "../../../account/google-sign-in";
import { LogoMark } from "../../../base/Logo";
import { useLang } from "../../../base/lang";
import { PrivateHead } from "../../../base/PrivateHead";
import { consolePaths } from "../../../base/paths";
import { BusyButton } from "../../../widgets/BusyButton";
import { buttonClass } from "../../../widgets/button-class";
import { Problem } from "../../../widgets/FormError";
import { PackageLink } from "./PackageLink";
import { useExtensionHandoff } from "./use-extension-handoff";

/** Sign-in page of the team's browser extension. */
export function ExtensionAuth() {
  // Starts on mount, ahead of any press of the button. The void drops the promise, since an effect
  // may return only a cleanup function or nothing.
  useEffect(() => void prepareGoogle(), []);
  return (
    <main className="flex min-h-dvh items-center justify-center bg-alt p-4">
      <PrivateHead title="Connect the Zemora extension" />
      <div className="w-full max-w-[440px] space-y-5 rounded-card border border-line bg-white p-6 md:p-8">
        <div className="flex items-center gap-3">
          <LogoMark size={40} />
          <h1 className="text-lg">Connect the Zemora Extension</h1>
        </div>
        <Handoff />
      </div>
    </main>
  );
}

/**
 * Each state of the hook has its own case, so there is no default; a state added to the hook's
 * type needs a view here too, or the card stays empty below its heading.
 */
function Handoff() {
  const { state, message, email, busy, signIn, changeAccount, tryAgain } = useExtensionHandoff();
  const { say } = useLang();
  switch (state) {
    case "loading":
      return <p role="status">Checking your Zemora sign-in…</p>;
    case "connecting":
      return <p role="status">Connecting the extension…</p>;
    // Reached by a visitor without a sign-in, by "Try again", and by an account that was refused
    // because it isn't on the team. In the last case the message tells why, above the button that
    // lets another account follow.
    case "signed-out":
      return (
        <>
          <p>
            Sign in with your <b>Zemora admin Google account</b> to link the “Send to Zemora”
            browser extension to this device.
          </p>
          <Problem text={message} className="wrap-anywhere" />
          <BusyButton busy={busy} busyText="Opening Google…" onClick={signIn} className="w-full">
            Sign in with Google
          </BusyButton>
          <p className="text-muted text-sm">
            Only active Zemora admins can use the extension. If your account isn’t on the team yet,
            ask a master admin to add you in <code>{consolePaths.team}</code>.
          </p>
        </>
      );
    // The address comes from the hook, which notes it when the connection starts. Changing the
    // account signs this one out and opens Google in one go, so the button is locked while a
    // sign-in is running.
    case "done":
      return (
        <>
          <Outcome Icon={CircleCheck} color="text-success" title="Extension connected">
            Signed in as <b className="wrap-anywhere">{email}</b>. You can close this tab and click
            the <b>📦 Send to Zemora</b> toolbar icon.
          </Outcome>
          <button
            type="button"
            onClick={() => window.close()}
            className={`${buttonClass()} w-full`}
          >
            Close tab
          </button>
          <button
            type="button"
            disabled={busy}
            onClick={changeAccount}
            className="min-h-11 w-full text-muted text-sm underline"
          >
            Connect a different account instead
          </button>
        </>
      );
    // No message has been sent in this state, and there is no button to retry from here: the way
    // on is to install the extension and come back through its toolbar icon.
    case "no-extension":
      return (
        <>
          <Outcome Icon={TriangleAlert} color="text-warning" title="Open this from the extension">
            This page couldn’t reach the “Send to Zemora” extension. Install it first (
            <code>chrome://extensions</code> → Developer mode → Load unpacked), then click the
            toolbar icon and choose <b>Sign in with Google</b>.
          </Outcome>
          <PackageLink className={`${buttonClass("plain")} w-full`}>
            Download the extension →
          </PackageLink>
        </>
      );
    // "Try again" sends nothing by itself. It clears the message and leads back to the sign-in
    // view, where the next press on the Google button makes the new attempt.
    case "error":
      return (
        <>
          <p role="alert" className="wrap-anywhere flex gap-3">
            <CircleX aria-hidden="true" className="shrink-0 text-live" />
            {say(message)}
          </p>
          <button type="button" onClick={tryAgain} className={`${buttonClass("plain")} w-full`}>
            Try again
          </button>
        </>
      );
  }
}

/**
 * Shared by the views for success and for a missing extension. Its role "status" is announced
 * politely, whereas the error view uses "alert" to interrupt. The icon is hidden from screen
 * readers because the title says the same.
 */
type OutcomeProps = { Icon: LucideIcon; color: string; title: string; children: ReactNode };

const Outcome = ({ Icon, color, title, children }: OutcomeProps) => (
  <div role="status" className="flex gap-3">
    <Icon aria-hidden="true" className={`shrink-0 ${color}`} />
    <div className="min-w-0">
      <p className="font-bold">{title}</p>
      <p className="text-muted">{children}</p>
    </div>
  </div>
);
