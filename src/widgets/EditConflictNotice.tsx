import { useLang } from "../base/lang";
import type { ConflictChoices } from "../base/use-record-form";
import { ignoreDoubleTaps } from "../lib/ignore-double-taps";
import { formatNumber } from "../lib/numbers";
import { isRecord } from "../lib/records";
import type { Sentence } from "../lib/sentence";
import { buttonClass } from "./button-class";
import { Notice } from "./Notice";
import { RestoredNotice } from "./RestoredNotice";

export type EditConflictNoticeProps = {
  form: ConflictChoices;
  /**
   * The form's names for its fields: "title", or "terms.yenRate" for a nested field. Add a
   * function to format a value that isn't readable by itself, such as a date. Fields without a
   * name are shown as stored, which is acceptable only for owners.
   */
  names?: Record<string, Sentence | readonly [name: Sentence, show: (value: unknown) => Sentence]>;
  /** Classes that replace the buttons' style. */
  look?: string;
};

/**
 * Lists changes that somebody else has saved while the form was open. The user decides field by
 * field. Also says when the form has unsaved changes from an earlier visit.
 */
export function EditConflictNotice({
  form,
  names,
  look = buttonClass("plain", "small"),
}: EditConflictNoticeProps) {
  const { t, say } = useLang();
  const { meanwhile, decide, isRestored = false, discard } = form;
  if (!meanwhile) return discard && <RestoredNotice form={{ isRestored, discard }} look={look} />;
  const { by, conflicts } = meanwhile;

  const choices = [
    [t("Keep mine", "আমারটা রাখুন"), true],
    [t("Take this", "এটি নিন"), false],
  ] as const;

  function show(value: unknown): string {
    if (typeof value === "boolean") return value ? t("yes", "হ্যাঁ") : t("no", "না");
    if (typeof value === "number") return formatNumber(value);
    if (isRecord(value)) return Object.values(value).map(show).join(" · ");
    if (Array.isArray(value)) return value.map(show).join(", ") || show("");
    return value ? String(value) : t("nothing", "কিছু নেই");
  }

  return (
    <Notice tone="warning" role="alert" className="w-full">
      <p className="font-semibold">
        {by
          ? t(`${by} has changed this meanwhile.`, `এর মধ্যে ${by} এটি বদলেছেন।`)
          : t("This has been changed meanwhile.", "এর মধ্যে এটি অন্য জায়গা থেকে বদলানো হয়েছে।")}
      </p>
      <ul ref={ignoreDoubleTaps}>
        {conflicts.map((conflict) => {
          const place = conflict.path.join(".");
          const entry = names ? (names[place] ?? names[conflict.path[0] ?? ""] ?? "") : place;
          const isName = typeof entry === "string" || "en" in entry;
          const [title, format] = isName ? [entry, show] : entry;
          const name = say(title);
          return (
            <li key={place} className="mt-3 flex flex-wrap items-center gap-2">
              <span className="wrap-anywhere min-w-0 grow basis-48 whitespace-pre-line">
                {name && `${name}: `}
                <b>{say(format(conflict.value))}</b>
              </span>
              {choices.map(([text, staysMine]) => (
                <button
                  key={text}
                  type="button"
                  aria-label={name ? `${text}: ${name}` : text}
                  onClick={() => decide(conflict, staysMine)}
                  className={look}
                >
                  {text}
                </button>
              ))}
            </li>
          );
        })}
      </ul>
    </Notice>
  );
}
