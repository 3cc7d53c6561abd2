import type { IncomingMessage, Server, ServerResponse } from "node:http";
import type { Socket } from "node:net";
import { isLocalAddress } from "./http";

/** A tab keeps two or three connections open, so normal use stays below this limit. */
const MAX_CONNECTIONS = 1_000;

/** Closes the oldest connections of a client that opens too many. */
export function limitConnections(server: Server): void {
  const clients = new Map<string, Set<Socket>>();
  server.on("connection", (socket) => {
    const client = socket.remoteAddress ?? "";
    const open = clients.get(client) ?? new Set();
    clients.set(client, open.add(socket));
    socket.on("close", () => {
      open.delete(socket);
      if (open.size === 0) clients.delete(client);
    });
    const [oldest] = open;
    if (open.size > MAX_CONNECTIONS) oldest?.destroy();
  });
}

/**
 * Refuses requests under an unknown host name. A foreign page could point its own domain at this
 * machine and then read everything here as its own origin (DNS rebinding).
 */
export function refuseUnknownHost({ headers }: IncomingMessage, response: ServerResponse): boolean {
  if (isLocalAddress(`http://${headers.host}`)) return false;
  response
    .writeHead(421, { "Content-Type": "text/plain; charset=utf-8" })
    .end(
      "This server answers at localhost. Other names of this machine belong into HOSTS in .env.",
    );
  return true;
}

/**
 * Redirects pages opened by IP address to "localhost". Only there can each tab use its own host
 * name, which keeps a fourth tab from waiting for a free connection. Returns whether it
 * redirected.
 */
export function redirectToLocalhost(request: IncomingMessage, response: ServerResponse): boolean {
  const { host = "", accept = "" } = request.headers;
  const [number, port = ""] = /^127\.0\.0\.1(:\d+)?$/.exec(host) ?? [];
  if (!number || request.method !== "GET" || !accept.includes("text/html")) return false;
  response.writeHead(302, { Location: `http://localhost${port}${request.url}` }).end();
  return true;
}
