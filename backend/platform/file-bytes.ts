import { mkdirSync, rmSync } from "node:fs";
import { open, rename, rm } from "node:fs/promises";
import { join } from "node:path";
import { Readable } from "node:stream";
import { PlatformError } from "../errors";

type Chunks = AsyncIterable<Uint8Array> | Iterable<Uint8Array>;

/** Stores the contents of files under ids that the server creates. */
export type FileBytes = {
  /** Writes from `offset` on, and returns the new size in bytes. */
  write: (id: string, offset: number, chunks: Chunks) => Promise<number>;
  /** Makes an upload permanent. Without this, the next start deletes it. */
  keep: (id: string) => Promise<void>;
  read: (id: string, start: number, end: number) => Promise<Readable>;
  remove: (id: string) => Promise<void>;
};

function bytesInFolder(folder: string): FileBytes {
  const arriving = join(folder, "arriving");
  rmSync(arriving, { recursive: true, force: true });
  mkdirSync(arriving, { recursive: true });

  return {
    async write(id, offset, chunks) {
      const file = await open(join(arriving, id), offset === 0 ? "w" : "r+");
      let size = offset;
      try {
        for await (const chunk of chunks) {
          await file.write(chunk, 0, chunk.length, size);
          size += chunk.length;
        }
      } finally {
        await file.close();
      }
      return size;
    },
    keep: (id) => rename(join(arriving, id), join(folder, id)),
    async read(id, start, end) {
      const file = await open(join(folder, id)).catch(() => {
        throw new PlatformError("not-found", "The file's bytes are missing from the data folder");
      });
      return file.createReadStream({ start, end });
    },
    async remove(id) {
      await Promise.all([folder, arriving].map((place) => rm(join(place, id), { force: true })));
    },
  };
}

function bytesInMemory(): FileBytes {
  const kept = new Map<string, Buffer>();

  return {
    async write(id, offset, chunks) {
      const parts: Uint8Array[] = [kept.get(id)?.subarray(0, offset) ?? Buffer.alloc(0)];
      for await (const chunk of chunks) parts.push(chunk);
      const bytes = Buffer.concat(parts);
      kept.set(id, bytes);
      return bytes.length;
    },
    keep: async () => {},
    read: async (id, start, end) => Readable.from([kept.get(id)?.subarray(start, end + 1)]),
    async remove(id) {
      kept.delete(id);
    },
  };
}

export const createFileBytes = (folder: string | null): FileBytes =>
  folder ? bytesInFolder(join(folder, "files")) : bytesInMemory();
