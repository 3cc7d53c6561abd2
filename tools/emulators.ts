/*
 * Runs the built site with the back end as a function, on the platform's own emulators. With a
 * command, runs that too, and ends with it: `npm run emulators -- npx playwright test paying`.
 */
import "./local-settings";
import "./hosted-settings";

import { type ChildProcess, spawn } from "node:child_process";
import { mkdirSync } from "node:fs";
import {
  createServer,
  type IncomingMessage,
  request as open,
  type ServerResponse,
} from "node:http";
import { join } from "node:path";
import { buffer } from "node:stream/consumers";
import { setTimeout as wait } from "node:timers/promises";
import { pathToFileURL } from "node:url";
import { build } from "esbuild";
import { bundleOptions } from "../backend/bundle";
import { Firestore } from "../backend/hosted/firestore";
import { createStoredFiles } from "../backend/hosted/stored-files";
import { PEOPLE, SAMPLE_PASSWORD } from "../backend/sample/people";
import { answerRequest } from "../backend/shared-services";
import { builtSite } from "../backend/site";
import { FIREBASE_WEB_CONFIG, FUNCTIONS_REGION } from "../src/platform/settings";
import { createEmulatorLetters } from "./emulator-letters";
import {
  buildFunction,
  installedFirestore,
  installPlatformPackages,
  PLATFORM_TOOL,
  PROJECT_FOLDER,
  writeProjectFile,
} from "./hosted-project";
import { BACK_END_ADDRESSES } from "./hosting-rules";
import { needBuild } from "./last-build.mjs";
import { documentRules, fileRules } from "./platform-rules";
import { giveUp, root } from "./prepare.mjs";
import { replaceDownload } from "./storage-rules";

/**
 * An empty PORT counts as unset here, because || passes over the empty string as well.
 */
const PORT = Number(process.env.PORT || 5173);
/**
 * The other ports follow from the first: with 5173, accounts get 5174, Firestore 5175, functions
 * 5176 and storage 5179. The gaps are taken: 5177 by the inspector of functions and 5178 by
 * OUTSIDE_PORT.
 */
const PORTS = { auth: PORT + 1, firestore: PORT + 2, functions: PORT + 3, storage: PORT + 6 };
const PROJECT = FIREBASE_WEB_CONFIG.projectId;
const FUNCTIONS = `/${PROJECT}/${FUNCTIONS_REGION}`;
const FUNCTION = `${FUNCTIONS}/api`;
const ORIGIN = `http://localhost:${PORT}`;
const OUTSIDE_PORT = PORT + 5;

const firestore = new Firestore({
  origin: `http://127.0.0.1:${PORTS.firestore}`,
  project: PROJECT,
  // The emulators take this word as an administrator's token, so the access rules don't apply to
  // these writes.
  token: () => "owner",
});

const storedFiles = createStoredFiles({
  origin: `http://127.0.0.1:${PORTS.storage}`,
  bucket: FIREBASE_WEB_CONFIG.storageBucket,
  token: () => "owner",
});

/**
 * What has to be stopped when this process ends. Whatever is started must be added here, or it
 * would outlive the command.
 */
const children: ChildProcess[] = [];

function start(program: string, args: string[], settings?: Record<string, string>): ChildProcess {
  const child = spawn(program, args, {
    cwd: PROJECT_FOLDER,
    env: {
      ...process.env,
      FIRESTORE_EMULATOR_HOST: `127.0.0.1:${PORTS.firestore}`,
      GCLOUD_PROJECT: PROJECT,
      ZEMORA_ORIGIN: ORIGIN,
      ...settings,
    },
    stdio: ["ignore", process.env.VERBOSE ? "inherit" : "ignore", "inherit"],
    // Its own group, so that the processes it starts end with it.
    detached: true,
  });
  // The emulators are meant to run until the end, so if one stops by itself the whole command
  // gives up instead of waiting for a port that won't open.
  child.on("exit", (code) => giveUp(`${program} ended (${code}). VERBOSE=1 shows what it said.`));
  children.push(child);
  return child;
}

// Signals are sent here because an exit handler can't wait for anything asynchronous. The minus
// sign addresses the whole process group, which exists because each child was started detached.
process.on("exit", () => {
  for (const { pid } of children) {
    try {
      if (pid) process.kill(-pid, "SIGTERM");
    } catch {
      // It has ended already.
    }
  }
});

