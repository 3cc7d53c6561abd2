/*
 * Lets the seller build the list of highlights. The list and the half-typed text both live in the
 * editor; this component keeps no state of its own. Removing a badge sends a filtered list to
 * editor.change, while typed text and suggestions both go through addHighlight. Once the list is
 * full or the form is disabled, the text field and the suggestions disappear. Buttons that vanish
 * when pressed are followed by stayHere, which rescues the keyboard focus.
 */
import { X } from "lucide-react";
import { useId, useRef } from "react";
import { useLang } from "../../base/lang";
import { focusElement, isFocusLost } from "../../lib/focus";
import { ignoreDoubleTaps } from "../../lib/ignore-double-taps";
import { buttonClass } from "../../widgets/button-class";
import { TextField } from "../../widgets/TextField";
import {
  MAX_STORE_HIGHLIGHTS,
  STORE_HIGHLIGHT_MAX_LENGTH,
  STORE_HIGHLIGHT_PRESETS,
} from "./store-form";
import type { StoreEditor } from "./use-store-editor";

/**
 * "disabled" turns off removing as well as adding; a full list stops only adding.
 */
type StoreHighlightsEditorProps = { editor: StoreEditor; disabled: boolean };

/**
 * Shared by the badges and the suggestions, so that both have the same shape and a height that is
 * easy to tap.
 */
const CHIP = "inline-flex min-h-11 items-center gap-1 rounded-full border px-4 text-sm";

/** Edits the short badges in the store's header, typed or from suggestions. */
export function StoreHighlightsEditor({ editor, disabled }: StoreHighlightsEditorProps) {
  const { t, named } = useLang();
  const id = useId();
  const { newHighlight, typeHighlight, addHighlight } = editor;
  const value = editor.profile.highlights;
  // The whole group takes the focus, because it remains when a badge, a suggestion or the text
  // field goes away.
  const place = useRef<HTMLFieldSetElement>(null);
  /** The pressed button disappears with its badge, so the focus needs a new place. */
  const stayHere = () => requestAnimationFrame(() => isFocusLost() && focusElement(place.current));
  // With a limit of 4, three highlights still leave the field open, and the fourth hides it
  // together with the suggestions.
  const canAdd = value.length < MAX_STORE_HIGHLIGHTS && !disabled;
  // The text of a highlight is also its React key, so the list must not hold the same text twice.
  return (
    <fieldset ref={place} aria-describedby={id} className="grid gap-3 outline-none">
      <legend className="mb-1.5 font-semibold text-sm">
        {t("Highlights", "বিশেষ দিক")}{" "}
        <span className="font-normal text-muted">
          {t(
            `(optional, up to ${MAX_STORE_HIGHLIGHTS})`,
            `(না দিলেও চলে, সর্বোচ্চ ${MAX_STORE_HIGHLIGHTS}টি)`,
          )}
        </span>
      </legend>
      <p id={id} className="text-muted text-sm">
        {t(
          "Short badges shown under your name. Only write what is true for every order.",
          "নামের নিচে ছোট করে দেখা যায়। যা প্রতিটি অর্ডারে সত্যি, শুধু তাই লিখুন।",
        )}
      </p>
      {value.length > 0 && (
        <ul ref={ignoreDoubleTaps} className="flex flex-wrap gap-2">
          {value.map((highlight) => (
            <li key={highlight} className={`border-line-strong bg-alt pr-0 font-medium ${CHIP}`}>
              {named(highlight)}
              <button
                type="button"
                aria-label={t(`Remove ${highlight}`, `${named(highlight)} সরান`)}
                disabled={disabled}
                onClick={() => {
                  // Compares whole texts instead of positions, so the right badge goes even if the
                  // list has changed order.
                  editor.change({ highlights: value.filter((other) => other !== highlight) });
                  // The check runs in the next frame, after the badge is gone. If the focus has
                  // moved elsewhere by then, it is left there.
                  stayHere();
                }}
                className="flex size-11 items-center justify-center rounded-full text-muted hover:text-ink"
              >
                <X size={16} aria-hidden="true" />
              </button>
            </li>
          ))}
        </ul>
      )}
      {canAdd && (
        <>
          <div className="flex max-w-md gap-2">
            <TextField
              aria-label={t("New highlight", "নতুন বিশেষ দিক")}
              placeholder={t("Type a highlight", "একটি বিশেষ দিক লিখুন")}
              maxLength={STORE_HIGHLIGHT_MAX_LENGTH}
              value={newHighlight}
              onChange={typeHighlight}
              onKeyDown={(event) => {
                // Other keys keep their normal behaviour.
                if (event.key !== "Enter") return;
                // Enter in a text field can submit the surrounding form, while here it should add
                // the highlight.
                event.preventDefault();
                // May pass on blank text, since only the button next to the field is disabled for
                // that.
                addHighlight(newHighlight);
              }}
              className="min-w-0 grow"
            />
            <button
              type="button"
              disabled={!newHighlight.trim()}
              onClick={() => addHighlight(newHighlight)}
              className={`${buttonClass("plain")} whitespace-nowrap`}
            >
              {t("Add", "যোগ করুন")}
            </button>
          </div>
          <div className="flex flex-wrap gap-2">
            {STORE_HIGHLIGHT_PRESETS.filter((preset) => !value.includes(preset)).map((preset) => (
              <button
                key={preset}
                type="button"
                onClick={() => {
                  // An added suggestion leaves the row below, because the filter drops presets
                  // that the list already contains. Removing its badge brings it back.
                  addHighlight(preset);
                  stayHere();
                }}
                className={`border-line-strong border-dashed hover:bg-alt ${CHIP}`}
              >
                + {named(preset)}
              </button>
            ))}
          </div>
        </>
      )}
    </fieldset>
  );
}
