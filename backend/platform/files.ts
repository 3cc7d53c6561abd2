import { randomUUID } from "node:crypto";
import { FIREBASE_WEB_CONFIG } from "../../src/platform/settings";
import type { Caller } from "../caller";
import type { Sql } from "../data-folder";
import { PlatformError } from "../errors";
import { createFileBytes } from "./file-bytes";

/** Settings that the uploader may choose. */
export type FileSettings = {
  contentType: string;
  cacheControl?: string;
  contentDisposition?: string;
  contentEncoding?: string;
  contentLanguage?: string;
  metadata?: Record<string, string>;
};

export type StoredFile = FileSettings & {
  path: string;
  /** Name of the content in the data folder. */
  id: string;
  size: number;
  /** Opens the download address without signing in. */
  token: string;
  createdAt: number;
  updatedAt: number;
};

export type FileAccess = {
  mayRead: (caller: Caller, path: string) => boolean;
  /**
   * `null` means a deletion. `replaces` is true when the file already exists. `pixels` is known
   * once a picture has arrived.
   */
  mayWrite: (
    caller: Caller,
    path: string,
    file: {
      size: number;
      contentType: string;
      replaces: boolean;
      pixels?: number | undefined;
    } | null,
  ) => boolean;
};

export type Files = ReturnType<typeof createFiles>;

type Answer<T> = T | Promise<T>;

/** What the rest of the back end does with files. */
export type FileStore = {
  find: (path: string) => Answer<Pick<StoredFile, "path" | "token"> | null>;
  /** Returns the path of the file's download address. */
  put: (path: string, content: Uint8Array, settings: FileSettings) => Promise<string>;
};

export const downloadPath = (
  { path, token }: Pick<StoredFile, "path" | "token">,
  bucket = FIREBASE_WEB_CONFIG.storageBucket,
): string => `/v0/b/${bucket}/o/${encodeURIComponent(path)}?alt=media&token=${token}`;

export function createFiles(sql: Sql, folder: string | null) {
  sql.exec("CREATE TABLE IF NOT EXISTS files (path TEXT PRIMARY KEY, file TEXT NOT NULL)");
  const bytes = createFileBytes(folder);
  const parse = (row: unknown): StoredFile => JSON.parse((row as { file: string }).file);
  const stored = sql.prepare("SELECT file FROM files").all().map(parse);
  bytes.keepOnly(new Set(stored.map(({ id }) => id)));

  function find(path: string): StoredFile | null {
    const row = sql.prepare("SELECT file FROM files WHERE path = ?").get(path);
    return row ? parse(row) : null;
  }

  function get(path: string): StoredFile {
    const file = find(path);
    if (!file) throw new PlatformError("not-found", `There is no file "${path}"`);
    return file;
  }

  function save(file: StoredFile): StoredFile {
    sql.prepare("INSERT OR REPLACE INTO files VALUES (?, ?)").run(file.path, JSON.stringify(file));
    return file;
  }

  /** Stores uploaded content under its path and replaces the earlier file. */
  async function finish(
    id: string,
    { path, size, settings }: { path: string; size: number; settings: FileSettings },
  ): Promise<StoredFile> {
    await bytes.keep(id);
    const replaced = find(path);
    const now = Date.now();
    const file = {
      ...settings,
      path,
      id,
      size,
      token: randomUUID(),
      createdAt: now,
      updatedAt: now,
    };
    try {
      save(file);
    } catch (error) {
      await bytes.remove(id);
      throw error;
    }
    if (replaced) await bytes.remove(replaced.id);
    return file;
  }

  async function store(
    path: string,
    content: Uint8Array,
    settings: FileSettings,
  ): Promise<StoredFile> {
    const id = randomUUID();
    const size = await bytes.write(id, 0, [content]);
    return finish(id, { path, size, settings });
  }

  return {
    find,
    get,
    store,
    finish,
    write: bytes.write,
    begin: bytes.begin,
    discard: bytes.remove,

    /** Stores a file for the server's own code and returns the path of its download address. */
    async put(path: string, content: Uint8Array, settings: FileSettings): Promise<string> {
      return downloadPath(await store(path, content, settings));
    },

    /** The bytes from `start` to `end`, both included. */
    read: (file: StoredFile, start = 0, end = file.size - 1) => bytes.read(file.id, start, end),

    change: (file: StoredFile): StoredFile => save({ ...file, updatedAt: Date.now() }),

    async remove(path: string): Promise<void> {
      const { id } = get(path);
      sql.prepare("DELETE FROM files WHERE path = ?").run(path);
      await bytes.remove(id);
    },

    /** The sorted paths that begin with `prefix`. */
    list(prefix: string): string[] {
      const query = "SELECT path FROM files WHERE substr(path, 1, length(?1)) = ?1 ORDER BY path";
      return (sql.prepare(query).all(prefix) as { path: string }[]).map(({ path }) => path);
    },
  };
}
