/*
 * Renders one toggle button per language code and leaves the choice to the parent: a click only
 * calls `onChoose`, and the pressed look follows once `current` changes.
 */
import { pageButton } from "../pages/info-look";

type LanguageButtonsProps<Code extends string> = {
  /**
   * The buttons appear in the key order of this object.
   */
  labels: Record<Code, string>;
  current: Code;
  onChoose: (code: Code) => void;
};

/** Buttons that switch the page's language. */
export const LanguageButtons = <Code extends string>({
  labels,
  current,
  onChoose,
}: LanguageButtonsProps<Code>) => (
  <fieldset className="mb-8 flex flex-wrap gap-2 print:hidden">
    <legend className="sr-only">Language</legend>
    {(Object.keys(labels) as Code[]).map((code) => (
      <button
        key={code}
        type="button"
        aria-pressed={code === current}
        onClick={() => onChoose(code)}
        className={pageButton(code === current ? "filled" : "outlined", "px-5")}
      >
        {labels[code]}
      </button>
    ))}
  </fieldset>
);
