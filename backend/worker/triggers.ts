import type { Schedule, Trigger } from "../operations/triggers";
import { answerCustomer, answerForgottenCustomers } from "./inbox/answer-customer";
import { countMessage, countThread } from "./inbox/day-figures";
import { handleMessage } from "./inbox/handle-message";
import { copyChatMessageToInbox, updateThreadOfChat } from "./inbox/website-chats";
import { mailChatAnswer } from "./mail-chat-answer";
import { sendPlannedBroadcasts } from "./planned-broadcasts";

const MESSAGES = "inboxThreads/*/messages";

export const workerTriggers: Trigger[] = [
  { created: "chats/*/messages", name: "the inbox's side of a chat", run: copyChatMessageToInbox },
  { created: "chats/*/messages", name: "the letter about an answer", run: mailChatAnswer },
  { changed: "chats", name: "the inbox's side of a chat", run: updateThreadOfChat },
  { created: "inboxThreads", name: "the day's figures", run: countThread },
  { created: MESSAGES, name: "the day's figures", run: countMessage },
  { created: MESSAGES, name: "what follows from a message", run: handleMessage },
  { created: MESSAGES, name: "the assistant's answer", run: answerCustomer },
];

export const workerSchedules: Schedule[] = [
  { every: "minute", name: "answers that were cut off", run: answerForgottenCustomers },
  { every: "minute", name: "broadcasts whose time has come", run: sendPlannedBroadcasts },
];
