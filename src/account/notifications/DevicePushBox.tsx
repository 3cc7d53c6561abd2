import { BellRing } from "lucide-react";
import { useState } from "react";
import { useLang } from "../../base/lang";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { type AlertPermissionState, getAlertPermissionState, turnOnAlerts } from "../device-alerts";

const WHAT_COMES =
  "Payment confirmed, bought in Japan, shipped, delivered — straight to this device.";

const TEXTS: Record<AlertPermissionState, () => string> = {
  on: () => WHAT_COMES,
  off: () => WHAT_COMES,
  blocked: () =>
    `Notifications are blocked for ${location.hostname} — allow them in the browser’s site settings, then tap the button.`,
  unsupported: () =>
    "This browser can’t show notifications. On iPhone: Share → Add to Home Screen, open Zemora from there, then come back here.",
};

const deviceName = (): string =>
  /Mobi|Android|iPhone/i.test(navigator.userAgent) ? "phone" : "computer";

/** Offers push messages on this device, for as long as it has none. */
export function DevicePushBox() {
  const { say } = useLang();
  const [state, setState] = useState(getAlertPermissionState);
  const [outcome, setOutcome] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const turnOn = () =>
    run(async () => {
      setOutcome("");
      const result = await turnOnAlerts();
      setState(getAlertPermissionState());
      setOutcome(
        result.ok
          ? "Done — this device will get a notification when your order moves."
          : result.reason,
      );
    });

  if (state === "on" && !outcome) return null;
  return (
    <section className="mb-2 flex flex-wrap items-center gap-x-4 gap-y-3 rounded-card border border-line p-4">
      <BellRing size={24} aria-hidden="true" className="shrink-0 text-accent" />
      <div className="min-w-0 flex-1 basis-60 text-sm">
        <h2 className="text-base">Get these on this {deviceName()} too</h2>
        <p className="text-muted">{TEXTS[state]()}</p>
        {outcome && (
          <p role="status" className="mt-1 font-medium">
            {say(outcome)}
          </p>
        )}
      </div>
      {(state === "off" || state === "blocked") && (
        <BusyButton busy={busy} busyText="Turning on…" onClick={turnOn}>
          Turn on notifications
        </BusyButton>
      )}
    </section>
  );
}
