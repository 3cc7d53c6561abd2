import { isUtf8 } from "node:buffer";
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import Database from "libsql";

/** What a reset deletes. */
export const DATA_FILES = [
  "zemora.db",
  "zemora.db-wal",
  "zemora.db-shm",
  "lock",
  "process",
  "files",
];

export type Sql = Database.Database;

/** Opens the database file of a data folder. Without a folder, the database is in memory. */
export function openDatabase(folder: string | null): Sql {
  if (!folder) return new Database(":memory:");
  mkdirSync(folder, { recursive: true });
  lockDataFolder(folder);
  try {
    const sql = new Database(join(folder, "zemora.db"));
    // A confirmed write survives a crash and a power cut.
    sql.exec("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
    checkTexts(sql);
    return sql;
  } catch (cause) {
    throw unreadableDataError(cause);
  }
}

/** The database library would end this process, without an error, when it reads a damaged text. */
function checkTexts(sql: Sql): void {
  const tables = sql.prepare("SELECT name FROM sqlite_master WHERE type = 'table'").all();
  for (const { name } of tables as { name: string }[]) {
    const columns = sql.prepare(`PRAGMA table_info("${name}")`).all() as { name: string }[];
    const bytes = columns.map((column) => `CAST("${column.name}" AS BLOB)`);
    const rows = sql.prepare(`SELECT ${bytes} FROM "${name}"`).raw().iterate();
    for (const values of rows as Iterable<(ArrayBuffer | null)[]>) {
      if (!values.every((value) => value === null || isUtf8(value))) {
        throw new Error(`a text in the table "${name}" is damaged`);
      }
    }
  }
}

const FULL_DISK = ["ENOSPC", "SQLITE_FULL", "SQLITE_IOERR_SHMSIZE"];

export const DISK_IS_FULL = "The disk is full. Make room, then start again.";

export const isDiskFull = (error: unknown): boolean =>
  error instanceof Error &&
  (FULL_DISK.includes(String((error as { code?: unknown }).code)) || isDiskFull(error.cause));

export function unreadableDataError(cause: unknown): Error {
  if (isDiskFull(cause)) return new Error(DISK_IS_FULL, { cause });
  const reason = cause instanceof Error ? cause.message : String(cause);
  const { ZEMORA_DATA } = process.env;
  const reset = `${ZEMORA_DATA ? `ZEMORA_DATA="${ZEMORA_DATA}" ` : ""}npm run reset`;
  return new Error(
    `Its database file can't be read and may be damaged (${reason}). It was left as it is. To delete it and start afresh: ${reset}`,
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
  const owner = join(folder, "process");
  try {
    sql.exec("BEGIN EXCLUSIVE");
    writeFileSync(owner, String(process.pid));
  } catch (cause) {
    if ((cause as { code?: string }).code !== "SQLITE_BUSY") throw unreadableDataError(cause);
    const server = existsSync(owner) ? `process ${readFileSync(owner, "utf8")}` : "that one";
    throw new Error(`Another running server uses it: stop ${server} first.`, { cause });
  }
  locks.set(folder, sql);
}

export function unlockDataFolder(folder: string): void {
  locks.get(folder)?.close();
  locks.delete(folder);
}
