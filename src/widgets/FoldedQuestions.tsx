type FoldedQuestionsProps = {
  questions: readonly { q: string; a: string }[];
  /** The style of the symbol that turns when an answer opens. */
  sign?: string;
};

/** Questions that open their answers one by one. */
export const FoldedQuestions = ({
  questions,
  sign = "text-muted text-xl",
}: FoldedQuestionsProps) => (
  <div className="divide-y divide-line border-line border-y">
    {questions.map(({ q, a }) => (
      <details key={q} className="group">
        <summary className="flex min-h-14 list-none items-center justify-between gap-4 py-2 font-semibold [&::-webkit-details-marker]:hidden">
          {q}
          <span
            aria-hidden="true"
            className={`shrink-0 leading-none transition-transform group-open:rotate-45 ${sign}`}
          >
            +
          </span>
        </summary>
        <p className="pb-4 text-muted">{a}</p>
      </details>
    ))}
  </div>
);
