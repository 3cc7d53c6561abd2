import { type ChildProcess, spawn } from "node:child_process";
import {
  createServer,
  type IncomingMessage,
  request as open,
  type ServerResponse,
} from "node:http";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { fileAccess } from "../backend/access/files";
import { Firestore } from "../backend/hosted/firestore";
import { createTokenReader } from "../backend/hosted/id-tokens";
import type { Service } from "../backend/http";
import { openLocalBackend } from "../backend/local-backend";
import type { SentLetter } from "../backend/outbox";
import { createOutboxService } from "../backend/outbox-page";
import { createFileService } from "../backend/platform/file-service";
import { Time } from "../backend/platform/values";
import { PEOPLE, SAMPLE_PASSWORD } from "../backend/sample/people";
import { answerRequest } from "../backend/shared-services";
import { builtSite } from "../backend/site";
import { asList, asRecord, asText } from "../src/lib/records";
import { FIREBASE_WEB_CONFIG, FUNCTIONS_REGION } from "../src/platform/settings";
import {
  buildFunction,
  installedFirestore,
  installPlatformPackages,
  PLATFORM_TOOL,
  PROJECT_FOLDER,
  writeProjectFile,
} from "./hosted-project";
import { needBuild } from "./last-build.mjs";
import { documentRules } from "./platform-rules";
import { root } from "./prepare.mjs";

/**
 * Runs the built site with the back end as a function, on the platform's own emulators. With a
 * command, runs that too, and ends with it: `npm run emulators -- npx playwright test paying`.
 */
const PORT = Number(process.env.PORT || 5173);
const PORTS = { auth: PORT + 1, firestore: PORT + 2, functions: PORT + 3 };
const PROJECT = FIREBASE_WEB_CONFIG.projectId;
const FUNCTIONS = `/${PROJECT}/${FUNCTIONS_REGION}`;
const FUNCTION = `${FUNCTIONS}/api`;
const ORIGIN = `http://localhost:${PORT}`;
const OUTSIDE_PORT = PORT + 5;

const firestore = new Firestore({
  origin: `http://127.0.0.1:${PORTS.firestore}`,
  project: PROJECT,
  token: () => "owner",
});

const children: ChildProcess[] = [];

function start(program: string, args: string[]): ChildProcess {
  const child = spawn(program, args, {
    cwd: PROJECT_FOLDER,
    env: {
      ...process.env,
      FIRESTORE_EMULATOR_HOST: `127.0.0.1:${PORTS.firestore}`,
      ZEMORA_ORIGIN: ORIGIN,
    },
    stdio: ["ignore", process.env.VERBOSE ? "inherit" : "ignore", "inherit"],
    // Its own group, so that the processes it starts end with it.
    detached: true,
  });
  child.on("exit", (code) => stop(`${program} ended (${code}). VERBOSE=1 shows what it said.`));
  children.push(child);
  return child;
}

function stop(reason?: string, exitCode = reason ? 1 : 0): never {
  if (reason) console.error(reason);
  for (const { pid } of children.splice(0)) {
    try {
      if (pid) process.kill(-pid, "SIGTERM");
    } catch {
      // It has ended already.
    }
  }
  process.exit(exitCode);
}

async function waitFor(port: number): Promise<void> {
  for (;;) {
    try {
      await fetch(`http://127.0.0.1:${port}/`);
      return;
    } catch {
      await wait(200);
    }
  }
}

async function startEmulators(): Promise<void> {
  const emulators = Object.fromEntries(
    Object.entries(PORTS).map(([name, port]) => [name, { host: "127.0.0.1", port }]),
  );
  const firestore = installedFirestore();
  writeProjectFile("firestore.rules", documentRules());
  writeProjectFile("firebase.json", {
    functions: [{ source: "functions", codebase: "zemora" }],
    firestore: { rules: "firestore.rules" },
    emulators: { ...emulators, ui: { enabled: false }, singleProjectMode: true },
  });
  if (firestore) {
    const rules = join(PROJECT_FOLDER, "firestore.rules");
    start(firestore, [
      "start",
      "--host=127.0.0.1",
      `--port=${PORTS.firestore}`,
      `--rules=${rules}`,
    ]);
  }
  const wanted = Object.keys(PORTS).filter((name) => !firestore || name !== "firestore");
  start(PLATFORM_TOOL, [
    "emulators:start",
    `--only=${wanted.join()}`,
    `--project=${PROJECT}`,
    // Otherwise it starts a process for each simultaneous request, and they would take the
    // documents from each other.
    `--inspect-functions=${PORT + 4}`,
  ]);
  await Promise.all(Object.values(PORTS).map(waitFor));
}

const asOwner = async (port: number, path: string, method: string, body?: string) => {
  const headers = { Authorization: "Bearer owner", "Content-Type": "application/json" };
  const response = await fetch(`http://127.0.0.1:${port}${path}`, { method, headers, body });
  if (!response.ok)
    throw new Error(`${path} answered ${response.status}: ${await response.text()}`);
};

