import { spawnSync } from "node:child_process";
import { accessSync, constants, existsSync } from "node:fs";
import { delimiter, join } from "node:path";
import { root } from "./prepare.mjs";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];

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

/**
 * The browser in the setting CHROMIUM, or else the first one on the PATH or in its usual place.
 * If there is none, Playwright uses its own download.
 */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const folders = (process.env.PATH ?? "").split(delimiter);
  return [
    ...folders.flatMap((folder) => NAMES.map((name) => join(folder, name))),
    ...usualPlaces(),
  ].find(canRun);
}

/** Installs Debian's package if we are root. */
function installPackage() {
  const mayInstall = process.getuid?.() === 0 && spawnSync("apt-get", ["--version"]).status === 0;
  if (!mayInstall) return;
  console.log("Installing Chromium …");
  const environment = { ...process.env, DEBIAN_FRONTEND: "noninteractive" };
  spawnSync("apt-get", ["update", "-qq"], { env: environment, stdio: "ignore" });
  spawnSync("apt-get", ["install", "-y", "-qq", "chromium"], { env: environment, stdio: "ignore" });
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
  if (findChromium()) return true;
  installPackage();
  return findChromium() !== undefined || fetchOwnBrowser();
}
