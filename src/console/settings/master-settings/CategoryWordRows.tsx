/*
 * Edits the rows that link words to a category of item. The rows live in the form, and a change to
 * one of them writes the whole list back. Between the text field and the stored list of words
 * stand showWords and readWords, while useTypedText holds the text as it was typed.
 */
import { X } from "lucide-react";
import { ignoreDoubleTaps } from "../../../lib/ignore-double-taps";
import { PRICING_CATEGORIES, PRICING_CATEGORY_LABELS } from "../../../pricing/categories";
import type { CategoryWords } from "../../../pricing/master-pricing";
import { Button } from "../../../staff/kit/Button";
import { Select } from "../../../widgets/Select";
import { TextField } from "../../../widgets/TextField";
import type { SettingsForm } from "./use-settings-form";
import { useTypedText } from "./use-typed-text";

/**
 * At this number of rows the button for adding more is locked.
 */
const MAX_ROWS = 100;

const showWords = (words: string[]) => words.join(", ");
/**
 * Splits at the Latin and the Japanese comma. Only leading spaces go: trimming the end too would
 * swallow the space in "apple watch" just as it is typed.
 */
const readWords = (text: string) => text.split(/[,、]/).map((word) => word.trimStart());

type WordRowProps = {
  row: CategoryWords;
  number: number;
  onChange: (row: CategoryWords) => void;
  onRemove: () => void;
};

function WordRow({ row, number, onChange, onRemove }: WordRowProps) {
  // The typed text is kept apart from the words because the way back isn't exact. "apple," reads
  // as "apple" and an empty word, which showWords turns into "apple, ", so a deleted space would
  // return at once.
  const [text, setTyped] = useTypedText(row.words, showWords, readWords);
  return (
    <li className="flex flex-wrap items-center gap-2">
      <TextField
        aria-label={`Words row ${number}`}
        placeholder="words, comma separated"
        value={text}
        onChange={(text) => {
          setTyped(text);
          // Splitting an empty text would give one empty word, so an emptied field is stored as no
          // words at all.
          onChange({ ...row, words: text ? readWords(text) : [] });
        }}
        className="w-auto min-w-0 flex-1 basis-60"
      />
      <Select
        aria-label={`Kind of item row ${number}`}
        value={row.category}
        onChange={(chosen) => onChange({ ...row, category: chosen })}
        className="w-auto min-w-0 flex-1 basis-40"
        options={PRICING_CATEGORIES.map(
          (category) => [category, PRICING_CATEGORY_LABELS[category]] as const,
        )}
      />
      <Button aria-label={`Remove words row ${number}`} onClick={onRemove}>
        <X size={16} aria-hidden="true" />
      </Button>
    </li>
  );
}

/** Words in an item's name that decide its category. */
export function CategoryWordRows({ form }: { form: SettingsForm }) {
  const rows = form.edited.pricing.categoryWords;
  // Replaces the list with a new array. Untouched rows stay the same objects, which lets the
  // handlers below find their row with === and not by its words, as two rows may hold the same
  // ones.
  const set = (next: CategoryWords[]) => form.setPrice("categoryWords", next);
  return (
    <>
      <ul ref={ignoreDoubleTaps} className="grid grid-cols-1 gap-2">
        {rows.map((row, at) => (
          <WordRow
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no id, and their fields no state.
            key={at}
            row={row}
            number={at + 1}
            onChange={(next) => set(rows.map((other) => (other === row ? next : other)))}
            onRemove={() => set(rows.filter((other) => other !== row))}
          />
        ))}
      </ul>
      <Button
        disabled={rows.length >= MAX_ROWS}
        onClick={() => set([...rows, { words: [], category: "default" }])}
        className="mt-3"
      >
        Add words
      </Button>
    </>
  );
}
