// Runs before anything is installed, on any Node.js: plain JavaScript, no packages.
import { spawnSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** Ends the command with one sentence. */
export function giveUp(sentence) {
  console.error(sentence);
  process.exit(2);
}

/** Loads the site's own settings, which may name another port or data folder. */
export function loadSettings() {
  const file = join(root, ".env");
  if (existsSync(file)) process.loadEnvFile(file);
}

/** Vite has the same limits. They are in package.json, too. */
export function isNodeFit(version) {
  const [major, minor] = version.split(".").map(Number);
  return (major === 20 && minor >= 19) || (major === 22 && minor >= 12) || major > 22;
}

function checkNode() {
  const { node } = process.versions;
  if (isNodeFit(node)) return;
  giveUp(
    `Zemora needs Node.js 20.19 or 22.12, or newer; this is ${node}. Install the latest LTS version from nodejs.org and try again.`,
  );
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
