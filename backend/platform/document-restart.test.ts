import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { doc, setDoc, terminate } from "firebase/firestore";
import { expect, onTestFinished, test } from "vitest";
import { openDatabase } from "../data-folder";
import { connectDocuments } from "../testing/document-clients";
import { Documents } from "./documents";
import { SqliteTable } from "./sqlite-table";

test("after a crash during a thousand writes, all confirmed ones are still stored", async () => {
  const folder = mkdtempSync(join(tmpdir(), "zemora-killed-"));
  const server = spawn(
    process.execPath,
    ["--import", "tsx", "backend/testing/document-server.ts", folder],
    { stdio: ["ignore", "pipe", "inherit"] },
  );
  onTestFinished(() => {
    server.kill("SIGKILL");
    rmSync(folder, { recursive: true });
  });
  const [port] = await once(server.stdout, "data");
  const db = connectDocuments(Number(port));

  const confirmed: string[] = [];
  for (let at = 0; at < 1000; at++) {
    const path = `writes/${at}`;
    setDoc(doc(db, path), { at }).then(
      () => confirmed.push(path),
      () => {},
    );
  }
  await expect.poll(() => confirmed.length, { interval: 1 }).toBeGreaterThan(300);
  server.kill("SIGKILL");
  await once(server, "exit");
  await terminate(db);

  const documents = new Documents(new SqliteTable(openDatabase(folder)));
  expect(confirmed.length).toBeLessThan(1000);
  expect(confirmed.filter((path) => !documents.get(path))).toEqual([]);
});
