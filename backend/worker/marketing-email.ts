import { asList, asRecord, asText } from "../../src/lib/records";
import { reject } from "../errors";
import type { Endpoint } from "./endpoint";

/** Sends each subscriber the page that was made for them. */
export const sendCampaign: Endpoint = ({ recipients, subject }, { caller, outbox }) => {
  if (!caller.may("marketing", "manage")) {
    reject("permission-denied", "Only staff who manage marketing send campaigns.");
  }
  const letters = asList(recipients)
    .map(asRecord)
    .map(({ to, html }) => ({ to: asText(to).trim(), html: asText(html) }));
  const complete = letters.filter(({ to, html }) => to.includes("@") && html);
  for (const letter of complete) outbox.send({ ...letter, subject: asText(subject) });
  const [sent, total] = [complete.length, letters.length];
  return { body: { sent, total, failed: total - sent } };
};
