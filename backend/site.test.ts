import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, expect, test } from "vitest";
import { developmentSite, type Site } from "./site";

const root = mkdtempSync(join(tmpdir(), "site-"));
const server = createServer((request, response) => site(request, response));
let site: Site;

afterAll(() => {
  server.close();
  rmSync(root, { recursive: true });
});

test("the sources are served, and what is secret beside them is not", async () => {
  mkdirSync(join(root, ".data"));
  const files = ["notes.txt", ".env", ".data/zemora.db", ".data/zemora.db-wal"];
  for (const file of files) writeFileSync(join(root, file), "text");
  site = await developmentSite(server, root);
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  const { port } = server.address() as AddressInfo;
  const answers = files.map((file) => fetch(`http://127.0.0.1:${port}/${file}`));
  const statuses = (await Promise.all(answers)).map(({ status }) => status);
  expect(statuses).toEqual([200, 403, 403, 403]);
});
