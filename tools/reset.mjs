/*
 * Deletes the data of the local site, so that the next start makes sample data again. Packages and
 * settings come first, as they provide the tools and the folder's name. Taking the lock then shows
 * whether a server still uses the data, and only after that are the files deleted.
 */
import { existsSync, readdirSync, rmdirSync, rmSync } from "node:fs";
import { join, resolve } from "node:path";
import { giveUp, loadSettings, prepare, root } from "./prepare.mjs";

prepare();
loadSettings();
const folder = resolve(root, process.env.ZEMORA_DATA || ".data");

if (!existsSync(join(folder, "zemora.db"))) {
  console.log(`There is no data in ${folder}. The next start begins with sample data.`);
  process.exit();
}

/**
 * Must come before the next import, which loads a TypeScript file.
 */
const { register } = await import("tsx/esm/api");
register();
const { DATA_FILES, lockDataFolder, unlockDataFolder } = await import("../backend/data-folder.ts");
try {
  lockDataFolder(folder);
  unlockDataFolder(folder);
} catch (error) {
  // A damaged lock is deleted with the rest.
  if (error.cause?.code === "SQLITE_BUSY") {
    giveUp("The site is running with this data. Stop it first, then run npm run reset again.");
  }
}
for (const name of DATA_FILES) rmSync(join(folder, name), { recursive: true, force: true });
// Other files in the folder are kept, and then the folder stays, too.
if (readdirSync(folder).length === 0) rmdirSync(folder);
console.log(`The data in ${folder} is deleted. The next start begins with fresh sample data.`);
