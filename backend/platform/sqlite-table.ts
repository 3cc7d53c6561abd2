import { type Sql, unreadableDataError } from "../data-folder";
import type { DocumentTable } from "./document-table";
import { type StoredDocument, storedDocument } from "./stored-document";

type Row = { path: string; fields: string; created: string; updated: string };

/** The documents in a data folder, one row each. */
export class SqliteTable implements DocumentTable {
  private readonly sql: Sql;
  private readonly put;
  private readonly remove;

  constructor(sql: Sql) {
    this.sql = sql;
    try {
      sql.exec(
        "CREATE TABLE IF NOT EXISTS documents (path TEXT PRIMARY KEY, fields TEXT, created TEXT, updated TEXT)",
      );
      this.put = sql.prepare("INSERT OR REPLACE INTO documents VALUES (?, ?, ?, ?)");
      this.remove = sql.prepare("DELETE FROM documents WHERE path = ?");
    } catch (cause) {
      throw unreadableDataError(cause);
    }
  }

  /** What the work writes to other tables belongs to it, too. */
  together<T>(work: () => T): T {
    const { sql } = this;
    sql.exec("BEGIN");
    try {
      const result = work();
      sql.exec("COMMIT");
      return result;
    } catch (error) {
      // After some errors, such as a full disk, the database has already rolled back.
      if (sql.inTransaction) sql.exec("ROLLBACK");
      throw error;
    }
  }

  save(path: string, document: StoredDocument | null): void {
    if (document) this.put.run(path, document.json, document.created, document.updated);
    else this.remove.run(path);
  }

  *load(): Generator<StoredDocument> {
    try {
      const rows = this.sql.prepare("SELECT * FROM documents").iterate() as Iterable<Row>;
      for (const { path, fields, created, updated } of rows) {
        yield storedDocument(path, fields, created, updated);
      }
    } catch (cause) {
      throw unreadableDataError(cause);
    }
  }
}
