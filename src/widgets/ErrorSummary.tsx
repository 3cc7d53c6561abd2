import type { Ref } from "react";
import { useLang } from "../base/lang";
import type { Sentence } from "../lib/sentence";

/**
 * Scrolls to the control with this name and focuses it, or the first control in the section with
 * this name.
 */
const openField = (name: string): void =>
  document
    .querySelector<HTMLElement>(
      `[name="${name}"], [data-field="${name}"] :is(input, select, textarea)`,
    )
    ?.focus();

type ErrorSummaryProps = {
  title: string;
  /** Errors by the `name` of their control or the `data-field` of their section. */
  errors: Readonly<Record<string, Sentence | undefined>>;
  ref: Ref<HTMLDivElement>;
};

/** Lists all errors of a long form, with links to the fields. */
export function ErrorSummary({ title, errors, ref }: ErrorSummaryProps) {
  const { say } = useLang();
  const problems = Object.entries(errors);
  if (problems.length === 0) return null;
  return (
    <div
      ref={ref}
      role="alert"
      tabIndex={-1}
      className="scroll-mt-24 rounded-card border border-live-line bg-live-tint p-4 text-sm"
    >
      <p className="font-semibold text-live">{title}</p>
      <ul className="mt-1 list-disc pl-5">
        {problems.map(([name, problem]) => (
          <li key={name}>
            <button
              type="button"
              onClick={() => openField(name)}
              className="py-1 text-left align-top underline underline-offset-2 hover:no-underline"
            >
              {problem && say(problem)}
            </button>
          </li>
        ))}
      </ul>
    </div>
  );
}
