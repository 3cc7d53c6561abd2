/*
 * Sends the two changes a user makes to a direct chat, a new message and a read mark, as named
 * back-end operations. Sending reports its result to the caller; marking as read doesn't.
 */
import type { Result } from "../../lib/result";
import { callOperation } from "../../platform/operations";
import type { DirectMessage } from "../operations";

export const sendDirectMessage = (message: DirectMessage): Promise<Result<{ chatId: string }>> =>
  callOperation("sendV4ChatMessage", message, {
    fallback: {
      en: "Message not sent. Please try again.",
      bn: "মেসেজ পাঠানো যায়নি। আবার চেষ্টা করুন।",
    },
    isRepeatable: true,
  });

/** A failure is ignored: the next message triggers another attempt. */
export async function markDirectChatRead(chatId: string): Promise<void> {
  await callOperation(
    "markV4ChatRead",
    { chatId },
    { fallback: "", tag: "[v4 chat] mark read failed" },
  );
}
