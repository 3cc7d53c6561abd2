/*
 * Keeps the bytes of files in a folder or, without one, in a map, behind the same set of
 * operations. In the folder, `write` collects an upload under "arriving", `begin` looks at its
 * start, and `keep` moves it to where `read` finds it. In memory both stages share one map, so
 * `keep` has nothing to do.
 */
import { mkdirSync, readdirSync, rmSync } from "node:fs";
import { type FileHandle, open, rename, rm } from "node:fs/promises";
import { join } from "node:path";
import { Readable } from "node:stream";
import { PlatformError } from "../errors";

type Chunks = AsyncIterable<Uint8Array> | Iterable<Uint8Array>;

/** Stores the contents of files under ids that the server creates. */
export type FileBytes = {
  /** Writes from `offset` on, and returns the new size in bytes. */
  write: (id: string, offset: number, chunks: Chunks) => Promise<number>;
  /** The first bytes of an upload that isn't permanent yet. */
  begin: (id: string, length: number) => Promise<Buffer>;
  /** Makes an upload permanent. Without this, the next start deletes it. */
  keep: (id: string) => Promise<void>;
  /**
   * `end` is the last byte to read, not the one after it: 0 to 9 are ten bytes.
   */
  read: (id: string, start: number, end: number) => Promise<Readable>;
  remove: (id: string) => Promise<void>;
  /** Deletes contents that a crash has left behind: all but these. */
  keepOnly: (ids: ReadonlySet<string>) => void;
};

/** A nearly full disk takes only a part and reports no error until the next write. */
async function writeAll(file: FileHandle, chunk: Uint8Array, position: number): Promise<void> {
  // If 60 of 100 bytes are taken, the next pass writes the remaining 40 at `position + 60`. Trying
  // again is also what brings out the error of a full disk.
  for (let done = 0; done < chunk.length; ) {
    const rest = chunk.length - done;
    done += (await file.write(chunk, done, rest, position + done)).bytesWritten;
  }
}

function bytesInFolder(folder: string): FileBytes {
  const arriving = join(folder, "arriving");
  // Uploads that weren't kept before a restart end here. This must run before the first `write`,
  // as it empties the folder.
  rmSync(arriving, { recursive: true, force: true });
  mkdirSync(arriving, { recursive: true });

  return {
    async write(id, offset, chunks) {
      const path = join(arriving, id);
      // "w" creates the file or empties an old one. "r+" keeps the bytes before the offset and
      // fails when the upload was never begun.
      const file = await open(path, offset === 0 ? "w" : "r+");
      let size = offset;
      try {
        for await (const chunk of chunks) {
          await writeAll(file, chunk, size);
          size += chunk.length;
        }
        // The size is returned only after the bytes have been flushed to the disk.
        await file.datasync();
      } catch (error) {
        if ((error as NodeJS.ErrnoException).code !== "ENOSPC") throw error;
        // Deleting the partial upload gives its room back. After other errors it stays where it
        // is.
        await rm(path);
        console.error("[files] an upload was refused: the disk is full");
        const refusal = new PlatformError(
          "failed-precondition",
          "The server has no room for this file",
        );
        refusal.cause = error;
        throw refusal;
      } finally {
        await file.close();
      }
      return size;
    },
    async begin(id, length) {
      const file = await open(join(arriving, id));
      try {
        // An upload shorter than `length` yields only the bytes it has, without the zeros of the
        // allocated buffer.
        const { buffer, bytesRead } = await file.read(Buffer.alloc(length), 0, length, 0);
        return buffer.subarray(0, bytesRead);
      } finally {
        await file.close();
      }
    },
    keep: (id) => rename(join(arriving, id), join(folder, id)),
    async read(id, start, end) {
      const file = await open(join(folder, id)).catch(() => {
        throw new PlatformError("not-found", "The file's bytes are missing from the data folder");
      });
      // The handle isn't closed here because the stream still needs it, and closes it when it ends
      // or is destroyed.
      return file.createReadStream({ start, end });
    },
    async remove(id) {
      // The file may be in either stage, and `force` ignores the place where it's missing.
      await Promise.all([folder, arriving].map((place) => rm(join(place, id), { force: true })));
    },
    keepOnly(ids) {
      for (const entry of readdirSync(folder, { withFileTypes: true })) {
        // `isFile` spares the "arriving" folder, which lies among the kept files.
        if (entry.isFile() && !ids.has(entry.name)) rmSync(join(folder, entry.name));
      }
    },
  };
}

function bytesInMemory(): FileBytes {
  const kept = new Map<string, Buffer>();

  return {
    async write(id, offset, chunks) {
      // With 10 bytes stored and an offset of 6, the first 6 stay and the new chunks follow them.
      const parts: Uint8Array[] = [kept.get(id)?.subarray(0, offset) ?? Buffer.alloc(0)];
      for await (const chunk of chunks) parts.push(chunk);
      const bytes = Buffer.concat(parts);
      kept.set(id, bytes);
      return bytes.length;
    },
    begin: async (id, length) => kept.get(id)?.subarray(0, length) ?? Buffer.alloc(0),
    keep: async () => {},
    // `subarray` excludes its end, hence the + 1.
    read: async (id, start, end) => Readable.from([kept.get(id)?.subarray(start, end + 1)]),
    async remove(id) {
      kept.delete(id);
    },
    keepOnly() {},
  };
}

export const createFileBytes = (folder: string | null): FileBytes =>
  folder ? bytesInFolder(join(folder, "files")) : bytesInMemory();
