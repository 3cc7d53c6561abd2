/*
 * Runs the file service behind a real server and talks to it with the Firebase client, or with
 * plain requests where the client can't produce the case. The main group runs twice, with contents
 * in a folder and in memory, and shares one server and one store per run, so files stay from test
 * to test. Access is decided by two mocks that each test may tighten. The last two parts use the
 * store directly, for a restart and for a disk that runs out of space.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { type FileHandle, open } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { initializeApp } from "firebase/app";
import {
  connectStorageEmulator,
  deleteObject,
  type FirebaseStorage,
  getBytes,
  getDownloadURL,
  getMetadata,
  getStorage,
  listAll,
  ref,
  updateMetadata,
  uploadBytes,
  uploadBytesResumable,
} from "firebase/storage";
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { openDatabase } from "../data-folder";
import { serve } from "../testing/serve";
import { createFileService } from "./file-service";
import { createFiles, type FileAccess } from "./files";

/**
 * Shared by the first run of the group below and by the restart test, so it is removed only after
 * all tests.
 */
const folder = mkdtempSync(join(tmpdir(), "files-"));
const access = {
  mayRead: vi.fn<FileAccess["mayRead"]>(),
  mayWrite: vi.fn<FileAccess["mayWrite"]>(),
};

// Allows everything again, which also replaces the stricter rule that an earlier test has set.
beforeEach(() => {
  access.mayRead.mockReturnValue(true);
  access.mayWrite.mockReturnValue(true);
});

afterAll(() => rmSync(folder, { recursive: true }));

/**
 * The pattern repeats every 251 bytes, which doesn't divide 262,144: the byte at that offset is
 * 100, not 0. A part written to the wrong place therefore changes the content.
 */
const bytes = (length: number) => Uint8Array.from({ length }, (_, index) => index % 251);

