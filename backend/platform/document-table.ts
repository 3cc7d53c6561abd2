import type { Sql } from "../data-folder";
import { type StoredDocument, storedDocument } from "./stored-document";

type Row = { path: string; fields: string; created: string; updated: string };

/** The documents as they lie on disk, one row each. */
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

  /** All that the work stores, here and in other tables, is on disk when it ends, or nothing. */
  together<T>(work: () => T): T {
    return this.sql.transaction(work)();
  }

  /** Puts the document in place, or removes the path that has none. */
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
