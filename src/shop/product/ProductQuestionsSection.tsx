import { type FormEvent, useState } from "react";
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { useBusy } from "../../lib/hooks";
import type { Sentence } from "../../lib/sentence";
import { BusyButton } from "../../widgets/BusyButton";
import { Field, fieldClass } from "../../widgets/Field";
import { SignInLink } from "../../widgets/SignInLink";
import { WhenLoaded } from "../../widgets/WhenLoaded";
import { answerProductQuestion, askProductQuestion } from "../change-questions";
import { useProductQuestions } from "../live-questions";
import {
  MAX_ANSWER_LENGTH,
  MAX_QUESTION_LENGTH,
  MIN_QUESTION_LENGTH,
  type ProductQuestion,
} from "../product-question";
import type { ShopProduct } from "../shop-product";

type ProductQuestionsSectionProps = {
  product: ShopProduct;
  userId: string | null;
  isSeller: boolean;
  /** New questions are taken. */
  isOpen: boolean;
};

const areaClass = `${fieldClass} h-auto! py-2`;

/** What buyers have asked the seller, and the way to ask and to answer. */
export function ProductQuestionsSection({
  product,
  userId,
  isSeller,
  isOpen,
}: ProductQuestionsSectionProps) {
  const questions = useProductQuestions(product.id, userId, isSeller);
  const { answered, pending, loading, failed } = questions;
  return (
    <section id="product-questions" className="scroll-mt-4 md:scroll-mt-44">
      <h2 className="text-lg">
        Questions &amp; answers{!loading && !failed && ` (${answered.length})`}
      </h2>
      <WhenLoaded
        of={questions}
        isEmpty={answered.length + pending.length === 0}
        empty={<p className="mt-2 text-muted">No questions yet.</p>}
      >
        {answered.length > 0 && (
          <ol className="mt-2 max-w-3xl">
            {answered.map(({ id, question, answer }) => (
              <li key={id} className="grid gap-1 border-line border-b py-4">
                <p className="font-medium">
                  <b>Q.</b> {question}
                </p>
                <p className="whitespace-pre-line">
                  <b>A.</b> {answer}
                </p>
              </li>
            ))}
          </ol>
        )}
        {pending.length > 0 && (
          <>
            <h3 className="mt-6 text-base">
              {isSeller ? "Waiting for your answer" : "Your questions waiting for an answer"}
            </h3>
            <ul className="max-w-3xl">
              {pending.map((question) => (
                <li key={question.id} className="grid gap-3 border-line border-b py-4">
                  <p>
                    <b>Q.</b> {question.question}
                  </p>
                  {isSeller && <AnswerForm question={question} />}
                </li>
              ))}
            </ul>
          </>
        )}
      </WhenLoaded>
      {isOpen && !userId && (
        <p className="mt-4">
          <SignInLink
            to={`${shopPaths.product(product.id)}#product-questions`}
            className="font-semibold underline hover:no-underline"
          >
            Sign in
          </SignInLink>{" "}
          to ask the seller a question.
        </p>
      )}
      {isOpen && userId && !isSeller && <QuestionForm product={product} userId={userId} />}
    </section>
  );
}

function QuestionForm({ product, userId }: { product: ShopProduct; userId: string }) {
  const [text, setText] = useState("");
  const { say } = useLang();
  const [message, setMessage] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const send = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      setMessage("");
      const result = await askProductQuestion(product, userId, text);
      if (result.ok) setText("");
      setMessage(
        result.ok
          ? "Question sent. The seller has been notified — you will be notified when they answer."
          : result.reason,
      );
    });
  };

  return (
    <form onSubmit={send} className="mt-6 grid max-w-xl gap-3">
      <Field
        label="Ask the seller a question"
        hint="Answered questions are shown publicly on this page. Don't include phone numbers or addresses."
      >
        {(ties) => (
          <textarea
            {...ties}
            rows={3}
            maxLength={MAX_QUESTION_LENGTH}
            value={text}
            onChange={({ target }) => setText(target.value)}
            placeholder="For example: is this the Japan version? What is the expiry date?"
            className={areaClass}
          />
        )}
      </Field>
      <BusyButton
        type="submit"
        busy={busy}
        busyText="Sending…"
        disabled={text.trim().length < MIN_QUESTION_LENGTH}
        className="justify-self-start"
      >
        Send question
      </BusyButton>
      <p role="status" className="text-sm">
        {say(message)}
      </p>
    </form>
  );
}

function AnswerForm({ question }: { question: ProductQuestion }) {
  const [text, setText] = useState("");
  const { say } = useLang();
  const [message, setMessage] = useState<Sentence>("");
  const { busy, run } = useBusy();

  const publish = (event: FormEvent) => {
    event.preventDefault();
    run(async () => {
      setMessage("");
      const result = await answerProductQuestion(question.id, text);
      // The question moves up to the answered ones by itself.
      if (!result.ok) setMessage(result.reason);
    });
  };

  return (
    <form onSubmit={publish} className="grid gap-3">
      <Field label="Your answer (shown publicly)">
        {(ties) => (
          <textarea
            {...ties}
            rows={3}
            maxLength={MAX_ANSWER_LENGTH}
            value={text}
            onChange={({ target }) => setText(target.value)}
            className={areaClass}
          />
        )}
      </Field>
      <BusyButton type="submit" busy={busy} className="justify-self-start">
        Publish answer
      </BusyButton>
      <p role="status" className="text-live text-sm">
        {say(message)}
      </p>
    </form>
  );
}
