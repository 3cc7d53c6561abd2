/*
 * Tells the member why alerts are off on this device and, where the browser can show them, offers
 * a button to turn them on. The permission state picks the text and decides whether anything is
 * drawn. A failed attempt stores its reason, which replaces that text until an attempt succeeds.
 */
import { useState } from "react";
import { getAlertPermissionState, turnOnAlerts } from "../../../account/device-alerts";
import { useLang } from "../../../base/lang";
import { useBusy } from "../../../lib/hooks";
import { BusyButton } from "../../../widgets/BusyButton";

const TEXTS = {
  unsupported: "This browser can’t show alerts. On iPhone add Zemora to the Home Screen first.",
  blocked: `Alerts are blocked for ${location.hostname} — allow them in the browser’s site settings.`,
  off: "Alerts are off on this device.",
};

/** Shown while push alerts are off on this device. */
export function DeviceAlertsNotice() {
  const { say } = useLang();
  // The function itself is passed, so React calls it for the first render only; later changes come
  // through setState.
  const [state, setState] = useState(getAlertPermissionState);
  const [problem, setProblem] = useState("");
  const { busy, run } = useBusy();
  // A problem keeps the notice up even when the permission reads as on.
  if (state === "on" && !problem) return null;
  const turnOn = () =>
    run(async () => {
      const result = await turnOnAlerts();
      setProblem(result.ok ? "" : say(result.reason));
      // Read again after a failure too, since answering the browser's prompt can change the state.
      setState(getAlertPermissionState());
    });
  return (
    <div className="flex items-center gap-3 border-line border-b bg-warning-tint px-4 py-3">
      <p className="min-w-0 grow">{problem || (state !== "on" && TEXTS[state])}</p>
      {state !== "unsupported" && (
        <BusyButton
          size="small"
          busy={busy}
          busyText="Turning on…"
          onClick={turnOn}
          className="shrink-0 whitespace-nowrap"
        >
          Turn on
        </BusyButton>
      )}
    </div>
  );
}
