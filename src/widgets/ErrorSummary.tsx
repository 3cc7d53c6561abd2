import type { Ref } from "react";

/** Brings a control into view and into use: one of this name, or the first of such a section. */
const openField = (name: string): void =>
  document
    .querySelector<HTMLElement>(
      `[name="${name}"], [data-field="${name}"] :is(input, select, textarea)`,
    )
    ?.focus();

type ErrorSummaryProps = {
  title: string;
  /** By the `name` of the control, or the `data-field` of the section, that its line leads to. */
  errors: Readonly<Record<string, string | undefined>>;
  ref: Ref<HTMLDivElement>;
};

/** All that is wrong with a long form, above it. */
export function ErrorSummary({ title, errors, ref }: ErrorSummaryProps) {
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
              {problem}
            </button>
          </li>
        ))}
      </ul>
    </div>
  );
}
