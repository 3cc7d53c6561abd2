// Runs before anything is installed, on any Node.js: plain JavaScript, no packages.
import { spawnSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const NEEDED = [20, 19];

/** Ends the command with one sentence. */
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

const packagesIn = (...path) => JSON.parse(readFileSync(join(root, ...path), "utf8")).packages;

/** Whether the installed packages match the lock file. */
function isInstalled() {
  try {
    const installed = packagesIn("node_modules", ".package-lock.json");
    return Object.entries(packagesIn("package-lock.json")).every(
      ([path, { version, optional }]) => {
        if (path === "") return true;
        return installed[path] ? installed[path].version === version : optional === true;
      },
    );
  } catch {
    return false;
  }
}

function installPackages() {
  if (isInstalled()) return;
  console.log("Installing packages …");
  const { status } = spawnSync("npm", ["ci", "--loglevel=error"], {
    cwd: root,
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  if (status !== 0)
    giveUp("The packages could not be installed. Check your connection and try again.");
}

export function prepare() {
  checkNode();
  installPackages();
}