/** Begins anew with sample documents, people and files. */
async function startAfresh(): Promise<Service[]> {
  process.env.ZEMORA_DATA = "memory";
  const sample = await openLocalBackend();
  sample.stopJobs();
  // The function ends without an answer, and begins again with the next call.
  await fetch(`http://127.0.0.1:${PORTS.functions}${FUNCTIONS}/restart`).catch(() => {});
  await asOwner(PORTS.firestore, `/emulator/v1/${firestore.database}/documents`, "DELETE");
  await asOwner(PORTS.auth, `/emulator/v1/projects/${PROJECT}/accounts`, "DELETE");
  const writes = Array.from(sample.documents, (document) =>
    firestore.write(document.path, document),
  );
  for (let at = 0; at < writes.length; at += 500)
    await firestore.commit(writes.slice(at, at + 500));
  for (const { uid, email, name } of Object.values(PEOPLE)) {
    const account = {
      localId: uid,
      email,
      displayName: name,
      password: SAMPLE_PASSWORD,
      emailVerified: true,
    };
    const path = `/identitytoolkit.googleapis.com/v1/projects/${PROJECT}/accounts`;
    await asOwner(PORTS.auth, path, "POST", JSON.stringify(account));
  }
  // Starts the back end, which reads the new data.
  await fetch(`http://127.0.0.1:${PORTS.functions}${FUNCTION}/`);
  return [
    // The emulator for files needs a download, so the local file service stands in for it.
    createFileService({
      files: sample.files,
      access: fileAccess(sample.store.get),
      readToken: createTokenReader(PROJECT, () => null),
    }),
    createOutboxService({ list: () => letters, attachmentOf: () => null }),
  ];
}

/** Letters wait for the platform's mail extension, which has no emulator. */
let letters: SentLetter[] = [];

async function readLetters(): Promise<void> {
  const mail = [];
  for await (const { fields } of firestore.documents("mail")) mail.push(fields);
  letters = mail
    .map(({ to, from, replyTo, message, createdAt }, id) => {
      const { subject, html, text, attachments } = asRecord(message);
      const [file] = asList(attachments);
      return {
        id,
        to: String(to),
        from: asText(from),
        replyTo: asText(replyTo),
        subject: asText(subject),
        html: asText(html) || undefined,
        text: asText(text),
        links: Array.from(asText(html).matchAll(/href="([^"]+)"/g), ([, link = ""]) => link),
        sentAt: createdAt instanceof Time ? createdAt.toMillis() : 0,
        attached: file ? asText(asRecord(file).filename) : null,
      };
    })
    .sort((a, b) => b.sentAt - a.sentAt);
}

/** Where the emulators answer the requests that the local site sends to its own address. */
const ROUTES: [pattern: RegExp, port: number, prefix?: string][] = [
  [/^\/(identitytoolkit|securetoken)\.googleapis\.com\//, PORTS.auth],
  [/^\/emulator\//, PORTS.auth],
  [/^\/(google\.firestore\.v1\.Firestore|v1\/projects)\//, PORTS.firestore],
  [new RegExp(`^${FUNCTIONS}(?=/)`), PORTS.functions, FUNCTION],
  [/^(?=\/(worker|r|aff-api|hooks)\/)/, PORTS.functions, FUNCTION],
  [/^\/local\//, OUTSIDE_PORT],
];

function forward(request: IncomingMessage, response: ServerResponse): boolean {
  const address = request.url ?? "/";
  const route = ROUTES.find(([pattern]) => pattern.test(address));
  if (!route) return false;
  const [pattern, port, prefix] = route;
  const path = prefix === undefined ? address : address.replace(pattern, prefix);
  const { method, headers } = request;
  const client = request.socket.remoteAddress ?? "";
  const target = open(
    { port, path, method, headers: { ...headers, "x-forwarded-for": client } },
    (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      response.flushHeaders();
      answer.pipe(response);
    },
  );
  target.on("error", () => response.destroy());
  response.on("close", () => target.destroy());
  request.pipe(target);
  return true;
}

needBuild();
for (const signal of ["SIGINT", "SIGTERM"] as const) process.on(signal, () => stop());
installPlatformPackages();
await buildFunction({
  ZEMORA_ORIGIN: ORIGIN,
  ZEMORA_OUTSIDE: `http://127.0.0.1:${OUTSIDE_PORT}`,
});
await startEmulators();
let services = await startAfresh();
const site = builtSite(join(root, "dist"));
createServer(async (request, response) => {
  if (request.url === "/start-afresh") {
    services = await startAfresh();
    response.end();
    return;
  }
  if (forward(request, response)) return;
  if (request.url?.startsWith("/outbox")) await readLetters();
  const client = request.socket.remoteAddress ?? "";
  if (!answerRequest(services, { request, response }, client)) site(request, response);
}).listen(PORT, "127.0.0.1", () => {
  console.log(`Zemora runs on the emulators at ${ORIGIN}`);
  const [program, ...args] = process.argv.slice(2);
  if (!program) return;
  const environment = { ...process.env, ZEMORA_EMULATORS: ORIGIN };
  const command = spawn(program, args, { cwd: root, env: environment, stdio: "inherit" });
  command.on("exit", (code) => stop(undefined, code ?? 1));
});
