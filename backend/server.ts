import { createServer } from "node:http";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { type Backend, createBackend } from "./backend";
import { leadToLocalhost, limitConnections, refuseStrangeHost } from "./connections";
import { migrate } from "./migrations";
import { addSampleData, lacksSampleData } from "./sample";
import { manyConversations } from "./sample/inbox/many-conversations";
import { manyOrders } from "./sample/many-orders";
import { PEOPLE, SAMPLE_PASSWORD } from "./sample/people";
import { builtSite, developmentSite } from "./site";
import { setSiteOrigin } from "./site-origin";

/** Tells the starting script that another try would end the same way. */
const SETTINGS_ARE_WRONG = 2;

const root = dirname(dirname(fileURLToPath(import.meta.url)));

function giveUp(sentence: string): never {
  console.error(sentence);
  process.exit(SETTINGS_ARE_WRONG);
}

function readPort(): number {
  const text = process.env.PORT?.trim() || "5173";
  const port = Number(text);
  if (Number.isInteger(port) && port >= 0 && port < 65_536) return port;
  return giveUp(`PORT is "${text}", but it must be a whole number from 0 to 65535.`);
}

/** "memory" keeps nothing, as tests want it. */
function openBackend(): Backend {
  const folder = process.env.ZEMORA_DATA || join(root, ".data");
  try {
    return createBackend({ folder: folder === "memory" ? null : folder });
  } catch (error) {
    const reason = error instanceof Error ? error.message : String(error);
    return giveUp(`The data folder "${folder}" can't be used. ${reason}`);
  }
}

const port = readPort();
const backend = openBackend();
if (lacksSampleData(backend)) {
  await addSampleData(backend);
  backend.documents.setAll(manyOrders(Number(process.env.ZEMORA_ORDERS) || 0));
  backend.documents.setAll(manyConversations(Number(process.env.ZEMORA_CHATS) || 0));
}

migrate(backend.store);

const server = createServer((request, response) => {
  if (refuseStrangeHost(request, response) || leadToLocalhost(request, response)) return;
  if (!backend.handle(request, response)) site(request, response);
});
limitConnections(server);

const site = process.env.ZEMORA_SITE
  ? builtSite(join(root, process.env.ZEMORA_SITE))
  : await developmentSite(server, root);

server.on("error", (error: NodeJS.ErrnoException) => {
  if (error.code === "EADDRINUSE") {
    giveUp(`Port ${port} is taken. Stop what runs there, or choose another: PORT=5174 npm start`);
  }
  giveUp(`The server can't start: ${error.message}`);
});

// Only this machine may call: the local back end knows no other secret than its sample password.
server.listen(port, "127.0.0.1", () => {
  const address = server.address();
  const actual = typeof address === "object" && address ? address.port : port;
  setSiteOrigin(`http://localhost:${actual}`);
  const people = [PEOPLE.customer, PEOPLE.seller, PEOPLE.staff, PEOPLE.owner];
  const widest = Math.max(...people.map(({ email }) => email.length));
  console.log(`
Zemora runs at http://localhost:${actual}

Sign in with the password "${SAMPLE_PASSWORD}" as
${people.map(({ email, role }) => `  ${email.padEnd(widest)}  ${role}`).join("\n")}

Letters it would have sent: http://localhost:${actual}/outbox
`);
});

for (const signal of ["SIGINT", "SIGTERM"] as const) {
  process.on(signal, () => {
    backend.close();
    process.exit(0);
  });
}
