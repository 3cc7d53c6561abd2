import { spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { giveUp, root } from "./prepare.mjs";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];
/** Needs a third less of the processor's time, but has no notifications. */
const SHELL = "chromium-headless-shell";

/** Where Chrome is installed on Mac and Windows, which don't put it on the PATH. */
function usualPlaces() {
  const { HOME = "", ProgramFiles, "ProgramFiles(x86)": olderPrograms, LOCALAPPDATA } = process.env;
  return [
    ...["/Applications", join(HOME, "Applications")].flatMap((folder) => [
      join(folder, "Google Chrome.app/Contents/MacOS/Google Chrome"),
      join(folder, "Chromium.app/Contents/MacOS/Chromium"),
    ]),
    ...[ProgramFiles, olderPrograms, LOCALAPPDATA]
      .filter(Boolean)
      .map((folder) => join(folder, "Google/Chrome/Application/chrome.exe")),
  ];
}

function canRun(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

const findProgram = (name) =>
  (process.env.PATH ?? "")
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(canRun);

/** Chromium or Chrome with all its features. If there is none, Playwright uses its own download. */
export const findWholeChromium = () =>
  process.env.CHROMIUM ?? NAMES.map(findProgram).find(Boolean) ?? usualPlaces().find(canRun);

/** The browser in the setting CHROMIUM, or else the fastest one that is installed. */
export const findChromium = () => process.env.CHROMIUM ?? findProgram(SHELL) ?? findWholeChromium();

/** Installs Debian's packages if we are root. */
function installPackages() {
  const mayInstall = process.getuid?.() === 0 && spawnSync("apt-get", ["--version"]).status === 0;
  if (!mayInstall) return;
  console.log("Installing Chromium …");
  const options = { env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" }, stdio: "ignore" };
  spawnSync("apt-get", ["update", "-qq"], options);
  // Older releases of Debian lack the second one.
  for (const name of ["chromium", SHELL]) {
    spawnSync("apt-get", ["install", "-y", "-qq", name], options);
  }
}

/** Downloads Playwright's own browser, which works for any user on any system. */
async function fetchOwnBrowser() {
  const { chromium } = await import("playwright-core");
  if (existsSync(chromium.executablePath())) return true;
  console.log("Fetching a browser for the journeys …");
  const playwright = join(root, "node_modules", "playwright-core", "cli.js");
  const { status } = spawnSync(process.execPath, [playwright, "install", "chromium"], {
    stdio: ["ignore", "ignore", "inherit"],
  });
  return status === 0 && existsSync(chromium.executablePath());
}

/** Installs a browser if there is none. Returns whether there is one now. */
export async function ensureChromium() {
  if (process.env.CHROMIUM || (findWholeChromium() && findProgram(SHELL))) return true;
  installPackages();
  return findWholeChromium() !== undefined || fetchOwnBrowser();
}

/** Opens a browser for a measurement, or ends the command. */
export async function launchChromium(...args) {
  if (!(await ensureChromium())) giveUp("This needs a browser: install Chromium.");
  const { chromium } = await import("playwright-core");
  return chromium.launch({ executablePath: findChromium(), args: ["--no-sandbox", ...args] });
}
