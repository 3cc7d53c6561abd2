/*
 * Lists questions with every answer open, so it needs no state and prints in full. The caller
 * passes one language. Each question is a React key and must be unique; a pair is not split across
 * printed pages.
 */
import { PANEL, SECTION_TITLE } from "./info-look";

type QuestionsProps = { title: string; questions: { q: string; a: string }[] };

/** A few questions with their full answers. */
export const Questions = ({ title, questions }: QuestionsProps) => (
  <section>
    <h2 className={SECTION_TITLE}>{title}</h2>
    <div
      className={`mt-4 divide-y divide-page-line px-5 md:px-6 ${PANEL} print:border-0 print:p-0`}
    >
      {questions.map(({ q, a }) => (
        <div key={q} className="break-inside-avoid py-5">
          <h3 className="font-body font-semibold text-base">{q}</h3>
          <p className="mt-1.5 max-w-[68ch] text-page-muted">{a}</p>
        </div>
      ))}
    </div>
  </section>
);
