/*
 * Lets a team member turn on alerts for the current device and send a test, explains the reminder
 * steps, and shows the team's devices. Both buttons go through one helper, which records the
 * running action, clears the old outcome and shows the new one. Turning alerts on also rereads the
 * permission, tells the parent, and changes a counter that makes the team list read again. One
 * busy flag covers both actions, so neither button can be pressed while the other's work runs.
 */
import { BellRing, Send } from "lucide-react";
import { type ReactNode, useState } from "react";
import {
  type AlertPermissionState,
  getAlertPermissionState,
  turnOnAlerts,
} from "../../../../account/device-alerts";
import { consolePaths } from "../../../../base/paths";
import { useBusy } from "../../../../lib/hooks";
import { counted } from "../../../../lib/words";
import { PRODUCT_DOMAIN } from "../../../../platform/settings";
import { BUTTON_PRIMARY_CLASS, BUTTON_SECONDARY_CLASS } from "../../../../staff/kit/button-classes";
import { type DeskMessage, toMessage } from "../../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../../staff/kit/OutcomeText";
import { sendTestAlert } from "../../../../staff/team-alerts";
import { BusyButton } from "../../../../widgets/BusyButton";
import { StatusDot } from "./StatusDot";
import { TeamDevices } from "./TeamDevices";

/**
 * Typed as a full record, so a new permission state doesn't compile until it has a text here.
 */
const STATES: Record<AlertPermissionState, string> = {
  on: "On",
  off: "Off",
  blocked: "Blocked in browser settings",
  unsupported: "Not supported here",
};

/**
 * Text for the page only: changing a time here doesn't change when a reminder is sent. The first
 * item of each pair is also the React key, so the times must differ from each other.
 */
const REMINDERS: readonly (readonly [when: string, what: string])[] = [
  [
    "At once",
    "every new customer message rings for the chat's person, or the whole team if nobody has it.",
  ],
  [
    "2 min",
    "no reply — reminder; an unassigned chat is given to the person online with the fewest waiting chats.",
  ],
  ["5 min", "the whole team."],
  ["10 min", "the owner, and the chat moves to the next person online."],
  ["30 min", "everyone and the owner once more."],
];

/** Sets up alerts for new messages on this device, and lists the team's other devices. */
export function TeamAlerts({ onChange }: { onChange: (state: AlertPermissionState) => void }) {
  // Passed as a function, so the permission is read once on mount and not on each render. Later
  // changes arrive only through turnOn.
  const [state, setState] = useState(getAlertPermissionState);
  // Counts finished attempts. The number itself isn't shown; its change is what refreshes the team
  // list.
  const [turnedOn, setTurnedOn] = useState(0);
  // Keeps the name of the last action even after it ends, so it tells which button is busy only
  // together with the busy flag.
  const [running, setRunning] = useState("");
  const [outcome, setOutcome] = useState<DeskMessage | null>(null);
  const { busy, run } = useBusy();

  // Runs one action and shows its message. The old outcome is cleared before the wait, so that the
  // result of an earlier action doesn't stand beside a button that is working. If the work throws,
  // no new outcome is set.
  const act = (name: string, work: () => Promise<DeskMessage>) =>
    run(async () => {
      setRunning(name);
      setOutcome(null);
      setOutcome(await work());
    });

  const turnOn = () =>
    act("on", async () => {
      const answer = await turnOnAlerts();
      // Read again instead of derived from the answer, because the member may have refused or
      // blocked the browser's request. The dot, the label and the parent therefore follow the real
      // permission, also after a failed attempt.
      const now = getAlertPermissionState();
      setState(now);
      onChange(now);
      // Runs whatever the answer was, as a new number is enough to load the list again.
      setTurnedOn((times) => times + 1);
      return toMessage(answer, "Alerts are on for this device. Send a test to check the sound.");
    });

  const test = () =>
    act("test", async () => {
      // The device count is used only on success; otherwise the reason becomes the text. The test
      // button doesn't depend on this device's permission, since the test may reach the member's
      // other devices.
      const { ok, devices, reason } = await sendTestAlert();
      return { ok, text: ok ? `Test sent to ${counted(devices, "device")} of yours.` : reason };
    });

  return (
    <div className="grid grid-cols-1 gap-6">
      <AlertSection title="This device">
        <p className="flex items-center gap-2 font-medium text-console-heading">
          <StatusDot isOn={state === "on"} />
          {STATES[state]}
        </p>
        <div className="flex flex-wrap gap-2">
          {state !== "on" && (
            <BusyButton
              look={BUTTON_PRIMARY_CLASS}
              busy={busy && running === "on"}
              busyText="Turn on alerts"
              disabled={busy || state === "unsupported"}
              onClick={turnOn}
            >
              <BellRing size={15} aria-hidden="true" />
              Turn on alerts
            </BusyButton>
          )}
          <BusyButton
            look={BUTTON_SECONDARY_CLASS}
            busy={busy && running === "test"}
            busyText="Send me a test"
            disabled={busy}
            onClick={test}
          >
            <Send size={15} aria-hidden="true" />
            Send me a test
          </BusyButton>
        </div>
        {outcome && <OutcomeText outcome={outcome} />}
        <p className="text-console-muted text-xs">
          <b>Android:</b> sign in to the Zemora app with your team account (alerts pop up and show
          on the lock screen), or open {PRODUCT_DOMAIN}
          {consolePaths.inbox} in Chrome → ⋮ → <b>Install app</b> ("Zem Team"). <b>iPhone:</b>{" "}
          Safari → Share → <b>Add to Home Screen</b>, open Zem Team from there and turn alerts on.{" "}
          <b>Computer:</b> keep alerts on in Chrome; an open tab also chimes.
        </p>
      </AlertSection>
      <AlertSection title="How nobody is missed">
        <ol className="grid list-decimal gap-1.5 pl-5">
          {REMINDERS.map(([when, what]) => (
            <li key={when}>
              <b className="text-console-heading">{when}</b> — {what}
            </li>
          ))}
        </ol>
        <p className="text-console-muted text-xs">
          Any reply — yours, the AI's or an automatic message — stops the reminders.
        </p>
      </AlertSection>
      <AlertSection title="The team">
        <TeamDevices refreshKey={turnedOn} />
      </AlertSection>
    </div>
  );
}

const AlertSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <section className="grid grid-cols-1 gap-2">
    <h3 className="font-body text-console-heading text-sm">{title}</h3>
    {children}
  </section>
);
