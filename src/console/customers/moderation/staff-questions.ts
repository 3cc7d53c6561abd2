/*
 * Reads questions about shop products and auction lots live from Firestore and merges them into
 * one sorted list for staff. Each collection has its own query and converter, but both converters
 * yield the same row shape. The kind set there later decides which map gives an item's name and
 * which path its link takes.
 */
import { collection, type DocumentSnapshot, limit, query, where } from "firebase/firestore";
import { AUCTION_QUESTION } from "../../../auction/auction-question";
import { useAuctionListingsById } from "../../../auction/live-lots";
import { auctionPaths, shopPaths } from "../../../base/paths";
import { newestFirst, oldestFirst } from "../../../lib/time";
import { db } from "../../../platform/handles";
import { combineStates, type LiveList, useLiveQuery } from "../../../platform/live";
import { useShopProductsById } from "../../../shop/live-products";
import { PRODUCT_QUESTION, type SellerQuestion } from "../../../shop/product-question";

/** A question about a product or a lot. */
export type StaffQuestion = Pick<
  SellerQuestion,
  "question" | "answer" | "answered" | "createdAt"
> & {
  id: string;
  kind: "product_question" | "auction_question";
  itemId: string;
};

const MOST_QUESTIONS = 200;

const questionsIn = (path: string, answered: boolean) =>
  query(collection(db, path), where("answered", "==", answered), limit(MOST_QUESTIONS));

const toProductQuestion = (document: DocumentSnapshot): StaffQuestion => {
  // The collections name the item's id differently, so it is renamed to itemId here. The id and
  // kind follow the spread and so win over stored fields of the same name.
  const { productId: itemId, ...question } = PRODUCT_QUESTION(document.data());
  return { ...question, id: document.id, kind: "product_question", itemId };
};

const toLotQuestion = (document: DocumentSnapshot): StaffQuestion => {
  const { listingId: itemId, ...question } = AUCTION_QUESTION(document.data());
  return { ...question, id: document.id, kind: "auction_question", itemId };
};

const saying = { tag: "[moderation] questions failed:" };

/** Longest waiting first, or latest answer first. */
export function useStaffQuestions(answered: boolean): LiveList<StaffQuestion> {
  const products = useLiveQuery(
    questionsIn("v4ProductQuestions", answered),
    toProductQuestion,
    saying,
  );
  const lots = useLiveQuery(questionsIn("v4AuctionQuestions", answered), toLotQuestion, saying);
  // The limit counts per collection, so up to 400 rows can meet here. Spreading them into a new
  // array keeps sort from reordering the arrays that the live queries returned.
  return {
    rows: [...products.rows, ...lots.rows].sort(answered ? newestFirst : oldestFirst),
    ...combineStates(products, lots),
  };
}

/** Names of the products and lots; the id until a name has loaded. */
export function useItemNames(questions: readonly StaffQuestion[]) {
  const idsOf = (wanted: StaffQuestion["kind"]) =>
    questions.filter(({ kind }) => kind === wanted).map(({ itemId }) => itemId);
  const products = useShopProductsById(idsOf("product_question"));
  const lots = useAuctionListingsById(idsOf("auction_question"));
  // With || an empty title falls back to the id too, which ?? would let through.
  return ({ kind, itemId }: StaffQuestion): string =>
    (kind === "product_question" ? products : lots).get(itemId)?.title || itemId;
}

/** Link to the item. Encodes the id, because the asker's browser has written it. */
export const questionPath = ({ kind, itemId }: StaffQuestion): string => {
  // An id like "a/b" becomes "a%2Fb" and stays one path segment.
  const id = encodeURIComponent(itemId);
  return kind === "product_question"
    ? `${shopPaths.product(id)}#product-questions`
    : auctionPaths.lot(id);
};
