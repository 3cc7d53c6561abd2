import type { Schedule, Trigger } from "../operations/triggers";
import { answerCustomer, answerForgottenCustomers } from "./assistant";

export const workerTriggers: Trigger[] = [
  { created: "chats/*/messages", name: "the assistant's answer", run: answerCustomer },
];

export const workerSchedules: Schedule[] = [
  { every: "minute", name: "answers that were cut off", run: answerForgottenCustomers },
];
