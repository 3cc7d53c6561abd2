import { auctionPaths } from "../../base/paths";
import { type QuestionReader, QuestionsSection } from "../../shop/questions/QuestionsSection";
import type { AuctionListing } from "../auction-listing";
import { answerAuctionQuestion, askAuctionQuestion, useLotQuestions } from "../lot-questions";

type LotQuestionsSectionProps = QuestionReader & { lot: AuctionListing };

export function LotQuestionsSection({ lot, ...reader }: LotQuestionsSectionProps) {
  return (
    <QuestionsSection
      {...reader}
      id="lot-questions"
      title="Questions for the seller"
      path={auctionPaths.lot(lot.id)}
      thing={lot}
      questions={useLotQuestions(lot.id, reader.userId, reader.isSeller)}
      ask={askAuctionQuestion}
      answer={answerAuctionQuestion}
      example="does it come with the original charger?"
    />
  );
}
