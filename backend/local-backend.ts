import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { type Backend, createBackend } from "./backend";
import { DISK_IS_FULL, isDiskFull } from "./data-folder";
import { exitWithError } from "./exit-with-error";
import { pretendShopsAre } from "./japan/pages";
import { migrate } from "./migrations";
import { readPretendPage } from "./pretend-japan/pages";

const root = dirname(dirname(fileURLToPath(import.meta.url)));

const DATA_FOLDER = process.env.ZEMORA_DATA || join(root, ".data");

const exitWithoutData = (folder: string, reason: string): never =>
  exitWithError(`The data folder "${folder}" can't be used. ${reason}`);

function openFolder(folder: string): Backend {
  try {
    return createBackend({ folder: folder === "memory" ? null : folder });
  } catch (error) {
    return exitWithoutData(folder, error instanceof Error ? error.message : String(error));
  }
}

/** True at the first start, and after one that was interrupted. */
export const lacksSampleData = ({ documents }: Backend): boolean =>
  // User records are created with the accounts; all other documents are stored together
  // afterwards.
  [...documents].every(({ collection }) => collection === "users");

/**
 * Opens this machine's back end with its stored data, or with sample data at the first start.
 * "memory" stores nothing on disk; tests use it.
 */
export async function openLocalBackend(folder = DATA_FOLDER): Promise<Backend> {
  const backend = openFolder(folder);
  try {
    if (process.env.ZEMORA_SAMPLE !== "none" && lacksSampleData(backend)) {
      pretendShopsAre(readPretendPage);
      // Loaded only here: that takes as long as all other code together.
      const { addSampleData } = await import("./sample");
      await addSampleData(backend);
    }
    migrate(backend.store);
  } catch (error) {
    if (isDiskFull(error)) exitWithoutData(folder, DISK_IS_FULL);
    throw error;
  }
  // From now on, pages of shops come over HTTP.
  pretendShopsAre(null);
  return backend;
}
