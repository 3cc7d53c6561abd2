import { mkdirSync } from "node:fs";
import { join } from "node:path";
import Database from "libsql";

export type Sql = Database.Database;

/** Opens the database file of a data folder. Without a folder, the database is in memory. */
export function openDatabase(folder: string | null): Sql {
  if (folder) {
    mkdirSync(folder, { recursive: true });
    lockDataFolder(folder);
  }
  const sql = new Database(folder ? join(folder, "zemora.db") : ":memory:");
  try {
    // A confirmed write survives a crash of this process; only a power cut could lose the latest
    // ones.
    sql.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;");
  } catch (cause) {
    throw unreadableDataError(cause);
  }
  return sql;
}

export function unreadableDataError(cause: unknown): Error {
  const reason = cause instanceof Error ? cause.message : String(cause);
  return new Error(
    `Its database file can't be read and may be damaged (${reason}). It was left as it is; "npm run reset" deletes it and starts afresh.`,
    { cause },
  );
}

const locks = new Map<string, Sql>();

/**
 * Keeps other processes out: two servers would overwrite each other's data, since each holds it
 * in memory.
 */
export function lockDataFolder(folder: string): void {
  if (locks.has(folder)) return;
  const sql = new Database(join(folder, "lock"));
  try {
    sql.exec("BEGIN EXCLUSIVE");
  } catch (cause) {
    if ((cause as { code?: string }).code !== "SQLITE_BUSY") throw unreadableDataError(cause);
    throw new Error("Another running server uses it: stop that one first.", { cause });
  }
  locks.set(folder, sql);
}

export function unlockDataFolder(folder: string): void {
  locks.get(folder)?.close();
  locks.delete(folder);
}
