/*
 * Prepares the folder from which the platform's command-line tool deploys or emulates the back
 * end. Installing comes first: it creates the folder and brings the tool itself. After that the
 * back end can be bundled into the function's folder, and the callers can add their rules and
 * configuration beside it. The search for an installed Firestore emulator stands alone and only
 * reads the file system.
 */
import { spawnSync } from "node:child_process";
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readFileSync,
  realpathSync,
  writeFileSync,
} from "node:fs";
import { delimiter, dirname, join } from "node:path";
import { build } from "esbuild";
import { learnTopicsNow } from "./learn-topics-now";
import { giveUp, root } from "./prepare.mjs";

/** What the platform's own command-line tool reads. All of it is made from the code. */
export const PROJECT_FOLDER = join(root, ".hosted");
const FUNCTIONS = join(PROJECT_FOLDER, "functions");

/** The platform's command-line tool. */
export const PLATFORM_TOOL = join(FUNCTIONS, "node_modules", ".bin", "firebase");

/** Installs the packages that only the hosted platform needs. */
export function installPlatformPackages(): void {
  const wanted = join(root, "backend/hosted/package.json");
  const installed = join(FUNCTIONS, "package.json");
  mkdirSync(FUNCTIONS, { recursive: true });
  // The copied package.json serves as the record of what was installed. Any difference from the
  // wanted one, or a missing tool, leads to a new installation.
  const isInstalled =
    existsSync(PLATFORM_TOOL) &&
    existsSync(installed) &&
    readFileSync(installed, "utf8") === readFileSync(wanted, "utf8");
  if (isInstalled) return;
  console.log("Installing the platform's packages …");
  copyFileSync(wanted, installed);
  const { status } = spawnSync("npm", ["install", "--loglevel=error", "--no-package-lock"], {
    cwd: FUNCTIONS,
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  if (status !== 0) giveUp("The packages could not be installed. Check your connection.");
}

/** Bundles the back end into the folder of the function. */
export async function buildFunction(settings: Record<string, string> = {}): Promise<void> {
  await build({
    entryPoints: ["back-end", "pictures"].map((name) => join(root, `backend/hosted/${name}.ts`)),
    outdir: FUNCTIONS,
    outExtension: { ".js": ".mjs" },
    bundle: true,
    platform: "node",
    format: "esm",
    target: "node20",
    sourcemap: "linked",
    sourcesContent: false,
    logLevel: "warning",
    plugins: [learnTopicsNow(FUNCTIONS)],
    // Some packages load Node's modules in the older way.
    banner: {
      js: 'import { createRequire } from "node:module"; const require = createRequire(import.meta.url);',
    },
  });
  // These two aren't bundled but copied as they are, next to back-end.mjs and pictures.mjs.
  for (const file of ["index.mjs", "reader.mjs"]) {
    copyFileSync(join(root, "backend/hosted", file), join(FUNCTIONS, file));
  }
  // The quotes keep spaces and # inside a value, and a line break is written as \n, so each
  // setting stays on one line: a b becomes NAME="a b".
  const lines = Object.entries(settings).map(([name, value]) => `${name}=${JSON.stringify(value)}`);
  writeFileSync(join(FUNCTIONS, ".env"), lines.join("\n"));
}

/**
 * Text such as rules is written unchanged, and anything else as indented JSON. The folder has to
 * exist already.
 */
export const writeProjectFile = (name: string, content: string | object): void =>
  writeFileSync(
    join(PROJECT_FOLDER, name),
    typeof content === "string" ? content : JSON.stringify(content, null, 2),
  );

/** Firestore's emulator of the Google Cloud SDK, where it is installed. */
export function installedFirestore(): string | undefined {
  const folders = (process.env.PATH ?? "").split(delimiter);
  // Takes the first gcloud on the PATH, as a shell would.
  const gcloud = folders.map((folder) => join(folder, "gcloud")).find((file) => existsSync(file));
  // Links are resolved first, because the command is often linked from another folder. Two steps
  // up then lead from /opt/sdk/bin/gcloud to /opt/sdk, where the emulator would lie.
  const program =
    gcloud &&
    join(
      dirname(dirname(realpathSync(gcloud))),
      "platform/cloud-firestore-emulator/cloud_firestore_emulator",
    );
  return program && existsSync(program) ? program : undefined;
}
