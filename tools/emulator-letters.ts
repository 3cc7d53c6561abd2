/*
 * Builds two services for the local site: an outbox page, and the page that a link in an account
 * letter opens. Before the outbox answers, it reads the "mail" documents and the account
 * emulator's list of links, and turns both into one list of letters. The link page reads that
 * emulator list again to find the proof for its code, and confirms or resets by calling the
 * emulator's own link. The letters, their attachments and the times of first sight are held in the
 * closure, so they last as long as the services do.
 */
import { completeLetter } from "../backend/complete-letter";
import type { Firestore } from "../backend/hosted/firestore";
import type { Service } from "../backend/http";
import type { SentLetter } from "../backend/outbox";
import { createOutboxService } from "../backend/outbox-page";
import { type LetterAccounts, showLetterPage } from "../backend/platform/account-letter-page";
import { accountLetter, type LetterPurpose } from "../backend/platform/account-letters";
import { AccountError } from "../backend/platform/account-records";
import { Time } from "../backend/platform/values";
import { asList, asRecord, asText } from "../src/lib/records";

/** What an account's owner proves by opening the link. */
type Proof = { email: string; requestType: LetterPurpose; oobCode: string; oobLink: string };

const ACTION = "/emulator/auth/action";

/**
 * Shows at /outbox what the hosted platform would send. Its mail extension has no emulator, and the
 * emulator for accounts only lists the links of its letters.
 */
export function createEmulatorLetters(firestore: Firestore, proofsAt: string, origin: string) {
  let letters: SentLetter[] = [];
  const attached = new Map<number, Buffer>();
  // The time a link was first listed stands in for its sending time. Keeping it by code stops a
  // letter from jumping to the top at each reload.
  const firstSeen = new Map<string, number>();

  const readProofs = async (): Promise<Proof[]> => (await (await fetch(proofsAt)).json()).oobCodes;

  async function findProof(code: string): Promise<Proof> {
    const proof = (await readProofs()).find(({ oobCode }) => oobCode === code);
    if (!proof) throw new AccountError("INVALID_OOB_CODE");
    return proof;
  }

  // Calls the link as a browser would, with a new password added to its query where there is one.
  // Without continueUrl the request ends at the emulator instead of being sent on to the site.
  async function use(code: string, more: Record<string, string> = {}): Promise<void> {
    const { oobLink } = await findProof(code);
    const link = new URL(oobLink);
    link.searchParams.delete("continueUrl");
    for (const [name, value] of Object.entries(more)) link.searchParams.set(name, value);
    await fetch(link);
  }

  const accounts: LetterAccounts = {
    async readLetter(code) {
      const { email, requestType: purpose, oobLink } = await findProof(code);
      const returnTo = new URL(oobLink).searchParams.get("continueUrl") ?? undefined;
      return { email, purpose, returnTo };
    },
    confirmEmail: (code) => use(code),
    resetPassword: (code, newPassword) => use(code, { newPassword }),
  };

  async function readAll(): Promise<void> {
    const sent: SentLetter[] = [];
    for (const { fields } of await firestore.documents("mail")) {
      const { to, from, replyTo, message, createdAt } = fields;
      const { subject, html, text, attachments } = asRecord(message);
      const [file] = asList(attachments).map(asRecord);
      // Numbers start at 1 and follow the order of reading, before the list is sorted. The
      // attachment is stored under the same number, which is how the outbox finds it.
      const id = sent.length + 1;
      if (file) attached.set(id, Buffer.from(asText(file.content), "base64"));
      // The links are the href values in the HTML, so <a href="/a"> gives "/a". A document without
      // a proper time gets 0 and sorts to the end.
      sent.push({
        id,
        to: String(to),
        from: asText(from),
        replyTo: asText(replyTo),
        subject: asText(subject),
        html: asText(html) || undefined,
        text: asText(text),
        links: Array.from(asText(html).matchAll(/href="([^"]+)"/g), ([, link = ""]) => link),
        sentAt: createdAt instanceof Time ? createdAt.toMillis() : 0,
        attached: file ? asText(file.filename) : null,
      });
    }
    for (const { email: to, requestType, oobCode } of await readProofs()) {
      const sentAt = firstSeen.get(oobCode) ?? Date.now();
      firstSeen.set(oobCode, sentAt);
      // The letter leads to this site's own page with the code, in place of the emulator's
      // address.
      const link = `${origin}${ACTION}?oobCode=${oobCode}`;
      const letter = completeLetter(accountLetter(requestType, { to, link, origin }));
      sent.push({ ...letter, id: sent.length + 1, sentAt, attached: null });
    }
    // Newest first. The finished list replaces the old one in a single step, so the outbox doesn't
    // show a half-read one.
    letters = sent.sort((a, b) => b.sentAt - a.sentAt);
  }

  const outbox = createOutboxService({
    list: () => letters,
    attachmentOf: (id) => attached.get(id) ?? null,
  });
  const services: Service[] = [
    {
      ...outbox,
      // Replaces only the handling and keeps the rest of the outbox service, so each request to it
      // sees fresh letters.
      async handle(exchange) {
        await readAll();
        await outbox.handle(exchange);
      },
    },
    {
      matches: (path) => path === ACTION,
      handle: (exchange) => showLetterPage(exchange, accounts),
    },
  ];
  return services;
}
