/*
 * Covers the site with a modal dialog while the account is banned or suspended, with signing out
 * as its only action. `AccountStatusLayer` turns the account's status into a notice and keeps the
 * last one mounted until it has faded out; `AccountStatusNotice` draws it and reopens itself when
 * the browser closes it.
 */
import { signOut } from "firebase/auth";
import { LogOut, PauseCircle, XCircle } from "lucide-react";
import { useEffect, useRef, useState } from "react";
import { useLang } from "../base/lang";
import { auth } from "../platform/handles";
import { buttonClass } from "../widgets/button-class";
import { useAccountStatus } from "./account-status";

const NOTICES = {
  banned: {
    Icon: XCircle,
    heading: { en: "Account Closed", bn: "অ্যাকাউন্ট বন্ধ" },
    text: {
      en: "Your account has been removed from the Zemora community due to guideline violations.",
      bn: "নিয়ম না মানায় আপনার Zemora অ্যাকাউন্টটি বন্ধ করা হয়েছে।",
    },
  },
  suspended: {
    Icon: PauseCircle,
    heading: { en: "Account Paused", bn: "অ্যাকাউন্ট সাময়িকভাবে বন্ধ" },
    text: {
      en: "Your account is currently being reviewed by our team. Please contact support via WhatsApp if you have questions.",
      bn: "আমাদের টিম আপনার অ্যাকাউন্ট দেখছে। প্রশ্ন থাকলে WhatsApp-এ মেসেজ দিন।",
    },
  },
};

/**
 * Follows the keys of `NOTICES`, but `AccountStatusLayer` compares with both names itself, so a
 * new notice needs a change there too.
 */
type BlockedStatus = keyof typeof NOTICES;

/**
 * Sets both the CSS transition and the timer that unmounts the notice, so that the two stay in
 * step.
 */
const FADE_MS = 300;

function AccountStatusNotice({
  status,
  leaving = false,
}: {
  status: BlockedStatus;
  leaving?: boolean;
}) {
  const { Icon, heading, text } = NOTICES[status];
  const { t, say } = useLang();
  const dialog = useRef<HTMLDialogElement>(null);
  // `showModal`, unlike the `open` attribute, makes the rest of the page inert.
  useEffect(() => dialog.current?.showModal(), []);

  return (
    <dialog
      ref={dialog}
      aria-labelledby="account-status"
      onCancel={(event) => event.preventDefault()}
      // Browsers close a dialog at the second Escape, so it is reopened.
      onClose={(event) => event.currentTarget.showModal()}
      className={`size-full max-h-none max-w-none bg-black p-4 transition-opacity starting:opacity-0 ${leaving ? "opacity-0" : ""}`}
      style={{ transitionDuration: `${FADE_MS}ms` }}
    >
      <div className="flex min-h-full items-center justify-center">
        <div className="w-full max-w-sm rounded-card bg-white p-6 text-center">
          <Icon size={40} aria-hidden="true" className="mx-auto text-live" />
          <h1 id="account-status" className="mt-4 text-lg">
            {say(heading)}
          </h1>
          <p className="mt-2 text-muted">{say(text)}</p>
          <button
            type="button"
            onClick={() => signOut(auth)}
            className={`mt-6 w-full ${buttonClass()}`}
          >
            <LogOut size={18} aria-hidden="true" />
            {t("Sign Out", "সাইন আউট")}
          </button>
        </div>
      </div>
    </dialog>
  );
}

/** Blocks the whole site while the signed-in account is closed or paused. */
export function AccountStatusLayer() {
  const status = useAccountStatus();
  const blocked = status === "banned" || status === "suspended" ? status : null;
  const [shown, setShown] = useState<BlockedStatus | null>(null);
  // Setting state during rendering makes React render again at once. The comparison keeps this
  // from looping, and a change from suspended to banned replaces the text without a fade.
  if (blocked && blocked !== shown) setShown(blocked);

  // When the block ends, `shown` still holds, say, “banned”, so the notice fades for 300 ms and
  // then goes. If a block returns sooner, the cleanup cancels the timer.
  useEffect(() => {
    if (blocked || !shown) return;
    const timer = setTimeout(() => setShown(null), FADE_MS);
    return () => clearTimeout(timer);
  }, [blocked, shown]);

  return shown && <AccountStatusNotice status={shown} leaving={!blocked} />;
}
