import { createHash } from "node:crypto";
import { subscriberId } from "../../src/documents/subscriber-id";
import { unsubscribePath } from "../../src/documents/unsubscribe-links";
import { asList, asRecord, asText } from "../../src/lib/records";
import { reject } from "../errors";
import { Time } from "../platform/values";
import { siteOrigin } from "../site-origin";
import type { Endpoint, WorkerContext } from "./endpoint";

type Letter = { to: string; subject: string; html: string };

/** "before": an earlier attempt has sent it. */
type Fate = "sent" | "before" | "failed";

/** Path of the record that a person has received a campaign. */
const markOf = (campaign: string, id: string): string =>
  `marketingLetters/${createHash("sha256").update(`${id} ${campaign}`).digest("hex")}`;

type Sending = Pick<WorkerContext, "store" | "outbox" | "now"> & {
  /** The sender's own address, which may always receive a test. */
  ownAddress: string;
};

/** Skips people who have withdrawn their consent since the list was made. */
const mayGet = (id: string, { ownAddress, store }: Sending): boolean =>
  id === subscriberId(ownAddress) || store.get(`subscribers/${id}`)?.marketingConsent === true;

/**
 * Records the letter before sending it: an interrupted attempt may lose a letter but never sends
 * it twice.
 */
export function sendOnce(letter: Letter, campaign: string, sending: Sending): Fate {
  const { store, outbox, now } = sending;
  const id = subscriberId(letter.to);
  if (!id || !letter.html || !mayGet(id, sending)) return "failed";
  if (campaign) {
    const mark = markOf(campaign, id);
    if (store.get(mark)) return "before";
    store.write((batch) =>
      batch.set(mark, { to: id, subject: letter.subject, sentAt: new Time(now) }),
    );
  }
  const token = asText(store.get(`subscribers/${id}`)?.unsubscribeToken);
  const unsubscribe = token && siteOrigin() + unsubscribePath({ email: letter.to, token });
  outbox.send({ ...letter, ...(unsubscribe && { unsubscribe }) });
  return "sent";
}

/** Sends each subscriber their own page, once per campaign. */
export const sendCampaign: Endpoint = (
  { recipients, subject, campaign },
  { caller, store, outbox, now },
) => {
  if (!caller.may("marketing", "manage")) {
    reject("permission-denied", "Only staff who manage marketing send campaigns.");
  }
  const ownAddress = caller.emailVerified ? caller.email : "";
  const fates = asList(recipients)
    .map(asRecord)
    .map(({ to, html }) => {
      const letter = { to: asText(to).trim(), subject: asText(subject), html: asText(html) };
      return sendOnce(letter, asText(campaign), { store, outbox, now, ownAddress });
    });
  const count = (wanted: Fate) => fates.filter((fate) => fate === wanted).length;
  const [failed, before, total] = [count("failed"), count("before"), fates.length];
  return { body: { sent: total - failed, total, failed, before } };
};
