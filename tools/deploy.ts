/* Puts the site and its back end on the hosted platform. */
import "./hosted-settings";

import { spawnSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { createInterface } from "node:readline/promises";
import { parseEnv } from "node:util";
import { schedules, triggers } from "../backend/jobs";
import { handlers } from "../backend/operations";
import { endpoints } from "../backend/worker";
import { META_WEBHOOK } from "../backend/worker/inbox/meta-webhook";
import {
  FIREBASE_WEB_CONFIG,
  IS_LOCAL,
  MAIN_SITE_HOST,
  SELLER_SITE_ORIGIN,
  SERVICE_HOSTS,
  WORKER_URL,
} from "../src/platform/settings";
import {
  buildFunction,
  installPlatformPackages,
  PLATFORM_TOOL,
  PROJECT_FOLDER,
  writeProjectFile,
} from "./hosted-project";
import { BACK_END_ADDRESSES, hostingRules } from "./hosting-rules";
import { documentRules, fileRules } from "./platform-rules";
import { giveUp, root } from "./prepare.mjs";
import { faultsOf, warningsOf } from "./settings.mjs";

const { projectId, storageBucket } = FIREBASE_WEB_CONFIG;
const INDEX_FILE = join(root, "firestore.indexes.json");

const settingsFile = join(root, ".env");
/**
 * Without a .env file this is an empty object, so the checks further down still run and can report
 * what is absent. It is kept apart from process.env because what it holds goes to the function's
 * own settings later.
 */
const settings = existsSync(settingsFile) ? parseEnv(readFileSync(settingsFile, "utf8")) : {};

function print(title: string, lines: string[]): void {
  if (lines.length > 0) console.log(`${title}\n${lines.map((line) => `  ${line}`).join("\n")}\n`);
}

const count = (things: object): number => Object.keys(things).length;

const hosts = [SELLER_SITE_ORIGIN, ...Object.values(SERVICE_HOSTS)].map(
  (origin) => new URL(origin).host,
);

const { indexes } = JSON.parse(readFileSync(INDEX_FILE, "utf8"));

/**
 * The counts come from the same tables that the back end runs from, so the plan follows the code:
 * a handler added there raises the number here.
 */
const steps = [
  "Hosting: the site, with its headers",
  `Hosting: ${BACK_END_ADDRESSES.join(", ")} lead to the back end`,
  `Function "api": ${count(handlers)} operations, ${count(endpoints)} addresses of the assistant worker, ${triggers.length} triggers, ${schedules.length} schedules`,
  'Function "clock": calls "api" every minute, so that its schedules run',
  'Function "pictures": deletes uploaded pictures with too many pixels',
  `Firestore: ${indexes.length} indexes`,
  "Firestore and Storage: who may read and write what",
];

const byHand = [
  `Hosting: connect the domains ${[MAIN_SITE_HOST, ...hosts].join(", ")}`,
  "Authentication: turn on e-mail and Google, and allow the same domains",
  'Extensions: install "Trigger Email from Firestore" for the collection "mail"',
  `Storage: allow the site to read files: gcloud storage buckets update gs://${storageBucket} --cors-file=${join(".hosted", "cors.json")}`,
  `Meta: let it send customers' messages to ${WORKER_URL}${META_WEBHOOK}`,
];

/**
 * With the settings of the local site there is no project to check against, so one line about .env
 * stands in for the list of faults.
 */
const missing = IS_LOCAL
  ? ["The settings: copy .env.example to .env, and fill in at least the web configuration."]
  : faultsOf(settings);

/**
 * Waits for the program to end and shows its output directly. The status is null when the program
 * couldn't start or was stopped by a signal, so comparing with 0 catches these cases too. The
 * shell is needed on Windows, where npm is a command script.
 */
function run(program: string, args: string[], folder: string): void {
  const { status } = spawnSync(program, args, {
    cwd: folder,
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  if (status !== 0) giveUp("Nothing more was changed. The lines above say why.");
}

/**
 * Only a full "yes" counts, whatever its case and the spaces around it: " YES " agrees, while "y"
 * or an empty line declines.
 */
async function confirm(): Promise<boolean> {
  if (process.argv.includes("--yes")) return true;
  const terminal = createInterface({ input: process.stdin, output: process.stdout });
  const answer = await terminal.question(`Change the project "${projectId}" now? (yes/no) `);
  terminal.close();
  return answer.trim().toLowerCase() === "yes";
}

/**
 * Writes the files that the deploy command reads. The names inside firebase.json must match the
 * names given here, and they are relative to the project folder.
 */
function writeProject(): void {
  writeProjectFile("firestore.indexes.json", readFileSync(INDEX_FILE, "utf8"));
  writeProjectFile("firestore.rules", documentRules());
  writeProjectFile("storage.rules", fileRules());
  writeProjectFile("cors.json", [
    {
      origin: [MAIN_SITE_HOST, ...hosts].map((host) => `https://${host}`),
      method: ["GET"],
      maxAgeSeconds: 3600,
    },
  ]);
  writeProjectFile("firebase.json", {
    functions: [{ source: "functions", codebase: "zemora", ignore: ["node_modules"] }],
    firestore: { rules: "firestore.rules", indexes: "firestore.indexes.json" },
    storage: { rules: "storage.rules" },
    hosting: hostingRules("site"),
  });
}

print(`This changes in the project "${projectId}"`, steps);
print("Once in the project's console", byHand);
print("This will lack something", IS_LOCAL ? [] : warningsOf(settings));
print("Missing", missing);

/**
 * A dry run gets past missing settings, so that the whole plan can be seen before .env is
 * complete. A real run ends here with code 1, before any question is asked.
 */
const isDryRun = process.argv.includes("--dry-run");
if (missing.length > 0 && !isDryRun) process.exit(1);
// The dry run is tested first, so it never waits for an answer.
if (isDryRun || !(await confirm())) {
  console.log("Nothing was changed.");
  process.exit(0);
}

// This has to come before the login, because the command-line tool is itself one of the installed
// packages.
installPlatformPackages();
// Says who is signed in, or asks. A service account needs none of this.
if (process.stdin.isTTY && !process.env.GOOGLE_APPLICATION_CREDENTIALS) {
  run(PLATFORM_TOOL, ["login"], PROJECT_FOLDER);
}
/**
 * The build goes into the folder that firebase.json names as "site", and the folder is emptied
 * first so that files of an earlier build aren't published.
 */
const site = join(PROJECT_FOLDER, "site");
run("npm", ["run", "build", "--", "--outDir", site, "--emptyOutDir"], root);
// The platform sets the port itself, and refuses empty settings.
const { PORT: _port, HOSTS: _hosts, ...forBackEnd } = settings;
// Settings without a value are dropped: { A: "x", B: "" } is passed on as { A: "x" }.
await buildFunction(
  Object.fromEntries(
    Object.entries(forBackEnd).flatMap(([name, value]) => (value ? [[name, value]] : [])),
  ),
);
writeProject();
// Comes last, when the site, the function and the rules are all in the folder. A failure ends the
// command in run, so the address below is printed only after success.
run(PLATFORM_TOOL, ["deploy", `--project=${projectId}`], PROJECT_FOLDER);
console.log(`The site is at https://${MAIN_SITE_HOST}`);
process.exit(0);
