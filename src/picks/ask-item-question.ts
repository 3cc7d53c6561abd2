/*
 * Stores a customer's question about an item as a pending document and then sets off a notice to
 * staff. Both texts are cleaned before the check for empty input, so the check, the stored
 * document and the email all work on the same values. A failed write goes back to the caller as a
 * refusal, while a failed notice stays unseen by the customer.
 */
import { collection, serverTimestamp } from "firebase/firestore";
import { maskContactDetails } from "../base/contact-details";
import { attempt, DONE, type Result, refuse } from "../lib/result";
import { cutText } from "../lib/words";
import { db } from "../platform/handles";
import { callWorker } from "../platform/worker";
import { addNow } from "../platform/write-now";
import { MAX_ASKER_NAME_LENGTH, MAX_ITEM_QUESTION_LENGTH } from "./item-question";

type Asked = { itemId: string; askerName: string; questionText: string };

/** Not awaited. The worker limits how often the team gets an email. */
async function notifyStaffOfQuestion(question: Asked): Promise<void> {
  try {
    const answer = await callWorker<{ shouldNotify?: boolean }>("/question-notify-check", {
      body: {},
    });
    if (!answer.ok || answer.data.shouldNotify !== true) return;
    // Loaded only once the worker has said yes, so a question without an email doesn't ask for
    // this module.
    const { sendQuestionAdminNotificationEmail } = await import("../documents/customer-notes");
    await sendQuestionAdminNotificationEmail(question);
  } catch {
    // Errors are ignored, because the question is stored and visible to staff.
  }
}

export async function askItemQuestion(
  itemId: string,
  name: string,
  question: string,
): Promise<Result> {
  // Trimming first keeps outer spaces from using up the limit. The cut comes before the masking,
  // so the limit counts typed characters.
  const shown = (text: string, longest: number) =>
    maskContactDetails(cutText(text.trim(), longest)).text;
  const askerName = shown(name, MAX_ASKER_NAME_LENGTH);
  const questionText = shown(question, MAX_ITEM_QUESTION_LENGTH);
  if (!askerName || !questionText)
    return refuse({ en: "Please enter your name and question.", bn: "আপনার নাম ও প্রশ্ন লিখুন।" });
  const asked = { itemId, askerName, questionText };
  const stored = await attempt(
    () =>
      addNow(collection(db, "questions"), {
        ...asked,
        status: "pending",
        createdAt: serverTimestamp(),
      }),
    {
      tag: "[picks] askItemQuestion failed:",
      fallback: {
        en: "Could not submit your question. Please try again.",
        bn: "প্রশ্নটি পাঠানো যায়নি। আবার চেষ্টা করুন।",
      },
    },
  );
  if (!stored.ok) return stored;
  // Starts only after the write has succeeded, so staff aren't told of a question that wasn't
  // stored.
  notifyStaffOfQuestion(asked);
  return DONE;
}
