// Runs before anything is installed, on any Node.js: plain JavaScript, no packages.
import { spawnSync } from "node:child_process";
import { copyFileSync, existsSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const NEEDED = [20, 19];

/** Ends the command with one plain sentence. */
export function giveUp(sentence) {
  console.error(sentence);
  process.exit(2);
}

function checkNode() {
  const [major, minor] = process.versions.node.split(".").map(Number);
  if (major < NEEDED[0] || (major === NEEDED[0] && minor < NEEDED[1])) {
    giveUp(
      `Zemora needs Node.js ${NEEDED.join(".")} or newer; this is ${process.versions.node}. Install a newer one from nodejs.org and try again.`,
    );
  }
}

function installPackages() {
  const lock = join(root, "package-lock.json");
  const installed = join(root, "node_modules", ".installed-lock.json");
  if (existsSync(installed) && readFileSync(installed).equals(readFileSync(lock))) return;
  console.log("Installing packages …");
  const { status } = spawnSync("npm", ["ci", "--loglevel=error"], {
    cwd: root,
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  if (status !== 0)
    giveUp("The packages could not be installed. Check your connection and try again.");
  copyFileSync(lock, installed);
}

export function prepare() {
  checkNode();
  installPackages();
}
