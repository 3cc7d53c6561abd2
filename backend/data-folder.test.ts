/*
 * Checks the folder lock with a second real process, because a process that already holds the lock
 * is let in again.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { openDatabase } from "./data-folder";

test("a folder in use names the process that uses it, and is free once that has ended", async () => {
  const folder = mkdtempSync(join(tmpdir(), "data-folder-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const server = spawn(
    process.execPath,
    ["--import", "tsx", "backend/testing/document-server.ts", folder],
    { stdio: ["ignore", "pipe", "inherit"] },
  );
  await once(server.stdout, "data");
  expect(() => openDatabase(folder)).toThrow(`stop process ${server.pid} first`);
  // The child gets no chance to unlock, so the folder becomes free only because the system drops a
  // dead process's file lock.
  server.kill("SIGKILL");
  await once(server, "exit");
  openDatabase(folder).close();
});
