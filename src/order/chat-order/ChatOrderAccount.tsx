/*
 * Offers to keep the orders of a chat link in a Zemora account. What is shown depends on who has
 * the orders and on whether the visitor is signed in. A signed-in customer claims them with a
 * button. Somebody without a session gets sign-in links that carry a pending action; back on this
 * page, that action starts the same claim without another press. The parent hears of a success
 * through `onClaimed` and is the one to supply the new `link`.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { Link } from "react-router";
import { usePendingAction } from "../../base/history-state";
import { useLang } from "../../base/lang";
import { accountPaths, sitePaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { SignInLink } from "../../widgets/SignInLink";
import { claimChatOrders } from "../chat-orders";
import type { ChatOrderLink } from "../operations";

/**
 * `token` identifies the link, both for the claim and for the address to return to after signing
 * in. `link` isn't changed here, so the section moves on to "in your account" only when the parent
 * passes a new one.
 */
type ChatOrderAccountProps = {
  link: ChatOrderLink;
  token: string;
  isSignedIn: boolean;
  onClaimed: () => void;
};

/** Shows which account has the orders, or lets the customer save them to one. */
export function ChatOrderAccount({ link, token, isSignedIn, onClaimed }: ChatOrderAccountProps) {
  const { t, say } = useLang();
  const { busy, run } = useBusy();
  const [result, setResult] = useState("");

  // Used by the button and by the pending action alike. A refusal leaves the section as it is and
  // shows its reason below, so the customer can press again.
  const claim = () =>
    run(async () => {
      const answer = await claimChatOrders(token);
      if (answer.ok) onClaimed();
      setResult(
        answer.ok
          ? t(
              "Added to your Zemora account. You can find it any time under My account → Orders.",
              "আপনার Zemora অ্যাকাউন্টে যোগ হয়েছে। যেকোনো সময় আমার অ্যাকাউন্ট → অর্ডার থেকে দেখতে পারবেন।",
            )
          : say(answer.reason),
      );
    });

  // The customer chose "keep order" before signing in.
  const isWanted = usePendingAction()?.action === "keep order";
  // An effect event sees the current `isSignedIn` and `link` without making them dependencies of
  // the effect. Orders that already have an account are left alone, so reloading with the same
  // pending action claims nothing twice.
  const keep = useEffectEvent(() => {
    if (isSignedIn && !link.claimed) claim();
  });
  // Runs on mounting and when `isWanted` changes, not when the customer's session or the link
  // does. The parent should therefore mount this component with both already known.
  useEffect(() => {
    if (isWanted) keep();
  }, [isWanted]);

  // `yours` is tested before `claimed`, so that owners aren't told to sign in with the account
  // they are using. The status line at the end is rendered even while empty, because screen
  // readers announce a change reliably only in a live region that already exists.
  return (
    <section
      aria-label={t("Your Zemora account", "আপনার Zemora অ্যাকাউন্ট")}
      className="rounded-card bg-alt p-4 sm:p-5"
    >
      {link.yours ? (
        <>
          <p>{t("This order is in your Zemora account.", "এই অর্ডারটি আপনার Zemora অ্যাকাউন্টে আছে।")}</p>
          <Link to={accountPaths.quotes} className={`mt-3 ${buttonClass("plain")}`}>
            {t("See all your orders", "আপনার সব অর্ডার দেখুন")}
          </Link>
        </>
      ) : link.claimed ? (
        <>
          <p>
            {t(
              "This order is saved in a Zemora account. Sign in with that account to see it with your other orders.",
              "এই অর্ডারটি একটি Zemora অ্যাকাউন্টে রাখা আছে। অন্য অর্ডারগুলোর সাথে দেখতে সেই অ্যাকাউন্ট দিয়ে সাইন ইন করুন।",
            )}
          </p>
          {!isSignedIn && (
            <SignInLink to={sitePaths.chatOrder(token)} className={`mt-3 ${buttonClass("plain")}`}>
              {t("Sign in", "সাইন ইন")}
            </SignInLink>
          )}
        </>
      ) : isSignedIn ? (
        <>
          <p>
            {t(
              "Save this order in your Zemora account to track it, get updates and order again in one tap.",
              "অর্ডারটি আপনার Zemora অ্যাকাউন্টে রাখুন — ট্র্যাক করুন, আপডেট পান, আর এক ট্যাপে আবার অর্ডার করুন।",
            )}
          </p>
          <BusyButton
            busy={busy}
            busyText={t("Adding…", "যোগ হচ্ছে…")}
            onClick={claim}
            className="mt-3"
          >
            {t("Add to my Zemora account", "আমার Zemora অ্যাকাউন্টে যোগ করুন")}
          </BusyButton>
        </>
      ) : (
        <Invitation returnTo={sitePaths.chatOrder(token)} />
      )}
      <p role="status" className={result ? "mt-3 text-sm" : ""}>
        {result}
      </p>
    </section>
  );
}

/**
 * The action must stay the same string that `isWanted` compares with; otherwise customers would
 * come back signed in and nothing would be saved.
 */
const KEEP = { action: "keep order" } as const;

/**
 * Both links return to this order and carry `KEEP`, so a new account and an existing one end in
 * the same automatic claim.
 */
function Invitation({ returnTo }: { returnTo: string }) {
  const { t } = useLang();
  return (
    <>
      <p>
        <b>
          {t(
            "Get every update without asking on WhatsApp:",
            "WhatsApp-এ জিজ্ঞেস না করেই সব আপডেট পান:",
          )}
        </b>{" "}
        {t(
          "create a free Zemora account (or sign in with Google) and this order is saved there, with live tracking and instant prices for your next order.",
          "একটি ফ্রি Zemora অ্যাকাউন্ট খুলুন (বা Google দিয়ে সাইন ইন করুন), অর্ডারটি সেখানে থাকবে। লাইভ ট্র্যাকিং দেখবেন, আর পরের অর্ডারের দাম সাথে সাথে জানবেন।",
        )}
      </p>
      <div className="mt-3 flex flex-wrap gap-2">
        <SignInLink register to={returnTo} pendingAction={KEEP} className={buttonClass()}>
          {t("Create account", "অ্যাকাউন্ট খুলুন")}
        </SignInLink>
        <SignInLink to={returnTo} pendingAction={KEEP} className={buttonClass("plain")}>
          {t("Sign in", "সাইন ইন")}
        </SignInLink>
      </div>
    </>
  );
}
