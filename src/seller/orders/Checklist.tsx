/*
 * Draws a list of steps as tickable rows, with an optional button that ticks what is left. It
 * holds no state: the caller owns the ticks, and each click goes back through ticks.toggle.
 */
import { useLang } from "../../base/lang";
import { buttonClass } from "../../widgets/button-class";
import { type ChecklistItem, isAllTicked, type Ticks } from "./checklists";

type ChecklistProps = {
  label: string;
  /**
   * Keys must be unique within the list, since they identify both the row and its tick.
   */
  list: readonly ChecklistItem[];
  ticks: Ticks;
  /** Lets sellers who know the steps tick them in one go. */
  hasTickAll?: boolean;
};

/** A checklist with full-width rows, easy to tap while packing. */
export function Checklist({ label, list, ticks, hasTickAll = false }: ChecklistProps) {
  const { t, say } = useLang();
  return (
    <fieldset className="grid grid-cols-1 gap-2">
      <legend className="sr-only">{label}</legend>
      {list.map(({ key, label: text, help }) => (
        <label
          key={key}
          className={`never-covered flex cursor-pointer items-start gap-3 rounded-card border px-3 py-2.5 ${ticks.has(key) ? "border-success-line bg-success-tint" : "border-line-strong bg-white"}`}
        >
          <input
            type="checkbox"
            checked={ticks.has(key)}
            onChange={() => ticks.toggle(key)}
            className="mt-0.5 size-5 shrink-0 accent-success"
          />
          <span className="min-w-0">
            <span className="block font-semibold">{say(text)}</span>
            <span className="block text-muted text-sm">{say(help)}</span>
          </span>
        </label>
      ))}
      {hasTickAll && !isAllTicked(list, ticks) && (
        <button
          type="button"
          onClick={() => {
            // Skips ticked rows, because toggling would untick them: with one of three done, only
            // the other two are toggled. These calls come within a single click, so toggle has to
            // build on the previous call's result and not on the ticks last rendered.
            for (const { key } of list) if (!ticks.has(key)) ticks.toggle(key);
          }}
          className={buttonClass("plain")}
        >
          {t(`All ${list.length} are done`, `${list.length}টিই হয়ে গেছে`)}
        </button>
      )}
    </fieldset>
  );
}
