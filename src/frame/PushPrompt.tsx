/*
 * Decides when to offer push alerts, shows the offer and remembers the answer. Opening a suitable
 * page starts a short timer, after which the card appears unless a notification covers it. Local
 * storage holds the time before which nobody is asked again: showing the card moves it one day
 * ahead, a refusal or a failed attempt 14 days.
 */
import { Bell } from "lucide-react";
import { useEffect, useState } from "react";
import { useLocation } from "react-router";
import { getAlertPermissionState, turnOnAlerts } from "../account/device-alerts";
import { useLang } from "../base/lang";
import { accountPaths } from "../base/paths";
import { localStore } from "../lib/browser-storage";
import { DAY_MS, SECOND_MS } from "../lib/time";
import { buttonClass } from "../widgets/button-class";

/** The style of cards that slide in at the top of the window. */
export const POPUP_CARD =
  "flex rounded-card border border-line bg-white shadow-lg transition duration-[280ms] starting:-translate-y-3.5 starting:opacity-0";

const ASK_UNTIL_KEY = "zmx_push_ask_until";
/**
 * Leaves people some time with the page before the card slides in.
 */
const DELAY_MS = 4 * SECOND_MS;
/**
 * The pause after "no". People who didn't answer are asked again on another day, not on every
 * page.
 */
const PAUSE_MS = 14 * DAY_MS;

/** The other pages of the account show orders and payments, which the prompt would cover. */
const ASKS_ON: string[] = [
  accountPaths.messages,
  accountPaths.notifications,
  accountPaths.wishlist,
  accountPaths.addresses,
  accountPaths.profile,
];

/**
 * The path must match exactly, so subpages don't ask. A stored value that isn't a number counts as
 * 0, which lies in the past and lets the prompt appear.
 */
const mayAsk = (path: string): boolean =>
  ASKS_ON.includes(path) &&
  getAlertPermissionState() === "off" &&
  Date.now() >= (Number(localStore.get(ASK_UNTIL_KEY)) || 0);

/**
 * Replaces the earlier time, so the latest call decides, even if its pause is shorter.
 */
const askAfter = (pause: number): boolean =>
  localStore.set(ASK_UNTIL_KEY, String(Date.now() + pause));

/** Offers push alerts to customers who have never been asked on this device. */
export function PushPrompt({ covered }: { covered: boolean }) {
  const { t } = useLang();
  const { pathname } = useLocation();
  const [shown, setShown] = useState(false);

  useEffect(() => {
    if (!mayAsk(pathname)) return;
    // Leaving the page within four seconds cancels the timer, and the next page starts its own.
    const timer = setTimeout(() => setShown(true), DELAY_MS);
    return () => clearTimeout(timer);
  }, [pathname]);

  // Covering hides the prompt without forgetting it, so it returns when the last card is gone.
  const isAsking = shown && !covered;
  // The day starts when the prompt is really visible, not when the timer ends behind a card. This
  // effect has to stay above the early return, because hooks must run on every render.
  useEffect(() => {
    if (isAsking) askAfter(DAY_MS);
  }, [isAsking]);
  if (!isAsking) return null;

  // Hides the card first, so it doesn't stay on screen during the attempt. Success stores no
  // further pause; the one from showing the card remains.
  async function turnOn() {
    setShown(false);
    if (!(await turnOnAlerts()).ok) askAfter(PAUSE_MS);
  }

  return (
    <div
      role="dialog"
      aria-label={t("Turn on notifications", "নোটিফিকেশন চালু করুন")}
      className={`gap-3 p-4 ${POPUP_CARD}`}
    >
      <span className="flex size-10 shrink-0 items-center justify-center rounded-full bg-accent-surface text-accent">
        <Bell size={20} aria-hidden="true" />
      </span>
      <div className="min-w-0">
        <p className="font-semibold">
          {t("Get Zemora alerts on this device", "এই ডিভাইসে Zemora নোটিফিকেশন পান")}
        </p>
        <p className="mt-1 text-muted text-sm">
          {t(
            "Payment confirmed, shipped, delivered, wallet money — pops up like Messenger, with your phone’s own tone.",
            "পেমেন্ট, শিপিং, ডেলিভারি, Wallet-এর টাকা — Messenger-এর মতো আসবে, আপনার ফোনের নিজের টোনে।",
          )}
        </p>
        <div className="mt-3 flex gap-2">
          <button
            type="button"
            onClick={() => {
              setShown(false);
              // Overwrites the pause of one day that began when the card appeared.
              askAfter(PAUSE_MS);
            }}
            className={buttonClass("plain", "small")}
          >
            {t("Not now", "এখন না")}
          </button>
          <button type="button" onClick={turnOn} className={buttonClass("action", "small")}>
            {t("Turn on", "চালু করুন")}
          </button>
        </div>
      </div>
    </div>
  );
}
