/*
 * Runs the connection limit, the host check and the redirect against a real server on a free local
 * port. The handler checks the host first, then the redirect; a request that neither has answered
 * gets the page with status 200.
 */
import { once } from "node:events";
import { createServer, get } from "node:http";
import { type AddressInfo, connect } from "node:net";
import { afterAll, beforeAll, expect, test } from "vitest";
import { limitConnections, redirectToLocalhost, refuseUnknownHost } from "./connections";

const server = createServer((request, response) => {
  if (refuseUnknownHost(request, response) || redirectToLocalhost(request, response)) return;
  response.end("page");
});
let port: number;

beforeAll(async () => {
  limitConnections(server);
  await once(server.listen(0, "127.0.0.1"), "listening");
  port = (server.address() as AddressInfo).port;
});
// `close` alone would leave connections that are still in use open, so these are ended too.
afterAll(() => server.close().closeAllConnections());

test("a page opened at the machine's number leads to its name, and nothing else does", async () => {
  const ask = (accept: string, method = "GET") =>
    fetch(`http://127.0.0.1:${port}/a?b=1`, { method, headers: { accept }, redirect: "manual" });
  const page = await ask("text/html,*/*");
  expect(page.status).toBe(302);
  expect(page.headers.get("location")).toBe(`http://localhost:${port}/a?b=1`);
  expect((await ask("*/*")).status).toBe(200);
  expect((await ask("text/html", "POST")).status).toBe(200);
});

test("nothing is answered to who comes by a strange name", async () => {
  const ask = async (host: string) => {
    const [answer] = await once(get({ port, host: "127.0.0.1", headers: { host } }), "response");
    // Discards the body, because an unread one would keep its connection busy.
    answer.resume();
    return answer.statusCode;
  };
  expect(await Promise.all(["localhost:5173", "shop.localhost", "127.0.0.1"].map(ask))).toEqual([
    200, 200, 200,
  ]);
  expect(
    await Promise.all(["rebound.example", "localhost.example:5173", "[::1]"].map(ask)),
  ).toEqual([421, 421, 421]);
});

test("who opens ever more connections loses the oldest, and the server goes on", async () => {
  const open = async () => {
    const socket = connect(port, "127.0.0.1");
    // The server cuts some of these sockets, and an "error" event without a listener would throw.
    socket.on("error", () => {});
    await once(socket, "connect");
    return socket;
  };
  const first = await open();
  // Listens before the others open, so the event can't be missed.
  const ended = once(first, "close");
  // With the first one this makes 1,001 connections, one above the limit of 1,000, so the first
  // has to go.
  const others = await Promise.all(Array.from({ length: 1_000 }, open));
  await ended;
  expect(others.at(-1)?.destroyed).toBe(false);
  expect((await fetch(`http://127.0.0.1:${port}/`)).status).toBe(200);
  for (const socket of others) socket.destroy();
});
