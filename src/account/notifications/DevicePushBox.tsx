/*
 * Offers push messages for this device and reports how the attempt to turn them on went. The
 * permission state chooses the text and decides whether there is a button, while the outcome holds
 * the message of the last attempt. Both are updated by turnOn, and together they decide whether
 * the box shows at all.
 */
import { BellRing } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { type AlertPermissionState, getAlertPermissionState, turnOnAlerts } from "../device-alerts";

const WHAT_COMES: Sentence = {
  en: "Payment confirmed, bought in Japan, shipped, delivered — straight to this device.",
  bn: "পেমেন্ট, জাপানে কেনা, পাঠানো, ডেলিভারি — সব খবর সরাসরি এখানে পাবেন।",
};

/**
 * Functions, so that the host name is read when the sentence is shown and not when the module
 * loads.
 */
const TEXTS: Record<AlertPermissionState, () => Sentence> = {
  on: () => WHAT_COMES,
  off: () => WHAT_COMES,
  blocked: () => ({
    en: `Notifications are blocked for ${location.hostname} — allow them in the browser’s site settings, then tap the button.`,
    bn: `${location.hostname}-এর নোটিফিকেশন বন্ধ আছে। ব্রাউজারের সাইট সেটিংসে চালু করে বাটনে চাপ দিন।`,
  }),
  unsupported: () => ({
    en: "This browser can’t show notifications. On iPhone: Share → Add to Home Screen, open Zemora from there, then come back here.",
    bn: "এই ব্রাউজারে নোটিফিকেশন আসে না। iPhone-এ Share → Add to Home Screen চেপে সেখান থেকে Zemora খুলুন, তারপর এখানে আসুন।",
  }),
};

/**
 * A guess from the user agent, used just for the wording of the heading. A tablet that presents
 * itself as a desktop browser counts as a computer.
 */
const isPhone = (): boolean => /Mobi|Android|iPhone/i.test(navigator.userAgent);

/** Offers to turn on push messages, if this device doesn't have them. */
export function DevicePushBox() {
  const { t, say } = useLang();
  const [state, setState] = useState(getAlertPermissionState);
  const [outcome, setOutcome] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const turnOn = () =>
    run(async () => {
      // Removes the message of the previous attempt, so that an old refusal doesn't stand beside
      // the busy button.
      setOutcome("");
      const result = await turnOnAlerts();
      // Read anew even after a failure, because the attempt itself can change the permission, for
      // example when the user declines the browser's prompt.
      setState(getAlertPermissionState());
      setOutcome(
        result.ok
          ? {
              en: "Done — this device will get a notification when your order moves.",
              bn: "হয়ে গেছে — অর্ডারের খবর এলেই এখানে জানতে পারবেন।",
            }
          : result.reason,
      );
    });

  // After a success here the state is "on" but the outcome is set, so the box stays to confirm it.
  // On the next visit the outcome starts empty and the box is gone.
  if (state === "on" && !outcome) return null;
  return (
    <section className="mb-2 flex flex-wrap items-center gap-x-4 gap-y-3 rounded-card border border-line p-4">
      <BellRing size={24} aria-hidden="true" className="shrink-0 text-accent" />
      <div className="min-w-0 flex-1 basis-60 text-sm">
        <h2 className="text-base">
          {isPhone()
            ? t("Get these on this phone too", "এই ফোনেও নোটিফিকেশন পান")
            : t("Get these on this computer too", "এই কম্পিউটারেও নোটিফিকেশন পান")}
        </h2>
        <p className="text-muted">{say(TEXTS[state]())}</p>
        {outcome && (
          <p role="status" className="mt-1 font-medium">
            {say(outcome)}
          </p>
        )}
      </div>
      {(state === "off" || state === "blocked") && (
        <BusyButton busy={busy} busyText={t("Turning on…", "চালু হচ্ছে…")} onClick={turnOn}>
          {t("Turn on notifications", "নোটিফিকেশন চালু করুন")}
        </BusyButton>
      )}
    </section>
  );
}
