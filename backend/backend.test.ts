/*
 * Sends malformed and oversized POST requests over real HTTP to one back end without a folder and
 * checks each status. Every case shares the server, which answers 404 when `handle` leaves a
 * request to the site.
 */
import { createServer, request } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, beforeAll, expect, test } from "vitest";
import { createBackend } from "./backend";

const backend = createBackend({ folder: null, passwordCost: 2 });
const server = createServer((request, response) => {
  if (!backend.handle(request, response)) response.writeHead(404).end();
});

beforeAll(() => new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve)));
afterAll(() => {
  // New connections stop first, since the back end closes its database in the next step.
  server.close();
  backend.close();
});

/** Sends the path exactly as written; `fetch` would normalise it. */
const ask = (path: string, body = "") =>
  new Promise<number | undefined>((resolve, reject) => {
    const { port } = server.address() as AddressInfo;
    request({ host: "127.0.0.1", port, path, method: "POST" }, (response) =>
      resolve(response.resume().statusCode),
    )
      .on("error", reject)
      .end(body);
  });

const STORIES = "/demo-zemora/asia-northeast1/publicStories";

test.each([
  ["an address that is none", "//", "", 400],
  ["one on a host that is none", "http://[", "", 400],
  ["a path that is wrongly spelt", "/v0/b/files/o/%ff", "", 400],
  ["an operation without a name", "/demo-zemora/asia-northeast1/%00", "{}", 501],
  ["something else than JSON", STORIES, "{", 400],
])("%s is refused, and ends nothing", async (_what, path, body, status) => {
  expect(await ask(path, body)).toBe(status);
  // A good request must still succeed afterwards, which shows that the bad one stopped neither the
  // process nor the service.
  expect(await ask(STORIES, "{}")).toBe(200);
});

test("nobody fills the memory with one request", async () => {
  // The server may close the connection before it answers.
  const status = await ask(STORIES, "x".repeat(40_000_000)).catch(() => 400);
  // A connection cut during the upload also counts as 400, so an answer such as 200 fails here.
  expect(status).toBe(400);
});