/**
 * Any HTTP answer will do, even a 404, since it shows that the port is open. Only a failed
 * connection is tried again, after 200 ms. There is no time limit: an emulator that dies ends the
 * command through its exit handler.
 */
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
  // Where the Google Cloud SDK has the Firestore emulator, it is started directly. Otherwise this
  // is undefined and the platform's tool starts its own.
  const program = installedFirestore();
  writeProjectFile("firestore.rules", documentRules());
  writeProjectFile("storage.rules", fileRules());
  writeProjectFile("firebase.json", {
    functions: [{ source: "functions", codebase: "zemora" }],
    firestore: { rules: "firestore.rules" },
    storage: { rules: "storage.rules" },
    emulators: { ...emulators, ui: { enabled: false }, singleProjectMode: true },
  });
  if (program) {
    const rules = join(PROJECT_FOLDER, "firestore.rules");
    const args = ["start", "--host=127.0.0.1", `--port=${PORTS.firestore}`, `--rules=${rules}`];
    // Otherwise it takes a quarter of the machine's memory in the course of the journeys.
    start(program, args, { JAVA: "java -Xmx2g" });
  }
  // Leaves Firestore out when it already runs by itself: the tool then gets
  // "auth,functions,storage", and otherwise all four names.
  const wanted = Object.keys(PORTS).filter((name) => !program || name !== "firestore");
  const args = [
    "emulators:start",
    `--only=${wanted.join()}`,
    `--project=${PROJECT}`,
    // Otherwise it starts a process for each simultaneous request, and they would take the
    // documents from each other.
    `--inspect-functions=${PORT + 4}`,
  ];
  // It keeps uploaded files there, and deletes them for all emulators of this machine when one ends.
  const TMPDIR = join(PROJECT_FOLDER, "files");
  mkdirSync(TMPDIR, { recursive: true });
  // When there is no separate program, the spread of undefined adds nothing and only TMPDIR is
  // set.
  start(PLATFORM_TOOL, args, { TMPDIR, ...(program && replaceDownload(program)) });
  // Covers a separately started Firestore too, so the caller can write data as soon as this
  // returns.
  await Promise.all(Object.values(PORTS).map(waitFor));
}

/**
 * Throws on any answer outside 200 to 299, with the answer's text, so that a failed deletion or
 * account doesn't leave a half-filled start unnoticed.
 */
const asOwner = async (port: number, path: string, method: string, body?: string) => {
  const headers = { Authorization: "Bearer owner", "Content-Type": "application/json" };
  const response = await fetch(`http://127.0.0.1:${port}${path}`, { method, headers, body });
  if (!response.ok)
    throw new Error(`${path} answered ${response.status}: ${await response.text()}`);
};

const SAMPLE = join(PROJECT_FOLDER, "sample.mjs");

/** Stores sample documents, people and files. */
async function storeSample(): Promise<void> {
  // The sample data counts its times from when its modules are loaded.
  const fresh: typeof import("../backend/local-backend") = await import(
    `${pathToFileURL(SAMPLE)}?${Date.now()}`
  );
  // The bundle is imported under a new query each time, because Node runs a module only once for
  // each address. A second start would otherwise get the old times.
  const sample = await fresh.openLocalBackend("memory");
  // This back end serves only as a source of data, so its jobs mustn't go on changing it during
  // the copying.
  sample.stopJobs();
  const writes = Array.from(sample.documents, (document) =>
    firestore.write(document.path, document),
  );
  // Firestore is given at most 500 writes in a commit: 1200 documents go in as 500, 500 and 200.
  for (let at = 0; at < writes.length; at += 500)
    await firestore.commit(writes.slice(at, at + 500));
  // The accounts keep the uid of the sample, so that documents which refer to a person still match
  // the one who signs in.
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
  for (const path of sample.files.list("")) {
    const file = sample.files.get(path);
    const content = await buffer(await sample.files.read(file));
    await storedFiles.put(path, content, file, file.token);
  }
}

/** Begins anew, with sample data or empty like a new project. */
async function startAfresh(isEmpty = process.env.ZEMORA_SAMPLE === "none"): Promise<void> {
  // The function ends without an answer, and begins again with the next call.
  await fetch(`http://127.0.0.1:${PORTS.functions}${FUNCTIONS}/restart`).catch(() => {});
  // The function is ended before the data goes, so it can't carry on with what it had read. It is
  // called again only after the new data is complete.
  await asOwner(PORTS.firestore, `/emulator/v1/${firestore.database}/documents`, "DELETE");
  await asOwner(PORTS.auth, `/emulator/v1/projects/${PROJECT}/accounts`, "DELETE");
  if (!isEmpty) await storeSample();
  // Starts the back end, which reads the new data.
  await fetch(`http://127.0.0.1:${PORTS.functions}${FUNCTION}/`);
}

