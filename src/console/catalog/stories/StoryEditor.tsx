/*
 * Renders the form for one customer story, either a delivered order or a video review. The values
 * live in the `editor` that the parent passes in: each field reads from `typed` and reports back
 * through `change` with an object that holds the changed fields. On every render the values are
 * turned into story content and validated, and the problems found are listed above the buttons.
 * They block publishing but not saving a draft. Saving itself is left to the parent through
 * `onSave`.
 */
import type { ReactNode } from "react";
import type { RecordForm } from "../../../base/use-record-form";
import { asList, asText } from "../../../lib/records";
import { counted } from "../../../lib/words";
import {
  STORY_SERVICE_LABELS,
  storyServiceLabel,
  validateStory,
} from "../../../site/stories/story";
import { type StoryVideoKind, storyVideoKind } from "../../../site/stories/story-video";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { ChangedByColleague } from "../../../staff/kit/ChangedByColleague";
import { panelClass } from "../../../staff/kit/panel-class";
import { Checkbox } from "../../../widgets/Checkbox";
import { RadioGroup } from "../../../widgets/RadioGroup";
import { Select } from "../../../widgets/Select";
import { TextArea } from "../../../widgets/TextArea";
import { TextField } from "../../../widgets/TextField";
import { StoryPhotoPicker } from "./StoryPhotoPicker";
import { type StoryForm, storyIn } from "./story-form";

/**
 * Pairs of stored value and visible label. The values are the ones the form's `kind` accepts, and
 * "video" also decides whether the link field appears.
 */
const KINDS = [
  ["delivered", "Delivered story"],
  ["video", "Video review"],
] as const;

/**
 * `Object.entries` types its keys as plain strings, so the cast restores the union of services
 * that `onChange` needs. The menu follows the order of the label table.
 */
const SERVICES = Object.entries(STORY_SERVICE_LABELS) as [StoryForm["service"], string][];

/**
 * The values are strings because the form holds a rating as text. A number here would not match
 * `form.rating`.
 */
const STARS = [
  ["", "None"],
  ["5", "5"],
  ["4", "4"],
  ["3", "3"],
  ["2", "2"],
  ["1", "1"],
] as const;

/**
 * Picks the line under the link field. `kind` must come from the same `url`: null then means that
 * the link was not recognised, while a recognised link is confirmed with its kind.
 */
function videoHint(url: string, kind: StoryVideoKind | null): string {
  // Trimmed, so a field with nothing but spaces gets the tip instead of the message about an
  // unsuitable link.
  if (!url.trim()) {
    return "Tip: upload the customer’s video to the Zemora YouTube or Facebook page first, then paste the link.";
  }
  return kind ? `OK — ${kind} video.` : "This link is not a video Zemora can show.";
}

/**
 * The parent owns the values, the saving and the rights. This component keeps no state of its own.
 */
type StoryEditorProps = {
  editor: RecordForm<StoryForm>;
  /**
   * True while work is under way; it disables both save buttons so that a second save cannot start
   * from here. The fields stay editable.
   */
  busy: boolean;
  /**
   * Without this right both buttons are disabled, yet the fields can still be read and typed in.
   */
  canManage: boolean;
  /**
   * Called with false for a draft and true for publishing. The values are not passed, so the
   * parent takes them from the same `editor`.
   */
  onSave: (publish: boolean) => Promise<void>;
  /** Shown above the fields. */
  children: ReactNode;
};

/** Fields that a colleague may have changed meanwhile. */
const NAMES = {
  kind: "Type",
  title: "Title",
  firstName: "Customer first name",
  city: "City",
  itemTitle: "Item",
  service: ["Service", (service: unknown) => storyServiceLabel(asText(service))],
  rating: "Stars",
  quote: "Customer's own words",
  pickedPhotos: ["Photos", (photos: unknown) => counted(asList(photos).length, "photo")],
  videoUrl: "Video link",
  consent: "The customer agreed",
  consentHow: "How the customer agreed",
} as const;

