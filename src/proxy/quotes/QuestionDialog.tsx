import { useRef, useState } from "react";
import type { Sentence } from "../../lib/sentence";
import { Field, fieldClass } from "../../widgets/Field";
import { Notice } from "../../widgets/Notice";
import { askV4ProxyQuestion } from "../change-request";
import { QuoteActionDialog, type QuoteDialogProps } from "./QuoteActionDialog";
import { QUESTION_SENT } from "./texts";

type QuestionDialogProps = QuoteDialogProps & {
  /** Stays when the dialog is closed and opened again. */
  question: string;
  onChange: (question: string) => void;
};

export function QuestionDialog({ request, question, onChange, ...dialog }: QuestionDialogProps) {
  const [isSent, setIsSent] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const field = useRef<HTMLTextAreaElement>(null);

  async function ask() {
    const text = question.trim();
    if (!text) {
      setProblem("Enter your question about this quote.");
      field.current?.focus();
      return;
    }
    setProblem("");
    const sent = await askV4ProxyQuestion(request.id, text);
    if (sent.ok) setIsSent(true);
    else setProblem(sent.reason || "Could not send your question. Please try again.");
  }

  return (
    <QuoteActionDialog
      {...dialog}
      title="Ask a Question"
      confirm={{ text: "Submit Question", busyText: "Sending…", color: "proxy" }}
      onConfirm={ask}
      cancelText="Cancel"
      problem={problem}
      isDone={isSent}
    >
      {isSent ? (
        <Notice tone="success" role="status">
          {QUESTION_SENT}
        </Notice>
      ) : (
        <Field label="Question about this quote">
          {(ties) => (
            <textarea
              {...ties}
              ref={field}
              rows={4}
              placeholder="Enter your question about this quote"
              value={question}
              onChange={({ target }) => onChange(target.value)}
              className={`${fieldClass} h-auto py-2`}
            />
          )}
        </Field>
      )}
    </QuoteActionDialog>
  );
}
