/*
 * Measures the compressed files of the last build and fails if the page shell, the start-up or a
 * page is over its limit. The manifest tells which files a module imports; following it from
 * index.html gives the start-up files, and from a page the files that this page adds. Weights are
 * kept by file, since pages share many of them.
 */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { loadEnv } from "vite";
import { needBuild } from "./last-build.mjs";
import { root } from "./prepare.mjs";

/** In kB, compressed with gzip. */
const SHELL_LIMIT = 30;
/**
 * For the start-up files without the settings of the business, which are subtracted below.
 */
const START_LIMIT = 255;

/** Limits for a page, without the start-up files and the frame of the console. */
const SITE_PAGE = { kB: 62, files: 3 };
const CONSOLE_PAGE = { kB: 120, files: 8 };
const CONSOLE_FRAME = "src/app/routes/console.tsx";

needBuild();
const dist = join(root, "dist");
const manifest = JSON.parse(readFileSync(join(dist, ".vite", "manifest.json"), "utf8"));

const weights = new Map();
const weightOf = (file) => {
  if (!weights.has(file)) weights.set(file, gzipSync(readFileSync(join(dist, file))).length / 1000);
  return weights.get(file);
};

/** All files that a module imports. */
function filesOf(key, found = new Set()) {
  // `found` is both the result and the record of what was visited, so shared or circular imports
  // end here. A set that is passed in gets filled, which is why the console's start gets a copy of
  // `start`. Dynamic imports are not followed.
  const chunk = manifest[key];
  if (found.has(chunk.file)) return found;
  found.add(chunk.file);
  for (const style of chunk.css ?? []) found.add(style);
  for (const other of chunk.imports ?? []) filesOf(other, found);
  return found;
}

const sum = (files) => [...files].reduce((total, file) => total + weightOf(file), 0);

/**
 * Here, index.html is a key of the manifest and stands for the start-up code; the page shell is
 * the HTML file itself.
 */
const start = filesOf("index.html");
// The settings of a business are in these files, too, and may be as long as they need to be.
const ownSettings = gzipSync(JSON.stringify(loadEnv("production", root))).length / 1000;
/**
 * An estimate, as the settings are compressed alone here but together with other code in the
 * build.
 */
const startWeight = sum(start) - ownSettings;
const consoleStart = filesOf(CONSOLE_FRAME, new Set(start));

/**
 * A page is a module of src/ that is loaded on demand. The one nearest its limit comes first: 31
 * of 62 kB ranks before 48 of 120 kB.
 */
const pages = Object.entries(manifest)
  .filter(([key, chunk]) => chunk.isDynamicEntry && key.startsWith("src/"))
  .map(([name]) => {
    const isConsole = name.startsWith("src/console/");
    // Pages of the console open inside its frame, so the frame's files don't count for them. The
    // frame itself is measured against the start-up files alone, with the limit of a console page.
    const before = isConsole ? consoleStart : start;
    const own = [...filesOf(name)].filter((file) => !before.has(file));
    const limit = isConsole || name === CONSOLE_FRAME ? CONSOLE_PAGE : SITE_PAGE;
    return { name, files: own.length, weight: sum(own), limit };
  })
  .sort((a, b) => b.weight / b.limit.kB - a.weight / a.limit.kB);

const isTooMuch = ({ weight, files, limit }) => weight > limit.kB || files > limit.files;

const shellWeight = weightOf("index.html");
console.log(`Page shell: ${shellWeight.toFixed(0)} of ${SHELL_LIMIT} kB gzipped`);
console.log(`Start-up: ${startWeight.toFixed(0)} of ${START_LIMIT} kB`);
const tooMuch = pages.filter(isTooMuch);
// Lists all pages over a limit or, if there are none, the five nearest their limit in weight.
for (const { name, files, weight, limit } of tooMuch.length > 0 ? tooMuch : pages.slice(0, 5)) {
  const kB = weight.toFixed(0).padStart(3);
  console.log(`  ${kB} of ${limit.kB} kB in ${files} of ${limit.files} files  ${name}`);
}

if (shellWeight > SHELL_LIMIT || startWeight > START_LIMIT || tooMuch.length > 0) {
  console.error("Too large: load code that the first view doesn't need when it is first used.");
  process.exit(1);
}
