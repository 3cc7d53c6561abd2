/*
 * Checks which addresses count as public and what fetchPicture accepts, using a small local server
 * with a path for each case. Most tests pass a rule that admits this server alone; the last one
 * leaves it out and so meets the default rule. The origin is known only once the server listens,
 * so the tests put their addresses together while they run.
 */
import { createServer, type RequestListener } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, beforeAll, expect, it, test } from "vitest";
import { isPublicAddress } from "../services/public-address";
import { fetchPicture } from "./fetch-picture";

test.each([
  ["93.184.216.34", true],
  ["127.0.0.1", false],
  ["10.1.2.3", false],
  ["172.31.255.255", false],
  ["172.32.0.1", true],
  ["192.168.1.1", false],
  ["169.254.169.254", false],
  ["100.64.0.1", false],
  ["0.0.0.0", false],
  ["255.255.255.255", false],
  ["2606:4700::1", true],
  ["::1", false],
  ["::", false],
  ["::ffff:127.0.0.1", false],
  ["64:ff9b::7f00:1", false],
  ["2002:7f00:1::", false],
  ["fd00::1", false],
  ["fe80::1", false],
  ["localhost", false],
  ["", false],
])("whether %s is a public address: %s", (address, isOpen) => {
  expect(isPublicAddress(address)).toBe(isOpen);
});

const PIXEL = Buffer.from("R0lGODlhAQABAAAAACw=", "base64");

/**
 * "/missing" sends a real picture with a picture's type, so only the status 404 can be the reason
 * to refuse it.
 */
const answers: Record<string, RequestListener> = {
  "/photo": (_request, response) =>
    response.writeHead(200, { "Content-Type": "image/gif; charset=binary" }).end(PIXEL),
  "/moved": (_request, response) => response.writeHead(302, { Location: "photo" }).end(),
  "/to-file": (_request, response) =>
    response.writeHead(302, { Location: "file:///etc/passwd" }).end(),
  "/inside": (_request, response) =>
    response.writeHead(302, { Location: "http://127.0.0.2/photo" }).end(),
  "/round": (_request, response) => response.writeHead(302, { Location: "/round" }).end(),
  "/page": (_request, response) =>
    response.writeHead(200, { "Content-Type": "text/html" }).end("<script>"),
  "/drawing": (_request, response) =>
    response.writeHead(200, { "Content-Type": "image/svg+xml" }).end("<svg/>"),
  "/missing": (_request, response) =>
    response.writeHead(404, { "Content-Type": "image/gif" }).end(PIXEL),
  "/huge": (_request, response) => {
    response.writeHead(200, { "Content-Type": "image/png" });
    // 11,534,336 bytes; this has to stay above the size that fetchPicture allows.
    response.end(Buffer.alloc(11 * 1024 * 1024));
  },
};

const server = createServer((request, response) => answers[request.url ?? ""]?.(request, response));
let origin = "";

beforeAll(async () => {
  // Port 0 lets the system choose a free one.
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
// close() alone would leave kept-alive connections open.
afterAll(() => server.close().closeAllConnections());

/** The test server plays the internet; all other addresses are blocked. */
const onlyThisServer = (address: string) => address === "127.0.0.1";

const fetchFrom = (path: string) => fetchPicture(`${origin}${path}`, onlyThisServer);

it.each(["/photo", "/moved"])("brings a picture from %s", async (path) => {
  // The type comes back without "; charset=binary".
  expect(await fetchFrom(path)).toEqual({ type: "image/gif", bytes: PIXEL });
});

it.each([
  ["/to-file", "can't be opened"],
  ["/inside", "not public"],
  ["/round", "can't be opened"],
  ["/page", "no picture"],
  ["/drawing", "no picture"],
  ["/missing", "no picture"],
  ["/huge", "too large"],
])("refuses %s", async (path, reason) => {
  await expect(fetchFrom(path)).rejects.toThrow(reason);
});

it("reaches nothing on this machine, under any name", async () => {
  const { port } = new URL(origin);
  for (const host of ["127.0.0.1", "localhost", "[::1]", "2130706433", "0x7f.1"]) {
    await expect(fetchPicture(`http://${host}:${port}/photo`)).rejects.toThrow(/not public/);
  }
  await expect(fetchPicture("ftp://example.com/a.gif")).rejects.toThrow("can't be opened");
});
