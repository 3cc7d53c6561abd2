/*
 * Maps the name of each chat operation to the function that carries it out, typed against the
 * shared contract.
 */
import type { ChatOperations } from "../../../src/chat/operations";
import type { Handlers } from "../handlers";
import { backfillChatMoney } from "../inbox/chat-money";
import { markRead } from "./mark-read";
import { sendMessage } from "./send-message";

export const chatOperations: Handlers<ChatOperations> = {
  sendV4ChatMessage: sendMessage,
  markV4ChatRead: markRead,
  backfillChatMoney,
};
