/*
 * Lists which work follows from new or changed records and which is repeated every minute. Several
 * entries may watch the same path, each doing its own part: a new inbox message is counted,
 * handled and answered by three of them.
 */
import type { Schedule, Trigger } from "../operations/triggers";
import { answerCustomer, answerForgottenCustomers } from "./inbox/answer-customer";
import { countMessage, countThread } from "./inbox/day-figures";
import { handleMessage } from "./inbox/handle-message";
import { copyChatMessageToInbox, updateThreadOfChat } from "./inbox/website-chats";
import { mailUnreadAnswers, noteChatAnswer } from "./mail-chat-answer";
import { sendPlannedBroadcasts } from "./planned-broadcasts";

/**
 * The star stands for any thread.
 */
const MESSAGES = "inboxThreads/*/messages";

export const workerTriggers: Trigger[] = [
  { created: "chats/*/messages", name: "copy of a chat in the inbox", run: copyChatMessageToInbox },
  { created: "chats/*/messages", name: "waiting letter with a chat's answer", run: noteChatAnswer },
  { changed: "chats", name: "copy of a chat in the inbox", run: updateThreadOfChat },
  { created: "inboxThreads", name: "daily figures", run: countThread },
  { created: MESSAGES, name: "daily figures", run: countMessage },
  { created: MESSAGES, name: "effects of a message", run: handleMessage },
  { created: MESSAGES, name: "the assistant's answer", run: answerCustomer },
];

/**
 * A planned broadcast can therefore start about a minute after its time.
 */
export const workerSchedules: Schedule[] = [
  {
    every: "minute",
    name: "letters with unread answers",
    // Passes on just these two arguments, while the functions below receive whatever the scheduler
    // gives them.
    run: (store, outbox) => mailUnreadAnswers(store, outbox),
  },
  { every: "minute", name: "repeating interrupted answers", run: answerForgottenCustomers },
  { every: "minute", name: "sending scheduled broadcasts", run: sendPlannedBroadcasts },
];