describe.each([
  ["in a folder", folder],
  ["in memory", null],
])("files %s", (name, place) => {
  const files = createFiles(openDatabase(null), place);
  let server: Awaited<ReturnType<typeof serve>>;
  let storage: FirebaseStorage;

  beforeAll(async () => {
    server = await serve(createFileService({ files, access, readToken: () => null }));
    // Each run names its own Firebase app, since both runs share one process.
    storage = getStorage(initializeApp({ projectId: "test", storageBucket: "test" }, name));
    connectStorageEmulator(storage, "127.0.0.1", server.port);
  });

  afterAll(() => server.stop());

  it("stores, replaces and deletes a file", async () => {
    // The spaces, the "..", and the letters outside ASCII must all come back unchanged, because a
    // path is only a name here and not a place on the disk.
    const photo = ref(storage, "photos/রিনা 1/../a b.jpg");
    const cacheControl = "public, max-age=60";
    await uploadBytes(photo, bytes(1000), { contentType: "image/jpeg", cacheControl });
    const oldAddress = await getDownloadURL(photo);
    expect(new Uint8Array(await getBytes(photo))).toEqual(bytes(1000));

    await uploadBytes(photo, bytes(3), { contentType: "image/png", customMetadata: { by: "রিনা" } });
    expect(await getMetadata(photo)).toMatchObject({
      fullPath: "photos/রিনা 1/../a b.jpg",
      size: 3,
      contentType: "image/png",
      customMetadata: { by: "রিনা" },
    });
    // Replacing a file gives it a new token, so the earlier download address stops working.
    expect((await fetch(oldAddress)).status).toBe(403);

    await deleteObject(photo);
    const code = "storage/object-not-found";
    await expect(getDownloadURL(photo)).rejects.toMatchObject({ code });
    await expect(deleteObject(photo)).rejects.toMatchObject({ code });
  });

  it("accepts a large file in parts, and sends any range of it", async () => {
    const video = ref(storage, "videos/large.mp4");
    const content = bytes(1_000_000);
    const progress: number[] = [];
    const task = uploadBytesResumable(video, content, { contentType: "video/mp4" });
    task.on("state_changed", ({ bytesTransferred }) => progress.push(bytesTransferred));
    await task;
    // This step shows that the content went in several parts and not in one request.
    expect(progress).toContain(262_144);

    const address = await getDownloadURL(video);
    const part = async (range: string) => {
      const response = await fetch(address, { headers: { range } });
      const received = new Uint8Array(await response.arrayBuffer());
      return { status: response.status, range: response.headers.get("content-range"), received };
    };
    // The last ten bytes: both ends of a range are included, which is also why "5-6" below means
    // two bytes.
    expect(await part("bytes=999990-")).toEqual({
      status: 206,
      range: "bytes 999990-999999/1000000",
      received: content.subarray(999_990),
    });
    expect((await part("bytes=-5")).received).toEqual(content.subarray(-5));
    expect((await part("bytes=5-6")).received).toEqual(content.subarray(5, 7));
    // The last byte has position 999,999, so this range begins just past the end.
    expect((await part("bytes=1000000-")).status).toBe(416);
    expect(Buffer.from(await (await fetch(address)).arrayBuffer()).equals(content)).toBe(true);
  });

  it("checks access again after the last part, and refuses more than announced", async () => {
    // Allows new files only, so the answer changes as soon as a file exists under the path.
    access.mayWrite.mockImplementation((_caller, _path, file) => file?.replaces === false);
    const announce = async (size: number) => {
      const headers = {
        "X-Goog-Upload-Protocol": "resumable",
        "X-Goog-Upload-Header-Content-Length": String(size),
      };
      const address = `http://127.0.0.1:${server.port}/v0/b/test/o?name=${name}.jpg`;
      const answer = await fetch(address, { method: "POST", headers, body: "{}" });
      return answer.headers.get("X-Goog-Upload-URL") ?? "";
    };
    const send = async (address: string, body: BodyInit | null) => {
      const headers = {
        "X-Goog-Upload-Command": "upload, finalize",
        "X-Goog-Upload-Offset": "0",
      };
      // `fetch` demands `duplex` when the body is a stream.
      const options = { method: "POST", headers, body, duplex: "half" };
      return (await fetch(address, options)).status;
    };
    // All three are announced before any content is stored, so each passes the first check. The
    // second fails only because the check is repeated after its last part, when the first has
    // taken the path.
    const [first, second, endless] = [await announce(4), await announce(4), await announce(4)];
    // The request of a stream has no length.
    expect(await send(endless, new Response("long").body)).toBe(400);
    expect(await send(first, "good")).toBe(200);
    expect(await send(second, "evil")).toBe(403);
    const kept = await files.read(files.get(`${name}.jpg`));
    expect(Buffer.concat(await kept.toArray()).toString()).toBe("good");
  });

  it("tells the pixels of a picture before it is stored, however it arrives", async () => {
    // Unknown pixels count as 0, so a resumable upload passes at its start and is refused once its
    // content has arrived.
    access.mayWrite.mockImplementation((_caller, _path, file) => (file?.pixels ?? 0) <= 1_000_000);
    // A GIF has its width and height as 16-bit numbers right after the six-byte signature. With
    // 300,000 bytes it is large enough for the client to really send it in parts.
    const gif = (side: number) => {
      const content = Buffer.alloc(300_000);
      content.write("GIF89a");
      content.writeUInt16LE(side, 6);
      content.writeUInt16LE(side, 8);
      return new Uint8Array(content);
    };
    const settings = { contentType: "image/gif" };
    const picture = ref(storage, "pictures/1.gif");
    for (const upload of [uploadBytes, uploadBytesResumable]) {
      await expect(upload(picture, gif(17_000), settings)).rejects.toMatchObject({
        code: "storage/unauthorized",
      });
      expect(files.find("pictures/1.gif")).toBeNull();
      // 1,000 × 1,000 is exactly the limit, while 17,000 × 17,000 is 289 million.
      await upload(picture, gif(1_000), settings);
      await deleteObject(picture);
    }
  });

  it("lists a folder", async () => {
    // "album2" begins with the same letters as the listed folder but must not appear in it.
    for (const path of ["album/1.jpg", "album/old/2.jpg", "album2/3.jpg"]) {
      await files.put(path, bytes(1), { contentType: "image/jpeg" });
    }
    const { items, prefixes } = await listAll(ref(storage, "album"));
    expect(items.map(({ fullPath }) => fullPath)).toEqual(["album/1.jpg"]);
    expect(prefixes.map(({ fullPath }) => fullPath)).toEqual(["album/old"]);
  });

  it("sends empty files, and files stored by the server", async () => {
    // The last position of an empty file would be -1, so this case has no valid byte range.
    const path = await files.put("empty.txt", bytes(0), { contentType: "text/plain" });
    const response = await fetch(`http://127.0.0.1:${server.port}${path}`);
    expect([response.status, await response.text()]).toEqual([200, ""]);
  });

  it("never lets an uploaded page run as a page of the site", async () => {
    const contentType = "text/html";
    const path = await files.put("page.html", Buffer.from("<script>"), { contentType });
    const { headers } = await fetch(`http://127.0.0.1:${server.port}${path}`);
    // The sandbox keeps scripts from running and gives the page an origin of its own, and
    // "nosniff" stops the browser from guessing another type.
    expect(headers.get("content-security-policy")).toBe("sandbox");
    expect(headers.get("x-content-type-options")).toBe("nosniff");
  });

  it("checks access", async () => {
    const slip = ref(storage, "orders/1/slip.jpg");
    const code = "storage/unauthorized";
    // `!!file` refuses deletions, which arrive as `null`.
    access.mayWrite.mockImplementation(
      (_caller, _path, file) => !!file && file.size < 500_000 && file.contentType === "image/jpeg",
    );
    const contentType = "image/jpeg";
    await expect(
      uploadBytes(slip, bytes(9), { contentType: "image/svg+xml" }),
    ).rejects.toMatchObject({ code });
    await expect(uploadBytesResumable(slip, bytes(600_000), { contentType })).rejects.toMatchObject(
      { code },
    );
    await uploadBytes(slip, bytes(9), { contentType });
    await expect(updateMetadata(slip, { contentType: "text/html" })).rejects.toMatchObject({
      code,
    });
    await expect(deleteObject(slip)).rejects.toMatchObject({ code });
    // The caller is `null` because `readToken` finds nobody signed in.
    expect(access.mayWrite).toHaveBeenCalledWith(null, "orders/1/slip.jpg", {
      size: 9,
      contentType,
      replaces: false,
    });

    const address = await getDownloadURL(slip);
    access.mayRead.mockReturnValue(false);
    await expect(getBytes(slip)).rejects.toMatchObject({ code });
    await expect(getDownloadURL(slip)).rejects.toMatchObject({ code });
    // The write rule would accept this change, so the refusal comes from the missing right to
    // read.
    await expect(updateMetadata(slip, { contentType })).rejects.toMatchObject({ code });
    // The token alone opens the address, even when the caller may not read the file.
    expect((await fetch(address)).status).toBe(200);
    expect((await fetch(address.replace(/token=.*/, "token=guess"))).status).toBe(403);
  });
});

