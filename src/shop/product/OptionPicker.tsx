/*
 * Draws a group of buttons for each option field that has values and reports a click as a complete
 * new pick. The pick itself lives with the caller, which passes it back along with `isMissing`.
 * The availability of a value depends on the other field's current choice, so it is worked out
 * again on every render.
 */
import { useId } from "react";
import { useLang } from "../../base/lang";
import type { Bilingual, Sentence } from "../../lib/sentence";
import type { ShopProduct } from "../shop-product";
import {
  type OptionAvailability,
  type OptionField,
  optionAvailability,
  type PickedVariant,
} from "./product-choice";

/**
 * Sets the order of the groups on the page. The field names double as the keys read from and
 * written to the pick.
 */
const AXES: [OptionField, Bilingual][] = [
  ["color", { en: "Colour", bn: "রং" }],
  ["size", { en: "Size", bn: "সাইজ" }],
];

type OptionPickerProps = {
  product: ShopProduct;
  picked: PickedVariant;
  /** The selected colour isn't available in the selected size. */
  isMissing: boolean;
  /**
   * Receives both fields, with the unclicked one carried over. Clicking Blue while Red M is picked
   * gives Blue M, even if no such variant exists; the caller then sets `isMissing`.
   */
  onPick: (picked: PickedVariant) => void;
};

/** The colours and sizes of a product, with the stock of each. */
export function OptionPicker({ product, picked, isMissing, onPick }: OptionPickerProps) {
  const { t, say } = useLang();
  return (
    <div className="grid gap-4">
      {AXES.map(([field, name]) => {
        const states = optionAvailability(product, field, picked);
        // A product with sizes but no colours shows only the size group.
        if (states.length === 0) return null;
        return (
          <fieldset key={field}>
            <legend className="mb-2 text-sm">
              {say(name)}: <b>{picked[field]}</b>
            </legend>
            <div className="flex flex-wrap gap-2">
              {states.map((state) => (
                <ValueButton
                  key={state.value}
                  state={state}
                  isPicked={picked[field] === state.value}
                  onPick={() => onPick({ ...picked, [field]: state.value })}
                />
              ))}
            </div>
            {states.some(({ stock }) => stock === null) && (
              <p className="mt-1.5 text-muted text-xs">
                {t(
                  "Dashed: doesn’t come with your other choice.",
                  "ড্যাশ ঘেরা অপশন আপনার অন্য বাছাইয়ের সাথে নেই।",
                )}
              </p>
            )}
          </fieldset>
        );
      })}
      {isMissing && (
        <p role="status" className="font-semibold text-live text-sm">
          {t(
            "This combination is not available — pick another.",
            "এই রং ও সাইজ একসাথে নেই, অন্যটি বেছে নিন।",
          )}
        </p>
      )}
    </div>
  );
}

type ValueButtonProps = { state: OptionAvailability; isPicked: boolean; onPick: () => void };

/**
 * The order of the checks matters. A null stock means the value doesn't come with the other
 * choice, so it gets the dashed border and no "Sold out". `isLow` has to be false at zero, or the
 * note would read "0 left".
 */
function stockNote({ stock, isLow }: OptionAvailability): Sentence {
  if (stock === null) return "";
  if (isLow) return { en: `${stock} left`, bn: `${stock}টি আছে` };
  return stock <= 0 ? { en: "Sold out", bn: "স্টক শেষ" } : "";
}

/**
 * The `aria-label` replaces the button's text as its name, so the note would go unheard without
 * `aria-describedby`. Buttons outside the current combination stay clickable, since choosing one
 * may be the first step to another pair.
 */
function ValueButton({ state, isPicked, onPick }: ValueButtonProps) {
  const noteId = useId();
  // These two are independent: `stock` belongs to the pair with the other choice and sets the
  // dashed border, while `soldOut` strikes the value through. A value can therefore say "Sold out"
  // without being struck.
  const { value, soldOut, stock } = state;
  // An empty note drops the text and the reference to its id together, so the button never points
  // to an element that isn't there.
  const note = useLang().say(stockNote(state));
  const border = isPicked ? "border-ink ring-1 ring-ink" : "border-line-strong hover:border-ink";
  return (
    <button
      type="button"
      aria-label={value}
      aria-describedby={note ? noteId : undefined}
      aria-pressed={isPicked}
      onClick={onPick}
      className={`flex min-h-11 min-w-11 flex-col items-center justify-center rounded-card border px-3.5 py-1 text-sm ${border} ${stock === null ? "border-dashed text-muted" : ""}`}
    >
      <span className={soldOut ? "text-muted line-through" : "font-medium"}>{value}</span>
      {note && (
        <span id={noteId} className="text-muted text-xs">
          {note}
        </span>
      )}
    </button>
  );
}
