/*
 * Keeps sent letters in two SQLite tables, one for their content as JSON and one for attached
 * PDFs, joined by the letter's number. Each `send` also deletes what has become too old, so the
 * tables stay limited without a separate clean-up. Listing reads only the names of attachments; a
 * PDF is loaded when it is asked for.
 */
import { type CompleteLetter, completeLetter, type OutgoingLetter } from "./complete-letter";
import type { Sql } from "./data-folder";

export type SentLetter = Omit<CompleteLetter, "attachment" | "unsubscribe"> & {
  id: number;
  sentAt: number;
  /** File name of the attachment. */
  attached: string | null;
};

/**
 * A row as the query returns it, with `letter` still as JSON text.
 */
type Row = { id: number; sentAt: number; letter: string; attached: string | null };

/** Takes letters to be sent. */
export type Outbox = { send: (letter: OutgoingLetter) => void };

export type LocalOutbox = ReturnType<typeof createOutbox>;

/** Stores the letters that a hosted project would send. */
export function createOutbox(sql: Sql) {
  sql.exec(`
    CREATE TABLE IF NOT EXISTS letters (id INTEGER PRIMARY KEY, sentAt INTEGER, letter TEXT);
    CREATE TABLE IF NOT EXISTS attachments (letter INTEGER PRIMARY KEY, name TEXT, pdf BLOB);
  `);
  const insert = sql.prepare("INSERT INTO letters (sentAt, letter) VALUES (?, ?)");
  const attach = sql.prepare("INSERT INTO attachments (letter, name, pdf) VALUES (?, ?, ?)");
  // The left join keeps letters without an attachment; their `attached` is null.
  const newest = sql.prepare(`
    SELECT id, sentAt, letters.letter, name AS attached
    FROM letters LEFT JOIN attachments ON attachments.letter = id ORDER BY id DESC LIMIT 200
  `);
  const attachment = sql.prepare("SELECT pdf FROM attachments WHERE letter = ?");
  // Files go sooner than letters. With 1005 as the newest number, letters up to 5 and attachments
  // up to 805 are deleted, so the 200 listed letters, 806 to 1005, keep their files.
  const forgetOld = [
    sql.prepare("DELETE FROM letters WHERE id <= (SELECT max(id) FROM letters) - 1000"),
    sql.prepare("DELETE FROM attachments WHERE letter <= (SELECT max(id) FROM letters) - 200"),
  ];

  return {
    // The file is taken out first, so the PDF doesn't end up in the JSON. If `completeLetter`
    // throws, nothing has been stored yet.
    send({ attachment: file, ...letter }: OutgoingLetter): void {
      const content = JSON.stringify(completeLetter(letter));
      const { lastInsertRowid } = insert.run(Date.now(), content);
      if (file) attach.run(lastInsertRowid, file.name, file.pdf);
      for (const statement of forgetOld) statement.run();
    },

    /** The last 200 letters, newest first. */
    list(): SentLetter[] {
      const rows = newest.all() as Row[];
      // The columns are spread last, so they win over fields of the same name in the JSON.
      return rows.map(({ letter, ...row }) => ({ ...JSON.parse(letter), ...row }));
    },

    /** The PDF attached to a letter. */
    attachmentOf: (letterId: number): Buffer | null =>
      (attachment.get(letterId) as { pdf: Buffer } | undefined)?.pdf ?? null,
  };
}
