import { readFileSync } from "node:fs";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { root } from "./prepare.mjs";

const START_LIMIT = 265;
const PAGE_LIMIT = 60;

const dist = join(root, "dist");
const manifest = JSON.parse(readFileSync(join(dist, ".vite", "manifest.json"), "utf8"));

const weights = new Map();
const weightOf = (file) => {
  if (!weights.has(file)) weights.set(file, gzipSync(readFileSync(join(dist, file))).length / 1000);
  return weights.get(file);
};

/** Every file that a module needs before it can run. */
function filesOf(key, found = new Set()) {
  const chunk = manifest[key];
  if (found.has(chunk.file)) return found;
  found.add(chunk.file);
  for (const style of chunk.css ?? []) found.add(style);
  for (const other of chunk.imports ?? []) filesOf(other, found);
  return found;
}

const sum = (files) => [...files].reduce((total, file) => total + weightOf(file), 0);

const start = filesOf("index.html");
const startWeight = sum(start);

const pages = Object.entries(manifest)
  .filter(([key, chunk]) => chunk.isDynamicEntry && key.startsWith("src/"))
  .map(([key]) => ({
    name: key,
    weight: sum([...filesOf(key)].filter((file) => !start.has(file))),
  }))
  .sort((a, b) => b.weight - a.weight);

console.log(`Start-up: ${startWeight.toFixed(0)} of ${START_LIMIT} kB gzipped`);
for (const { name, weight } of pages.slice(0, 5)) {
  console.log(`  ${weight.toFixed(0).padStart(3)} of ${PAGE_LIMIT} kB  ${name}`);
}

const tooHeavy = pages.filter(({ weight }) => weight > PAGE_LIMIT);
if (startWeight > START_LIMIT || tooHeavy.length > 0) {
  console.error("Too heavy: load what the first picture doesn't need when it is first used.");
  process.exit(1);
}
