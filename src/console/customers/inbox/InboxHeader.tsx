/*
 * Draws the top bar of the inbox and, inside it, a chip that says how far the assistant answers.
 * The page passes in the settings, the alert state and the channel tabs; the buttons only report
 * back, and the page opens the drawers. Overview and the knowledge book are links to pages of
 * their own. On narrow screens the tabs move to a line below, and the buttons shrink to icons.
 */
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
  /**
   * Opens the drawer for this device's alerts; the dot on its button is green only when alerts is
   * "on" and red in every other state.
   */
  onOpenAlerts: () => void;
  onOpenSettings: () => void;
  /** The channel tabs: on the same line where there is room. */
  children: ReactNode;
};

/** Title of the inbox, its channels, state of the assistant, and buttons for both settings. */
export const InboxHeader = ({
  settings,
  alerts,
  onOpenAlerts,
  onOpenSettings,
  children,
}: InboxHeaderProps) => (
  <header className="flex flex-wrap items-center gap-x-3 px-3 max-xl:gap-y-2 max-xl:pt-2 xl:flex-nowrap">
    <h1
      title="Every Messenger, Instagram, WhatsApp and website chat. Quotes, order details and payments are picked up by themselves."
      className="shrink-0 font-extrabold text-console-heading text-lg"
    >
      Inbox
    </h1>
    <div className="order-last -mx-3 min-w-0 max-xl:w-[calc(100%+1.5rem)] xl:order-none xl:mx-0 xl:shrink-0">
      {children}
    </div>
    {settings && (
      <span className="min-w-0 max-md:w-full max-md:order-1">
        <AgentStatusChip settings={settings} />
      </span>
    )}
    <div className="ml-auto flex shrink-0 gap-1.5">
      <Link to={consolePaths.inboxOverview} title="Overview" className={TOOL_CLASS}>
        <Tool Icon={ChartPie}>Overview</Tool>
      </Link>
      <Link to={consolePaths.inboxKnowledge} title="Knowledge book" className={TOOL_CLASS}>
        <Tool Icon={BookOpen}>Knowledge book</Tool>
      </Link>
      <Button aria-label="Team alerts" onClick={onOpenAlerts} title="Alerts" className={ICON_CLASS}>
        <Tool Icon={BellRing}>Alerts</Tool>
        <span
          className="size-2 rounded-full max-md:absolute max-md:top-1 max-md:right-1 xl:max-[100rem]:absolute xl:max-[100rem]:top-1 xl:max-[100rem]:right-1"
          style={{ background: alerts === "on" ? "#16A34A" : "#DC2626" }}
        />
      </Button>
      <Button title="AI settings" onClick={onOpenSettings} className={ICON_CLASS}>
        <Tool Icon={Settings2}>AI settings</Tool>
      </Button>
    </div>
  </header>
);

/** Only the icon is visible on a phone, and where the tabs need the line. */
const ICON_CLASS =
  "max-md:w-9 max-md:px-0! md:max-xl:px-2! xl:max-[100rem]:w-9 xl:max-[100rem]:px-0!";

/**
 * Gives the links the look of the secondary buttons beside them. It must stand below ICON_CLASS,
 * whose value it reads at once; the header above may use both, because it runs only when rendered.
 */
const TOOL_CLASS = `${BUTTON_SECONDARY_CLASS} ${ICON_CLASS}`;

/**
 * The label is hidden from sight only, so screen readers still get a name for links and buttons
 * that show just an icon.
 */
const Tool = ({ Icon, children }: { Icon: LucideIcon; children: ReactNode }) => (
  <>
    <Icon size={15} aria-hidden="true" />
    <span className="max-md:sr-only xl:max-[100rem]:sr-only">{children}</span>
  </>
);

/** Describes the channels that the assistant answers at the moment. */
function agentStatus({ paused, channels }: Pick<AgentSettings, "paused" | "channels">) {
  const modes = Object.values(channels);
  // Counts the channels in each mode. With auto, draft and draft, auto is 1 and draft is 2, which
  // gives the green text with "drafts on 2".
  const [auto, draft] = ["auto", "draft"].map((mode) => modes.filter((one) => one === mode).length);
  // The order of the tests matters: a pause hides the channel counts, and one channel on auto
  // outweighs any number on draft.
  if (paused) return { text: "AI paused", ...AMBER };
  if (auto) {
    const drafts = draft ? ` · drafts on ${draft}` : "";
    return { text: `AI replying on ${counted(auto, "channel")}${drafts}`, ...GREEN };
  }
  // Only drafts are left here, so the text reminds staff that nothing goes out until they send it.
  if (draft) {
    return { text: `AI suggests on ${counted(draft, "channel")} · you tap Send`, ...BLUE };
  }
  // No channel is on auto or draft, which includes having no channels at all.
  return { text: "AI not answering yet", ...GREY };
}

function AgentStatusChip({ settings }: { settings: AgentSettings }) {
  const { text, bg, color } = agentStatus(settings);
  // The chip may be cut short on a narrow line, so the title holds the full text.
  return (
    <span
      title={text}
      className="inline-flex min-h-7 max-w-full items-center gap-1.5 rounded-full px-2.5 font-semibold text-xs"
      style={{ background: bg, color }}
    >
      <Bot size={14} aria-hidden="true" className="shrink-0" />
      <span className="truncate">{text}</span>
    </span>
  );
}
