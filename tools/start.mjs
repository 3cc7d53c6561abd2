import { spawn } from "node:child_process";
import { existsSync, rmSync } from "node:fs";
import { join } from "node:path";
import { prepare, root } from "./prepare.mjs";

/** The server's way of saying that starting again would not help. */
const SETTINGS_ARE_WRONG = 2;

prepare();

const data = join(root, ".data");
if (process.argv.includes("--reset")) {
  rmSync(data, { recursive: true, force: true });
  console.log("The local data is gone. The next start begins with fresh sample data.");
  process.exit(0);
}

const settings = existsSync(join(root, ".env")) ? ["--env-file=.env"] : [];
let stopping = false;
let server;

function run() {
  const startedAt = Date.now();
  server = spawn(process.execPath, [...settings, "--import", "tsx", "backend/server.ts"], {
    cwd: root,
    stdio: "inherit",
  });
  server.on("exit", (code) => {
    if (stopping || code === 0 || code === SETTINGS_ARE_WRONG) process.exit(code ?? 0);
    console.error("The server ended unexpectedly and starts again.");
    // One that dies at once gets a moment, so that a broken start doesn't spin.
    setTimeout(run, Date.now() - startedAt < 5_000 ? 1_000 : 0);
  });
}

for (const signal of ["SIGINT", "SIGTERM"]) {
  process.on(signal, () => {
    stopping = true;
    server.kill(signal);
  });
}

run();
