import { createHash } from "node:crypto";
import { subscriberId } from "../../src/documents/subscriber-id";
import { asList, asRecord, asText } from "../../src/lib/records";
import { reject } from "../errors";
import { Time } from "../platform/values";
import type { Endpoint, WorkerContext } from "./endpoint";

type Letter = { to: string; subject: string; html: string };

/** "before": an earlier try has sent it. */
type Fate = "sent" | "before" | "failed";

/** Where it is written down that somebody has got a campaign. */
const markOf = (campaign: string, id: string): string =>
  `marketingLetters/${createHash("sha256").update(`${id} ${campaign}`).digest("hex")}`;

type Sending = Pick<WorkerContext, "store" | "outbox" | "now"> & {
  /** Of whoever sends it: they may test it first. */
  ownAddress: string;
};

/** Whoever has withdrawn consent since the list was made gets nothing. */
const mayGet = (id: string, { ownAddress, store }: Sending): boolean =>
  id === subscriberId(ownAddress) || store.get(`subscribers/${id}`)?.marketingConsent === true;

/**
 * The mark comes before the letter: a try that breaks off may cost somebody a letter, and never brings
 * a second one.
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
  outbox.send(letter);
  return "sent";
}

/** Sends each subscriber the page that was made for them, once for each campaign. */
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
