import type { Sql } from "../data-folder";
import { type StoredDocument, storedDocument } from "./stored-document";

type Row = { path: string; fields: string; created: string; updated: string };

/** The documents on disk, one row each. */
export class DocumentTable {
  private readonly sql: Sql;
  private readonly put;
  private readonly remove;

  constructor(sql: Sql) {
    this.sql = sql;
    sql.exec(
      "CREATE TABLE IF NOT EXISTS documents (path TEXT PRIMARY KEY, fields TEXT, created TEXT, updated TEXT)",
    );
    this.put = sql.prepare("INSERT OR REPLACE INTO documents VALUES (?, ?, ?, ?)");
    this.remove = sql.prepare("DELETE FROM documents WHERE path = ?");
  }

  /** Stores everything that the work writes, in other tables too, or nothing. */
  together<T>(work: () => T): T {
    return this.sql.transaction(work)();
  }

  /** Saves the document, or deletes the row when there is none. */
  save(path: string, document: StoredDocument | null): void {
    if (document) this.put.run(path, document.json, document.created, document.updated);
    else this.remove.run(path);
  }

  *load(): Generator<StoredDocument> {
    const rows = this.sql.prepare("SELECT * FROM documents").iterate() as Iterable<Row>;
    for (const { path, fields, created, updated } of rows) {
      yield storedDocument(path, fields, created, updated);
    }
  }
}
