/*
 * Fits the shop's general question section to an auction lot by supplying the lot's path, its
 * questions and the auction versions of asking and answering.
 */
import { useLang } from "../../base/lang";
import { auctionPaths } from "../../base/paths";
import { type QuestionReader, QuestionsSection } from "../../shop/questions/QuestionsSection";
import type { AuctionListing } from "../auction-listing";
import { answerAuctionQuestion, askAuctionQuestion, useLotQuestions } from "../lot-questions";

type LotQuestionsSectionProps = QuestionReader & { lot: AuctionListing };

/**
 * The reader's props are spread first, so the ones named after them win on a clash. The questions
 * hook sits inside the JSX but still runs unconditionally on each render, as React requires.
 */
export function LotQuestionsSection({ lot, ...reader }: LotQuestionsSectionProps) {
  const { t } = useLang();
  return (
    <QuestionsSection
      {...reader}
      id="lot-questions"
      title={t("Questions for the seller", "বিক্রেতাকে প্রশ্ন")}
      path={auctionPaths.lot(lot.id)}
      thing={lot}
      questions={useLotQuestions(lot.id, reader.userId, reader.isSeller)}
      ask={askAuctionQuestion}
      answer={answerAuctionQuestion}
      example={t("does it come with the original charger?", "সাথে আসল চার্জার আছে কি?")}
    />
  );
}
