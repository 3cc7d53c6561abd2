import { shopPaths } from "../../base/paths";
import { answerProductQuestion, askProductQuestion } from "../change-questions";
import { useProductQuestions } from "../live-questions";
import { type QuestionReader, QuestionsSection } from "../questions/QuestionsSection";
import type { ShopProduct } from "../shop-product";

type ProductQuestionsSectionProps = QuestionReader & { product: ShopProduct };

export function ProductQuestionsSection({ product, ...reader }: ProductQuestionsSectionProps) {
  return (
    <QuestionsSection
      {...reader}
      id="product-questions"
      title="Questions & answers"
      path={shopPaths.product(product.id)}
      thing={product}
      questions={useProductQuestions(product.id, reader.userId, reader.isSeller)}
      ask={askProductQuestion}
      answer={answerProductQuestion}
      example="is this the Japan version? What is the expiry date?"
    />
  );
}
