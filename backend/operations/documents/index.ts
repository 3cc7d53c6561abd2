/*
 * Joins the letter relay and the newsletter operations into one table of handlers for the document
 * operations.
 */
import type { DocumentOperations } from "../../../src/documents/operations";
import type { Handlers } from "../handlers";
import { newsletterOperations } from "./newsletter";
import { relayLetter } from "./relay-letter";

export const documentOperations: Handlers<DocumentOperations> = {
  relayAppEmail: relayLetter,
  ...newsletterOperations,
};
