import { BUILTIN_MESSAGES, type MessageTables } from "./builtin-messages";

/** Every keyed message, fetched for the first reader that needs more than the built-in ones. */
export const MESSAGES: MessageTables = BUILTIN_MESSAGES;
