import { mkdirSync } from "node:fs";
import { join } from "node:path";
import Database from "libsql";

export type Sql = Database.Database;

/** Opens the one database file of a data folder; without a folder everything stays in memory. */
export function openDatabase(folder: string | null): Sql {
  if (folder) mkdirSync(folder, { recursive: true });
  const sql = new Database(folder ? join(folder, "zemora.db") : ":memory:");
  // A confirmed write survives the death of this process; only a power cut could lose the last ones.
  sql.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;");
  return sql;
}
