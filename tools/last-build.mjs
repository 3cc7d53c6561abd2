import { existsSync, readdirSync, statSync } from "node:fs";
import { join, relative } from "node:path";
import { giveUp, root } from "./prepare.mjs";

const changedAt = (file) => statSync(join(root, file)).mtimeMs;

/** All files of the site, without its tests. */
const sourceFiles = () => [
  "index.html",
  "vite.config.ts",
  ...["src", "public"].flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile() && !entry.name.includes(".test."))
      .map((entry) => relative(root, join(entry.parentPath, entry.name))),
  ),
];

/** Ends the command if there is no build of the local site, or if it is out of date. */
export function needBuild() {
  const page = join("dist", "index.html");
  if (!existsSync(join(root, page))) giveUp("There is no build yet. Make one first: npm run build");
  // A hosted site is published without its list of files.
  if (!existsSync(join(root, "dist", ".vite"))) {
    giveUp(
      "The last build is for the hosted project. Empty VITE_FIREBASE_API_KEY in .env, and build again: npm run build",
    );
  }
  const builtAt = changedAt(page);
  const newer = sourceFiles().find((file) => changedAt(file) > builtAt);
  if (newer) giveUp(`${newer} is newer than the last build. Build again first: npm run build`);
}
