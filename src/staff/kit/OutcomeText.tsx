import { inEnglish, type Sentence } from "../../lib/sentence";
import { Problem } from "../../widgets/FormError";

type OutcomeTextProps = { outcome: { ok: boolean; text: Sentence } };

/** The result of the last action, below its buttons. Renders nothing without text. */
export const OutcomeText = ({ outcome: { ok, text } }: OutcomeTextProps) =>
  ok ? (
    <p role="status" className="font-medium text-success empty:hidden">
      {inEnglish(text)}
    </p>
  ) : (
    <Problem text={text} />
  );
