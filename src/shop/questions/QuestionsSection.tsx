/*
 * Shows the answered questions about an item, then the waiting ones, then a way to ask that
 * depends on the visitor. QuestionsSection decides who sees which form, while each form keeps its
 * own draft, message and busy state. Sending goes through the `ask` and `answer` functions passed
 * in, and their result decides whether the draft is dropped or a reason is shown. The lists aren't
 * changed here after sending; they come anew through the `questions` prop.
 */
import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { useDraftState } from "../../base/use-draft-state";
import { useBusy } from "../../lib/hooks";
import { asText } from "../../lib/records";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { SignInLink } from "../../widgets/SignInLink";
import { TextArea } from "../../widgets/TextArea";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import type { AnswerQuestion, AskSeller } from "../change-questions";
import type { SellerQuestions } from "../live-questions";
import {
  MAX_ANSWER_LENGTH,
  MAX_QUESTION_LENGTH,
  MIN_QUESTION_LENGTH,
  type SellerQuestion,
} from "../product-question";

/** The visitor who reads the questions about an item. */
export type QuestionReader = {
  /**
   * Null while signed out; the section then offers a link to sign in instead of the form.
   */
  userId: string | null;
  isSeller: boolean;
  /** True when new questions can be asked. */
  isOpen: boolean;
};

type QuestionsSectionProps = QuestionReader & {
  /** The id for links to the section. */
  id: string;
  title: string;
  /** The path of the page with the section. */
  path: string;
  /**
   * Passed on unchanged as the first argument of `ask`.
   */
  thing: { id: string; sellerId: string };
  questions: SellerQuestions;
  ask: AskSeller;
  answer: AnswerQuestion;
  /** An example question. */
  example: string;
};

/** Questions and answers about an item, with forms to ask and to answer. */
export function QuestionsSection({
  id: anchor,
  title,
  path,
  questions,
  answer,
  ...props
}: QuestionsSectionProps) {
  const { t } = useLang();
  // The heading counts answered questions only, and no number appears while loading or after a
  // failure, when "(0)" would be misleading. The empty text needs both lists to be empty: with no
  // answers and one waiting question, the heading says "(0)" and the question is still listed.
  const { answered, pending, loading, failed } = questions;
  // While `isOpen` is true, a signed-out visitor gets the sign-in link, a signed-in buyer the
  // question form, and the seller neither. The seller's answer forms don't depend on `isOpen`, so
  // waiting questions can still be answered once new ones are closed. The sign-in link carries the
  // anchor, so its target is this section rather than the top of the page.
  const { userId, isSeller, isOpen } = props;
  return (
    <section id={anchor} className="scroll-mt-4 md:scroll-mt-44">
      <h2 className="text-lg">
        {title}
        {!loading && !failed && ` (${answered.length})`}
      </h2>
      <WhenLoaded
        of={questions}
        isEmpty={answered.length + pending.length === 0}
        empty={<p className="mt-2 text-muted">{t("No questions yet.", "এখনো কোনো প্রশ্ন নেই।")}</p>}
      >
        {answered.length > 0 && (
          <ol className="mt-2 max-w-3xl">
            {answered.map(({ id, question, answer }) => (
              <li key={id} className="grid gap-1 border-line border-b py-4">
                <p className="font-medium">
                  <b>{t("Q.", "প্রশ্ন:")}</b> {question}
                </p>
                <p className="whitespace-pre-line">
                  <b>{t("A.", "উত্তর:")}</b> {answer}
                </p>
              </li>
            ))}
          </ol>
        )}
        {pending.length > 0 && (
          <>
            <h3 className="mt-6 text-base">
              {isSeller
                ? t("Waiting for your answer", "আপনার উত্তরের অপেক্ষায়")
                : t("Your questions waiting for an answer", "আপনার যে প্রশ্নের উত্তর আসেনি")}
            </h3>
            <ul className="max-w-3xl">
              {pending.map((question) => (
                <li key={question.id} className="grid gap-3 border-line border-b py-4">
                  <p>
                    <b>{t("Q.", "প্রশ্ন:")}</b> {question.question}
                  </p>
                  {isSeller && <AnswerForm question={question} answer={answer} />}
                </li>
              ))}
            </ul>
          </>
        )}
      </WhenLoaded>
      {isOpen && !userId && (
        <p className="mt-4">
          <SignInLink
            to={`${path}#${anchor}`}
            className="font-semibold underline hover:no-underline"
          >
            {t("Sign in", "সাইন ইন করুন")}
          </SignInLink>
          {t(" to ask the seller a question.", ", তারপর বিক্রেতাকে প্রশ্ন করতে পারবেন।")}
        </p>
      )}
      {isOpen && userId && !isSeller && <QuestionForm {...props} userId={userId} />}
    </section>
  );
}

