import type { Sql } from "../data-folder";
import { type StoredDocument, storedDocument } from "./stored-document";

type Row = { path: string; fields: string; created: string; updated: string };

/** The documents as they lie on disk, one row each. */
export class DocumentTable {
  private readonly sql: Sql;
  /** In one transaction: puts the documents in place and removes the paths that have none. */
  readonly save: (changes: Iterable<[path: string, document: StoredDocument | null]>) => void;

  constructor(sql: Sql) {
    this.sql = sql;
    sql.exec(
      "CREATE TABLE IF NOT EXISTS documents (path TEXT PRIMARY KEY, fields TEXT, created TEXT, updated TEXT)",
    );
    const put = sql.prepare("INSERT OR REPLACE INTO documents VALUES (?, ?, ?, ?)");
    const remove = sql.prepare("DELETE FROM documents WHERE path = ?");
    this.save = sql.transaction((changes) => {
      for (const [path, document] of changes) {
        if (document) {
          put.run(path, JSON.stringify(document.wire), document.created, document.updated);
        } else {
          remove.run(path);
        }
      }
    });
  }

  *load(): Generator<StoredDocument> {
    const rows = this.sql.prepare("SELECT * FROM documents").iterate() as Iterable<Row>;
    for (const { path, fields, created, updated } of rows) {
      yield storedDocument(path, JSON.parse(fields), created, updated);
    }
  }
}
