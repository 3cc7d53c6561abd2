/*
 * Finds the letter for the requested type, counts it for its sender and only then sends it. An
 * unknown type is refused first and uses up nothing.
 */
import { asText, ownValue } from "../../src/lib/records";
import { MINUTE_MS } from "../../src/lib/time";
import { reject } from "../errors";
import { createLetterRateLimit } from "../rate-limits";
import type { Endpoint } from "./endpoint";
import { confirmOlderOrder } from "./older-order-email";
import { sendStaffNote } from "./staff-email";

/** Letters that the site can request from the worker, by type. */
const LETTERS: Record<string, Endpoint> = {
  guest_internal_notify: sendStaffNote,
  order_received: confirmOlderOrder,
};

/**
 * Created once, so all requests share the same counts.
 */
const countLetter = createLetterRateLimit(10, 10 * MINUTE_MS);

export const sendEmail: Endpoint = (input, context) => {
  const { caller, address, now } = context;
  const send = ownValue(LETTERS, asText(input.type));
  if (!send) reject("invalid-argument", "There is no such letter.");
  // By account if signed in, otherwise by address.
  countLetter(caller.uid ?? address, now);
  return send(input, context);
};
