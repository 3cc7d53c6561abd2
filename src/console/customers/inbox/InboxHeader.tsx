import { BellRing, BookOpen, Bot, ChartPie, type LucideIcon, Settings2 } from "lucide-react";
import type { ReactNode } from "react";
import { Link } from "react-router";
import type { AlertPermissionState } from "../../../account/device-alerts";
import { consolePaths } from "../../../base/paths";
import type { AgentSettings } from "../../../chat/inbox/agent-settings";
import { counted } from "../../../lib/words";
import { Button } from "../../../staff/kit/Button";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { AMBER, BLUE, GREEN, GREY } from "../../../staff/kit/pill-colors";

type InboxHeaderProps = {
  /** Null until they have loaded. */
  settings: AgentSettings | null;
  /** Whether this device receives alerts. */
  alerts: AlertPermissionState;
  onOpenAlerts: () => void;
  onOpenSettings: () => void;
};

/** Title of the inbox, state of the assistant, and buttons for both settings. */
export const InboxHeader = ({
  settings,
  alerts,
  onOpenAlerts,
  onOpenSettings,
}: InboxHeaderProps) => (
  <header className="flex flex-wrap items-center gap-x-3 gap-y-2 bg-white px-3 pt-3 pb-1">
    <h1 className="font-extrabold text-console-heading text-lg">Inbox</h1>
    <p className="min-w-0 grow basis-0 truncate text-console-muted text-xs max-2xl:hidden">
      Every Messenger, Instagram, WhatsApp and website chat. Quotes, order details and payments are
      picked up by themselves.
    </p>
    {settings && (
      <span className="max-md:order-last max-md:w-full">
        <AgentStatusChip settings={settings} />
      </span>
    )}
    <div className="ml-auto flex gap-1.5">
      <Link to={consolePaths.inboxOverview} className={TOOL_CLASS}>
        <Tool Icon={ChartPie}>Overview</Tool>
      </Link>
      <Link to={consolePaths.inboxKnowledge} className={TOOL_CLASS}>
        <Tool Icon={BookOpen}>Knowledge book</Tool>
      </Link>
      <Button
        aria-label="Team alerts"
        onClick={onOpenAlerts}
        className="max-md:w-9 max-md:px-0! md:max-xl:px-2!"
      >
        <Tool Icon={BellRing}>Alerts</Tool>
        <span
          className="size-2 rounded-full max-md:absolute max-md:top-1 max-md:right-1"
          style={{ background: alerts === "on" ? "#16A34A" : "#DC2626" }}
        />
      </Button>
      <Button onClick={onOpenSettings} className="max-md:w-9 max-md:px-0! md:max-xl:px-2!">
        <Tool Icon={Settings2}>AI settings</Tool>
      </Button>
    </div>
  </header>
);

const TOOL_CLASS = `${BUTTON_SECONDARY_CLASS} max-md:w-9 max-md:px-0! md:max-xl:px-2!`;

/** On a phone only the icon is visible. */
const Tool = ({ Icon, children }: { Icon: LucideIcon; children: ReactNode }) => (
  <>
    <Icon size={15} aria-hidden="true" />
    <span className="max-md:sr-only">{children}</span>
  </>
);

/** Describes the channels that the assistant answers at the moment. */
function agentStatus({ paused, channels }: Pick<AgentSettings, "paused" | "channels">) {
  const modes = Object.values(channels);
  const [auto, draft] = ["auto", "draft"].map((mode) => modes.filter((one) => one === mode).length);
  if (paused) return { text: "AI paused", ...AMBER };
  if (auto) {
    const drafts = draft ? ` · drafts on ${draft}` : "";
    return { text: `AI replying on ${counted(auto, "channel")}${drafts}`, ...GREEN };
  }
  if (draft) {
    return { text: `AI suggests on ${counted(draft, "channel")} · you tap Send`, ...BLUE };
  }
  return { text: "AI not answering yet", ...GREY };
}

function AgentStatusChip({ settings }: { settings: AgentSettings }) {
  const { text, bg, color } = agentStatus(settings);
  return (
    <span
      className="inline-flex min-h-7 items-center gap-1.5 rounded-full px-2.5 font-semibold text-xs"
      style={{ background: bg, color }}
    >
      <Bot size={14} aria-hidden="true" className="shrink-0" />
      {text}
    </span>
  );
}
