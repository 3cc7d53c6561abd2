import { NOTIFICATION } from "../../../src/account/notification";
import {
  NOTIFICATION_KINDS,
  type NotificationGroup,
  type NotificationKind,
} from "../../../src/account/notification-kinds";
import { PROFILE } from "../../../src/account/profile";
import { sellerPaths } from "../../../src/base/paths";
import { buildDetailCard, buildSumRow, escapeHtml } from "../../../src/documents/email-blocks";
import { groupBy } from "../../../src/lib/group-by";
import {
  type FieldReader,
  list,
  type ReadBy,
  record,
  text,
  time,
  word,
} from "../../../src/lib/record-table";
import { asRecord, asText } from "../../../src/lib/records";
import { type Bilingual, storedSentence } from "../../../src/lib/sentence";
import { MINUTE_MS, toMillis } from "../../../src/lib/time";
import type { Outbox } from "../../outbox";
import { Time } from "../../platform/values";
import { siteOrigin } from "../../site-origin";
import { type Batch, newId, type Store, type StoredChange } from "../../store";
import { stepLettersPath } from "../documents/newsletter";
import { sendLetter } from "../documents/send-letter";

/** What a notice's email has beyond the notice. */
export type LetterDetails = {
  /** The order's number, at the end of the subject. */
  ref?: string;
  /** Rows below the text, such as items with their prices. */
  rows?: { name: string; value: string }[];
  button?: Bilingual;
  /**
   * For a step of one item. Items of the same order that move within some minutes share an email,
   * which has each item's last step.
   */
  step?: { item: string; itemId: string; note: Bilingual };
};

const sentence: FieldReader<Bilingual> = (stored) => {
  const { en, bn } = asRecord(stored);
  return storedSentence(asText(en), asText(bn));
};

const QUEUED_LETTER = record({
  userId: text(),
  type: word<NotificationKind>(),
  title: sentence,
  body: sentence,
  link: text(),
  ref: text(),
  rows: list(record({ name: text(), value: text() })),
  button: sentence,
  /** The item that moved; empty for other letters. */
  item: text(),
  note: sentence,
  createdAt: time,
});

type QueuedLetter = ReadBy<typeof QUEUED_LETTER>;

export const LETTER_QUEUE = "letterQueue";

type Notice = LetterDetails & Pick<QueuedLetter, "userId" | "type" | "title" | "body" | "link">;

const stepPath = (userId: string, itemId: string): string => `${LETTER_QUEUE}/${userId}_${itemId}`;

/** Queues a notice's email, in the same write as the notice. */
export function queueLetter(batch: Batch, notice: Notice): void {
  const { userId, type, title, body, link, ref = "", rows = [], button, step } = notice;
  const path = step ? stepPath(userId, step.itemId) : `${LETTER_QUEUE}/${newId()}`;
  batch.set(path, {
    userId,
    type,
    title,
    body,
    link,
    ref,
    rows,
    ...(button && { button }),
    ...(step && { item: step.item, note: step.note }),
    createdAt: new Time(Date.now()),
  });
}

/** Notices that staff's pages write themselves, and whose readers have to act. */
const BY_PAGES: readonly string[] = [
  "auction_second_chance",
  "proxy_request_unavailable",
  "store_rejected",
];

export function queuePageLetter({ data }: StoredChange, store: Store): void {
  const { userId, type, title, titleBn, body, bodyBn, link = "/" } = NOTIFICATION(data);
  // Sample data is older.
  if (!BY_PAGES.includes(type) || Date.now() - toMillis(data.createdAt) > MINUTE_MS) return;
  const texts = { title: storedSentence(title, titleBn), body: storedSentence(body, bodyBn) };
  store.write((batch) =>
    queueLetter(batch, { userId, type: type as NotificationKind, link, ...texts }),
  );
}

const BADGES: Record<NotificationGroup, Bilingual> = {
  order: { en: "YOUR ORDER", bn: "আপনার অর্ডার" },
  return: { en: "RETURN", bn: "রিটার্ন" },
  wallet: { en: "ZEM WALLET", bn: "ZEM WALLET" },
  affiliate: { en: "ZEM AFFILIATE", bn: "ZEM AFFILIATE" },
  proxy: { en: "ZEM PROXY", bn: "ZEM PROXY" },
  auction: { en: "ZEM AUCTION", bn: "ZEM AUCTION" },
  selling: { en: "SELLER CENTER", bn: "SELLER CENTER" },
  message: { en: "ZEMORA", bn: "ZEMORA" },
};

