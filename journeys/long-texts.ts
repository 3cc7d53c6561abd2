import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { createBackend } from "../backend/backend";
import { isMap, type Plain } from "../backend/platform/values";
import { addSampleData } from "../backend/sample";
import { builtSite } from "../backend/site";
import type { Site } from "./zemora";

const LINK = `https://shop.example.co.jp/item?name=${"long".repeat(60)}`;

/** Fields whose values people choose from a list. */
const CHOSEN = ["category", "categories", "categorySummary", "subcategory", "marketplace"];

/** Texts that people write contain a space. Ids, statuses and file addresses don't. */
function withLinks(value: unknown): unknown {
  if (typeof value === "string") return value.includes(" ") ? LINK : value;
  if (Array.isArray(value)) return value.map(withLinks);
  return isMap(value) ? linkFields(value) : value;
}

const linkFields = (fields: Plain): Plain =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      CHOSEN.includes(name) ? value : withLinks(value),
    ]),
  );

/** Serves the built site with sample data in which every text is one long link. */
export async function startSiteOfLongTexts(): Promise<Site> {
  const backend = createBackend({ folder: null });
  const written = new Map<string, Plain>();
  const stop = backend.documents.onCommit((changes) => {
    for (const { path, after } of changes) if (after) written.set(path, after.fields);
  });
  await addSampleData(backend);
  stop();
  backend.documents.setAll([...written].map(([path, fields]) => [path, linkFields(fields)]));

  const site = builtSite("dist");
  const server = createServer((request, response) => {
    if (!backend.handle(request, response)) site(request, response);
  });
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  return {
    origin: `http://localhost:${(server.address() as AddressInfo).port}`,
    async stop() {
      server.closeAllConnections();
      server.close();
      backend.close();
    },
  };
}
