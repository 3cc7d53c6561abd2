/*
 * Shows the labels of a conversation and, for staff who may manage them, ways to add and remove
 * them. Typed text and suggested labels both pass through withLabel, which applies the limits and
 * refuses duplicates; removal filters the list directly. Either way the complete new list goes to
 * change from useLabels, which also supplies the list on screen and the text of a problem.
 */
import { X } from "lucide-react";
import { useState } from "react";
import type { InboxThread } from "../../../../chat/inbox/inbox-thread";
import { ignoreDoubleTaps } from "../../../../lib/ignore-double-taps";
import { cutText } from "../../../../lib/words";
import { Problem } from "../../../../widgets/FormError";
import { OneLineForm } from "./OneLineForm";
import { PanelSection } from "./PanelSection";
import { useLabels } from "./use-labels";

/**
 * Labels already held are left out and the first five of the rest are offered. With none held,
 * "Reseller" is not visible; it moves up as soon as one of the others is in use.
 */
const LABEL_SUGGESTIONS = [
  "VIP",
  "Wholesale",
  "Follow up",
  "Important",
  "New customer",
  "Reseller",
];
/**
 * At this number the form is disabled and withLabel adds nothing, so the suggestion buttons have
 * no effect either.
 */
const MOST_LABELS = 8;
/**
 * In characters. It limits the input field and is applied again in withLabel.
 */
const LONGEST_LABEL = 24;
const MOST_SUGGESTED = 5;

/** Adds a label. Returns the same list if there is nothing to add. */
function withLabel(labels: readonly string[], typed: string): readonly string[] {
  // Trimmed before cutting, so spaces at the start do not use up any of the 24 characters.
  const label = cutText(typed.trim(), LONGEST_LABEL);
  // Case is ignored: " vip " counts as held when the list has "VIP".
  const isHeld = labels.some((held) => held.toLowerCase() === label.toLowerCase());
  // The same array is returned for an empty text, a duplicate or a full list. The caller compares
  // by identity, so a copy here would cause a needless save.
  return label && !isHeld && labels.length < MOST_LABELS ? [...labels, label] : labels;
}

/** The team's labels on a conversation. */
export function Labels({ thread, canManage }: { thread: InboxThread; canManage: boolean }) {
  const { labels, change, problem } = useLabels(thread);
  const [typed, setTyped] = useState("");
  function add(label: string) {
    // Works on the list of the current render, which must already include earlier changes when
    // labels are added quickly one after the other.
    const next = withLabel(labels, label);
    if (next !== labels) change(next);
  }

  return (
    <PanelSection title="Labels">
      {labels.length === 0 && <p className="text-console-muted">No labels yet.</p>}
      <ul ref={ignoreDoubleTaps} className="flex flex-wrap gap-1.5 empty:hidden">
        {labels.map((label) => (
          <li
            key={label}
            className="inline-flex min-h-7 items-center gap-1 rounded-full bg-[#F3F4F6] px-2.5 font-semibold text-console-text text-xs"
          >
            {label}
            {canManage && (
              <button
                type="button"
                aria-label={`Remove label ${label}`}
                onClick={() => change(labels.filter((held) => held !== label))}
                className="relative -mr-1 flex size-5 items-center justify-center rounded-full hover:bg-white pointer-coarse:after:absolute pointer-coarse:after:-inset-2"
              >
                <X size={12} aria-hidden="true" />
              </button>
            )}
          </li>
        ))}
      </ul>
      {canManage && (
        <>
          <OneLineForm
            label="Add a label"
            placeholder="Add label"
            maxLength={LONGEST_LABEL}
            value={typed}
            onChange={setTyped}
            isReady={typed.trim() !== "" && labels.length < MOST_LABELS}
            onSubmit={async () => {
              // Emptying the field first loses nothing: typed is the value of this render and
              // still holds the text on the next line. The promise does not wait for the save, so
              // the next label can be typed at once.
              setTyped("");
              add(typed);
            }}
          >
            Add
          </OneLineForm>
          <div className="flex flex-wrap gap-1.5">
            {LABEL_SUGGESTIONS.filter((label) => !labels.includes(label))
              .slice(0, MOST_SUGGESTED)
              .map((label) => (
                <button
                  key={label}
                  type="button"
                  onClick={() => add(label)}
                  className="relative min-h-7 rounded-full border border-line border-dashed px-2.5 text-console-muted text-xs hover:bg-alt hover:text-console-heading pointer-coarse:min-h-9"
                >
                  + {label}
                </button>
              ))}
          </div>
        </>
      )}
      <Problem text={problem} />
    </PanelSection>
  );
}