const VIEW = { en: "VIEW DETAILS", bn: "বিস্তারিত দেখুন" };
const VIEW_ORDER = { en: "VIEW ORDER", bn: "অর্ডার দেখুন" };

const buildRows = (rows: QueuedLetter["rows"]): string =>
  rows.length > 0
    ? buildDetailCard(rows.map(({ name, value }) => buildSumRow(name, value)).join(""))
    : "";

/** Lists the items that moved, under their step when not all took the same one. */
function buildSteps(letters: readonly QueuedLetter[], lang: keyof Bilingual): string {
  const isOneStep = new Set(letters.map(({ title }) => title.en)).size === 1;
  const groups = groupBy(letters, ({ title, note }) => {
    const step = isOneStep ? "" : `<b>${escapeHtml(title[lang])}</b> `;
    return step + escapeHtml(note[lang]);
  });
  return [...groups]
    .map(([stepHtml, moved]) => {
      const items = moved.map(({ item }) => `<li>${escapeHtml(item)}</li>`).join("");
      return `<div>${stepHtml}</div><ul style="margin:4px 0 16px;padding-left:20px">${items}</ul>`;
    })
    .join("");
}

function send(letters: readonly QueuedLetter[], store: Store, outbox: Outbox): void {
  const last = letters.at(-1);
  const profile = last && store.get(`v4Users/${last.userId}`);
  const { email: to, language: lang } = PROFILE(profile);
  if (!last || !to) return;
  const { title, body, ref, rows, link, type, item } = last;
  const isToSeller = link.startsWith(`${sellerPaths.home}/`);
  // Sellers can't stop the letters that ask them to pack.
  const stopPath = item && !isToSeller ? stepLettersPath(store, to) : "";
  if (stopPath === null) return;
  const headline = title[lang];
  const { group } = NOTIFICATION_KINDS[type];
  const view = group === "order" ? VIEW_ORDER : VIEW;
  const count = letters.length;
  const several = {
    en: `News of ${count} items of order #${ref}.`,
    bn: `অর্ডার #${ref}-এর ${count}টি পণ্যের খবর।`,
  };
  sendLetter(outbox, {
    to,
    lang,
    subject: `${headline}${ref && ` · #${ref}`} | Zemora`,
    badge: BADGES[isToSeller ? "selling" : group][lang],
    headline,
    text: (count > 1 ? several : body)[lang],
    bodyHtml: count > 1 ? buildSteps(letters, lang) : buildRows(rows),
    path: link,
    button: last.button[lang] || view[lang],
    ...(stopPath && { unsubscribe: siteOrigin() + stopPath }),
  });
}

/** Forgets an item's last step, which is no news any more. */
export const dropStepLetters = (itemId: string, userIds: readonly string[], store: Store): void =>
  store.write((batch) => {
    for (const userId of userIds) {
      const path = stepPath(userId, itemId);
      if (batch.get(path)) batch.delete(path);
    }
  });

/** Takes letters out of the queue, so that each is sent once. */
const take = (paths: readonly string[], store: Store): QueuedLetter[] =>
  store.write((batch) =>
    paths.flatMap((path) => {
      const stored = batch.get(path);
      if (stored) batch.delete(path);
      return stored ? [QUEUED_LETTER(stored)] : [];
    }),
  );

/** Sends a letter at once, unless others may join it. */
export function sendQueuedLetter({ path, data }: StoredChange, store: Store, outbox: Outbox): void {
  if (!data.item) send(take([path], store), store, outbox);
}

/** Sellers take a step for several items one after the other. */
const QUIET_MS = 2 * MINUTE_MS;

/** Sends one letter for all items of an order that have moved. */
export function sendStepLetters(store: Store, outbox: Outbox, now = Date.now()): void {
  const queued = store
    .find({ collection: LETTER_QUEUE })
    .map(({ path, data }) => ({ path, ...QUEUED_LETTER(data) }))
    .sort((a, b) => a.createdAt - b.createdAt);
  for (const letters of groupBy(queued, ({ userId, ref }) => `${userId} ${ref}`).values()) {
    const isQuiet = letters.every(({ createdAt }) => now - createdAt >= QUIET_MS);
    if (!isQuiet) continue;
    const paths = letters.map(({ path }) => path);
    store.together(() => send(take(paths, store), store, outbox));
  }
}
