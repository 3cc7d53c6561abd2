/* Builds with the settings in `.env.hosted` and checks that nothing is left of the local site. */
import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { build } from "vite";
import { root } from "./prepare.mjs";

/**
 * Takes up to 60 characters before a local name and 20 after it, so that the report shows where it
 * stands. The dot doesn't cross line breaks, so the excerpt stays on one line.
 */
const LOCAL = /.{0,60}(?:localhost|demo-zemora|zemora-local|zemora\.example).{0,20}/;

const folder = mkdtempSync(join(tmpdir(), "zemora-hosted-"));
try {
  await build({ root, mode: "hosted", logLevel: "error", build: { outDir: folder } });
  const pages = readdirSync(folder, { recursive: true }).filter((file) => file.endsWith(".html"));
  const left = pages.flatMap((file) => {
    // Without a match the empty list leaves text undefined, and the page adds nothing to the
    // report.
    const [text] = LOCAL.exec(readFileSync(join(folder, file), "utf8")) ?? [];
    return text ? [`${file}: ${text}`] : [];
  });
  for (const line of left) console.error(line);
  const isOwn = readFileSync(join(folder, "tokusho.html"), "utf8").includes("HOSTED PERSON");
  if (!isOwn) console.error("tokusho.html doesn't name the operator from the settings");
  const local = ["images/products", "images/stores", ".vite"].filter((path) =>
    existsSync(join(folder, path)),
  );
  if (local.length > 0) console.error(`Files of the local site are published: ${local.join(", ")}`);
  // Sets the code instead of calling process.exit, which would skip the finally block and leave
  // the temporary folder behind.
  process.exitCode = left.length > 0 || !isOwn || local.length > 0 ? 1 : 0;
} finally {
  rmSync(folder, { recursive: true, force: true });
}
