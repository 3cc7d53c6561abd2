/*
 * Drives the restart loop on a small temporary project, with a bare event emitter in place of the
 * file watcher.
 */
import { EventEmitter } from "node:events";
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test, vi } from "vitest";
import { runLatestCode } from "./development";

test("changed code starts at once, and a mistake waits for the next change", async () => {
  const root = mkdtempSync(join(tmpdir(), "development-"));
  onTestFinished(() => rmSync(root, { recursive: true }));
  const complaints = vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "log").mockImplementation(() => {});
  const watcher = new EventEmitter();
  const write = (file: string, code: string) => {
    writeFileSync(join(root, file), code);
    watcher.emit("all", "change", join(root, file));
  };
  mkdirSync(join(root, "backend"));
  mkdirSync(join(root, "src"));
  // Nobody listens to the watcher yet, so these two writes only create the files.
  write("src/rule.ts", "export const rule = 1;");
  write("backend/local-backend.ts", 'export { rule } from "../src/rule";');

  const started: unknown[] = [];
  // The spread makes a plain object of the module, which can be compared with a literal.
  await runLatestCode(root, watcher, async (code) => started.push({ ...code }));
  expect(started).toEqual([{ rule: 1 }]);

  write("src/page.ts", "The back end doesn't use this.");
  // The bundler accepts the unknown name. The error comes only when the bundle is imported, so
  // `start` isn't called for this version.
  write("src/rule.ts", "export const rule = nothing;");
  await expect.poll(() => complaints.mock.lastCall).toEqual([expect.stringContaining("waits")]);
  write("src/rule.ts", "export const rule = 2;");
  await expect.poll(() => started).toEqual([{ rule: 1 }, { rule: 2 }]);
});
