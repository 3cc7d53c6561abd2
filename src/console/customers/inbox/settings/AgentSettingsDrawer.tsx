/*
 * Builds the drawer in which the assistant's settings are read and edited. useRecordForm holds the
 * values being edited; ChannelModes and SettingsForm show them and pass their changes to
 * form.change, so nothing is stored before Save. Save lets the form hand its edit to
 * saveAgentSettings, and the result becomes the message below the button. Where a colleague has
 * changed a field meanwhile, ChangedByColleague names it by the labels in NAMES.
 * WhatsAppConnectCard and HealthChecks work apart from this form and its Save button.
 */
import { useState } from "react";
import { Link } from "react-router";
import { consolePaths } from "../../../../base/paths";
import { useRecordForm } from "../../../../base/use-record-form";
import type { AgentSettings } from "../../../../chat/inbox/agent-settings";
import { AGENT_MODE_LABELS, CHANNEL_META } from "../../../../chat/inbox/channels";
import {
  saveAgentSettings,
  type useAgentSettings,
} from "../../../../chat/inbox/live-agent-settings";
import { useBusy } from "../../../../lib/hooks";
import { asText, ownValue } from "../../../../lib/records";
import { cutText } from "../../../../lib/words";
import { PRODUCT_DOMAIN } from "../../../../platform/settings";
import { AdminDrawer } from "../../../../staff/kit/AdminDrawer";
import { BUTTON_PRIMARY_CLASS } from "../../../../staff/kit/button-classes";
import { ChangedByColleague } from "../../../../staff/kit/ChangedByColleague";
import { type DeskMessage, toMessage } from "../../../../staff/kit/DeskNotice";
import { OutcomeText } from "../../../../staff/kit/OutcomeText";
import { BusyButton } from "../../../../widgets/BusyButton";
import { Notice } from "../../../../widgets/Notice";
import { TextField } from "../../../../widgets/TextField";
import { WhenLoaded } from "../../../../widgets/WhenLoaded";
import type { InboxMember } from "../inbox-member";
import { ChannelModes } from "./ChannelModes";
import { HealthChecks } from "./HealthChecks";
import { SettingToggle } from "./SettingToggle";
import { AUTOMATIC_MESSAGES, GENERAL_TOGGLES } from "./setting-toggles";
import { WhatsAppConnectCard } from "./WhatsAppConnectCard";

/**
 * Turns a stored mode into its label, such as "draft" into "AI drafts". The value arrives as
 * unknown, and one without a label gives an empty string.
 */
const showMode = (mode: unknown) => ownValue<string>(AGENT_MODE_LABELS, asText(mode)) ?? "";

/** Fields that a colleague may have changed meanwhile. */
const NAMES = {
  ...Object.fromEntries(
    [...GENERAL_TOGGLES, ...AUTOMATIC_MESSAGES].map(({ field, label }) => [field, label]),
  ),
  ...Object.fromEntries(
    Object.entries(CHANNEL_META).map(([channel, { label }]) => [
      `channels.${channel}`,
      [label, showMode] as const,
    ]),
  ),
  officeAddress: "Bangladesh office address",
  "waTemplate.name": "Template name",
  "waTemplate.lang": "Template language",
};

type AgentSettingsDrawerProps = {
  /**
   * The result of the hook is passed in, so loading and retrying stay with the component that
   * called it.
   */
  agent: ReturnType<typeof useAgentSettings>;
  member: InboxMember;
  onClose: () => void;
};

/**
 * Settings of the assistant for each channel. Only owners can edit them, and only after they have
 * loaded.
 */
export function AgentSettingsDrawer({ agent, member, onClose }: AgentSettingsDrawerProps) {
  // `failed` matters only until the first load: once isRead is true, WhenLoaded is told neither of
  // loading nor of failure, and a later failure can't replace the form.
  const { settings, loaded, failed, retry } = agent;
  // isMaster alone decides who may save; canManage isn't looked at. Others get a sentence in place
  // of the button, and SettingsForm is disabled for them.
  const { isMaster, uid } = member;
  const form = useRecordForm(settings, "assistant settings");
  // The fields below show `typed` and not `settings`, or edits that aren't saved yet would be
  // invisible.
  const { typed } = form;
  // Stays true, so that the form remains visible if the connection is lost.
  const [isRead, setIsRead] = useState(loaded);
  const [outcome, setOutcome] = useState<DeskMessage | null>(null);
  const { busy, run } = useBusy();
  // React allows a component to set its own state while rendering if a condition ends the
  // repetition. Here the first `loaded` sets isRead, after which the condition is false for good.
  if (!isRead && loaded) setIsRead(true);

  // The button for this is disabled by `loaded` and not by isRead, so a form that stays visible
  // while the settings are not loaded can't be saved.
  const save = () =>
    run(async () => {
      // Takes away the last message, so that an old "Saved" isn't read as the result of this
      // attempt.
      setOutcome(null);
      // The form supplies the edit; the uid tells saveAgentSettings who made it.
      const saved = await form.save((edit) => saveAgentSettings(edit, uid));
      setOutcome(toMessage(saved, "Saved. The AI uses this from the next message."));
    });

  return (
    <AdminDrawer
      open
      onClose={onClose}
      title="AI settings"
      footer={
        isMaster ? (
          <>
            <ChangedByColleague form={form} names={NAMES} />
            <BusyButton look={BUTTON_PRIMARY_CLASS} busy={busy} disabled={!loaded} onClick={save}>
              Save
            </BusyButton>
            {outcome && <OutcomeText outcome={outcome} />}
          </>
        ) : (
          <p className="text-console-muted">Only a master admin can change these.</p>
        )
      }
    >
      <WhenLoaded
        of={{ loading: !isRead && !failed, failed: !isRead && failed, retry }}
        isEmpty={false}
        failure="Could not read the settings."
      >
        {isRead && (
          <div className="grid grid-cols-1 gap-6">
            <ByHandNotice />
            <ChannelModes
              channels={typed.channels}
              onChange={(channels) => form.change({ channels })}
            />
            <WhatsAppConnectCard isMaster={isMaster} />
            <HealthChecks />
            <SettingsForm settings={typed} disabled={!isMaster} onChange={form.change} />
          </div>
        )}
      </WhenLoaded>
    </AdminDrawer>
  );
}

