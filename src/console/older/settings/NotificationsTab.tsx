/*
 * Lists the notification events with switches for email and push, next to an editor for the email
 * template of the selected event. A switch is saved as soon as it is pressed, with no save button,
 * and goes back if saving fails. Both stored forms are opened here: the settings feed the list,
 * and the templates are handed to the editor.
 */
import { Bell, ChevronRight, Mail } from "lucide-react";
import { useState } from "react";
import { inEnglish } from "../../../lib/sentence";
import { saveNotificationWays } from "../../../older/change-platform-settings";
import {
  NOTIFICATION_EVENT_IDS,
  NOTIFICATION_EVENTS,
  type NotificationEventId,
  readEmailTemplates,
  readNotificationConfig,
} from "../../../older/notification-events";
import { AdminCard } from "../../../staff/kit/AdminCard";
import type { Report } from "../../../staff/kit/DeskNotice";
import { EmptyState } from "../../../staff/kit/EmptyState";
import { WhenLoaded } from "../../../widgets/WhenLoaded";
import { useStoredForm } from "../use-stored-form";
import { TemplateEditor } from "./TemplateEditor";

/**
 * Drives both the dots beside an event and its switch buttons. Each way is also the key under
 * which the setting of an event is stored, and the constant assertion keeps it narrow enough to
 * pass to toggle.
 */
const WAYS = [
  { way: "email", title: "Toggle Email", onTitle: "Email on", Icon: Mail, dot: "bg-info" },
  { way: "push", title: "Toggle Push", onTitle: "Push on", Icon: Bell, dot: "bg-warning" },
] as const;

export function NotificationsTab({ report }: { report: Report }) {
  const config = useStoredForm("settings/notificationConfig", readNotificationConfig);
  // Held here and not in the editor, which is mounted anew for each event, so this form outlasts a
  // change of selection.
  const templates = useStoredForm("settings/emailTemplates", readEmailTemplates);
  // Null until an event is chosen; the right side then shows a hint in place of the editor.
  const [openId, setOpenId] = useState<NotificationEventId | null>(null);

  // Shows the new setting first and saves it afterwards, so the switch responds without waiting
  // for the server.
  async function toggle(id: NotificationEventId, way: "email" | "push") {
    const before = config.typed[id];
    // Flips one way and carries the other over: email on and push off, toggled by email, becomes
    // both off.
    const ways = { ...before, [way]: !before[way] };
    config.change({ [id]: ways });
    // Sends the old and new settings of this event alone, so other events are not part of the
    // save.
    const saved = await saveNotificationWays({ was: { [id]: before }, now: { [id]: ways } });
    if (saved.ok) return;
    // A refused save puts back the pair from before the press, and the reason goes to the page's
    // notice.
    config.change({ [id]: before });
    report({ ok: false, text: inEnglish(saved.reason) });
  }

  // The row's text and its switches are separate buttons, so changing a switch does not select the
  // event. The key on the editor makes React build a new one for each event, so local state from
  // the previous event cannot carry over.
  return (
    <div className="grid grid-cols-1 items-start gap-4 lg:grid-cols-2">
      <AdminCard title="Event Triggers">
        <WhenLoaded of={config}>
          <ul className="mt-2">
            {NOTIFICATION_EVENT_IDS.map((id) => {
              // The switch titles repeat in each row, so the accessible name adds the event label
              // to tell them apart.
              const { label, description } = NOTIFICATION_EVENTS[id];
              return (
                <li key={id} className="flex items-center gap-1 border-line border-t py-2">
                  <button
                    type="button"
                    aria-pressed={id === openId}
                    onClick={() => setOpenId(id)}
                    className="min-w-0 grow text-left"
                  >
                    <span className="flex items-center gap-1.5 font-semibold text-console-heading">
                      {label}
                      {WAYS.map(
                        ({ way, onTitle, dot }) =>
                          config.typed[id][way] && (
                            <span
                              key={way}
                              title={onTitle}
                              className={`size-2 rounded-full ${dot}`}
                            />
                          ),
                      )}
                    </span>
                    <span className="block text-console-muted text-xs">{description}</span>
                  </button>
                  {WAYS.map(({ way, title, Icon }) => (
                    <button
                      key={way}
                      type="button"
                      title={title}
                      aria-label={`${title}: ${label}`}
                      aria-pressed={config.typed[id][way]}
                      onClick={() => toggle(id, way)}
                      className="flex size-11 shrink-0 items-center justify-center rounded-[9px] text-console-muted hover:bg-alt aria-pressed:bg-[#F3F4F6] aria-pressed:text-console md:size-9"
                    >
                      <Icon size={17} aria-hidden="true" />
                    </button>
                  ))}
                  <ChevronRight
                    size={16}
                    aria-hidden="true"
                    className={`shrink-0 text-console-muted transition-transform max-lg:rotate-90 ${id === openId ? "translate-x-0.5 text-console" : "opacity-40"}`}
                  />
                </li>
              );
            })}
          </ul>
        </WhenLoaded>
      </AdminCard>
      {openId ? (
        <TemplateEditor key={openId} event={openId} templates={templates} report={report} />
      ) : (
        <AdminCard title="Content Editor">
          <EmptyState text="Select an event trigger to edit its email template" />
        </AdminCard>
      )}
    </div>
  );
}
