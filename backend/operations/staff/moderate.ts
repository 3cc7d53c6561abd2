/*
 * Applies one moderation step to one stored record. moderate checks the caller, builds the path
 * from the kind and the id, and reads the record in a batch. changesBy then picks the rules for
 * the kind, which return the fields to write, an empty object to leave the record as it is, or
 * null to delete it. The rules themselves write nothing: only moderate touches the batch.
 */
import { asText, ownValue } from "../../../src/lib/records";
import { cutText } from "../../../src/lib/words";
import { ORDER_REVIEW } from "../../../src/order/order-review";
import { answerProblem, SELLER_QUESTION } from "../../../src/shop/product-question";
import type { ModerationStep } from "../../../src/staff/moderation";
import type { Visitor } from "../../access/visitor";
import { reject } from "../../errors";
import { type Plain, Time } from "../../platform/values";
import type { OperationContext } from "../handlers";
import { requireManager, requireMaster } from "../staff-call";

const MAX_REASON_LENGTH = 500;

const COLLECTIONS: Record<ModerationStep["kind"], string> = {
  product_question: "v4ProductQuestions",
  auction_question: "v4AuctionQuestions",
  review: "v4Reviews",
  deal_alert: "v4DealAlerts",
};

type Step<Kind extends ModerationStep["kind"]> = Extract<ModerationStep, { kind: Kind }>;

/** Changes to a record; null deletes it. */
type Changes = Plain | null;

function onQuestion(
  step: Step<"product_question" | "auction_question">,
  stored: Plain,
  now: number,
): Changes {
  const question = SELLER_QUESTION(stored);
  const answer = step.action === "answer" ? asText(step.answer).trim() : "";
  // Stands before the deletion, so an answered question can't be deleted. With “20 cm” stored, “
  // 20 cm ” is trimmed, matches and changes nothing, while “30 cm” is refused with the stored
  // answer.
  if (question.answered) {
    // The same request again: the first answer was lost.
    if (answer === question.answer) return {};
    reject("failed-precondition", `Somebody was faster. The answer is: “${question.answer}”`);
  }
  if (step.action === "delete") return null;
  const problem = answerProblem(answer);
  if (problem) reject("invalid-argument", problem);
  return { answer, answered: true, answeredAt: new Time(now) };
}

function onReview({ action, reason }: Step<"review">, stored: Plain, caller: Visitor): Changes {
  if (action === "delete") {
    // Deleting a review takes a master, more than the manager's right that moderate asks for.
    requireMaster(caller);
    return null;
  }
  // Featuring doesn't show a hidden review again. It has to be shown first, as a separate step.
  if (action === "feature" && ORDER_REVIEW(stored).hidden) {
    reject("failed-precondition", "This review is hidden. Show it first.");
  }
  const changes: Record<typeof action, Plain> = {
    hide: { hidden: true, hiddenReason: cutText(asText(reason).trim(), MAX_REASON_LENGTH) },
    show: { hidden: false, hiddenReason: "" },
    feature: { featured: true },
    unfeature: { featured: false },
  };
  // An action outside the table finds no entry and is refused instead of writing undefined.
  return ownValue(changes, action) ?? reject("invalid-argument", "Choose what to do with it.");
}

function changesBy(step: ModerationStep, stored: Plain, { caller, now }: OperationContext) {
  if (step.kind === "review") return onReview(step, stored, caller);
  if (step.kind === "deal_alert") return { active: step.action === "resume" };
  return onQuestion(step, stored, now);
}

/** Lets staff answer or delete questions, choose where reviews are shown, and pause alerts. */
export function moderate(step: ModerationStep, context: OperationContext): { ok: true } {
  requireManager(context.caller, "marketplace", "moderate what customers write");
  const collection = ownValue(COLLECTIONS, step.kind);
  const id = asText(step.id);
  // A slash would add levels to the path, so “a/b/c” would name a record below another one instead
  // of one in this collection.
  if (!collection || !id || id.includes("/")) reject("invalid-argument", "Choose something first.");
  const path = `${collection}/${id}`;
  context.store.write((batch) => {
    const stored = batch.get(path);
    // A repeated deletion finds nothing and counts as done. Other actions need the record and fail
    // on the next line.
    if (!stored && step.action === "delete") return;
    if (!stored) reject("not-found", "It is gone: somebody has deleted it.");
    const changes = changesBy(step, stored, context);
    if (changes) batch.update(path, changes);
    else batch.delete(path);
  });
  return { ok: true };
}
