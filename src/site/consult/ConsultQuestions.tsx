import { FoldedQuestions } from "../../widgets/FoldedQuestions";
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
    <div className="mx-auto max-w-3xl">
      <FoldedQuestions
        questions={B2B_FAQ}
        sign="flex size-8 items-center justify-center rounded-full bg-b2b-tint text-b2b text-lg"
      />
    </div>
  </Section>
);
