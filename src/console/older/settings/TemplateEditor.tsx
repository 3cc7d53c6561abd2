import { useState } from "react";
import { saveEmailTemplate } from "../../../older/change-platform-settings";
import {
  type EmailTemplate,
  NOTIFICATION_EVENTS,
  type NotificationEventId,
  type readEmailTemplates,
} from "../../../older/notification-events";
import { type Report, toMessage } from "../../../staff/kit/DeskNotice";
import { FormText, FormTextArea } from "../../../staff/kit/FormText";
import { Pill } from "../../../staff/kit/Pill";
import { panelClass } from "../../../staff/kit/panel-class";
import { BLUE } from "../../../staff/kit/pill-colors";
import { SavedCard } from "../SavedCard";
import type { StoredForm } from "../use-stored-form";

const TOKENS = ["{user}", "{trip_id}", "{date}", "{destination}", "{amount}"];

type TemplateEditorProps = {
  event: NotificationEventId;
  templates: StoredForm<ReturnType<typeof readEmailTemplates>>;
  report: Report;
};

export function TemplateEditor({ event, templates, report }: TemplateEditorProps) {
  const [typed, setTyped] = useState<Partial<EmailTemplate>>({});
  const template = { ...templates.value[event], ...typed };
  return (
    <SavedCard
      title="Content Editor"
      form={templates}
      saveText="Update Config"
      onSave={async () => {
        const saved = await saveEmailTemplate(event, template);
        if (saved.ok) templates.edit({ [event]: template });
        report(toMessage(saved, "✓ Template saved"));
      }}
    >
      <p>
        <Pill label={NOTIFICATION_EVENTS[event].label} {...BLUE} />
      </p>
      <FormText
        label="Subject"
        autoFocus
        value={template.subject}
        onChange={(subject) => setTyped({ ...typed, subject })}
      />
      <FormTextArea
        label="Body"
        rows={6}
        value={template.body}
        onChange={(body) => setTyped({ ...typed, body })}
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
