/*
 * Builds the question records for auction lots, with or without an answer. The caller passes a
 * function that turns a lot's short name into its listing id, so the names used here must be ones
 * it knows.
 */
import { HOUR_MS } from "../../../src/lib/time";
import { type Plain, Time } from "../../platform/values";
import { sampleId } from "../order-progress";
import { PEOPLE } from "../people";
import { BIDDERS } from "./lots";

/**
 * Leaving out the answer makes the question an open one.
 */
type Question = [lot: string, askerId: string, question: string, answer?: string];

/** Members' questions to Tanvir about his lots, oldest first. */
const QUESTIONS: Question[] = [
  [
    "folding-camera",
    BIDDERS.tuhin,
    "Is there any fungus inside the lens?",
    "None. I looked through it with a torch this morning.",
  ],
  [
    "folding-camera",
    PEOPLE.customer.uid,
    "Which battery does the light meter take?",
    "An LR44. A new one is inside.",
  ],
  ["field-watch", BIDDERS.anika, "Does it come with its box?"],
  ["handheld-console", BIDDERS.imran, "ব্যাটারি কতক্ষণ চলে?", "প্রায় চার ঘণ্টা।"],
  ["handheld-console", PEOPLE.customer.uid, "Can two people play on it?"],
];

export const questionDocuments = (lotId: (name: string) => string): [string, Plain][] =>
  QUESTIONS.map(([lot, askerId, question, answer = ""], at) => {
    // Three hours lie between questions. With five rows the first is 15 hours old and the last 3,
    // so an answer one hour later is still in the past.
    const createdAt = Date.now() - (QUESTIONS.length - at) * 3 * HOUR_MS;
    // An empty answer is falsy, so spreading it adds no answeredAt field at all.
    return [
      `v4AuctionQuestions/${sampleId(question)}`,
      {
        listingId: lotId(lot),
        sellerId: PEOPLE.seller.uid,
        askerId,
        question,
        answer,
        answered: answer !== "",
        createdAt: new Time(createdAt),
        ...(answer && { answeredAt: new Time(createdAt + HOUR_MS) }),
      },
    ];
  });