/** Where the emulators answer the requests that the local site sends to its own address. */
const ROUTES: [pattern: RegExp, port: number, prefix?: string][] = [
  [/^\/(identitytoolkit|securetoken)\.googleapis\.com\//, PORTS.auth],
  [/^\/emulator\//, PORTS.auth],
  [/^\/(google\.firestore\.v1\.Firestore|v1\/projects)\//, PORTS.firestore],
  [/^\/v0\/b\//, PORTS.storage],
  [new RegExp(`^${FUNCTIONS}(?=/)`), PORTS.functions, FUNCTION],
  ...["/worker/**", ...BACK_END_ADDRESSES].map((address): [RegExp, number, string] => [
    new RegExp(`^(?=${address.replace("**", "")})`),
    PORTS.functions,
    FUNCTION,
  ]),
  [/^\/local\//, OUTSIDE_PORT],
];

/**
 * Passes a request on to the first route that matches, and returns false when none does, so that
 * the caller can serve a file of the site.
 */
function forward(request: IncomingMessage, response: ServerResponse): boolean {
  const address = request.url ?? "/";
  const route = ROUTES.find(([pattern]) => pattern.test(address));
  if (!route) return false;
  const [pattern, port, prefix] = route;
  // The patterns of back-end addresses match an empty place at the start, so the prefix is
  // inserted: "/worker/x" becomes FUNCTION + "/worker/x". The pattern for FUNCTIONS matches text,
  // which is replaced instead. Routes without a prefix keep the address.
  const path = prefix === undefined ? address : address.replace(pattern, prefix);
  const { method, headers } = request;
  const client = request.socket.remoteAddress ?? "";
  // The caller's address is written after the copied headers, so it replaces any such header that
  // the request brought along.
  const target = open(
    { port, path, method, headers: { ...headers, "x-forwarded-for": client } },
    (answer) => {
      response.writeHead(answer.statusCode ?? 502, answer.headers);
      // Sends the headers before there is a body, so that a stream which stays silent at first
      // still opens in the browser.
      response.flushHeaders();
      answer.pipe(response);
    },
  );
  target.on("error", () => response.destroy());
  // When the browser leaves, the request to the emulator ends too. Long-lived streams would
  // otherwise stay open behind it.
  response.on("close", () => target.destroy());
  request.pipe(target);
  return true;
}

needBuild();
// A signal by default ends Node without the exit event. Calling process.exit brings the event
// about, and with it the end of the emulators.
for (const signal of ["SIGINT", "SIGTERM"] as const) process.on(signal, () => process.exit());
installPlatformPackages();
await buildFunction({
  ZEMORA_ORIGIN: ORIGIN,
  VITE_FIREBASE_STORAGE_BUCKET: FIREBASE_WEB_CONFIG.storageBucket,
  ZEMORA_OUTSIDE: `http://127.0.0.1:${OUTSIDE_PORT}`,
});
// Has to be ready before the first startAfresh, which imports this file for the sample data.
await build(bundleOptions(root, "local-backend.ts", SAMPLE));
await startEmulators();
await startAfresh();
const letters = createEmulatorLetters(
  firestore,
  `http://127.0.0.1:${PORTS.auth}/emulator/v1/projects/${PROJECT}/oobCodes`,
  ORIGIN,
);
const site = builtSite(join(root, "dist"));
createServer(async (request, response) => {
  if (request.url?.startsWith("/start-afresh")) {
    // Passes true or false, never undefined, so ZEMORA_SAMPLE decides only about the first start.
    // "/start-afresh?empty" gives an empty project, and the address alone brings the sample back.
    await startAfresh(request.url.endsWith("?empty"));
    response.end();
    return;
  }
  const client = request.socket.remoteAddress ?? "";
  // The letters must come before the routes: their link page lies under /emulator/, which would
  // otherwise go to the account emulator.
  if (answerRequest(letters, { request, response }, client)) return;
  if (!forward(request, response)) site(request, response);
}).listen(PORT, "127.0.0.1", () => {
  console.log(`Zemora runs on the emulators at ${ORIGIN}`);
  // The command starts only once the site is listening. Without one, the emulators run until they
  // are stopped.
  const [program, ...args] = process.argv.slice(2);
  if (!program) return;
  const environment = { ...process.env, ZEMORA_EMULATORS: ORIGIN };
  const command = spawn(program, args, {
    cwd: root,
    env: environment,
    stdio: "inherit",
    detached: true,
  });
  // Ends everything with the command's own result, so that a failed test run fails here too. The
  // code is null after a signal, which counts as 1.
  command.on("exit", (code) => process.exit(code ?? 1));
  children.push(command);
});
