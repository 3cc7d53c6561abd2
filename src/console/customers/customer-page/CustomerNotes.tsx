/*
 * Edits a customer's tags and adds notes, with one Save button for both. Tags and note are
 * separate drafts, each stored under the customer's key so that one person's draft doesn't show up
 * at another's. save() sends just the part that has changed, and onSaved then lets the parent load
 * the customer again, which brings the new note into the list.
 */
import { useState } from "react";
import { useDraftText } from "../../../base/use-draft-state";
import { useRecordForm } from "../../../base/use-record-form";
import type { Sentence } from "../../../lib/sentence";
import { formatDateTime } from "../../../lib/time-text";
import { CUSTOMER_TAGS, type Customer360 } from "../../../staff/customer-record";
import { adminCustomerUpdate } from "../../../staff/customer-tools";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { AdminCard } from "../../../staff/kit/AdminCard";
import { BUTTON_SECONDARY_CLASS } from "../../../staff/kit/button-classes";
import { Problem } from "../../../widgets/FormError";
import { RestoredNotice } from "../../../widgets/RestoredNotice";
import { TextArea } from "../../../widgets/TextArea";
import { tagColors } from "./tag-colors";

/** The customer's tags as a set. */
type Marks = Record<string, true | undefined>;

type CustomerNotesProps = { customer: Customer360; onSaved: () => void };

/** The team's internal notes and tags. */
export function CustomerNotes({ customer, onSaved }: CustomerNotesProps) {
  // savedTags are the tags as last loaded, and so what this page has seen.
  const { key, tags: savedTags, notes } = customer;
  // ["VIP"] becomes { VIP: true }. Saved tags that aren't among CUSTOMER_TAGS have no button, but
  // they stay in the set and are sent along with the others.
  const marks = useRecordForm<Marks>(
    Object.fromEntries(savedTags.map((tag) => [tag, true])),
    `customer tags ${key}`,
  );
  const [text, setText] = useDraftText(`customer note ${key}`);
  const [problem, setProblem] = useState<Sentence>("");

  async function save() {
    const note = text.trim();
    // A tag that was switched off stays as a key with undefined, so the keys alone would bring it
    // back: { VIP: undefined, Risky: true } gives ["Risky"].
    const tags = Object.keys(marks.typed).filter((tag) => marks.typed[tag]);
    // seenTags lets the server tell what was changed here from what a colleague has changed
    // meanwhile. If "Do not serve" was seen and VIP is added, a "Risky" stored in between
    // survives. A note alone is sent without tags and leaves them untouched.
    const saved = await marks.save(() =>
      adminCustomerUpdate(key, {
        ...(marks.isChanged && { tags, seenTags: savedTags }),
        ...(note && { note }),
      }),
    );
    setProblem(saved.ok ? "" : saved.reason);
    // After a failure the typed note stays in its box for another try.
    if (!saved.ok) return;
    setText("");
    onSaved();
  }

  // Save needs a changed tag or a note that isn't blank. The key of a listed note joins time and
  // text, since either alone could occur twice.
  return (
    <AdminCard className="grid grid-cols-1 gap-3 p-4">
      <fieldset>
        <legend className="mb-2 font-bold text-base text-console-heading">Tags</legend>
        <div className="flex flex-wrap gap-1.5">
          {CUSTOMER_TAGS.map((tag) => (
            <TagToggle
              key={tag}
              tag={tag}
              isOn={marks.typed[tag] === true}
              onChange={(isOn) => marks.change({ [tag]: isOn || undefined })}
            />
          ))}
        </div>
      </fieldset>
      <RestoredNotice form={marks} look={BUTTON_SECONDARY_CLASS} />
      <TextArea
        label="Staff notes"
        maxLength={1_000}
        placeholder="e.g. Agreed 5% off on iPhones. Prefers WhatsApp after 8 pm."
        value={text}
        onChange={setText}
      />
      <ActionButton primary disabled={!marks.isChanged && !text.trim()} onClick={save}>
        Save
      </ActionButton>
      <Problem text={problem} />
      {notes.length > 0 && (
        <ul className="wrap-anywhere grid max-h-72 gap-2 overflow-y-auto">
          {notes.map(({ text: said, by, atMs }) => (
            <li key={`${atMs} ${said}`} className="rounded-[9px] bg-alt px-3 py-2">
              <p className="whitespace-pre-line">{said}</p>
              <p className="text-console-muted text-xs">
                {[by, formatDateTime(atMs)].filter(Boolean).join(" · ")}
              </p>
            </li>
          ))}
        </ul>
      )}
    </AdminCard>
  );
}

type TagToggleProps = { tag: string; isOn: boolean; onChange: (isOn: boolean) => void };

/**
 * Holds no state of its own: it asks for the opposite of isOn, and the form decides what is shown
 * next.
 */
function TagToggle({ tag, isOn, onChange }: TagToggleProps) {
  const { bg, color } = tagColors(tag);
  return (
    <button
      type="button"
      aria-pressed={isOn}
      onClick={() => onChange(!isOn)}
      className="min-h-8 rounded-full border border-line bg-white px-3 font-semibold text-console-muted text-xs pointer-coarse:min-h-11"
      style={isOn ? { background: bg, color } : undefined}
    >
      {isOn && "✓ "}
      {tag}
    </button>
  );
}