it("keeps files after a restart, and deletes interrupted uploads", async () => {
  const path = "../../photos/1.jpg";
  const before = createFiles(openDatabase(folder), folder);
  await before.put(path, bytes(9), { contentType: "image/jpeg" });
  // Written but never finished, so no record refers to it.
  await before.write("cut-off", 0, [bytes(9)]);
  writeFileSync(join(folder, "files", "without-record"), "left behind by a crash");

  // Opening the same folder again acts as the restart: `createFiles` keeps only contents that have
  // a record.
  const after = createFiles(openDatabase(folder), folder);
  const read = await after.read(after.get(path));
  expect(Buffer.concat(await read.toArray()).equals(bytes(9))).toBe(true);
  expect(readdirSync(join(folder, "files", "arriving"))).toEqual([]);
  expect(readdirSync(join(folder, "files")).sort()).toEqual(
    ["arriving", after.get(path).id].sort(),
  );
});

describe("a nearly full disk", () => {
  const small = mkdtempSync(join(tmpdir(), "files-"));
  const files = createFiles(openDatabase(null), small);
  const contentType = "image/jpeg";
  let freeBytes = 0;

  beforeEach(async () => {
    const file = await open(join(small, "any"), "w");
    // The prototype is reached through an open file, and the mock on it then applies to every file
    // handle.
    const handle = Object.getPrototypeOf(file);
    await file.close();
    const { write } = handle;
    // As the operating system does: it takes what fits, and only the next write fails.
    vi.spyOn(handle, "write").mockImplementation(function (this: FileHandle, ...args) {
      const [buffer, from, length, position] = args as [Uint8Array, number, number, number];
      if (freeBytes === 0) throw Object.assign(new Error("no space left"), { code: "ENOSPC" });
      // At most 400 bytes per call, so 1,000 free bytes are used up as 400, 400 and 200.
      const taken = Math.min(length, freeBytes, 400);
      freeBytes -= taken;
      return write.call(this, buffer, from, taken, position);
    });
  });

  // Without this, the next `beforeEach` would wrap the mock instead of the real `write`.
  afterEach(() => vi.restoreAllMocks());
  afterAll(() => rmSync(small, { recursive: true }));

  it("refuses a file that doesn't fit, and removes its beginning", async () => {
    // One byte too few: the writes take 400, 400 and 199 bytes, and the next one fails.
    freeBytes = 999;
    const log = vi.spyOn(console, "error").mockImplementation(() => {});
    await expect(files.put("a.jpg", bytes(1000), { contentType })).rejects.toThrow("no room");
    expect(log).toHaveBeenCalledOnce();
    expect(files.find("a.jpg")).toBeNull();
    expect(readdirSync(join(small, "files", "arriving"))).toEqual([]);
  });

  it("stores all of a file that is written in several steps", async () => {
    freeBytes = 1000;
    await files.put("a.jpg", bytes(1000), { contentType });
    const read = await files.read(files.get("a.jpg"));
    expect(Buffer.concat(await read.toArray()).equals(bytes(1000))).toBe(true);
  });
});
