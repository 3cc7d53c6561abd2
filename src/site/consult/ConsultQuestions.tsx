import { B2B_FAQ } from "./b2b-facts";
import { Section } from "./SectionHeading";

export const ConsultQuestions = () => (
  <Section
    name="questions"
    eyebrow="Questions"
    title="Zemora B2B, answered."
    centred
    className="border-b2b-hairline border-y"
  >
    <div className="mx-auto grid max-w-3xl divide-y divide-b2b-hairline border-b2b-hairline border-y">
      {B2B_FAQ.map(({ q, a }) => (
        <details key={q} className="group">
          <summary className="flex min-h-14 list-none items-center justify-between gap-4 py-3 font-semibold [&::-webkit-details-marker]:hidden">
            {q}
            <span
              aria-hidden="true"
              className="flex size-8 shrink-0 items-center justify-center rounded-full bg-b2b-tint text-b2b text-lg leading-none transition-transform group-open:rotate-45"
            >
              +
            </span>
          </summary>
          <p className="max-w-[68ch] pr-12 pb-5 text-b2b-muted">{a}</p>
        </details>
      ))}
    </div>
  </Section>
);
