/*
 * Edits the subject and body of the letter for one notification event. The templates arrive
 * together as one stored form, while the typing for the chosen event sits in a record form of its
 * own; the two are merged so that SavedCard sees a single form. Saving passes the event along with
 * the edit to say which template is meant.
 */
import { useRecordForm } from "../../../base/use-record-form";
import { saveEmailTemplate } from "../../../older/change-platform-settings";
import {
  NOTIFICATION_EVENTS,
  type NotificationEventId,
  type readEmailTemplates,
} from "../../../older/notification-events";
import type { Report } from "../../../staff/kit/DeskNotice";
import { Pill } from "../../../staff/kit/Pill";
import { panelClass } from "../../../staff/kit/panel-class";
import { BLUE } from "../../../staff/kit/pill-colors";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import { SavedCard } from "../SavedCard";
import type { StoredForm } from "../use-stored-form";

/**
 * Shown as a reminder only; nothing here checks or replaces them in the text.
 */
const TOKENS = ["{user}", "{trip_id}", "{date}", "{destination}", "{amount}"];

type TemplateEditorProps = {
  event: NotificationEventId;
  templates: StoredForm<ReturnType<typeof readEmailTemplates>>;
  report: Report;
};

export function TemplateEditor({ event, templates, report }: TemplateEditorProps) {
  // The order of the spreads counts: typed and change must come from the record form, and what
  // only the stored form has is kept. The name includes the event, for example "template
  // newOrder", so each event has its own.
  const form = { ...templates, ...useRecordForm(templates.typed[event], `template ${event}`) };
  const template = form.typed;
  return (
    <SavedCard
      title="Content Editor"
      form={form}
      saveText="Update Config"
      save={(edit) => saveEmailTemplate(event, edit)}
      savedText="✓ Template saved"
      report={report}
    >
      <p>
        <Pill label={NOTIFICATION_EVENTS[event].label} {...BLUE} />
      </p>
      <TextField
        label="Subject"
        autoFocus
        value={template.subject}
        onChange={(subject) => form.change({ subject })}
      />
      <TextArea
        label="Body"
        rows={6}
        value={template.body}
        onChange={(body) => form.change({ body })}
      />
      <div className={panelClass()}>
        <p className="font-semibold text-console-heading">Available Tokens</p>
        <p className="flex flex-wrap gap-2 font-mono text-xs">
          {TOKENS.map((token) => (
            <code key={token}>{token}</code>
          ))}
        </p>
      </div>
    </SavedCard>
  );
}
