import { spawn } from "node:child_process";
import { existsSync, mkdtempSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { parseEnv } from "node:util";
import { ensureChromium } from "./chromium.mjs";
import { giveUp, prepare, root } from "./prepare.mjs";
import { ensureWebKit } from "./webkit.mjs";

prepare();
if (!(await ensureChromium())) {
  giveUp("The journeys need a browser: install Chromium (Debian: apt-get install chromium).");
}

const reports = mkdtempSync(join(tmpdir(), "zemora-test-"));
const counts = { passed: 0, failed: 0 };
/** Names of tests that failed first and then passed. */
const flaky = [];

/** All other tools are installed packages. */
const OWN_PROGRAMS = { node: process.execPath, npm: "npm" };

/** Runs a tool. Prints its output only after a failure, so that parallel tools don't mix. */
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
  const { numPassedTests, numFailedTests, testResults } = readReport(report, {
    numPassedTests: 0,
    numFailedTests: 0,
    testResults: [],
  });
  // A test file that can't be loaded has no failed test, but counts as a failure.
  count(numPassedTests, Math.max(numFailedTests, ok ? 0 : 1));
  for (const { assertionResults } of testResults) {
    for (const { fullName, status, failureMessages } of assertionResults) {
      if (status === "passed" && failureMessages.length > 0) flaky.push(fullName);
    }
  }
}

const specsOf = ({ specs = [], suites = [] }) => [...specs, ...suites.flatMap(specsOf)];

async function runJourneys() {
  const report = join(reports, "journeys.json");
  const args = ["test", "--reporter=list,json"];
  // To record all steps takes a seventh of the processor's time. A journey that is run alone records
  // them; in CI, so does the second try.
  if (!process.env.CI) args.push("--trace=off");
  const ok = await run("Journeys in the browser", "playwright", args, {
    PLAYWRIGHT_JSON_OUTPUT_NAME: report,
  });
  const { stats, suites } = readReport(report, { stats: {}, suites: [] });
  const { expected = 0, flaky: retried = 0, unexpected = 0 } = stats;
  count(expected + retried, Math.max(unexpected, ok ? 0 : 1));
  for (const { title, tests } of specsOf({ suites })) {
    if (tests.some(({ status }) => status === "flaky")) flaky.push(title);
  }
}

function readReport(file, otherwise) {
  try {
    return JSON.parse(readFileSync(file, "utf8"));
  } catch {
    return otherwise;
  }
}

/** Empties the settings in `.env`: journeys expect the examples in their place. */
function exampleSettings() {
  const file = join(root, ".env");
  const own = existsSync(file) ? parseEnv(readFileSync(file, "utf8")) : {};
  return Object.fromEntries(Object.keys(own).map((name) => [name, ""]));
}

async function buildAndTravel() {
  const build = ["Production build", "vite", ["build", "--logLevel=warn"], exampleSettings()];
  if (!(await check(...build))) return;
  await webKit;
  await Promise.all([
    check("Size", "node", ["tools/size.mjs"]),
    check("Commands", "node", ["tools/try-commands.mjs"]),
    check("Build for a hosted project", "node", ["tools/hosted.mjs"]),
    runJourneys(),
  ]);
}

const webKit = ensureWebKit();
// Run everything at once: journeys mostly wait for pages and leave the processor to the unit tests.
await Promise.all([
  buildAndTravel(),
  check("Types", "tsc", ["--noEmit"]),
  check("Lint", "npm", ["run", "--silent", "lint"]),
  runUnitTests(),
]);
if (!(await webKit))
  console.log("– Skipped the journey in Safari's engine: it needs Debian's WebKit");

rmSync(reports, { recursive: true, force: true });
if (flaky.length > 0) {
  console.log(`Passed only at the second try:\n${flaky.map((name) => `  ${name}`).join("\n")}`);
}
console.log(`${counts.passed} passed, ${counts.failed} failed`);
process.exit(counts.failed > 0 || counts.passed === 0 ? 1 : 0);
