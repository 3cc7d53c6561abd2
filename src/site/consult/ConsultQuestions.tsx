/*
 * Shows the B2B questions as a folded list in a centred column, with each question and answer in
 * the reader's language.
 */
import { useLang } from "../../base/lang";
import { FoldedQuestions } from "../../widgets/FoldedQuestions";
import { B2B_FAQ } from "./b2b-facts";
import { Section } from "./SectionHeading";

export function ConsultQuestions() {
  // The English text sits directly on an entry and the Bengali under bn, so each pair is joined
  // here before FoldedQuestions gets plain strings.
  const { t } = useLang();
  return (
    <Section
      name="questions"
      eyebrow={t("Questions", "প্রশ্ন")}
      title={t("Zemora B2B, answered.", "Zemora B2B নিয়ে যা জানতে চান।")}
      centred
      className="border-b2b-hairline border-y"
    >
      <div className="mx-auto max-w-3xl">
        <FoldedQuestions
          questions={B2B_FAQ.map(({ q, a, bn }) => ({ q: t(q, bn.q), a: t(a, bn.a) }))}
          sign="flex size-8 items-center justify-center rounded-full bg-b2b-tint text-b2b text-lg"
        />
      </div>
    </Section>
  );
}
