import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { type Backend, createBackend } from "./backend";
import { exitWithError } from "./exit-with-error";
import { migrate } from "./migrations";
import { addSampleData, lacksSampleData } from "./sample";
import { manyConversations } from "./sample/inbox/many-conversations";
import { manyOrders } from "./sample/many-orders";

const root = dirname(dirname(fileURLToPath(import.meta.url)));

/** "memory" stores nothing on disk; tests use it. */
function openFolder(): Backend {
  const folder = process.env.ZEMORA_DATA || join(root, ".data");
  try {
    return createBackend({ folder: folder === "memory" ? null : folder });
  } catch (error) {
    const reason = error instanceof Error ? error.message : String(error);
    return exitWithError(`The data folder "${folder}" can't be used. ${reason}`);
  }
}

/** Opens this machine's back end with its stored data, or with sample data at the first start. */
export async function openLocalBackend(): Promise<Backend> {
  const backend = openFolder();
  if (lacksSampleData(backend)) {
    await addSampleData(backend);
    backend.documents.setAll(manyOrders(Number(process.env.ZEMORA_ORDERS) || 0));
    backend.documents.setAll(manyConversations(Number(process.env.ZEMORA_CHATS) || 0));
  }
  migrate(backend.store);
  return backend;
}
