import { spawn } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { ensureChromium } from "./chromium.mjs";
import { giveUp, prepare, root } from "./prepare.mjs";
import { ensureWebKit } from "./webkit.mjs";

prepare();
if (!(await ensureChromium())) {
  giveUp("The journeys need a browser: install Chromium (Debian: apt-get install chromium).");
}

const reports = mkdtempSync(join(tmpdir(), "zemora-test-"));
const counts = { passed: 0, failed: 0 };

/** All others are installed packages. */
const OWN_PROGRAMS = { node: process.execPath, npm: "npm" };

/** Runs one tool; its output is shown when it has ended, so that parallel ones don't mix. */
function run(title, tool, args, environment = {}) {
  const startedAt = Date.now();
  return new Promise((resolve) => {
    let output = "";
    const program = OWN_PROGRAMS[tool] ?? join(root, "node_modules", ".bin", tool);
    const child = spawn(program, args, {
      cwd: root,
      env: { ...process.env, ...environment },
      shell: process.platform === "win32",
    });
    child.stdout.on("data", (text) => (output += text));
    child.stderr.on("data", (text) => (output += text));
    child.on("close", (status) => {
      const seconds = ((Date.now() - startedAt) / 1000).toFixed(0);
      console.log(`${status === 0 ? "✓" : "✗"} ${title} (${seconds} s)`);
      if (status !== 0) console.log(output);
      resolve(status === 0);
    });
  });
}

function count(passed, failed) {
  counts.passed += passed;
  counts.failed += failed;
}

async function check(...command) {
  const ok = await run(...command);
  count(ok ? 1 : 0, ok ? 0 : 1);
  return ok;
}

async function runUnitTests() {
  const report = join(reports, "unit.json");
  const ok = await run("Unit and service tests", "vitest", [
    "run",
    "--reporter=default",
    "--reporter=json",
    `--outputFile.json=${report}`,
  ]);
  const { numPassedTests, numFailedTests } = readReport(report, {
    numPassedTests: 0,
    numFailedTests: 0,
  });
  // A file that can't be loaded has no failed test, but it has failed.
  count(numPassedTests, Math.max(numFailedTests, ok ? 0 : 1));
}

async function runJourneys() {
  const report = join(reports, "journeys.json");
  const ok = await run("Journeys in the browser", "playwright", ["test", "--reporter=list,json"], {
    PLAYWRIGHT_JSON_OUTPUT_NAME: report,
  });
  const { expected, flaky, unexpected } = readReport(report, { stats: {} }).stats;
  count((expected ?? 0) + (flaky ?? 0), Math.max(unexpected ?? 0, ok ? 0 : 1));
}

function readReport(file, otherwise) {
  try {
    return JSON.parse(readFileSync(file, "utf8"));
  } catch {
    return otherwise;
  }
}

async function buildAndTravel() {
  if (!(await check("Production build", "vite", ["build", "--logLevel=warn"]))) return;
  await check("Size", "node", ["tools/size.mjs"]);
  await check("Build for a hosted project", "node", ["tools/hosted.mjs"]);
  await runJourneys();
}

const [hasWebKit] = await Promise.all([
  ensureWebKit(),
  check("Types", "tsc", ["--noEmit"]),
  check("Lint", "npm", ["run", "--silent", "lint"]),
  runUnitTests(),
]);
await buildAndTravel();
if (!hasWebKit)
  console.log("– The journey in Safari's engine was left out: it needs Debian's WebKit");

rmSync(reports, { recursive: true, force: true });
console.log(`${counts.passed} passed, ${counts.failed} failed`);
process.exit(counts.failed > 0 || counts.passed === 0 ? 1 : 0);
