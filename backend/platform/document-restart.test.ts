/*
 * Kills a server process in the middle of its writes, then opens its folder in this process and
 * looks for every path that was confirmed before the end.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { openDatabase } from "../data-folder";
import { Documents } from "./documents";
import { SqliteTable } from "./sqlite-table";

test("after a crash during thousands of writes, all confirmed ones are still stored", async () => {
  const folder = mkdtempSync(join(tmpdir(), "zemora-killed-"));
  const server = spawn(
    process.execPath,
    ["--import", "tsx", "backend/testing/document-server.ts", folder],
    { stdio: ["ignore", "ignore", "inherit", "ipc"] },
  );
  onTestFinished(() => {
    server.kill("SIGKILL");
    rmSync(folder, { recursive: true });
  });

  const MANY = 20_000;
  const confirmed: string[] = [];
  server.on("message", (path: string) => {
    // push returns the new length, so the signal is sent once, at the 300th confirmation.
    // Confirmations already on their way may still be added.
    if (confirmed.push(path) === 300) server.kill("SIGKILL");
  });
  // The empty callback takes the errors of messages that can't be sent after the kill; without it
  // they would be emitted as error events.
  for (let at = 0; at < MANY; at++) server.send([[`writes/${at}`, { at }]], () => {});
  await once(server, "exit");

  const documents = new Documents(new SqliteTable(openDatabase(folder)));
  expect(confirmed.length).toBeGreaterThanOrEqual(300);
  // Shows that the kill came before all writes were confirmed.
  expect(confirmed.length).toBeLessThan(MANY);
  expect(confirmed.filter((path) => !documents.get(path))).toEqual([]);
});
