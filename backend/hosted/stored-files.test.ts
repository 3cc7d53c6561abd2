/*
 * Runs the file store and the picture check against a small storage server that keeps its objects
 * in a map. Uploads, lookups, downloads and deletions all go over HTTP, so the requests themselves
 * are tested too. The map is shared by the tests, and the second one clears it first.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { readBytes, type Service, sendJson } from "../http";
import { serve } from "../testing/serve";
import { checkPicture } from "./pictures";
import { createStoredFiles } from "./stored-files";

/** Plays the platform's storage: one object by its name. */
const kept = new Map<string, { resource: Record<string, unknown>; bytes: Buffer }>();
const storage: Service = {
  matches: () => true,
  async handle({ request, response, url }) {
    if (!/^Bearer (server|owner)$/.test(request.headers.authorization ?? "")) {
      return sendJson(response, {}, 401);
    }
    // The object's name is one encoded segment, so its own slashes don't split the path.
    const name = decodeURIComponent(url.pathname.split("/").at(-1) ?? "");
    if (request.method === "DELETE") {
      kept.delete(name);
      response.writeHead(204).end();
      return;
    }
    if (request.method === "GET") {
      const found = kept.get(name);
      if (found && url.searchParams.get("alt") === "media") {
        response.writeHead(206).end(found.bytes);
        return;
      }
      return sendJson(response, found?.resource ?? {}, found ? 200 : 404);
    }
    const boundary = /boundary=(.+)/.exec(String(request.headers["content-type"]))?.[1];
    // Latin-1 maps each byte to one character and back, so the file's bytes survive being handled
    // as text.
    const body = (await readBytes(request)).toString("latin1");
    const [, json = "", file = ""] = body.split(`--${boundary}`);
    // The content of a part begins after the blank line behind its headers, and ends before the
    // line break that belongs to the next boundary.
    const contentOf = (part: string) => part.slice(part.indexOf("\r\n\r\n") + 4, -2);
    const resource = JSON.parse(contentOf(json));
    kept.set(resource.name, { resource, bytes: Buffer.from(contentOf(file), "latin1") });
    sendJson(response, resource);
  },
};

test("a stored file is found again under the same download address", async () => {
  const { port, stop } = await serve(storage);
  onTestFinished(stop);
  const files = createStoredFiles({
    origin: `http://127.0.0.1:${port}`,
    bucket: "shop",
    token: () => "server",
  });
  const path = "order-photos/o 1/a.jpg";
  // Contains a line break and a zero byte, which must not be taken for the end of the part.
  const bytes = new Uint8Array([0xff, 0xd8, 13, 10, 0]);
  expect(await files.find(path)).toBeNull();
  const address = await files.put(path, bytes, { contentType: "image/jpeg" });
  expect(kept.get(path)?.bytes).toEqual(Buffer.from(bytes));
  const found = await files.find(path);
  expect(address).toContain(`/o/${encodeURIComponent(path)}?alt=media&token=${found?.token}`);
});

test("a stored picture with too many pixels is deleted", async () => {
  const { port, stop } = await serve(storage);
  onTestFinished(stop);
  // With this variable set, `checkPicture` calls the local server with the token "owner" and asks
  // for no real one.
  vi.stubEnv("STORAGE_EMULATOR_HOST", `http://127.0.0.1:${port}`);
  // A GIF has its width at byte 6 and its height at byte 8. A side of 17,000 makes 289 million
  // pixels out of only 100 bytes.
  const gif = (side: number) => {
    const bytes = Buffer.alloc(100);
    bytes.write("GIF89a");
    bytes.writeUInt16LE(side, 6);
    bytes.writeUInt16LE(side, 8);
    return { resource: {}, bytes };
  };
  kept.clear();
  kept.set("reviews/cup/small.gif", gif(1_000));
  kept.set("reviews/cup/huge.gif", gif(17_000));
  // Only the back end stores these, after its own checks.
  kept.set("paymentProofs/long.gif", gif(17_000));
  kept.set("reviews/cup/film.mp4", { resource: {}, bytes: Buffer.alloc(100) });
  // The names are copied first, because the check deletes from the map. The last one was never
  // stored, and must not make the check fail.
  for (const name of [...kept.keys(), "reviews/cup/gone.gif"]) {
    await checkPicture({ bucket: "shop", name });
  }
  expect([...kept.keys()]).toEqual([
    "reviews/cup/small.gif",
    "paymentProofs/long.gif",
    "reviews/cup/film.mp4",
  ]);
});
