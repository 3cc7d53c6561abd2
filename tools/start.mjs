import { spawn } from "node:child_process";
import { existsSync, readdirSync, statSync } from "node:fs";
import { join } from "node:path";
import { prepare, root } from "./prepare.mjs";

/** The server's exit codes: see backend/exit-with-error.ts and backend/development.ts. */
const SETTINGS_ARE_WRONG = 2;
const START_AGAIN = 3;

/** A server that runs for less time would only fail again. */
const LEAST_MS = 5_000;

prepare();

const settings = existsSync(join(root, ".env")) ? ["--env-file=.env"] : [];
let stopping = false;
let server;

function run() {
  const startedAt = Date.now();
  let runningSince = Number.POSITIVE_INFINITY;
  // Options such as --inspect are for the server.
  const options = [...process.argv.slice(2), ...settings, "--import", "tsx"];
  server = spawn(process.execPath, [...options, "backend/server.ts"], {
    cwd: root,
    // It is the local site, even where .env already names the hosted project.
    env: { ...process.env, VITE_FIREBASE_API_KEY: "" },
    // The server ends when this channel closes, even if this process is killed.
    stdio: ["inherit", "inherit", "inherit", "ipc"],
  });
  server.on("message", () => {
    runningSince = Date.now();
  });
  server.on("exit", (code) => {
    if (stopping || code === 0 || code === SETTINGS_ARE_WRONG) process.exit(code ?? 0);
    if (code === START_AGAIN) run();
    else if (Date.now() - runningSince < LEAST_MS) runAfterChange(startedAt);
    else {
      console.error("The server ended unexpectedly and starts again.");
      run();
    }
  });
}

function runAfterChange(startedAt) {
  console.error("The server could not start. It tries again after your next change in backend/.");
  const backend = join(root, "backend");
  const timer = setInterval(() => {
    const files = readdirSync(backend, { recursive: true });
    if (!files.some((file) => statSync(join(backend, file)).mtimeMs > startedAt)) return;
    clearInterval(timer);
    run();
  }, 500);
}

for (const signal of ["SIGINT", "SIGTERM"]) {
  process.on(signal, () => {
    stopping = true;
    if (server.exitCode !== null) process.exit();
    server.kill(signal);
  });
}

run();
