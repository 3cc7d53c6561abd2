/*
 * Connects the general questions section to one product: its live questions, the functions that
 * ask and answer, its path and an example question. The reader's details are used twice, to
 * subscribe to the questions and as props of the section.
 */
import { useLang } from "../../base/lang";
import { shopPaths } from "../../base/paths";
import { answerProductQuestion, askProductQuestion } from "../change-questions";
import { useProductQuestions } from "../live-questions";
import { type QuestionReader, QuestionsSection } from "../questions/QuestionsSection";
import type { ShopProduct } from "../shop-product";

type ProductQuestionsSectionProps = QuestionReader & { product: ShopProduct };

/**
 * `reader` is everything except the product. It is spread first, so the props written after it win
 * over equal names.
 */
export function ProductQuestionsSection({ product, ...reader }: ProductQuestionsSectionProps) {
  const { t } = useLang();
  return (
    <QuestionsSection
      {...reader}
      id="product-questions"
      title={t("Questions & answers", "প্রশ্ন ও উত্তর")}
      path={shopPaths.product(product.id)}
      thing={product}
      questions={useProductQuestions(product.id, reader.userId, reader.isSeller)}
      ask={askProductQuestion}
      answer={answerProductQuestion}
      example={t(
        "is this the Japan version? What is the expiry date?",
        "এটি কি জাপানি ভার্সন? মেয়াদ কবে পর্যন্ত?",
      )}
    />
  );
}
