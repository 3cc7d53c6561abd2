import type { IncomingMessage, Server, ServerResponse } from "node:http";
import type { Socket } from "node:net";
import { isLocalAddress } from "./http";

/** A tab keeps two or three open. Below this number nobody loses any. */
const MAX_CONNECTIONS = 1_000;

/** A machine that opens ever more connections loses its oldest ones. */
export function limitConnections(server: Server): void {
  const machines = new Map<string, Set<Socket>>();
  server.on("connection", (socket) => {
    const machine = socket.remoteAddress ?? "";
    const open = machines.get(machine) ?? new Set();
    machines.set(machine, open.add(socket));
    socket.on("close", () => {
      open.delete(socket);
      if (open.size === 0) machines.delete(machine);
    });
    const [oldest] = open;
    if (open.size > MAX_CONNECTIONS) oldest?.destroy();
  });
}

/**
 * Answers nobody who came by a strange name. A page elsewhere can have its own name lead to this
 * machine, and would then read everything here as if it belonged to it.
 */
export function refuseStrangeHost({ headers }: IncomingMessage, response: ServerResponse): boolean {
  if (isLocalAddress(`http://${headers.host}`)) return false;
  response
    .writeHead(421, { "Content-Type": "text/plain; charset=utf-8" })
    .end(
      "This server answers at localhost. Other names of this machine belong into HOSTS in .env.",
    );
  return true;
}

/**
 * Leads whoever opens a page by the machine's number to its name: only below "localhost" can each tab
 * have a name of its own, without which the fourth would wait for ever. Answers whether it did.
 */
export function leadToLocalhost(request: IncomingMessage, response: ServerResponse): boolean {
  const { host = "", accept = "" } = request.headers;
  const [number, port = ""] = /^127\.0\.0\.1(:\d+)?$/.exec(host) ?? [];
  if (!number || request.method !== "GET" || !accept.includes("text/html")) return false;
  response.writeHead(302, { Location: `http://localhost${port}${request.url}` }).end();
  return true;
}
