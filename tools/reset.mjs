import { existsSync, rmSync } from "node:fs";
import { join } from "node:path";
import { giveUp, prepare, root } from "./prepare.mjs";

prepare();

const data = join(root, ".data");
if (existsSync(data)) {
  const { register } = await import("tsx/esm/api");
  register();
  const { lockDataFolder, unlockDataFolder } = await import("../backend/data-folder.ts");
  try {
    lockDataFolder(data);
  } catch {
    giveUp("The site is running with this data. Stop it first, then run npm run reset again.");
  }
  unlockDataFolder(data);
  rmSync(data, { recursive: true });
}
console.log("The local data is deleted. The next start begins with fresh sample data.");