/**
 * States in words the rule that ChannelModes keeps in its lists of modes, where only the website
 * offers "auto". If one changes, the other has to follow.
 */
const ByHandNotice = () => (
  <Notice tone="info" role="note">
    <p className="font-semibold">Manual send is on for Messenger, Instagram and WhatsApp</p>
    <p>
      There the AI only suggests, and reminders, follow-ups, order updates, quotations and payment
      replies wait as a ready reply until someone taps Send. The {PRODUCT_DOMAIN} website chat can
      answer by itself: choose "AI replies" for Website — quotations, Zem Proxy shop links and
      product cards then go out there by themselves; any other AI message with a money amount still
      waits for you.
    </p>
  </Notice>
);

type SettingsFormProps = {
  settings: AgentSettings;
  disabled: boolean;
  /**
   * Partial at the top level only: a nested value such as waTemplate has to be passed whole, which
   * is why its two fields spread the current one first.
   */
  onChange: (changes: Partial<AgentSettings>) => void;
};

/**
 * Keeps no state: each change goes up through onChange and comes back in `settings`. Lengths are
 * limited on the way, to 300 for the address, 80 for the template name and 10 for its language.
 * The template fields are also trimmed at each change, so " zemora_update " ends as
 * "zemora_update". The address is only cut, because trimming while someone types would swallow the
 * blank in ", Dhaka".
 */
function SettingsForm({ settings, disabled, onChange }: SettingsFormProps) {
  // Serves both lists of toggles. `field` is taken out as the name of the setting, the rest goes
  // to the toggle as its props, and a click passes on that one setting, for example `{ paused:
  // true }`.
  const toggles = (fields: typeof GENERAL_TOGGLES) =>
    fields.map(({ field, ...toggle }) => (
      <SettingToggle
        key={field}
        {...toggle}
        checked={settings[field]}
        disabled={disabled}
        onChange={(checked) => onChange({ [field]: checked })}
      />
    ));
  const { officeAddress, waTemplate } = settings;
  return (
    <>
      <section>{toggles(GENERAL_TOGGLES)}</section>
      <section>
        <h3 className="font-body text-console-heading text-sm">Automatic messages</h3>
        <p className="text-console-muted text-xs">
          Written from the real order or quote — never by the AI. Manual send is on: each one waits
          in the chat as a ready reply, once, for you to check and send.
        </p>
        {toggles(AUTOMATIC_MESSAGES)}
      </section>
      <p>
        <b className="text-console-heading">How Zemora talks</b> (style notes) is in the{" "}
        <Link
          to={consolePaths.inboxKnowledge}
          className="font-semibold underline underline-offset-2"
        >
          Knowledge book
        </Link>
        , where you can try changes on sample messages and roll back.
      </p>
      <TextField
        label="Bangladesh office address"
        hint="The AI only mentions an office when this is filled in."
        value={officeAddress}
        disabled={disabled}
        onChange={(text) => onChange({ officeAddress: cutText(text, 300) })}
      />
      <fieldset>
        <legend className="font-semibold text-console-heading">
          WhatsApp template for messages after 24 hours
        </legend>
        <p className="mb-2 text-console-muted text-xs">
          Create it in WhatsApp Manager with one body variable {"{{1}}"} and wait for Meta's
          approval, then put its exact name here.
        </p>
        <div className="grid grid-cols-2 gap-3">
          <TextField
            label="Template name"
            placeholder="zemora_update"
            value={waTemplate.name}
            disabled={disabled}
            onChange={(text) =>
              onChange({ waTemplate: { ...waTemplate, name: text.trim().slice(0, 80) } })
            }
          />
          <TextField
            label="Template language"
            placeholder="bn"
            value={waTemplate.lang}
            disabled={disabled}
            onChange={(text) =>
              onChange({ waTemplate: { ...waTemplate, lang: text.trim().slice(0, 10) } })
            }
          />
        </div>
      </fieldset>
    </>
  );
}
