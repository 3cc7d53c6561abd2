/*
 * Serves the site and its back end from one local HTTP server. A request passes the host and
 * redirect checks first, then goes to the back end, and reaches the site only if the back end
 * doesn't handle it. With ZEMORA_SITE set, the site is a built folder and `start` runs once;
 * otherwise the development mode supplies the site and gets `start` to run. Listening begins only
 * after that set-up, so `site` is assigned before the first request.
 */
import { createServer } from "node:http";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import type { Backend } from "./backend";
import { limitConnections, redirectToLocalhost, refuseUnknownHost } from "./connections";
import { openDevelopmentSite, runLatestCode } from "./development";
import { exitWithError } from "./exit-with-error";
import { PEOPLE, SAMPLE_PASSWORD } from "./sample/people";
import { builtSite, type Site } from "./site";

const root = dirname(dirname(fileURLToPath(import.meta.url)));

function readPort(): number {
  // An empty or blank PORT falls back too; without the trim and `||`, `Number` would turn it into
  // 0, which is a valid port here.
  const text = process.env.PORT?.trim() || "5173";
  const port = Number(text);
  if (Number.isInteger(port) && port >= 0 && port < 65_536) return port;
  return exitWithError(`PORT is "${text}", but it must be a whole number from 0 to 65535.`);
}

const port = readPort();
let site: Site;
let backend: Promise<Backend> | undefined;

/** Requests wait while the back end restarts with changed code. */
async function start({ openLocalBackend }: typeof import("./local-backend")): Promise<void> {
  // Waits for the earlier start to settle, even if it failed, so that the old back end is closed
  // before the new one opens.
  const before = await backend?.catch(() => null);
  before?.close();
  backend = openLocalBackend();
  await backend;
}

const server = createServer(async (request, response) => {
  if (refuseUnknownHost(request, response) || redirectToLocalhost(request, response)) return;
  // A failed start becomes null here, so the request gets a 503 instead of an unhandled rejection.
  const current = await backend?.catch(() => null);
  if (!current) response.writeHead(503).end("The back end can't start. The terminal says why.");
  else if (!current.handle(request, response)) site(request, response);
});
limitConnections(server);

if (process.env.ZEMORA_SITE) {
  site = builtSite(join(root, process.env.ZEMORA_SITE));
  await start(await import("./local-backend"));
} else {
  const development = await openDevelopmentSite(server, root);
  site = development.site;
  await runLatestCode(root, development.watcher, start);
}

server.on("error", (error: NodeJS.ErrnoException) => {
  if (error.code === "EADDRINUSE") {
    exitWithError(
      `Port ${port} is taken. Stop what runs there, or choose another: PORT=5174 npm start`,
    );
  }
  exitWithError(`The server can't start: ${error.message}`);
});

// Accepts connections from this machine only: the sample password is the local back end's only
// secret.
server.listen(port, "127.0.0.1", () => {
  const address = server.address();
  // With PORT=0 the system picks a free port, which is known only now, from `address()`.
  const origin = `http://localhost:${typeof address === "object" && address ? address.port : port}`;
  process.env.ZEMORA_ORIGIN = origin;
  const people = [PEOPLE.customer, PEOPLE.otherCustomer, PEOPLE.seller, PEOPLE.staff, PEOPLE.owner];
  const widest = Math.max(...people.map(({ email }) => email.length));
  console.log(`
Zemora runs at ${origin}

Sign in with the password "${SAMPLE_PASSWORD}" as
${people.map(({ email, role }) => `  ${email.padEnd(widest)}  ${role}`).join("\n")}

Emails it would have sent: ${origin}/outbox
`);
  process.send?.("running");
});

// "disconnect" comes when the start script was killed.
for (const signal of ["SIGINT", "SIGTERM", "disconnect"]) {
  process.on(signal, async () => {
    (await backend?.catch(() => null))?.close();
    process.exit(0);
  });
}
