/*
 * Shows the answered questions about an item and lets a visitor ask a new one. The list comes live
 * from `useAnsweredQuestions`, while `step` decides whether the button, the form or the thanks
 * stand below it. `QuestionForm` sends the question through `askItemQuestion` and reports back
 * only on success. A question just sent doesn't join the list, because it is pending until staff
 * answer it; the thanks take the place of the form instead.
 */
import { CircleHelp } from "lucide-react";
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useDraftText } from "../../base/use-draft-state";
import { formatMonthDayYear } from "../../lib/dhaka-dates";
import { useBusy } from "../../lib/hooks";
import { whatsappLink } from "../../lib/phone";
import type { Sentence } from "../../lib/sentence";
import { SUPPORT_WHATSAPP_BD } from "../../order/support-numbers";
import { BusyButton } from "../../widgets/BusyButton";
import { buttonClass } from "../../widgets/button-class";
import { ExternalLink } from "../../widgets/ExternalLink";
import { Problem } from "../../widgets/FormError";
import { TextArea } from "../../widgets/TextArea";
import { TextField } from "../../widgets/TextField";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { askItemQuestion } from "../ask-item-question";
import {
  type ItemQuestion,
  MAX_ASKER_NAME_LENGTH,
  MAX_ITEM_QUESTION_LENGTH,
} from "../item-question";
import { useAnsweredQuestions } from "../live-item-reviews";

/**
 * Said both under the open form and after sending, so that the visitor reads the same promise
 * twice.
 */
const ANSWERED_SOON = {
  en: "Your question will be answered by Zemora soon.",
  bn: "Zemora শিগগিরই আপনার প্রশ্নের উত্তর দেবে।",
};

/** Answered questions about the item, and a form to ask one. */
export function ItemQuestionsSection({ itemId }: { itemId: string }) {
  const questions = useAnsweredQuestions(itemId);
  // Goes from "closed" to "open" to "sent" and never back, so one visit to the section sends one
  // question. The notice for an empty list appears only while closed, because its "Ask below"
  // points at the button.
  const [step, setStep] = useState<"closed" | "open" | "sent">("closed");
  // Without a usable number there is no link, and the whole line about WhatsApp is left out.
  const whatsApp = whatsappLink(SUPPORT_WHATSAPP_BD);
  const { t, say } = useLang();
  return (
    <section aria-labelledby="item-questions" className="grid gap-4">
      <h2 id="item-questions" className="text-lg">
        {t("Questions About This Product", "এই পণ্য নিয়ে প্রশ্ন")}
      </h2>
      <WhenLoaded
        of={questions}
        empty={
          step === "closed" && (
            <div>
              <p className="font-semibold">{t("No questions yet", "এখনো কোনো প্রশ্ন নেই")}</p>
              <p className="text-muted text-sm">
                {t("Ask below and Zemora will answer.", "নিচে জিজ্ঞেস করুন, Zemora উত্তর দেবে।")}
              </p>
            </div>
          )
        }
      >
        <ul className="grid gap-3">
          {questions.rows.map((question) => (
            <Question key={question.id} question={question} />
          ))}
        </ul>
      </WhenLoaded>
      {step === "closed" && (
        <div>
          <button type="button" onClick={() => setStep("open")} className={buttonClass("plain")}>
            {t("Ask a Question", "প্রশ্ন করুন")}
          </button>
        </div>
      )}
      {step === "open" && <QuestionForm itemId={itemId} onSent={() => setStep("sent")} />}
      {step === "sent" && (
        <div role="status">
          <p className="font-semibold text-success">
            {t("Thanks — your question was submitted.", "ধন্যবাদ, আপনার প্রশ্ন পেয়েছি।")}
          </p>
          <p className="text-muted text-sm">{say(ANSWERED_SOON)}</p>
        </div>
      )}
      {whatsApp && (
        <p className="text-sm">
          {t("Need an answer right now?", "এখনই উত্তর চান?")}{" "}
          <ExternalLink href={whatsApp} className="font-semibold underline hover:no-underline">
            {t("Ask us on WhatsApp", "WhatsApp-এ জিজ্ঞেস করুন")}
          </ExternalLink>
          {t(".", "।")}
        </p>
      )}
    </section>
  );
}

