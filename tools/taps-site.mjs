/*
 * Serves the built site from a backend in this process and logs each commit's changes with the
 * record before and after. A caller marks a point with `watch`, acts, waits with `rest`, and then
 * reads from `changes` what was written since that point. `undo` goes back over the whole log, not
 * just the part since the mark.
 */
import { createServer } from "node:http";
import { join } from "node:path";
import { createBackend } from "../backend/backend.ts";
import { addSampleData } from "../backend/sample/index.ts";
import { PEOPLE } from "../backend/sample/people.ts";
import { builtSite } from "../backend/site.ts";
import { root } from "./prepare.mjs";

/** "v4Orders: status, updatedAt" */
function describe({ path, before, after }) {
  // Collections stand at the even places of a path: "a/1/b/2" gives "a,b", without the ids.
  const collection = path.split("/").filter((_, at) => at % 2 === 0);
  if (!after) return `${collection}: deleted`;
  if (!before) return `${collection}: new`;
  const names = Object.keys({ ...before.fields, ...after.fields });
  const changed = names.filter(
    (name) => JSON.stringify(before.fields[name]) !== JSON.stringify(after.fields[name]),
  );
  return `${collection}: ${changed.join(", ")}`;
}

/** The built site with sample data. It remembers each change, and can undo them all. */
export async function openUndoableSite() {
  const backend = createBackend({ folder: null, passwordCost: 2 });
  await addSampleData(backend);
  const lines = [{ productId: "sample-mouse", quantity: 1 }];
  backend.documents.setAll([[`v4Carts/${PEOPLE.customer.uid}`, { lines }]]);
  // They would react to the undone changes, too.
  backend.stopJobs();
  let changes = [];
  let begin = 0;
  // Listens only after the sample data and the cart are written, so `undo` returns to them and
  // doesn't remove them.
  backend.documents.onCommit((made) => changes.push(...made));
  const serveFile = builtSite(join(root, "dist"));
  const server = createServer((request, response) => {
    if (!backend.handle(request, response)) serveFile(request, response);
  });
  await new Promise((resolve) => server.listen(0, "127.0.0.1", resolve));
  return {
    origin: `http://localhost:${server.address().port}`,
    /** From here on, `changes` lists what happens. */
    watch() {
      begin = changes.length;
    },
    changes: () => changes.slice(begin).map(describe),
    /** Waits until nothing is written any more. */
    async rest() {
      // No length equals -1, so it waits at least once, and ends after 150 ms without a new
      // change.
      for (let count = -1; count !== changes.length; ) {
        count = changes.length;
        await new Promise((resolve) => setTimeout(resolve, 150));
      }
    },
    undo() {
      // The first entry of a path holds its oldest state: after A to B and B to C, A is written
      // back. Without a `before`, the record was new and is deleted.
      const first = new Map();
      for (const { path, before } of changes) if (!first.has(path)) first.set(path, before);
      backend.documents.commit(
        Array.from(first, ([path, before]) =>
          before ? { kind: "set", path, fields: before.fields } : { kind: "delete", path },
        ),
      );
      changes = [];
      begin = 0;
    },
  };
}
