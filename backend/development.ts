import type { EventEmitter } from "node:events";
import { mkdir, writeFile } from "node:fs/promises";
import type { Server } from "node:http";
import { dirname, join } from "node:path";
import { pathToFileURL } from "node:url";
import { bundleOptions } from "./bundle";
import { DISK_IS_FULL, isDiskFull } from "./data-folder";
import { exitWithError } from "./exit-with-error";
import { OTHER_HOSTS } from "./http";
import type { Site } from "./site";

/**
 * Files inside the source folder that must not be served. The last pattern is the data folder's
 * database.
 */
const SECRET_FILES = [
  ".env",
  ".env.*",
  ".npmrc",
  "*.{crt,pem,key,p12,pfx,cer,der}",
  "**/.git/**",
  "zemora.db*",
];

/** Serves the site from its sources and reloads after each change. */
export async function openDevelopmentSite(server: Server, root: string) {
  const { createLogger, createServer } = await import("vite");
  const customLogger = createLogger("warn");
  const { error: print } = customLogger;
  const printed = new Set<string>();
  // Every module that imports a broken file reports the same error again.
  customLogger.error = (text, options) => {
    const mistake = options?.error?.message ?? text;
    if (!printed.has(mistake)) print(text.replace(/\n\s+at .*node_modules.*/g, ""), options);
    printed.add(mistake);
  };
  const vite = await createServer({
    root,
    appType: "spa",
    server: {
      middlewareMode: true,
      hmr: { server },
      allowedHosts: [".localhost", ...OTHER_HOSTS],
      fs: { deny: SECRET_FILES },
      watch: { ignored: ["**/.data/**"] },
    },
    clearScreen: false,
    customLogger,
  });
  vite.watcher.on("all", () => printed.clear());
  const site: Site = (request, response) => vite.middlewares(request, response);
  return { site, watcher: vite.watcher };
}

type LocalBackend = typeof import("./local-backend");

/** Editors save several files at once, so wait until changes stop. */
const QUIET_MS = 50;

/** Files that keep running while the back end restarts. */
const FRAME = /[\\/]backend[\\/](bundle|connections|development|server|site)\.ts$/;

/** Exit code that asks the start script for a new process. */
const START_AGAIN = 3;

/** Each version stays in memory and takes about 15 MB. */
const MOST_VERSIONS = 100;

/**
 * Starts the back end, and restarts it when its code changes, including shared rules in `src`.
 * After an error it reports once and waits for the next change. Resolves when the back end runs.
 */
export async function runLatestCode(
  root: string,
  watcher: Pick<EventEmitter, "on">,
  start: (code: LocalBackend) => Promise<unknown>,
): Promise<void> {
  const { build } = await import("esbuild");
  const file = join(root, ".data", "development.mjs");
  const options = { ...bundleOptions(root, "local-backend.ts", file), write: false } as const;
  let version = 0;
  let running = "";

  async function update(): Promise<void> {
    const [code] = (await build(options)).outputFiles;
    if (!code || code.hash === running) return;
    if (version === MOST_VERSIONS) process.exit(START_AGAIN);
    await mkdir(dirname(file), { recursive: true });
    await writeFile(file, code.contents);
    await start(await import(`${pathToFileURL(file)}?version=${++version}`));
    running = code.hash;
    if (version > 1) console.log("The back end runs with your change.");
  }

  return new Promise((resolve) => {
    let updating = Promise.resolve();
    const queueUpdate = () => {
      updating = updating.then(update).then(resolve, (error) => {
        if (isDiskFull(error)) exitWithError(DISK_IS_FULL);
        running = "";
        // The bundler has already printed its own errors.
        if (!("errors" in error)) console.error(error);
        console.error("The back end waits for your next change.");
      });
    };
    let timer: NodeJS.Timeout;
    watcher.on("all", (_event, path) => {
      if (FRAME.test(path)) process.exit(START_AGAIN);
      if (!/\.(ts|tsx)$/.test(path)) return;
      clearTimeout(timer);
      timer = setTimeout(queueUpdate, QUIET_MS);
    });
    queueUpdate();
  });
}