/**
 * One answered question with its answer. `whitespace-pre-line` keeps the line breaks that the
 * asker and staff typed. The record allows a null `answeredAt`, in which case the answer is signed
 * without a date.
 */
function Question({ question }: { question: ItemQuestion }) {
  const { bn } = useLang();
  const { questionText, askerName, createdAt, answerText, answeredAt } = question;
  return (
    <li className="grid gap-2 rounded-card border border-line p-4">
      <p className="flex gap-2 font-semibold">
        <CircleHelp size={18} aria-hidden="true" className="mt-1 shrink-0 text-muted" />
        <span className="min-w-0 whitespace-pre-line">{questionText}</span>
      </p>
      <p className="pl-6.5 text-muted text-xs">
        {askerName} · {formatMonthDayYear(createdAt, bn)}
      </p>
      <div className="ml-6.5 border-line border-l-2 pl-3">
        <p className="whitespace-pre-line">{answerText}</p>
        <p className="mt-1 text-muted text-xs">
          — Zemora{answeredAt ? ` · ${formatMonthDayYear(answeredAt, bn)}` : ""}
        </p>
      </div>
    </li>
  );
}

/**
 * Has no `required` fields: blank ones go to `askItemQuestion`, which refuses them with a reason
 * that is shown above the button. The length limits are those of the stored record, so what can be
 * typed here isn't cut on saving.
 */
function QuestionForm({ itemId, onSent }: { itemId: string; onSent: () => void }) {
  const { t, say } = useLang();
  const [name, setName] = useState("");
  // The question is kept as a draft, unlike the name, which is plain state and is lost when the
  // form unmounts.
  const [text, setText] = useDraftText("question");
  const [problem, setProblem] = useState<Sentence>("");
  const { busy, run } = useBusy();

  function send(event: FormEvent) {
    // Without this the browser would submit the form itself and reload the page.
    event.preventDefault();
    run(async () => {
      // Takes away the reason of an earlier try, so that it doesn't stand there while the new one
      // is under way.
      setProblem("");
      const asked = await askItemQuestion(itemId, name, text);
      // A refusal leaves the name, the question and the form as they are, ready to be corrected
      // and sent again.
      if (!asked.ok) return setProblem(asked.reason);
      // The draft is emptied only now that the question has arrived, and before `onSent`, which
      // removes this form. Otherwise the sent text would be offered again next time.
      setText("");
      onSent();
    });
  }

  return (
    <form onSubmit={send} className="grid max-w-xl gap-3 rounded-card border border-line p-4">
      <TextField
        aria-label={t("Your name", "আপনার নাম")}
        placeholder={t("Your name", "আপনার নাম")}
        autoComplete="name"
        maxLength={MAX_ASKER_NAME_LENGTH}
        value={name}
        onChange={setName}
      />
      <TextArea
        rows={3}
        aria-label={t("Your question", "আপনার প্রশ্ন")}
        hint={t(
          "Everybody can read answered questions here, so phone numbers and email addresses are hidden.",
          "উত্তরসহ প্রশ্নটি এখানে সবাই দেখবেন। তাই ফোন নম্বর ও ইমেইল লুকানো থাকবে।",
        )}
        placeholder={t(
          "What would you like to know about this product?",
          "এই পণ্য সম্পর্কে কী জানতে চান?",
        )}
        maxLength={MAX_ITEM_QUESTION_LENGTH}
        value={text}
        onChange={setText}
      />
      <Problem text={problem} />
      <p className="text-muted text-sm">{say(ANSWERED_SOON)}</p>
      <BusyButton
        type="submit"
        busy={busy}
        busyText={t("Submitting…", "পাঠানো হচ্ছে…")}
        className="justify-self-start"
      >
        {t("Submit Question", "প্রশ্ন পাঠান")}
      </BusyButton>
    </form>
  );
}