/**
 * `NAMES` gives `ChangedByColleague` a label per form field. Where the raw value would not read
 * well, the entry is a pair of label and formatter, as for `service` and `pickedPhotos`. A field
 * added to the form that colleagues can change needs an entry there as well.
 */
export function StoryEditor({ editor, busy, canManage, onSave, children }: StoryEditorProps) {
  const { typed: form, change: onChange } = editor;
  // Switching the type passes just `kind`, so a link typed earlier is hidden, not cleared, and is
  // still in the form when the type is switched back.
  const isVideo = form.kind === "video";
  // `storyIn` puts the picked photos in place of all photos on offer, so the check covers what
  // would be shown. The messages serve as React keys below and must therefore differ from one
  // another.
  const problems = validateStory(storyIn(form));
  // Builds `value` and `onChange` for the plain text fields. The union is limited to fields that
  // take typed text unchanged; selects, the checkbox and the photos pass their own types and are
  // wired by hand.
  const bind = (name: "title" | "firstName" | "city" | "itemTitle" | "quote" | "videoUrl") => ({
    value: form[name],
    // The computed key reports one field at a time: typing "Dhaka" into the field bound to "city"
    // sends `{ city: "Dhaka" }`.
    onChange: (text: string) => onChange({ [name]: text }),
  });
  // Children come first inside the card, and the conflict notice and the problems sit directly
  // above the buttons they concern.
  return (
    <AdminCard className="grid grid-cols-1 gap-5 p-4">
      {children}
      <div className="grid grid-cols-1 gap-4 md:grid-cols-2">
        <div className="grid content-start justify-items-start gap-1">
          <p className="font-semibold">Type</p>
          <RadioGroup
            aria-label="Type"
            value={form.kind}
            options={KINDS}
            onChange={(kind) => onChange({ kind })}
          />
        </div>
        <TextField
          label="Title"
          placeholder="Seiko watch from Mercari — delivered to Dhaka"
          {...bind("title")}
        />
        <TextField label="Customer first name" {...bind("firstName")} />
        <TextField label="City" {...bind("city")} />
        <TextField label="Item" {...bind("itemTitle")} />
        <div className="grid grid-cols-2 gap-4">
          <Select
            label="Service"
            value={form.service}
            options={SERVICES}
            onChange={(service) => onChange({ service })}
          />
          <Select
            label="Stars (their own)"
            value={form.rating}
            options={STARS}
            onChange={(rating) => onChange({ rating })}
          />
        </div>
      </div>
      <TextArea
        label="Customer's own words"
        placeholder="Copy exactly what the customer wrote (review or message). Don't rewrite it."
        {...bind("quote")}
      />
      {isVideo && (
        <TextField
          label="Video link"
          placeholder="YouTube / Facebook / Instagram / TikTok link, or an .mp4 link"
          hint={videoHint(form.videoUrl, storyVideoKind(form.videoUrl))}
          {...bind("videoUrl")}
        />
      )}
      <StoryPhotoPicker form={form} onChange={onChange} />
      <div className={panelClass("amber")}>
        <Checkbox checked={form.consent} onChange={(consent) => onChange({ consent })}>
          The customer agreed that Zemora may share this story (their first name, city, words,
          photos{isVideo && " and video"})
        </Checkbox>
        <TextField
          label="How the customer agreed"
          placeholder='How they agreed — e.g. "WhatsApp message, 2 Nov 2026"'
          value={form.consentHow}
          onChange={(consentHow) => onChange({ consentHow })}
        />
      </div>
      <ChangedByColleague form={editor} names={NAMES} />
      {problems.length > 0 && (
        <ul className="list-disc pl-5 text-warning">
          {problems.map((problem) => (
            <li key={problem}>{problem}</li>
          ))}
        </ul>
      )}
      <div className="flex flex-wrap gap-2">
        <ActionButton
          disabled={busy || !canManage}
          busyText="Saving…"
          onClick={() => onSave(false)}
        >
          Save draft
        </ActionButton>
        <ActionButton
          primary
          disabled={busy || !canManage || problems.length > 0}
          busyText="Publishing…"
          onClick={() => onSave(true)}
        >
          Publish
        </ActionButton>
      </div>
    </AdminCard>
  );
}
