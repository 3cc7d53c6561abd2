/*
 * Lets a customer send a question about a quote, using the shared action dialog for its frame and
 * buttons. The text belongs to the parent, while the error and the sent state live here and are
 * gone once the dialog is unmounted.
 */
import { useRef, useState } from "react";
import { useLang } from "../../base/lang";
import type { Sentence } from "../../lib/sentence";
import { Notice } from "../../widgets/Notice";
import { TextArea } from "../../widgets/TextArea";
import { askV4ProxyQuestion } from "../change-request";
import { QuoteActionDialog, type QuoteDialogProps } from "./QuoteActionDialog";
import { QUESTION_SENT } from "./texts";

type QuestionDialogProps = QuoteDialogProps & {
  /** Kept when the dialog is closed and reopened. */
  question: string;
  onChange: (question: string) => void;
};

export function QuestionDialog({ request, question, onChange, ...dialog }: QuestionDialogProps) {
  const { t, say } = useLang();
  const [isSent, setIsSent] = useState(false);
  const [problem, setProblem] = useState<Sentence>("");
  const field = useRef<HTMLTextAreaElement>(null);

  // Runs through the dialog's onConfirm, so the shared action covers the whole wait.
  async function ask() {
    // Spaces alone count as no question, and the text is sent trimmed.
    const text = question.trim();
    if (!text) {
      setProblem({
        en: "Enter your question about this quote.",
        bn: "কোটেশন নিয়ে আপনার প্রশ্নটি লিখুন।",
      });
      field.current?.focus();
      return;
    }
    // Removes the error of an earlier try before the new one starts.
    setProblem("");
    const sent = await askV4ProxyQuestion(request.id, text);
    if (sent.ok) {
      setIsSent(true);
      // The draft is cleared just after a success. If sending fails, the text stays for another
      // try.
      onChange("");
    } else setProblem(sent.reason);
  }

  return (
    <QuoteActionDialog
      {...dialog}
      title={t("Ask a Question", "প্রশ্ন করুন")}
      confirm={{
        text: t("Submit Question", "প্রশ্ন পাঠান"),
        busyText: t("Sending…", "পাঠানো হচ্ছে…"),
        color: "proxy",
      }}
      onConfirm={ask}
      cancelText={t("Cancel", "ফিরে যান")}
      problem={problem}
      isDone={isSent}
    >
      {isSent ? (
        <Notice tone="success" role="status">
          {say(QUESTION_SENT)}
        </Notice>
      ) : (
        <TextArea
          label={t("Question about this quote", "কোটেশন নিয়ে আপনার প্রশ্ন")}
          ref={field}
          rows={4}
          placeholder={t("Enter your question about this quote", "যেমন: সাইজ কত? বক্স আছে?")}
          value={question}
          onChange={onChange}
        />
      )}
    </QuoteActionDialog>
  );
}
