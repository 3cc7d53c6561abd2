/*
 * Sends notices about questions: one to the seller when a question arrives, one to the asker when
 * it is answered. Both handlers react to a stored change and get the name and link of the subject
 * from the function passed to questionNotices, so the same rules can serve products and auctions.
 * The limit per asker is shared by everything built here.
 */
import { shopPaths } from "../../../src/base/paths";
import { untranslated } from "../../../src/lib/sentence";
import { HOUR_MS, MINUTE_MS } from "../../../src/lib/time";
import { PRODUCT_QUESTION, SELLER_QUESTION } from "../../../src/shop/product-question";
import { productTitle } from "../../../src/shop/product-texts";
import { toShopProduct } from "../../../src/shop/shop-product";
import type { Plain } from "../../platform/values";
import { createRateLimit } from "../../rate-limits";
import type { Store, StoredChange } from "../../store";
import { notify } from "../account/notifications";

/** The product or lot that the question is about. */
type Subject = { type: "product_question" | "auction_question"; name: string; link: string };

/** Limits notices per person. All questions still appear on the pages. */
const questionsOf = createRateLimit(20, HOUR_MS);

/** Notifies the seller about a question, and the person who asked about the answer. */
export const questionNotices = (subjectOf: (question: Plain, store: Store) => Subject) => ({
  notifySeller({ data }: StoredChange, store: Store): void {
    const { sellerId: userId, askerId, question, ...state } = SELLER_QUESTION(data);
    const now = Date.now();
    // Later changes to an old question also arrive here. With a question from 12:00:00, a change
    // at 12:01:30 no longer notifies the seller.
    const isNew = now - state.createdAt < MINUTE_MS;
    if (state.answered || !isNew || questionsOf.isReached(askerId, now)) return;
    // Counted only after the checks above, so changes that cause no notice don't use up the
    // asker's 20 per hour.
    questionsOf.count(askerId, now);
    const { name, ...notice } = subjectOf(data, store);
    const title = { en: `New question about ${name}`, bn: `${name} নিয়ে নতুন প্রশ্ন` };
    store.write((batch) =>
      notify(batch, { ...notice, userId, title, body: untranslated(question) }),
    );
  },

  notifyAsker({ before, data }: StoredChange, store: Store): void {
    const { askerId: userId, answer, answered } = SELLER_QUESTION(data);
    // Only the step from unanswered to answered counts. Correcting an answer later sends no second
    // notice.
    if (!answered || before?.answered === true) return;
    // The name goes into the title only; the rest, type and link, is passed on to the notice as it
    // is.
    const { name, ...notice } = subjectOf(data, store);
    const title = {
      en: `Your question about ${name} was answered`,
      bn: `${name} নিয়ে আপনার প্রশ্নের উত্তর এসেছে`,
    };
    store.write((batch) => notify(batch, { ...notice, userId, title, body: untranslated(answer) }));
  },
});

export const productQuestionNotices = questionNotices((question, store) => {
  const { productId } = PRODUCT_QUESTION(question);
  // If the product no longer exists, an empty record takes its place, so the notice can still be
  // built.
  const product = toShopProduct(productId, store.get(`v4SellerProducts/${productId}`) ?? {});
  return {
    type: "product_question",
    name: productTitle(product),
    link: `${shopPaths.product(productId)}#product-questions`,
  };
});