type QuestionFormProps = Pick<QuestionsSectionProps, "thing" | "ask" | "example"> & {
  /**
   * Narrower than in the section's props: the form is rendered only after the check for a
   * signed-in user, so `ask` gets a real id.
   */
  userId: string;
};

function QuestionForm({ thing, ask, example, userId }: QuestionFormProps) {
  // A draft rather than plain state, so that the text is back after a reload.
  const { value: text, set: setText, forget } = useDraftState("question", asText);
  const { t, say } = useLang();
  const [message, setMessage] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const send = (event: FormEvent) => {
    // Otherwise the browser would submit the form itself and reload the page.
    event.preventDefault();
    run(async () => {
      // Removes the message of the previous try, so that an old refusal doesn't stand there while
      // the new try runs.
      setMessage("");
      const result = await ask(thing, userId, text);
      // This form stays on the page after sending, so the box has to be emptied as well as the
      // draft forgotten. After a refusal neither happens, and the buyer can send the same text
      // again.
      if (result.ok) {
        setText(() => "");
        forget();
      }
      setMessage(
        result.ok
          ? {
              en: "Question sent. The seller has been notified — you will be notified when they answer.",
              bn: "প্রশ্ন পাঠানো হয়েছে। বিক্রেতা উত্তর দিলে নোটিফিকেশন পাবেন।",
            }
          : result.reason,
      );
    });
  };

  // The button needs MIN_QUESTION_LENGTH characters without outer spaces, but `send` passes the
  // text as typed. A text of spaces alone therefore can't be sent, while spaces around a real
  // question reach `ask`.
  return (
    <form onSubmit={send} className="mt-6 grid max-w-xl gap-3">
      <TextArea
        label={t("Ask the seller a question", "বিক্রেতাকে প্রশ্ন করুন")}
        hint={t(
          "Answered questions are shown publicly on this page. Don't include phone numbers or addresses.",
          "উত্তরসহ প্রশ্নটি এই পেজে সবাই দেখবেন। ফোন নম্বর বা ঠিকানা লিখবেন না।",
        )}
        maxLength={MAX_QUESTION_LENGTH}
        value={text}
        onChange={(typed) => setText(() => typed)}
        placeholder={t(`For example: ${example}`, `যেমন: ${example}`)}
      />
      <BusyButton
        type="submit"
        busy={busy}
        busyText={t("Sending…", "পাঠানো হচ্ছে…")}
        disabled={text.trim().length < MIN_QUESTION_LENGTH}
        className="justify-self-start"
      >
        {t("Send question", "প্রশ্ন পাঠান")}
      </BusyButton>
      <p role="status" className="text-sm">
        {say(message)}
      </p>
    </form>
  );
}

type AnswerFormProps = { question: SellerQuestion; answer: AnswerQuestion };

function AnswerForm({ question, answer }: AnswerFormProps) {
  // The id is part of the key because a seller can have several answer forms on the page at once;
  // with a shared key their drafts would mix.
  const { value: text, set: setText, forget } = useDraftState(`answer.${question.id}`, asText);
  const { t, say } = useLang();
  // Holds only reasons for a refusal; a published answer shows no message here.
  const [message, setMessage] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const publish = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      setMessage("");
      const result = await answer(question.id, text);
      // The live data moves the question to the answered ones.
      if (result.ok) forget();
      else setMessage(result.reason);
    });
  };

  return (
    <form onSubmit={publish} className="grid gap-3">
      <TextArea
        label={t("Your answer (shown publicly)", "আপনার উত্তর (সবাই দেখবেন)")}
        maxLength={MAX_ANSWER_LENGTH}
        value={text}
        onChange={(typed) => setText(() => typed)}
      />
      <BusyButton type="submit" busy={busy} className="justify-self-start">
        {t("Publish answer", "উত্তর দিন")}
      </BusyButton>
      <p role="status" className="text-live text-sm">
        {say(message)}
      </p>
    </form>
  );
}
