/*
 * Lets staff write and publish the answer to one question. The text is held by useUnsent under a
 * key made from the question id, not in the component's own state. A refused answer shows its
 * reason and leaves the text in place.
 */
import { useState } from "react";
import type { Sentence } from "../../../lib/sentence";
import { answerQuestion } from "../../../picks/moderate-reviews";
import { ActionButton } from "../../../staff/kit/ActionButton";
import { Problem } from "../../../widgets/FormError";
import { TextArea } from "../../../widgets/TextArea";
import { useUnsent } from "../../customers/unsent";

/** The answer is visible to everybody who sees the item. */
export function AnswerForm({ questionId }: { questionId: string }) {
  const { unsent, write, forget } = useUnsent(`question ${questionId}`);
  const [problem, setProblem] = useState<Sentence>("");
  const text = unsent?.text ?? "";

  async function publish() {
    const answered = await answerQuestion(questionId, text);
    setProblem(answered.ok ? "" : answered.reason);
    // The text is forgotten only after success, so a failed attempt can be repeated without typing
    // again.
    if (answered.ok && unsent) forget(unsent.id);
  }

  // Spaces alone keep the button disabled.
  return (
    <div className="grid grid-cols-1 justify-items-start gap-2">
      <TextArea
        rows={2}
        aria-label="Answer"
        placeholder="Type Zemora's answer…"
        value={text}
        onChange={write}
      />
      <ActionButton primary busyText="Saving…" disabled={!text.trim()} onClick={publish}>
        Publish Answer
      </ActionButton>
      <Problem text={problem} />
    </div>
  );
}
