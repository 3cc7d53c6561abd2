/* Runs the quick commands of the README once, against the last build, so that none breaks unnoticed. */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { startBuiltSite } from "./built-site.mjs";
import { root } from "./prepare.mjs";

const COMMANDS = [
  ["pay", "bkash", "9AF3XYZ123", "1450"],
  ["message", "whatsapp", "01711000001", "Do you have a film camera?"],
  ["deploy", "--dry-run"],
  ["bench", "--without-limits"],
];

const site = await startBuiltSite();
const env = { ...process.env, PORT: new URL(site.origin).port };
for (const [name, ...rest] of COMMANDS) {
  // npm keeps what stands before `--` for itself and hands the rest to the script, so `--dry-run`
  // reaches the command.
  const command = spawn("npm", ["run", "--silent", name, "--", ...rest], {
    cwd: root,
    env,
    stdio: ["ignore", "pipe", "inherit"],
    shell: process.platform === "win32",
  });
  let output = "";
  command.stdout.on("data", (text) => (output += text));
  // "close" comes after the output has ended too, so a failure prints all of it.
  const [status] = await once(command, "close");
  if (status === 0) continue;
  console.error(`npm run ${name} failed:\n${output}`);
  // Sets only the exit code, so the other commands still run and the site is stopped.
  process.exitCode = 1;
}
site.stop();
